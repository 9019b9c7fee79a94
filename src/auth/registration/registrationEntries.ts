import formatDate, { SERVER_DATE_FORMAT } from '@/app/helpers/DateFormatter';
import {
  isEmailValid,
  isGsmNumberValid,
  isNationalIdValid,
  isNumeric,
  isPasswordValid,
} from '@/app/helpers/Validators';
import { withCountryCode } from '@/app/helpers/withCountryCode';
import type { NameField } from '@/app/replies/users';
import { FINGERPRINT_OPTIONS, type FingerprintOption } from '@/app/session/BiometricAuth';
import { UserManager } from '@/app/session/UserManager';
import { CORPORATE, INDIVIDUAL, type CustomerType } from '@/app/tables/customerTypes';
import { Strings } from '@/app/texts/Strings';
import { nameFields, stateKeyOf, type Names } from '@/auth/common/names';
import type { RegisteredGsm } from '@/auth/identity/identityRegister';
import { fieldsOf, isBlank, type Check } from '@/ui/forms/checks';

import type { RegistrationData } from './registrationForm';

/** Whom the identity register found, and the one-time password with which they proved to be that person. */
type ProvenPerson = RegisteredGsm & { nationalId: string; names: Names; enteredOtp: string };

/** What people enter to register. */
export const noEntries = {
  customerType: INDIVIDUAL as CustomerType,
  nationalId: '',
  /** Of the identity card, or of a company's registration. */
  crExpiryDate: undefined as Date | undefined,
  person: undefined as ProvenPerson | undefined,
  emailId: '',
  /** Of a company. */
  gsmNumber: '',
  password: '',
  confPassword: '',
  orgName: '',
  crNumber: '',
  commercialActivity: '',
  biometricOption: undefined as FingerprintOption | undefined,
  tNcAccepted: false,
};

export type RegistrationEntries = typeof noEntries;

export const fields = fieldsOf<RegistrationEntries>();

export const identityChecks = ({ nationalId, crExpiryDate }: RegistrationEntries): Check[] => [
  [isBlank(nationalId), Strings.err_msg_enter_national_id, fields.nationalId],
  [!isNationalIdValid(nationalId), Strings.err_msg_national_id_invalid, fields.nationalId],
  [!crExpiryDate, Strings.err_msg_expiry_date, fields.crExpiryDate],
];

const lastChecks = ({ password, confPassword, tNcAccepted }: RegistrationEntries): Check[] => [
  [isBlank(password), Strings.err_msg_enter_your_password, fields.password],
  [!isPasswordValid(password), Strings.err_msg_password_invalid, fields.password],
  [isBlank(confPassword), Strings.err_msg_enter_conf_password, fields.confPassword],
  [confPassword !== password, Strings.err_msg_passwords_different, fields.confPassword],
  [!tNcAccepted, Strings.err_select_tnc, fields.tNcAccepted],
];

export const individualChecks = (entries: RegistrationEntries): Check[] => [
  [!isBlank(entries.emailId) && !isEmailValid(entries.emailId), Strings.err_msg_email_id_invalid, fields.emailId],
  ...lastChecks(entries),
];

export const corporateChecks = (entries: RegistrationEntries): Check[] => [
  [isBlank(entries.orgName), Strings.err_msg_organisation_name, fields.orgName],
  [isBlank(entries.crNumber), Strings.err_msg_cr_number, fields.crNumber],
  [!isNumeric(entries.crNumber), Strings.err_msg_cr_number_invalid, fields.crNumber],
  [!entries.crExpiryDate, Strings.err_msg_cr_expiry_date, fields.crExpiryDate],
  [isBlank(entries.emailId), Strings.err_msg_enter_email_id, fields.emailId],
  [!isEmailValid(entries.emailId), Strings.err_msg_email_id_invalid, fields.emailId],
  [
    !isBlank(entries.gsmNumber) && !isGsmNumberValid(entries.gsmNumber),
    Strings.err_msg_gsm_number_invalid,
    fields.gsmNumber,
  ],
  ...lastChecks(entries),
];

const namesToSend = (names?: Names) =>
  Object.fromEntries(nameFields.map((field) => [field, names?.[stateKeyOf(field)] ?? ''])) as Record<NameField, string>;

/** The record that the registration is made of. Nothing of a person goes into a company's, nor the other way round. */
export function registrationData(entries: RegistrationEntries): RegistrationData {
  const { customerType, emailId, password, biometricOption } = entries;
  const isCompany = customerType === CORPORATE;
  const person = isCompany ? undefined : entries.person;
  const gsmNumber = (person ?? entries).gsmNumber.trim();
  const PhoneNumber = gsmNumber && withCountryCode(gsmNumber);
  return {
    CustomerTypeCode: customerType,
    PhoneNumber,
    Email: emailId,
    Name: isCompany ? entries.orgName : '',
    NationalID: person?.nationalId ?? '',
    PrefLang: UserManager.languageCode,
    CRNumber: isCompany ? entries.crNumber : '',
    CommercialActivity: isCompany ? entries.commercialActivity : '',
    ExpiryDate: formatDate(entries.crExpiryDate, SERVER_DATE_FORMAT),
    userLoginId: isCompany ? emailId : PhoneNumber,
    password,
    rememberMe: true,
    FaceID: biometricOption === FINGERPRINT_OPTIONS.OPTION_FACE_ID,
    TouchID: biometricOption === FINGERPRINT_OPTIONS.OPTION_TOUCH_ID,
    ...namesToSend(person?.names),
    encryptedROPGsmNumber: person?.asReceived ?? '',
  };
}
