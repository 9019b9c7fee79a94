import { FieldCipher } from '@/app/server/FieldCipher';
import { UserManager, type UserModel } from '@/app/session/UserManager';
import { CORPORATE } from '@/app/tables/customerTypes';

/** A company goes by its user name, a person by the full name of the language. */
export function userNameOf({ userOtherData: data }: UserModel): string {
  const fullName = UserManager.isLangRTL() ? data.FullNameAr : data.FullNameEn;
  return (data.PersonType !== CORPORATE && FieldCipher.decryptField(fullName)) || data.UserName || '';
}
