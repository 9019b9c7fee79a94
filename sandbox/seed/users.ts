import { randomUUID } from 'node:crypto';

import { encipher } from '../cipher';

export const PASSWORD = 'Abc12345';

type Name = [first: string, second: string, third: string, family: string];

/** The register's names travel enciphered. */
const names = (english: Name, arabic: Name) =>
  Object.fromEntries(
    Object.entries({ En: english, Ar: arabic }).flatMap(([language, name]) => [
      [`FullName${language}`, encipher(name.join(' '))],
      ...['First', 'Second', 'Third', 'Family'].map((part, i) => [`${part}Name${language}`, encipher(name[i])]),
    ]),
  );

const newUser = (UserID: number) => ({
  UserID,
  UserGuid: randomUUID(),
  PersonType: 'IND',
  CustomerTypeName: 'Individual',
  NationalID: '',
  CRNumber: '',
  ExpiryDate: '31-12-2035',
  PreffredLang: 'EN',
  ProfileImg: '',
  IsEmailVerified: 1,
  IsMobileVerified: 1,
  IsEmailChanged: 0,
  IsMobileChanged: 0,
  IsResetPassword: 0,
  IsMigratedUser: 0,
  IsROPValidationRequired: 1,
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
});

const profiles = () => [
  {
    ...newUser(1001),
    ...names(['Salim', 'Hamed', 'Nasser', 'Al Habsi'], ['سالم', 'حمد', 'ناصر', 'الحبسي']),
    UserName: 'Salim Hamed Nasser Al Habsi',
    NationalID: '12345678',
    EmailID: 'individual@example.com',
    MobileNumber: '96899123456',
  },
  {
    ...newUser(1002),
    PersonType: 'COR',
    CustomerTypeName: 'Corporate',
    UserName: 'Green Valley Trading',
    CRNumber: '1234567',
    EmailID: 'company@example.com',
    MobileNumber: '96899222333',
    IsROPValidationRequired: 0,
    IsERPCustomer: 1,
  },
  {
    ...newUser(1003),
    ...names(['Maryam', 'Said', 'Khalfan', 'Al Balushi'], ['مريم', 'سعيد', 'خلفان', 'البلوشي']),
    UserName: 'Maryam Said Khalfan Al Balushi',
    NationalID: '87654321',
    EmailID: 'maryam@example.com',
    MobileNumber: '96899765432',
    ROPValidation: 2,
  },
];

/** The customers who can always sign in. */
export const seedUsers = () =>
  profiles().map((profile) => ({ profile, password: PASSWORD, tokens: new Set<string>() }));

export type User = ReturnType<typeof seedUsers>[number];
