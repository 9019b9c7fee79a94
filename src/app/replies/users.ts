import type { Numeric } from './Replies';

export type NameField = `${'FullName' | 'FirstName' | 'SecondName' | 'ThirdName' | 'FamilyName'}${'En' | 'Ar'}`;

type Flag = Numeric | boolean;

/** The customer's record as a sign-in tells it. The names are enciphered. */
export type UserOtherData = Partial<
  Record<NameField, string | null> & {
    UserID: number;
    UserGuid: string;
    Token: string;
    /** Why somebody with the `UserID` 0 is turned away. */
    Outmessage: string;
    PersonType: string;
    CustomerTypeName: string;
    UserName: string;
    NationalID: string;
    CRNumber: Numeric;
    ExpiryDate: string | null;
    EmailID: string;
    MobileNumber: string;
    PreffredLang: string | null;
    ProfileImg: string | null;
    IsEmailVerified: Flag;
    IsMobileVerified: Flag;
    IsEmailChanged: Flag;
    IsMobileChanged: Flag;
    IsResetPassword: Flag;
    IsMigratedUser: Flag;
    IsROPValidationRequired: Flag;
    /** 1 validated, 2 not yet, 3 the identity card has expired. */
    ROPValidation: Numeric;
    IsERPCustomer: Flag;
    IsSMSNTF: Flag;
    IsEmailNTF: Flag;
    IsAlertinSMS: Flag;
    IsAlertinEMAIL: Flag;
    IsAlertinWhatsapp: Flag;
    TouchID: Flag;
    FaceID: Flag;
    IsPrepaidActive: Flag;
  }
>;

/** What became of a one-time password: 2 is good, 3 wrong, 4 too old. */
type OtpVerdict = { Output?: Numeric; Message?: string | null };

/** What the identity register tells of a person: every field enciphered and URI-encoded. */
export type RegisterRecord = Record<NameField | 'EmailId' | 'ExpiryDate' | 'GSMNumber' | 'NationalId', string | null>;

declare module './Replies' {
  interface Replies {
    LOGIN: UserOtherData | null;
    LOGIN_TOUCH_ID_FACE_ID: UserOtherData | null;
    CHECK_TOKEN_ACTIVE_STATUS: Nothing;
    UPDATE_TOUCH_ID_FACE_ID: Nothing;

    /** 1 when somebody has the contact. */
    CHECK_EMAIL_PHONE_EXISTS_ENCRYPTION: Numeric;
    REGISTRATION_ENCRYPTION: UserOtherData & OtpVerdict;
    UPDATE_PROFILE: UserOtherData & OtpVerdict;
    UPDATE_PROFILE_LANGUAGE: Nothing;

    /** 1 when it is changed. */
    CHANGE_PASSWORD_ENCRYPTION: Numeric;
    /** 1 or -1 when it is set. */
    RESET_PASSWORD_ENCRYPTION: Numeric;

    /** 1 when it is sent. */
    GENERATE_OTP_ENCRYPTION: Numeric;
    SEND_OTP: Numeric;
    SEND_OTP_FOR_DATA_SECURITY: Numeric;
    VALIDATE_OTP_ENCRYPTION: OtpVerdict;
    /** Every field enciphered. */
    VERIFY_OTP_FOR_DATA_SECURITY: Record<'Output' | 'Message' | 'SessionData' | 'SessionID', string | null>;

    /** How many customers go by that ID. */
    VALIDATE_NATIONAL_ID: Numeric;
    GET_ROP_GSM_NUMBER: Pick<RegisterRecord, 'GSMNumber'> | null;
    VALIDATE_ROP: RegisterRecord | null;
  }
}
