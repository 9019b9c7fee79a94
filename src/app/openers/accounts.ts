import type { AccountBillSummary, BillDataJson, OutstandingInfo } from '../replies/bills';
import type { TaskItem } from '../replies/tracking';
import { MODES } from '../tables/modes';
import { opens, resetsTo, type OrEmpty } from './opener';

type MyAccountsParams = { selectedGrpObj: object; comingFrom?: 'ADD_ACCOUNT' };

export const accounts = {
  goToEnterAccountNo: opens(
    'EnterAccountNoScreen',
    (mode: number = MODES.MODE_ENTER_ACCOUNT_NO, item: Partial<TaskItem> = {}, isEditMode = false) => ({
      mode,
      item,
      isEditMode,
    }),
  ),
  goToEnterAccountNoScreenForGraph: opens('EnterAccountNoScreenForGraph'),

  goToAccountBillInfo: opens(
    'AccountBillInfoScreen',
    (
      accountInfo: AccountBillSummary,
      accountBillInfoNew: OrEmpty<OutstandingInfo> = {},
      isOwnAccount = true,
      serviceType?: string,
    ) => ({
      accountInfo,
      accountBillInfoNew,
      isOwnAccount,
      serviceType,
    }),
  ),
  goToBillInfo: opens(
    'BillInfoScreen',
    (
      billInfoXml: string,
      isNewApiCall = false,
      apiParams: Record<string, string | number> = {},
      newBillDataJson: Partial<BillDataJson> = {},
    ) => ({
      billInfoXml,
      isNewApiCall,
      apiParams,
      newBillDataJson,
    }),
  ),
  goToBilllHistory: opens('BillHistoryScreen', (accountInfo: AccountBillSummary, serviceType?: string) => ({
    accountInfo,
    serviceType,
  })),

  goToMyAccountsScreen: opens('MyAccountsScreen', (selectedGrpObj: object = {}): MyAccountsParams => ({
    selectedGrpObj,
  })),
  goToMyAccountsScreenReplace: resetsTo('MyAccountsScreen', (selectedGrpObj: object = {}): MyAccountsParams => ({
    selectedGrpObj,
    comingFrom: 'ADD_ACCOUNT',
  })),
  goToPdfDownloadViewScreen: opens(
    'PdfDownloadViewScreen',
    (base64String = '', newAccountNo = '', monthYear = '', comingFor = '') => ({
      base64String,
      newAccountNo,
      monthYear,
      comingFor,
    }),
  ),

  goToBillStatemenInfo: opens('StateMentScreen', (selectedGroupObj: object = {}) => ({ selectedGroupObj })),
  goToStatisticsScreen: opens('StatisticsScreen', (selectedAccounts: object) => ({ selectedAccounts })),
};
