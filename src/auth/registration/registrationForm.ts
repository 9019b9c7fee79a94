import type { NameField, UserOtherData } from '@/app/replies/users';
import { Form } from '@/app/server/Form';
import { type SignInState } from '@/app/session/UserManager';
import { INDIVIDUAL, type CustomerType } from '@/app/tables/customerTypes';
import { byLanguage } from '@/app/texts/byLanguage';
import { nameFields } from '@/auth/common/names';

/** What a new customer entered, and for an individual what the identity register knows. */
export type RegistrationData = SignInState &
  Record<NameField, string> & {
    CustomerTypeCode: CustomerType;
    PhoneNumber: string;
    Email: string;
    /** Of a company. */
    Name: string;
    NationalID: string;
    PrefLang: string;
    CRNumber: string;
    CommercialActivity: string;
    ExpiryDate: string;
    FaceID: boolean;
    TouchID: boolean;
    /** As the register sent it. */
    encryptedROPGsmNumber: string;
  };

/** What the registration hands to the screens that finish it. */
export type OtherRegData = { mainUserDetails: UserOtherData; otherUserData: RegistrationData };

/** The form of `REGISTRATION_ENCRYPTION`. */
export function registrationForm(data: RegistrationData, otp: string): Form {
  const isIndividual = data.CustomerTypeCode === INDIVIDUAL;
  const fullName = byLanguage(data.FullNameEn, data.FullNameAr);
  const form = new Form()
    .text('CustomerTypeCode', data.CustomerTypeCode)
    .cipherUri('PhoneNumber', data.PhoneNumber)
    .cipherUri('Email', data.Email)
    .cipherUri('Name', isIndividual ? fullName : data.Name)
    .text('NationalID', data.NationalID)
    .cipherUri('Password', data.password)
    .text('PrefLang', data.PrefLang)
    .text('CRNumber', data.CRNumber)
    .text('CommercialActivity', data.CommercialActivity)
    .text('ExpiryDate', data.ExpiryDate)
    .text('OTP', otp.trim())
    .text('Source', 'Mobile')
    .text('FaceID', data.FaceID)
    .text('TouchID', data.TouchID);
  return nameFields
    .reduce((names, field) => (isIndividual ? names.cipher(field, data[field]) : names.text(field, '')), form)
    .text('ROPRegisteredGSM', isIndividual ? data.encryptedROPGsmNumber : '');
}
