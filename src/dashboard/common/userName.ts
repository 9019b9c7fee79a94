import { FieldCipher } from '../../app/FieldCipher';
import { CORPORATE } from '../../app/tables/customerTypes';
import { UserManager, type UserModel } from '../../app/UserManager';

/** A company goes by its user name, a person by the full name of the language. */
export function userNameOf({ userOtherData: data }: UserModel): string {
  const fullName = UserManager.isLangRTL() ? data.FullNameAr : data.FullNameEn;
  return (data.PersonType !== CORPORATE && FieldCipher.decryptField(fullName)) || data.UserName || '';
}
