import { textOf } from '@/app/helpers/JsonHelpers';
import type { AccountRow } from '@/app/replies/accounts';
import type { TaskItem } from '@/app/replies/tracking';

import { OfficerComments } from './OfficerComments';
import { SummaryBox } from './SummaryBox';

type Props = { task?: Partial<TaskItem>; account: AccountRow; comments: unknown };

/** The task, the account and the officer's comment of a reading or a bill that is under review. */
export const ReviewSummary = ({ task, account, comments }: Props) => (
  <>
    <SummaryBox
      lines={[
        [
          ['sr_hash', task?.ServiceReferenceNumber],
          ['created_date', task?.Date],
        ],
        [
          ['account_number', account.NewAccountNo],
          ['legancyId', account.OldAccountNo],
        ],
        [['review_status', task?.Status]],
      ]}
    />
    <OfficerComments log={textOf(comments)} />
  </>
);
