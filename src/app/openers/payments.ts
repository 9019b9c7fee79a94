import type { GroupRecord } from '@/app/replies/groups';
import type { TaskItem } from '@/app/replies/tracking';
import type { PaymentNote } from '@/shared/paying/outcome';

import { opens, resetsTo } from './opener';

/** The kind of request whose fee is paid. Most have none of their own. */
export type PaymentScreenTag =
  | ''
  | 'NCS_NCM'
  | 'NOC_WASTE_WATER'
  | 'NOC_WASTE_WATER_DIRECT'
  | 'CENTRAL_LAB_INDIVIDUAL'
  | 'CENTRAL_LAB_COR'
  | 'MeterReplacementInstalment';

type PaymentStatusParams = {
  trackingId: string;
  comingFromPayAllGroups?: boolean;
  onReturnFromPayment?: (() => void) | null;
  itemFromMyTask?: Partial<TaskItem>;
  accountId?: string;
  comingFrom?: PaymentScreenTag;
  /** Its page was left without a result, which is all that remains to be shown. */
  earlier?: PaymentNote;
};

export const payments = {
  goToPaymentStatus: opens(
    'PaymentStatusScreen',
    (
      trackingId: string,
      comingFromPayAllGroups = false,
      onReturnFromPayment: (() => void) | null = null,
      itemFromMyTask?: Partial<TaskItem>,
      accountId = '',
      comingFrom: PaymentScreenTag = '',
    ): PaymentStatusParams => ({
      trackingId,
      comingFromPayAllGroups,
      onReturnFromPayment,
      itemFromMyTask,
      accountId,
      comingFrom,
    }),
  ),
  clearStackAndGoToPaymentResult: resetsTo('PaymentStatusScreen', (earlier: PaymentNote): PaymentStatusParams => ({
    trackingId: earlier.trackingId,
    earlier,
  })),
  goToPayAllGroupsScreen: opens('PayAllGroupsScreen', (arrayGroups: GroupRecord[], selectedGroupObj: GroupRecord) => ({
    arrayGroups,
    selectedGroupObj,
  })),

  goToTransactionHistoryScreen: opens('TransactionHistoryScreen'),

  goToMyNewPaymentScreen: opens(
    'MyNewPaymentScreen',
    (
      CaseId: string,
      itemFromMyTask?: Partial<TaskItem>,
      InitialSettlementAmount: string | number = '',
      accountId = '',
      screen: PaymentScreenTag = '',
      owed?: string | number,
    ) => ({ CaseId, itemFromMyTask, InitialSettlementAmount, accountId, screen, owed }),
  ),
  goTpPaymentsStatementScreen: opens('PaymentStatementScreen', (selectedAccounts: string) => ({ selectedAccounts })),

  goToSavedCardList: opens('SavedCards', (item?: object, isEditMode = false) => ({ item, isEditMode })),
  gotoprepaidService: opens('PrepaidServices'),
};
