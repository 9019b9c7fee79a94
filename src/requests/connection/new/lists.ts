import { isSame, isSet } from '@/app/helpers/JsonHelpers';
import type { ListRow } from '@/app/replies/lists';
import { COMMERCIAL, POSTPAID, RESIDENTIAL } from '@/app/tables/accountCodes';
import { CONNECTION_TYPE_PERMANENT } from '@/app/tables/connection';
import { CORPORATE, INDIVIDUAL } from '@/app/tables/customerTypes';
import { Strings } from '@/app/texts/Strings';
import type { Wizard, WizardRequest } from '@/requests/common/wizard';

import { MOSQUE } from './codes';
import type { ConnectionRequest, Entries } from './entries';
import { singleConnection } from './wizard';

const mosque = () => ({ Code: MOSQUE, DisplayName: 'Mosque', DisplayNameAr: Strings.mosque });

const classesOf: Record<string, number[]> = { [INDIVIDUAL]: [RESIDENTIAL, COMMERCIAL], [CORPORATE]: [COMMERCIAL] };

const withCodes = (rows: ListRow[] = [], codes: number[]) => rows.filter(({ Code }) => codes.includes(Number(Code)));

export const customerClasses = ({ lists, profile }: WizardRequest) =>
  withCodes(lists['Customer Class'], classesOf[profile.PersonType ?? ''] ?? []);

/** A mosque can only have a permanent connection of its own, as a residence. */
export function premiseTypes(
  wizard: Wizard<Entries>,
  { lists, entries }: ConnectionRequest,
  customerClass: unknown,
): ListRow[] {
  const rows = (lists['Premise Type'] ?? []).filter(
    ({ Code, DisplayName }) => !isSame(Code, MOSQUE) && DisplayName !== mosque().DisplayName,
  );
  const mayBeMosque =
    wizard === singleConnection &&
    entries.ConnectionType === CONNECTION_TYPE_PERMANENT &&
    isSame(customerClass, RESIDENTIAL);
  return mayBeMosque ? [...rows, mosque()] : rows;
}

/** Prepaid water is for customers who have that service. */
export const serviceTypes = ({ lists, profile }: WizardRequest): ListRow[] =>
  isSet(profile.IsPrepaidActive) ? (lists['Service Type'] ?? []) : withCodes(lists['Service Type'], [POSTPAID]);
