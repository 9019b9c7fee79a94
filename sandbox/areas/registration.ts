/*
 * Registers a new customer and tells beforehand whether a contact is free. Both handlers share one
 * test for taken contacts, and registering runs it again because the earlier answer may be out of
 * date. Then the code is spent, the user is created and stored, and a session is opened.
 */
import type { NameField } from '@/app/replies/users';

import { ALREADY_REGISTERED, answers, ok, refuse, type Call } from '../answers';
import { findUser, openSession } from '../customers';
import { spendCode, wrongCode } from '../oneTimePasswords';
import { createUser, encipherAll, newProfile, nameFields, type Profile } from '../seed/users';

function isTaken({ fields, plain, store }: Call): boolean {
  // A contact that was not sent has no holder, so an empty field never counts as taken.
  const holderOf = (name: string) => (fields[name] ? findUser(store, plain[name]) : undefined);
  // A mobile number is nobody's until somebody has confirmed it.
  return !!holderOf('Email') || !!holderOf('PhoneNumber')?.profile.IsMobileVerified;
}

/**
 * The new UserID is one above the highest in the store: after 7 and 12 comes 13. The store must
 * hold at least one user, or the highest would be -Infinity.
 */
function profileOf({ fields, plain, store }: Call): Profile {
  const isCompany = fields.CustomerTypeCode === 'COR';
  const names = Object.fromEntries(nameFields.map((field) => [field, isCompany ? '' : plain[field]]));
  return {
    ...newProfile(Math.max(...store.users.map(({ profile }) => profile.UserID)) + 1),
    ...encipherAll(names as Record<NameField, string>),
    PersonType: fields.CustomerTypeCode,
    CustomerTypeName: isCompany ? 'Corporate' : 'Individual',
    UserName: plain.Name,
    NationalID: fields.NationalID,
    CRNumber: fields.CRNumber,
    ExpiryDate: fields.ExpiryDate,
    EmailID: plain.Email,
    MobileNumber: plain.PhoneNumber,
    PreffredLang: fields.PrefLang,
    IsROPValidationRequired: isCompany ? 0 : 1,
    TouchID: fields.TouchID === 'true' ? 1 : 0,
    FaceID: fields.FaceID === 'true' ? 1 : 0,
  };
}

export const registration = answers({
  // It can come as a text.
  CHECK_EMAIL_PHONE_EXISTS_ENCRYPTION: (call) => ok(isTaken(call) ? '1' : '0'),

  REGISTRATION_ENCRYPTION: (call) => {
    const { fields, plain } = call;
    if (isTaken(call)) return refuse(ALREADY_REGISTERED);
    // A company proves its e-mail address, a person the mobile number known to the register.
    const confirmed = fields.CustomerTypeCode === 'COR' ? plain.Email : plain.ROPRegisteredGSM;
    if (!spendCode(call, [confirmed])) return ok(wrongCode(fields.PrefLang));
    const user = createUser(profileOf(call), plain.Password);
    call.store.users.push(user);
    return ok({ ...openSession(user), Output: 1 });
  },
});
