import { isSame } from '@/app/helpers/JsonHelpers';
import { COMMERCIAL, RESIDENTIAL } from '@/app/tables/accountCodes';
import { findRow } from '@/requests/common/listRows';
import { isPerson, type WizardRequest } from '@/requests/common/wizard';

const GOVERNMENT = 284;

export const isCitizensTariff = (code: unknown) => isSame(code, 571);

/** The tariffs that an account can't change to, by its customer class. */
const barred: Record<'person' | 'other', Partial<Record<string, number[]>>> = {
  person: { [RESIDENTIAL]: [296], [COMMERCIAL]: [297, 571], [GOVERNMENT]: [571] },
  other: { [RESIDENTIAL]: [606], [COMMERCIAL]: [605], [GOVERNMENT]: [605] },
};

export const tariffList = (request: WizardRequest) => (isPerson(request) ? 'New Tariff' : 'New Tariff1');

/** All those of the customer's kind. */
export const allTariffs = (request: WizardRequest) => request.lists[tariffList(request)] ?? [];

/** Those that the account can change to. A request that was sent back is not held to its class again. */
export function offeredTariffs(request: WizardRequest) {
  const { task, customer, saved } = request;
  const current = task ? saved.CurrentTariff : customer.tariffTypeName;
  const codes = barred[isPerson(request) ? 'person' : 'other'][String(customer.customerClass)] ?? [];
  return allTariffs(request).filter(
    ({ Code, DisplayName }) => DisplayName !== current && !codes.includes(Number(Code)),
  );
}

/** Under which the new tariff is sent and saved. */
export const tariffKey = (request: WizardRequest) => (isPerson(request) ? 'TariffType' : 'NewTariff');

export const isResidential = ({ task, lists, customer, saved }: WizardRequest) =>
  findRow(lists['Customer Class'], task ? saved.CustomerClass : customer.customerClass)?.DisplayName === 'Residential';
