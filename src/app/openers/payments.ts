import type { TaskItem } from '../replies/tracking';
import { opens } from './opener';

export const payments = {
  goToPaymentStatus: opens(
    'PaymentStatusScreen',
    (
      trackingId: string,
      comingFromPayAllGroups = false,
      onReturnFromPayment: (() => void) | null = null,
      itemFromMyTask?: Partial<TaskItem>,
      accountId = '',
      comingFrom = '',
    ) => ({ trackingId, comingFromPayAllGroups, onReturnFromPayment, itemFromMyTask, accountId, comingFrom }),
  ),
  goToPayAllGroupsScreen: opens('PayAllGroupsScreen', (arrayGroups: object[], selectedGroupObj: object) => ({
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
      screen = '',
    ) => ({ CaseId, itemFromMyTask, InitialSettlementAmount, accountId, screen }),
  ),
  goTpPaymentsStatementScreen: opens('PaymentStatementScreen', (selectedAccounts: string) => ({ selectedAccounts })),

  goToSavedCardList: opens('SavedCards', (item?: object, isEditMode = false) => ({ item, isEditMode })),
  gotoprepaidService: opens('PrepaidServices', (item?: object, isEditMode = false) => ({ item, isEditMode })),
};
