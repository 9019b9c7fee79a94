import dayjs from 'dayjs';
import { readFileSync } from 'node:fs';
import { join } from 'node:path';

import type { SmrHistoryRow } from '@/app/replies/readings';

import { NOT_OK, ok, refuse, type Call } from '../answers';
import { billsOf } from '../billing/bills';
import { accountsNumbered, idOf } from '../billing/ledger';
import type { Service } from '../requests/Service';
import type { Account } from '../seed/accounts';
import type { ServiceRequest } from '../seed/requests';
import type { User } from '../seed/users';

const CODE = 'WWSMR';
const DATE_TIME = 'YYYY-MM-DD HH:mm:ss';
/** The history tells of no more accounts than these. */
const ACCOUNTS_TOLD = 5;
const BILLED_PHOTO = 'billed';

const inArabic: Record<ServiceRequest['status'], string> = {
  'Pending Review by CSR Team': 'قيد المراجعة',
  'Return to Customer': 'معاد إلى المشترك',
  'Review Completed': 'اكتملت المراجعة',
  'Payment Completed': 'اكتمل الدفع',
};

const sentReadings = ({ store }: Call) => store.requests.filter(({ serviceCode }) => serviceCode === CODE);

const aboutAccount = ({ store }: Call, account: Account) => ({
  AccountNumber: idOf(account),
  GroupName: store.groups.find(({ GroupID }) => GroupID === account.GroupID)?.name ?? '',
  WaterMeterNo: account.record.meterNumber ?? '',
});

/** The customer's own readings that the bills name. */
const billedRows = (call: Call<User>): SmrHistoryRow[] =>
  call.store.accounts
    .filter(({ userId, record }) => userId === call.user.profile.UserID && record.serviceTypeFlg !== 'PREPAID')
    .slice(0, ACCOUNTS_TOLD)
    .flatMap((account) =>
      billsOf(account, call.now)
        .flatMap(({ Meters }) => Meters)
        .filter(({ CR_Reading_Type }) => CR_Reading_Type === 'Customer Read')
        .map(({ BillId, CR_Reading, CR_Reading_Date }) => ({
          ...aboutAccount(call, account),
          ServiceRequestNO: `SR-${BillId}`,
          ProcessId: String(BillId),
          token: BILLED_PHOTO,
          Reading: Number(CR_Reading),
          ReadingDate: dayjs(CR_Reading_Date).format(DATE_TIME),
          CreatedDateTime: dayjs(CR_Reading_Date).hour(9).format(DATE_TIME),
          StatusEn: 'Review Completed',
          StatusAR: inArabic['Review Completed'],
          Remarks: null,
        })),
    )
    .sort((a, b) => a.ReadingDate.localeCompare(b.ReadingDate));

const sentRows = (call: Call<User>): SmrHistoryRow[] =>
  sentReadings(call)
    .filter(({ userId }) => userId === call.user.profile.UserID)
    .flatMap(({ number, processId, sentAt, status, data, documents }) =>
      accountsNumbered(call.store, String(data.AccountNumber)).map((account) => ({
        ...aboutAccount(call, account),
        ServiceRequestNO: number,
        ProcessId: processId,
        token: documents.PhotoOfSMR?.[0]?.Token ?? '',
        Reading: String(data.SMRCurrentWaterMeterReading),
        ReadingDate: String(data.CurrentMeterReadingDate),
        CreatedDateTime: dayjs(sentAt).format(DATE_TIME),
        StatusEn: status,
        StatusAR: inArabic[status],
        Remarks: String(data.ApplicantComments ?? ''),
      })),
    );

export const selfMeterReading: Service = {
  code: CODE,
  name: { EN: 'Self Meter Read', AR: 'القراءة الذاتية للعداد' },
  savedNames: { AccountId: 'AccountNumber', AlternativeContactNo: 'SecondContact', Willayath: 'Villayath' },
  saves: ({ AccountId, ReadingDate }, { store }) => ({
    CurrentMeterReadingDate: dayjs(String(ReadingDate)).format(DATE_TIME),
    CustomerNameArabic: accountsNumbered(store, String(AccountId))[0]?.record.personNameArabic,
    // The old number comes back under the name that the reading gives it.
    LegacyID: '',
  }),

  refuses: (account, call) =>
    sentReadings(call).some(
      ({ data, sentAt }) => data.AccountNumber === idOf(account) && dayjs(sentAt).isSame(call.now, 'month'),
    )
      ? { EN: 'This month has its reading already.', AR: 'تم إرسال قراءة هذا الشهر من قبل.' }
      : undefined,

  answers: {
    GET_HISTORY_SMR_NEW: (call) => ok([...billedRows(call), ...sentRows(call)]),

    GET_SMR_DOCUMENT: (call) => {
      const { ProcessId, Token } = call.fields;
      if (Token === BILLED_PHOTO) return ok(readFileSync(join(__dirname, '../seed/meter.jpg'), 'base64'));
      const photo = sentReadings(call)
        .find(({ processId, userId }) => processId === ProcessId && userId === call.user.profile.UserID)
        ?.documents.PhotoOfSMR?.find((file) => file.Token === Token);
      return photo ? ok(photo.content.toString('base64')) : refuse(NOT_OK, 'There is no such photo.');
    },

    GET_SMR_BillREAD: ({ plain, store, now }) => {
      const [account] = accountsNumbered(store, plain.legacyId);
      if (!account) return refuse(NOT_OK, `There is no account ${plain.legacyId}.`);
      const read = billsOf(account, now)
        .flatMap(({ Meters }) => Meters)
        .find(({ CR_Reading_Type }) => CR_Reading_Type === 'Regular');
      return ok({
        reading: read?.CR_Reading,
        latestReadDateTime: read && dayjs(read.CR_Reading_Date).format(DATE_TIME),
      });
    },
  },
};
