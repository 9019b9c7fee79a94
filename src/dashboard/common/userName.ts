import { FieldCipher } from '@/app/server/FieldCipher';
import { type UserModel } from '@/app/session/UserManager';
import { isCorporate } from '@/app/tables/customerTypes';
import { byLanguage } from '@/app/texts/byLanguage';

/** A company goes by its user name, a person by the full name of the language. */
export function userNameOf({ userOtherData: data }: UserModel): string {
  const fullName = byLanguage(data.FullNameEn, data.FullNameAr);
  return (!isCorporate(data) && FieldCipher.decryptField(fullName)) || data.UserName || '';
}
