import type { UserOtherData } from '@/app/replies/users';

// The server's codes of a person and of a company.
export const INDIVIDUAL = 'IND';
export const CORPORATE = 'COR';

export type CustomerType = typeof INDIVIDUAL | typeof CORPORATE;

// A guest's profile is empty: neither a person's nor a company's.
export const isIndividual = ({ PersonType }: UserOtherData) => PersonType === INDIVIDUAL;
export const isCorporate = ({ PersonType }: UserOtherData) => PersonType === CORPORATE;

// The ERP and the payments go by the name of the type, which may say something else.
export const isCorporateByName = ({ CustomerTypeName }: UserOtherData) => CustomerTypeName === 'Corporate';
export const codeByName = ({ CustomerTypeName }: UserOtherData) =>
  (CustomerTypeName ?? INDIVIDUAL).trim().slice(0, 3).toUpperCase();
