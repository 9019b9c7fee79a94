import type { Row, WizardRequest } from '@/requests/common/wizard';

/** This list alone has another key for the English name. */
export const requestTypes = ({ lists }: WizardRequest): Row[] =>
  (lists.RequestType ?? []).map((row: Row) => ({ ...row, DisplayName: row.DisplayNameEn }));

export const subTypesOf = ({ lists }: WizardRequest, type: unknown): Row[] =>
  (lists.RequestSubType ?? []).filter(({ RequestType }: Row) => String(RequestType) === String(type));

/** The documents that a sub-type calls for, in words. */
export const requiredAttachmentsOf = ({ lists }: WizardRequest, subType: unknown): Row | undefined =>
  lists.RequiredAttachments?.find(({ RequestSubType }: Row) => String(RequestSubType) === String(subType));
