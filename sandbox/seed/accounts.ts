import dayjs from 'dayjs';

const PREPAID = 489;
const POSTPAID = 490;

const holder = {
  personId: '700100',
  personName: 'Salim Hamed Nasser Al Habsi',
  personNameArabic: 'سالم حمد ناصر الحبسي',
  emailId: 'individual@example.com',
  gsmNumber: '99123456',
  civilId: '12345678',
  crNumber: '',
};

const company = {
  ...holder,
  personId: '700200',
  personName: 'Green Valley Trading',
  personNameArabic: '',
  emailId: 'company@example.com',
  gsmNumber: '99222333',
  civilId: '',
  crNumber: '1234567',
};

const premise = {
  premiseId: '810001',
  premiseType: '571',
  customerClass: '283',
  tariffType: '301',
  tariffTypeName: 'Residential',
  governorate: 'Muscat',
  willayat: 'Bawshar',
  area: 'Al Khuwair',
  areaCode: '1104',
  plotNumber: '214',
  plotArea: '600',
  wayNumber: '4512',
  krookiNumber: '1-14-022-01-214',
  xCoordinate: '23.5881',
  yCoordinate: '58.4075',
  servicePointId: '930001',
};

const meter = {
  meterNumber: 'M20715544',
  meterType: 'Mechanical',
  latestMeterRead: '1520',
  readType: 'Regular',
};

type Account = {
  userId: number;
  GroupID: string;
  OldAccountNo: string;
  NewAccountNo: string;
  /** What the customer owes, in rials. */
  balance: number;
  /** Cubic metres of each past month, the latest first. */
  consumption: number[];
  /** Why the account may not take a service; empty when it may. */
  refusal: { EN: string; AR: string } | null;
  record: Record<string, string | number | null>;
};

function account(
  userId: number,
  [OldAccountNo, NewAccountNo]: [string, string],
  record: Account['record'] = {},
  change: Partial<Account> = {},
): Account {
  const serviceTypeId = record.serviceTypeId ?? POSTPAID;
  return {
    userId,
    GroupID: String(userId * 10),
    OldAccountNo,
    NewAccountNo,
    balance: 18.45,
    consumption: [21, 24, 30, 33, 31, 28, 25, 22, 19, 18, 18, 20],
    refusal: null,
    record: {
      ...holder,
      ...premise,
      ...meter,
      legacyId: OldAccountNo,
      accountId: NewAccountNo,
      latestReadDateTime: dayjs().startOf('month').subtract(4, 'day').format('MM/DD/YYYY hh:mm:ss A'),
      serviceTypeId,
      serviceTypeFlg: serviceTypeId === PREPAID ? 'PREPAID' : 'POSTPAID',
      IsPrepaidEnabled: 'Yes',
      ...record,
    },
    ...change,
  };
}

/** The water accounts of the customers. */
export const seedAccounts = (): Account[] => [
  account(1001, ['H0451207', '1000451207']),
  account(1001, ['H0451399', '1000451399'], {
    premiseId: '810002',
    willayat: 'As Seeb',
    area: 'Al Mawaleh',
    plotNumber: '87',
    meterNumber: 'P30011872',
    latestMeterRead: '310',
    serviceTypeId: PREPAID,
  }),
  account(1001, ['H0460018', '1000460018'], {}, {
    refusal: {
      EN: 'A request for this account is already being processed.',
      AR: 'يوجد طلب قيد المعالجة لهذا الحساب.',
    },
  }),
  account(1001, ['H0460777', '1000460777'], { meterNumber: null }),
  account(1001, ['H0099120', ''], { accountId: '1000099120', meterNumber: 'M10440021', latestMeterRead: '88' }),
  account(1002, ['C0020145', '1000820145'], { ...company, premiseType: '573', customerClass: '263' }, { balance: 240.1 }),
  account(1003, ['H0512233', '1000512233'], { personName: 'Maryam Said Khalfan Al Balushi', personNameArabic: '' }),
];
