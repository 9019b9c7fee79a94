import type { TextKey } from '@/app/texts/Strings';

/** How a wizard has one of the customer's water accounts picked. */
export type AccountRules = {
  /** The list of accounts opens as soon as it has arrived. */
  offersAtOnce?: boolean;
  /** The drop-down lists are asked for once an account is chosen. */
  listsFollow?: boolean;
  /** An empty field is told so. Otherwise it is told the same as a wrong account. */
  tellsEmpty?: boolean;
  /** The account is checked before the alternate number. */
  isCheckedFirst?: boolean;
  /** What a wrong alternate number is told, in place of the usual words. */
  invalidNumberMsg?: TextKey;
  /** No holder is shown before an account is chosen. Otherwise it is the signed-in customer. */
  hidesHolder?: boolean;
  /** A request that was sent back opens only while its account is one of the customer's. */
  reopensOnlyOwn?: boolean;
  /** Such a request keeps its Arabic name, even an empty one. */
  locksArabicName?: boolean;
};

/** For the services in which nothing counts before the account does. */
export const accountFirst: AccountRules = {
  isCheckedFirst: true,
  invalidNumberMsg: 'err_msg_alternate_number_invalid',
  hidesHolder: true,
  reopensOnlyOwn: true,
};
