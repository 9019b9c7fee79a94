/*
 * Changes the profile of a signed-in customer from a form that may hold only part of it. The form
 * is first turned into a set of changes, then checked against other users and, where needed,
 * against a one-time code. Only after both checks is anything written, so a refused form leaves
 * the profile as it was.
 */
import { ALREADY_REGISTERED, answers, ok, refuse, type Call } from '../answers';
import { contactOf, findUser, sessionOf } from '../customers';
import { spendCode, wrongCode } from '../oneTimePasswords';
import { encipherAll, nameFields, type Profile, type User } from '../seed/users';

const flag = (text: string) => (['1', 'true'].includes(text) ? 1 : 0);
/**
 * '2027-03-09' becomes '09-03-2027'; a text in another form passes unchanged.
 */
const dayFirst = (date: string) => date.replace(/^(\d{4})-(\d\d)-(\d\d)$/, '$3-$2-$1');

/** What the form changes. Its senders know different parts of the profile: what one leaves out stays. */
function changesOf({ fields, plain }: Call): Partial<Profile> {
  // Names that are missing or empty are dropped here, so they cannot blank the stored ones.
  const names = Object.fromEntries(nameFields.filter((name) => fields[name]).map((name) => [name, plain[name]]));
  return {
    ...encipherAll(names),
    UserName: plain.Name,
    NationalID: fields.NationalID,
    CRNumber: fields.CRNumber,
    PreffredLang: fields.PrefLang,
    EmailID: fields.EmailID && plain.EmailID,
    MobileNumber: fields.MobileNumber && plain.MobileNumber,
    ProfileImg: fields.ProfilePic?.replace(/^data:.*,/, ''),
    ExpiryDate: fields.ExpiryDate && dayFirst(fields.ExpiryDate),
    IsSMSNTF: flag(fields.IsSMSNTF),
    IsEmailNTF: flag(fields.IsEmailNTF),
    IsEmailVerified: flag(fields.IsEmailVerified),
    IsMobileVerified: flag(fields.IsMobileVerified),
  };
}

export const profile = answers({
  UPDATE_PROFILE: (call: Call<User>) => {
    const { fields, plain, user, store } = call;
    const { profile: known } = user;
    const changes = changesOf(call);
    // A customer signs in with the contact that is the company's e-mail address or the person's mobile number.
    const [login, verified] =
      known.PersonType === 'COR'
        ? (['EmailID', 'IsEmailVerified'] as const)
        : (['MobileNumber', 'IsMobileVerified'] as const);
    const contact = changes[login] ?? '';

    // A contact may belong to nobody or to this same user; only another holder makes it taken.
    // This comes before the code is spent, so a refusal here does not use it up.
    const isTaken = [changes.EmailID, changes.MobileNumber].some(
      (one) => one && ![user, undefined].includes(findUser(store, one)),
    );
    if (isTaken) return refuse(ALREADY_REGISTERED);

    const isOfRegister = flag(fields.IsValidateWithROPGsm) === 1;
    if (fields.OTP || isOfRegister || contactOf(contact) !== contactOf(known[login])) {
      if (!spendCode(call, [isOfRegister ? plain.ROPRegisteredGSM : contact])) return ok(wrongCode(fields.PrefLang));
      if (isOfRegister) changes.ROPValidation = 1;
      else changes[verified] = 1;
    }
    // Undefined marks what the form left out and is skipped, while 0 and an empty text are
    // written. The stored profile itself is changed, so the session built next already has the new
    // values.
    for (const [name, value] of Object.entries(changes))
      if (value !== undefined) Object.assign(known, { [name]: value });
    return ok({ ...sessionOf(user), Output: 1 });
  },
});
