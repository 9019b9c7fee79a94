/** How a wizard has one of the customer's water accounts picked. */
export type AccountRules = {
  /**
   * Nothing counts before the account does: it is checked before the alternate number, and no holder is shown without
   * it. Otherwise that is the signed-in customer until one is chosen.
   */
  comesFirst?: boolean;
  /** The list of accounts opens as soon as it has arrived. */
  offersAtOnce?: boolean;
  /** The drop-down lists are asked for once an account is chosen. */
  listsFollow?: boolean;
  /** An empty field is told so. Otherwise it is told the same as a wrong account. */
  tellsEmpty?: boolean;
  /** A request that was sent back opens only while its account is one of the customer's. */
  reopensOnlyOwn?: boolean;
  /** Such a request keeps its Arabic name, even an empty one. */
  locksArabicName?: boolean;
};
