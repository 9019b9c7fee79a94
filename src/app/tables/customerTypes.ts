// The server's codes of a person and of a company.
export const INDIVIDUAL = 'IND';
export const CORPORATE = 'COR';

export type CustomerType = typeof INDIVIDUAL | typeof CORPORATE;
