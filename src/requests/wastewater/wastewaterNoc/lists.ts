import { isSame } from '@/app/helpers/JsonHelpers';
import type { WizardRequest } from '@/requests/common/wizard';

/** This list alone has another key for the English name. */
export const requestTypes = ({ lists }: WizardRequest) =>
  (lists.RequestType ?? []).map((row) => ({ ...row, DisplayName: row.DisplayNameEn }));

export const subTypesOf = ({ lists }: WizardRequest, type: unknown) =>
  (lists.RequestSubType ?? []).filter(({ RequestType }) => isSame(RequestType, type));

/** The documents that a sub-type calls for, in words. */
export const requiredAttachmentsOf = ({ lists }: WizardRequest, subType: unknown) =>
  lists.RequiredAttachments?.find(({ RequestSubType }) => isSame(RequestSubType, subType));
