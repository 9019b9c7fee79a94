import { isSame, textOf } from '@/app/helpers/JsonHelpers';
import type { SavedRequest } from '@/app/replies/savedRequest';
import { findRow, type Code } from '@/requests/common/listRows';
import { hasStatus, type WizardRequest } from '@/requests/common/wizard';

/** Marks the complaints that have a service type and a complaint type. */
export const CURRENT_PROCESS = '1372';

/** The InternalStatusIDs at which the utility waits for a report about a leak. */
export const INSPECTION = '345';
export const READING = '761';
export const FIX = '382';

export type Types = { serviceType?: Code; complaintType?: Code };

export const isAboutWater = (serviceType: unknown) => isSame(serviceType, 1357);
export const isHighBill = (complaintType: unknown) => isSame(complaintType, 1363);

export const isLeakFollowUp = (request: WizardRequest) => hasStatus(request, INSPECTION, READING, FIX);

/** False for a complaint that comes back from the earlier process. */
export const isNewRequest = ({ task, saved }: WizardRequest) => !task || isSame(saved.Highbillprocess, CURRENT_PROCESS);

export const savedTypes = (saved: SavedRequest): Types => ({
  serviceType: saved.Highbillservicetype,
  complaintType: isHighBill(saved.HighbillcomplianttypeforWater)
    ? saved.HighbillcomplianttypeforWater
    : saved.Highbillcomplianttype,
});

/** The tariff goes out by its English name, and comes back as that or as its code. */
export function tariffName({ task, lists, customer, saved }: WizardRequest): string {
  const row = findRow(lists['Tariff Type'], task ? saved.TariffType : customer.tariffType);
  return row?.DisplayName ?? textOf(saved.TariffType);
}

/** A complaint that comes back is answered at the address of the profile. */
export const emailOf = ({ task, customer, profile, saved }: WizardRequest) =>
  task ? textOf(profile.EmailID) || saved.EmailID : customer.emailId;
