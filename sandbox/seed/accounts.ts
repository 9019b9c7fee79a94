import dayjs from 'dayjs';

import type { CustomerInfo } from '@/app/replies/accounts';

import { seedCitizens, seedUsers } from './users';

const PREPAID = 489;
const POSTPAID = 490;

const profiles = seedUsers().map(({ profile }) => profile);
const citizens = seedCitizens();

/** In place of a customer's id, for an account whose holder does not use the app. */
export const NOBODY = 0;

const stranger = {
  personId: '600001',
  personName: 'Khalid Said Ali Al Rawahi',
  personNameArabic: 'خالد سعيد علي الرواحي',
  emailId: 'holder@example.com',
  gsmNumber: '99770011',
  civilId: '20406080',
  crNumber: '',
};

/** Customers hold their own accounts. */
function holderOf(userId: number) {
  if (userId === NOBODY) return stranger;
  const { UserName, EmailID, MobileNumber, NationalID, CRNumber } = profiles.find(({ UserID }) => UserID === userId)!;
  return {
    personId: String(600_000 + userId * 100),
    personName: UserName,
    personNameArabic: citizens.find(({ NationalId }) => NationalId === NationalID)?.FullNameAr ?? '',
    emailId: EmailID,
    gsmNumber: MobileNumber.slice(3),
    civilId: NationalID,
    crNumber: CRNumber,
  };
}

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
  readTypeId: 60,
  // These follow the clock: `recordOf` tells them.
  latestReadDateTime: '',
  PreviousMeterReadingDate: '',
};

export type Payment = {
  id: string;
  paidAt: Date;
  baisa: number;
  /** What of a top-up did not go to the account's charges. */
  forCredit?: number;
};

export type Account = {
  /** Who has it in a group. An account that two customers list has two entries, with one record. */
  userId: number;
  GroupID: string;
  OldAccountNo: string;
  NewAccountNo: string;
  /** Cubic metres of each past month, the latest first. */
  consumption: number[];
  /** How many of the latest months were not paid when the sandbox began. */
  unpaidMonths: number;
  /** Those made since. */
  payments: Payment[];
  hasSmartMeter: boolean;
  hasSecondMeter?: boolean;
  /** What its holder last read for an instant bill. */
  instantReading?: { figure: string; readAt: Date };
  /** The billing system can't tell what is owed. */
  isBalanceUnknown: boolean;
  /** Why the account may not take a service; empty when it may. */
  refusal: { EN: string; AR: string } | null;
  record: CustomerInfo;
};

/** Two years of months, the latest first, which rise and fall as with the seasons. They are the same on any day. */
const twoYears = (usual: number) =>
  Array.from({ length: 24 }, (_, i) =>
    Math.round(usual * (1 - 0.3 * Math.cos(((10 - i) * Math.PI) / 6)) + ((i * 7) % 5)),
  );

/** A meter has no more months behind it than it has counted water for. */
function countedBy(reading: number, months: number[]) {
  let left = reading;
  return months.filter((cubicMetres) => (left -= cubicMetres) >= 0);
}

const prepaidSince = (days: number) => ({
  prepaidEffectiveDate: dayjs().subtract(days, 'day').format('YYYY-MM-DDT00:00:00'),
  prepaidEffectiveDays: days,
});

function account(
  userId: number,
  [OldAccountNo, NewAccountNo]: [string, string],
  record: Partial<CustomerInfo> = {},
  change: Partial<Account> = {},
): Account {
  const holder = holderOf(userId);
  const serviceTypeId = record.serviceTypeId ?? POSTPAID;
  const reading = Number(record.latestMeterRead ?? meter.latestMeterRead);
  return {
    userId,
    GroupID: String(userId * 10),
    OldAccountNo,
    NewAccountNo,
    consumption: countedBy(reading, twoYears(12 + (Number(NewAccountNo) % 14))),
    // The latest bill is still to be paid; prepaid water has been.
    unpaidMonths: serviceTypeId === PREPAID ? 0 : 1,
    payments: [],
    hasSmartMeter: false,
    isBalanceUnknown: false,
    refusal: null,
    record: {
      ...holder,
      Newnationalid: holder.civilId,
      Newcrnumber: holder.crNumber,
      ...premise,
      ...meter,
      legacyId: OldAccountNo,
      accountId: NewAccountNo,
      serviceTypeId,
      serviceTypeFlg: serviceTypeId === PREPAID ? 'PREPAID' : 'POSTPAID',
      IsPrepaidEnabled: 'Yes',
      ...(serviceTypeId === PREPAID && prepaidSince(400)),
      ...record,
    },
    ...change,
  };
}

export const citizensTariff = { tariffType: '571', tariffTypeName: 'Residential (Omani Citizens)' };

const debtor = profiles.find(({ NationalID }) => NationalID === '77889900')!.UserID;
const landlord = 1010;
const TOWERS = 20;
const FLATS = 50;
const towerId = (i: number) => String(10100 + i);

/** In which customers sort their accounts. */
export const seedGroups = () => [
  { GroupID: '10010', userId: 1001, name: 'Home', billDay: 1 },
  { GroupID: '10011', userId: 1001, name: 'Parents', billDay: 5 },
  { GroupID: '10012', userId: 1001, name: 'Farm', billDay: 10 },
  { GroupID: '10020', userId: 1002, name: 'Offices', billDay: 1 },
  { GroupID: '10030', userId: 1003, name: 'Home', billDay: 1 },
  { GroupID: '10090', userId: 1009, name: 'Home', billDay: 1 },
  { GroupID: String(debtor * 10), userId: debtor, name: 'Home', billDay: 1 },
  ...Array.from({ length: TOWERS }, (_, i) => ({
    GroupID: towerId(i),
    userId: landlord,
    name: `Tower ${i + 1}`,
    billDay: 1 + i,
  })),
];

/** For lists as long as they get. One flat in ten has its latest bill still to pay. */
const landlordsAccounts = () =>
  Array.from({ length: TOWERS * FLATS }, (_, i) =>
    account(
      landlord,
      [`H07${String(10001 + i)}`, `10007${String(10001 + i)}`],
      {},
      {
        GroupID: towerId(Math.floor(i / FLATS)),
        ...(i % 10 > 0 && { unpaidMonths: 0 }),
      },
    ),
  );

/** The water accounts of the customers. */
export const seedAccounts = (): Account[] => [
  account(1001, ['H0451207', '1000451207'], {}, { hasSmartMeter: true }),
  account(1001, ['H0451399', '1000451399'], {
    premiseId: '810002',
    willayat: 'As Seeb',
    area: 'Al Mawaleh',
    plotNumber: '87',
    meterNumber: 'P30011872',
    latestMeterRead: '310',
    serviceTypeId: PREPAID,
  }),
  account(
    1001,
    ['H0460018', '1000460018'],
    {},
    {
      GroupID: '10011',
      // Its meter was not read in the month before the last.
      consumption: [38, 0, ...twoYears(19).slice(2)],
      refusal: {
        EN: 'A request for this account is already being processed.',
        AR: 'يوجد طلب قيد المعالجة لهذا الحساب.',
      },
    },
  ),
  account(1001, ['H0460777', '1000460777'], { meterNumber: null }, { GroupID: '10011' }),
  account(
    1001,
    ['H0099120', ''],
    { accountId: '1000099120', meterNumber: 'M10440021', latestMeterRead: '88' },
    { GroupID: '10012' },
  ),
  account(
    1002,
    ['C0020145', '1000820145'],
    { premiseType: '573', customerClass: '263', readType: 'Office Estimate', readTypeId: 30 },
    { consumption: twoYears(55), unpaidMonths: 3 },
  ),
  account(1003, ['H0512233', '1000512233'], { personNameArabic: '' }),
  account(1009, ['H0530044', '1000530044'], { personNameArabic: '' }, { hasSecondMeter: true }),
  // Prepaid, with a loan, charges and an instalment plan.
  account(1009, ['H0530099', '1000530099'], { serviceTypeId: PREPAID }, { consumption: [1], unpaidMonths: 1 }),
  // These two owe 118.34 and 59.4 rials; the second lies where there are no prepaid meters.
  account(debtor, ['H0610011', '1000610011'], {}, { consumption: [60, 45, 32, 13], unpaidMonths: 3 }),
  account(
    debtor,
    ['H0610022', '1000610022'],
    { governorate: 'Ad Dakhiliyah', willayat: 'Nizwa', area: 'Firq', xCoordinate: '22.8869', yCoordinate: '57.5437' },
    { consumption: [70], unpaidMonths: 1 },
  ),
  account(debtor, ['H0610033', '1000610033'], { serviceTypeId: PREPAID, ...prepaidSince(30) }),
  // Owes 1,323.28 rials: enough for a payment plan of up to nine months.
  account(
    debtor,
    ['H0610044', '1000610044'],
    { latestMeterRead: '1604' },
    { consumption: [401, 401, 401, 401], unpaidMonths: 4 },
  ),
  // Bought from a company, which still holds the account.
  account(debtor, ['C0610055', '1000610055'], { ...stranger, crNumber: '7654321', gsmNumber: '96899770011' }),
  // A house that was divided: its old number names both halves.
  account(NOBODY, ['H0300500', '1000300501'], citizensTariff),
  account(NOBODY, ['H0300500', '1000300502'], citizensTariff),
  account(NOBODY, ['H0300600', '1000300600'], {}, { isBalanceUnknown: true }),
  ...landlordsAccounts(),
  // Nobody can ask its holder for consent.
  account(NOBODY, ['H0300700', '1000300700'], { gsmNumber: '', emailId: '' }),
  // Of the government's class, with a placeholder for its new number.
  account(debtor, ['G0610066', '6066'], { accountId: '1000610066', customerClass: '284' }, { unpaidMonths: 0 }),
];
