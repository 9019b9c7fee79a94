import type { NameField } from '@/app/replies/users';
import { FieldCipher } from '@/app/server/FieldCipher';

/** The fields in which a person's names travel, in the order in which forms list them. */
export const nameFields = [
  'FullNameEn',
  'FullNameAr',
  'FirstNameEn',
  'FirstNameAr',
  'SecondNameEn',
  'SecondNameAr',
  'ThirdNameEn',
  'ThirdNameAr',
  'FamilyNameEn',
  'FamilyNameAr',
] as const;

export type Names = Record<Uncapitalize<NameField>, string>;

export const stateKeyOf = (field: NameField) => (field[0].toLowerCase() + field.slice(1)) as keyof Names;

/** The names of a record whose name fields came enciphered, in clear. */
export const readNames = (record: Record<string, unknown>) =>
  Object.fromEntries(nameFields.map((field) => [stateKeyOf(field), FieldCipher.decryptField(record[field])])) as Names;

/** The identity register's own full Arabic name differs from its parts, which are the ones to show. */
export const withArabicNameOfParts = (names: Names): Names => ({
  ...names,
  fullNameAr: [names.firstNameAr, names.secondNameAr, names.thirdNameAr, names.familyNameAr].join(' '),
});
