/*
 * Maps an accepted service to the first screen of its wizard. Two tables hold the openers, one
 * keyed by module code and one by menu id, and openServiceEntry looks in the first before the
 * second. Each opener receives the caller and the whole choice, and takes from it what its screen
 * needs.
 */
import { isJsonEmpty } from '../../app/JsonHelpers';
import { MyNavigation, type Caller } from '../../app/MyNavigation';
import type { ErpCustomerRecord } from '../../app/replies/erp';
import type { ServiceMenuItem } from '../../app/replies/information';
import { MENU_IDS } from '../../app/serviceMenu';
import { MODES } from '../../app/tables/modes';

/** The accepted service and, for the fertiliser orders, what the ERP says about the customer. */
export type Choice = { menuItem: ServiceMenuItem; registerId: ErpCustomerRecord; statusOfVemoUser: string | number };

/**
 * One signature for both tables. Openers that need nothing from the choice simply leave the second
 * parameter out.
 */
type Open = (caller: Caller, choice: Choice) => void;

const { MODE_SINGLE_CONNECTION, MODE_MULTIPLE_CONNECTION, MODE_SELECT_ACCOUNT_NO } = MODES;

/**
 * The family data decides: without it the customer gets the application form, with it the order
 * form. For example, registerId {} with status '3' opens the application with '3', while a record
 * naming 'Green Valley' goes to the order screen and the status is not passed on.
 */
const openVemo: Open = (caller, { registerId, statusOfVemoUser }) =>
  isJsonEmpty(registerId.OwnFamilyData)
    ? MyNavigation.goToVemoApplicationDetailsScreen(caller, undefined, false, statusOfVemoUser)
    : MyNavigation.goToVemoOrderFullfillmentRequestDetailsScreen(caller, registerId);

/**
 * Kept as a constant because both tables use it: the code CMMTRREP and the id METER_REPLACEMENT
 * must lead to the same screen.
 */
const openMeterReplacement: Open = (caller) => MyNavigation.goToRequestForMeterReplacementStoppedMeterScreen(caller);
const openAdditionalConnection: Open = (caller) => MyNavigation.goToNewAdditionalWaterConnection(caller);

/**
 * Keys must match the 'Module Code' values exactly, including case. A code listed here wins over
 * the menu id, so adding one redirects a service that was found by its id until then.
 */
const byModuleCode: Record<string, Open> = {
  BRELTGC: (caller) => MyNavigation.goToGenericComplaintMainScreen(caller),
  BRELTNOC: (caller) => MyNavigation.goToNocWasteWater(caller),
  BRELTNC: (caller) => MyNavigation.goToNewConnectionSewageMainScreen(caller),
  BRELTLAB: (caller) => MyNavigation.goToCentralLabApplicationDetails(caller),
  WWAR: (caller) => MyNavigation.goToAssetRelocationReqDetails(caller),
  WWRTE: (caller) => MyNavigation.goToTreatedRequestDetailsScreen(caller),
  WWVEMO: openVemo,
  CMMTRREP: openMeterReplacement,
  // Single and multiple connections share one screen and differ just in the mode handed over.
  KUNEWCON: (caller) => MyNavigation.goToConnectionMainScreen(caller, MODE_SINGLE_CONNECTION),
  KUMULTNC: (caller) => MyNavigation.goToConnectionMainScreen(caller, MODE_MULTIPLE_CONNECTION),
  KUNCADD: openAdditionalConnection,
  SMR: (caller) => MyNavigation.goToEnterAccountNo(caller, MODE_SELECT_ACCOUNT_NO),
};

/**
 * Reached when the module code is missing or not in the table above. Some screens also take the
 * menu item, so those openers read it from the choice.
 */
const byMenuId: Record<number, Open> = {
  [MENU_IDS.NOC_REQUEST]: (caller, { menuItem }) => MyNavigation.goToNocRequestMainDetailsScreen(caller, menuItem),
  [MENU_IDS.HIGH_BILL_COMPLAINT]: (caller) => MyNavigation.goToHighBillComplaintScreen(caller),
  [MENU_IDS.CONTRACT_WORK]: (caller) => MyNavigation.goToComplainAboutContractorWorkmanshipScreen(caller),
  [MENU_IDS.METER_REPLACEMENT]: openMeterReplacement,
  [MENU_IDS.INSTANT_BILL]: (caller) => MyNavigation.goToRequestForInstantBillsScreen(caller),
  // openService sends a leak report to this same screen directly, without the information step.
  [MENU_IDS.WATER_LEAKAGE]: (caller) => MyNavigation.goToReportWaterLeakage(caller),
  [MENU_IDS.CHANGE_TARRIF]: (caller) => MyNavigation.goToChangeTarrifRequestMainScreen(caller),
  [MENU_IDS.MISSING_METER]: (caller, { menuItem }) =>
    MyNavigation.goToStolenOrMissingMeterMainDetailsScreen(caller, menuItem),
  [MENU_IDS.DISCONNECTION]: (caller) => MyNavigation.goToComplaintAboutDisconnectionMainScreen(caller),
  [MENU_IDS.PERMANENT_WATER_DISCONNECTION]: (caller, { menuItem }) =>
    MyNavigation.goToPermanentWaterDisconnectionMainDetailsScreen(caller, menuItem),
  [MENU_IDS.RELOCATION_WATER_METER]: (caller, { menuItem }) =>
    MyNavigation.goToRelocationExistingMeterMainDetailsScreen(caller, menuItem),
  [MENU_IDS.VEHICLE_COMPLAINTS]: (caller, { menuItem }) =>
    MyNavigation.goToComlaintAboutVehicleMainDetailsScreen(caller, menuItem),
  [MENU_IDS.ILLIGAL_CONNECTION]: (caller, { menuItem }) =>
    MyNavigation.goToIllegalWaterConnectionMainDetailsScreen(caller, menuItem),
  [MENU_IDS.RE_CONNECTION]: (caller) => MyNavigation.goToRequestForReconnectionScreen(caller),
  [MENU_IDS.PAY_PLAN]: (caller) => MyNavigation.goToPayPlanRequestMainScreen(caller),
  [MENU_IDS.CHANGE_OWNERSHIP]: (caller) => MyNavigation.goToRequestForChangeOwnershipMainScreen(caller),
  [MENU_IDS.VACANT_PREMISE]: (caller, { menuItem }) =>
    MyNavigation.goToReportVacantPremiseMainDetailsScreen(caller, menuItem),
  [MENU_IDS.OPERATIONAL_ISSUES]: (caller) => MyNavigation.goToOperationalIssuesScreen(caller),
  [MENU_IDS.NEW_ADDITIONAL_WATER_CONNECTION]: openAdditionalConnection,
  [MENU_IDS.REPORT_WATER_QUALITY]: (caller) => MyNavigation.goToReportWaterQualityScreen(caller),
};

/** Opens the first step of a service's wizard. The service code decides before the menu id. */
export function openServiceEntry(caller: Caller, choice: Choice) {
  const { 'Module Code': code, MenuId } = choice.menuItem;
  // Code 'CMVHCMPL' with id 15 is not in the first table, so entry 15 of the second decides. A
  // missing code becomes '' and a missing id becomes NaN, and neither matches an entry.
  const open = byModuleCode[code ?? ''] ?? byMenuId[Number(MenuId)];
  // The table types promise an opener for every key, but a lookup can still give undefined; the
  // optional call then opens nothing and raises no error.
  open?.(caller, choice);
}
