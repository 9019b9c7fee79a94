import { randomUUID } from 'node:crypto';

import type { NameField } from '@/app/replies/users';

import { encipher } from '../cipher';

export const PASSWORD = 'Abc12345';

type Name = [first: string, second: string, third: string, family: string];

const nameParts = ['FirstName', 'SecondName', 'ThirdName', 'FamilyName'] as const;

const namesIn = (language: 'En' | 'Ar', name: Name) => ({
  [`FullName${language}`]: name.join(' '),
  ...Object.fromEntries(nameParts.map((part, i) => [part + language, name[i]])),
});

const names = (english: Name, arabic: Name) =>
  ({ ...namesIn('En', english), ...namesIn('Ar', arabic) }) as Record<NameField, string>;

export const nameFields = Object.keys(names(['', '', '', ''], ['', '', '', ''])) as NameField[];

/** Every field of a record, as the utility's server sends personal details. */
export const encipherAll = <Field extends string>(record: Record<Field, string | null>) =>
  Object.fromEntries(
    Object.entries<string | null>(record).map(([field, value]) => [field, value === null ? null : encipher(value)]),
  ) as Record<Field, string | null>;

/** What a sign-in tells about a customer who has everything in order. */
export const newProfile = (UserID: number) => ({
  UserID,
  UserGuid: randomUUID() as string,
  PersonType: 'IND',
  CustomerTypeName: 'Individual',
  UserName: '',
  NationalID: '',
  CRNumber: '',
  ExpiryDate: '31-12-2035',
  EmailID: '',
  MobileNumber: '',
  PreffredLang: 'EN',
  ProfileImg: '',
  IsEmailVerified: 1,
  IsMobileVerified: 1,
  IsEmailChanged: 0,
  IsMobileChanged: 0,
  IsResetPassword: 0,
  IsMigratedUser: 0,
  IsROPValidationRequired: 1,
  /** 1 validated, 2 not yet, 3 the identity card has expired. */
  ROPValidation: 1,
  IsERPCustomer: 0,
  IsSMSNTF: 1,
  IsEmailNTF: 1,
  IsAlertinSMS: 1,
  IsAlertinEMAIL: 1,
  IsAlertinWhatsapp: 0,
  TouchID: 0,
  FaceID: 0,
  IsPrepaidActive: 1,
  ...encipherAll(names(['', '', '', ''], ['', '', '', ''])),
});

export type Profile = ReturnType<typeof newProfile>;

/** A person as the national identity register knows them. */
export type Citizen = Record<NameField, string> & {
  NationalId: string;
  ExpiryDate: string;
  /** As the register's clerks wrote it: with or without the country code, or not at all. */
  GSMNumber: string;
  EmailId: string;
};

/** Of the identity cards that are valid. */
const CARD_EXPIRY = '31/12/2035';

/** Somebody who can still register. */
export const newcomer = { NationalId: '11223344', ExpiryDate: CARD_EXPIRY };

const citizen = (NationalId: string, GSMNumber: string, EmailId: string, english: Name, arabic: Name): Citizen => ({
  NationalId,
  GSMNumber,
  EmailId,
  ExpiryDate: CARD_EXPIRY,
  ...names(english, arabic),
});

export const seedCitizens = () => [
  citizen(
    '12345678',
    '99123456',
    'individual@example.com',
    ['Salim', 'Hamed', 'Nasser', 'Al Habsi'],
    ['سالم', 'حمد', 'ناصر', 'الحبسي'],
  ),
  citizen(
    '87654321',
    '96899765432',
    'maryam@example.com',
    ['Maryam', 'Said', 'Khalfan', 'Al Balushi'],
    ['مريم', 'سعيد', 'خلفان', 'البلوشي'],
  ),
  citizen(
    '20406080',
    '99204060',
    'khalid@example.com',
    ['Khalid', 'Ali', 'Rashid', 'Al Amri'],
    ['خالد', 'علي', 'راشد', 'العامري'],
  ),
  citizen(
    '30040050',
    '99300400',
    'huda@example.com',
    ['Huda', 'Saif', 'Mubarak', 'Al Riyami'],
    ['هدى', 'سيف', 'مبارك', 'الريامي'],
  ),
  citizen(
    '50060070',
    '99500600',
    'badr@example.com',
    ['Badr', 'Hilal', 'Zayid', 'Al Siyabi'],
    ['بدر', 'هلال', 'زايد', 'السيابي'],
  ),
  citizen(
    '70080090',
    '99700800',
    'laila@example.com',
    ['Laila', 'Jamal', 'Hassan', 'Al Zadjali'],
    ['ليلى', 'جمال', 'حسن', 'الزدجالي'],
  ),
  citizen(
    '90010020',
    '99900100',
    'zahir@example.com',
    ['Zahir', 'Badr', 'Said', 'Al Maskari'],
    ['زاهر', 'بدر', 'سعيد', 'المسكري'],
  ),
  citizen(
    '44556677',
    '99445566',
    'fatma@example.com',
    ['Fatma', 'Saud', 'Hilal', 'Al Hinai'],
    ['فاطمة', 'سعود', 'هلال', 'الهنائي'],
  ),
  citizen(
    '66778899',
    '99667788',
    'said@example.com',
    ['Said', 'Rashid', 'Khamis', 'Al Mahrouqi'],
    ['سعيد', 'راشد', 'خميس', 'المحروقي'],
  ),
  citizen(
    '33445566',
    '99334455',
    'nasser@example.com',
    ['Nasser', 'Khalfan', 'Ali', 'Al Harthi'],
    ['ناصر', 'خلفان', 'علي', 'الحارثي'],
  ),
  citizen(
    '22334455',
    '99223344',
    'amal@example.com',
    ['Amal', 'Salim', 'Hamed', 'Al Busaidi'],
    ['أمل', 'سالم', 'حمد', 'البوسعيدي'],
  ),
  citizen(
    '77889900',
    '99778899',
    'hamood@example.com',
    ['Hamood', 'Saleh', 'Zahir', 'Al Abri'],
    ['حمود', 'صالح', 'زاهر', 'العبري'],
  ),
  // Not yet customers.
  citizen(
    newcomer.NationalId,
    '96899887766',
    'aisha@example.com',
    ['Aisha', 'Juma', 'Salim', 'Al Farsi'],
    ['عائشة', 'جمعة', 'سالم', 'الفارسي'],
  ),
  citizen('55667788', '', '', ['Yousuf', 'Talib', 'Amur', 'Al Kindi'], ['يوسف', 'طالب', 'عامر', 'الكندي']),
  citizen('99887766', '24601234', '', ['Noor', 'Musa', 'Harith', 'Al Lawati'], ['نور', 'موسى', 'حارث', 'اللواتي']),
];

const asRegistered = (NationalID: string): Partial<Profile> => {
  const { NationalId, GSMNumber, EmailId, ExpiryDate, ...known } = seedCitizens().find(
    (one) => one.NationalId === NationalID,
  )!;
  const MobileNumber = `968${GSMNumber.slice(-8)}`;
  return { NationalID, ExpiryDate, EmailID: EmailId, MobileNumber, UserName: known.FullNameEn, ...encipherAll(known) };
};

const company = (UserName: string, CRNumber: string, EmailID: string, gsm: string): Partial<Profile> => ({
  PersonType: 'COR',
  CustomerTypeName: 'Corporate',
  UserName,
  CRNumber,
  EmailID,
  MobileNumber: `968${gsm}`,
  IsROPValidationRequired: 0,
});

const customers: [about: string, profile: Partial<Profile>, refusal?: string][] = [
  ['an individual', asRegistered('12345678')],
  ['a company', { ...company('Green Valley Trading', '1234567', 'company@example.com', '99222333'), IsERPCustomer: 1 }],
  ['an individual whom the identity register has still to confirm', { ...asRegistered('87654321'), ROPValidation: 2 }],
  [
    'an individual whose identity card has expired',
    { ...asRegistered('20406080'), ExpiryDate: '01-03-2024', ROPValidation: 3 },
  ],
  ['an individual who must choose a new password first', { ...asRegistered('30040050'), IsResetPassword: 1 }],
  [
    'an individual from the former system, whose GSM number is not confirmed',
    { ...asRegistered('50060070'), IsMobileVerified: 0, IsMigratedUser: 1 },
  ],
  ['an individual whose e-mail address is not confirmed', { ...asRegistered('70080090'), IsEmailVerified: 0 }],
  [
    'an individual who is blocked',
    asRegistered('90010020'),
    'Your account is blocked. Please contact the call centre.',
  ],
  ['an individual with many requests, some of them sent back', asRegistered('44556677')],
  ['an individual with 1,000 accounts', asRegistered('66778899')],
  ['an individual who buys fertiliser', { ...asRegistered('33445566'), IsERPCustomer: 1 }],
  ['an individual whom the ERP knows without documents or sites', { ...asRegistered('22334455'), IsERPCustomer: 1 }],
  ['an individual in arrears, who can change to prepaid water in instalments', asRegistered('77889900')],
  ['a company that is new to the ERP', company('Nizwa Date Farms', '7654321', 'farms@example.com', '99444555')],
  ['a company without an e-mail address', company('Sohar Fishers', '2345678', '', '99555666')],
  ['an individual of whom only the GSM number is known', { MobileNumber: '96899111222' }],
];

/** The customers whom every reset brings back. */
export const seedUsers = () =>
  customers.map(([about, profile, refusal], i) =>
    createUser({ ...newProfile(1001 + i), ...profile }, PASSWORD, about, refusal),
  );

export const createUser = (profile: Profile, password: string, about = '', refusal?: string) => ({
  about,
  profile,
  password,
  /** Why nobody can sign in. */
  refusal,
  /** Of the session that the latest sign-in opened. */
  token: undefined as string | undefined,
});

export type User = ReturnType<typeof createUser>;
