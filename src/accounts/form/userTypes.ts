import type { Lists } from '@/app/replies/lists';
import { Form } from '@/app/server/Form';
import { isFilled, type NeededCall } from '@/ui/screen/Needed';

export type UserTypes = {
  /** What a customer can be to an account. */
  rows: NonNullable<Lists['UserType']>;
  /** An account is added only after its holder has agreed. */
  needsConsent: boolean;
};

export const userTypesCall = (onTypes: (types: UserTypes) => void): NeededCall<'NC_DROPDOWN'> => ({
  operation: 'NC_DROPDOWN',
  call: 'formToken',
  form: new Form().text('ServiceCode', 'USERTYPE'),
  failures: 'plain',
  isWhole: isFilled,
  onSuccess: (lists) => {
    const flag = lists.DataSecurity?.[0]?.DataSecurityFlag;
    onTypes({ rows: lists.UserType ?? [], needsConsent: flag == null || Number(flag) !== 0 });
  },
});
