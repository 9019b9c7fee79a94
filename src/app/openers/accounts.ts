import type { AccountBillSummary, BillDataJson, OutstandingInfo } from '@/app/replies/bills';
import type { GroupAccountRow, GroupRecord } from '@/app/replies/groups';
import type { TaskItem } from '@/app/replies/tracking';
import { MODES } from '@/app/tables/modes';

import { opens, resetsTo, type OrEmpty } from './opener';

type MyAccountsParams = { selectedGrpObj: OrEmpty<GroupRecord>; comingFrom?: 'ADD_ACCOUNT' };

/** An account of the list, as its statement and its meter readings are told of it. */
export type SelectedAccountObj = Pick<GroupRecord, 'GroupID' | 'GroupName'> &
  Pick<GroupAccountRow, 'MonthCharges' | 'MonthOutstanding'> &
  Record<'AccountName' | 'NewAccountNo' | 'OldAccountNo' | 'CurrentDay', string>;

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

  goToMyAccountsScreen: opens('MyAccountsScreen', (selectedGrpObj: OrEmpty<GroupRecord> = {}): MyAccountsParams => ({
    selectedGrpObj,
  })),
  goToMyAccountsScreenReplace: resetsTo(
    'MyAccountsScreen',
    (selectedGrpObj: OrEmpty<GroupRecord> = {}): MyAccountsParams => ({
      selectedGrpObj,
      comingFrom: 'ADD_ACCOUNT',
    }),
  ),
  goToPdfDownloadViewScreen: opens(
    'PdfDownloadViewScreen',
    (base64String = '', newAccountNo = '', monthYear = '', comingFor = '') => ({
      base64String,
      newAccountNo,
      monthYear,
      comingFor,
    }),
  ),

  goToBillStatemenInfo: opens('StateMentScreen', (selectedGroupObj: OrEmpty<SelectedAccountObj> = {}) => ({
    selectedGroupObj,
  })),
  goToStatisticsScreen: opens('StatisticsScreen', (selectedAccounts: GroupAccountRow) => ({ selectedAccounts })),
};
