import { savedNumbers } from '@/requests/common/accountValues';
import { ReviewSummary } from '@/requests/common/blocks/ReviewSummary';
import type { WizardRequest } from '@/requests/common/wizard';

/** Stands above every step of a complaint that was sent back. */
export const ComplaintSummary = ({ request: { task, saved } }: { request: WizardRequest }) => (
  <ReviewSummary task={task} account={savedNumbers(saved)} comments={saved.CSRComments} />
);
