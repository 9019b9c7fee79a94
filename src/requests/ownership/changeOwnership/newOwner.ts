import type { UserOtherData } from '@/app/replies/users';
import type { Detail } from '@/requests/common/blocks/Details';
import type { WizardRequest } from '@/requests/common/wizard';

const inProfile =
  (name: keyof UserOtherData) =>
  (_: unknown, { profile }: WizardRequest) =>
    profile[name];

/** What the new owner, who is always the signed-in customer, can't change here. */
export const newOwner = {
  nationalId: ['national_id', inProfile('NationalID'), 'Newnationalid'],
  crNumber: ['cr_number', inProfile('CRNumber'), 'Newcrnumber'],
  email: ['email_id', inProfile('EmailID'), inProfile('EmailID')],
  gsmNumber: ['gsm_number', inProfile('MobileNumber'), inProfile('MobileNumber'), 'gsm'],
} satisfies Record<string, Detail>;
