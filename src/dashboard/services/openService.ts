/*
 * Decides where a tap on a service tile leads: nowhere, to the leak report, to the login or to the
 * service information screen. The checks run from the most special case to the general one, so
 * their order is part of the behaviour.
 */
import { isSet } from '../../app/JsonHelpers';
import { MyNavigation, type Caller } from '../../app/MyNavigation';
import type { ServiceMenuItem } from '../../app/replies/information';
import { MENU_IDS } from '../../app/serviceMenu';

const codesWithInformation = ['BRELTGC', 'BRELTNC', 'BRELTNOC', 'WWAR', 'BRELTLAB', 'WWVEMO', 'WWRTE', 'SMR'];

/**
 * The element type includes undefined so that has() accepts a service without a MenuId.
 */
const idsWithInformation = new Set<number | undefined>([
  MENU_IDS.SINGLE_CONNECTION,
  MENU_IDS.MULTIPLE_CONNECTION,
  MENU_IDS.NOC_REQUEST,
  MENU_IDS.HIGH_BILL_COMPLAINT,
  MENU_IDS.CONTRACT_WORK,
  MENU_IDS.METER_REPLACEMENT,
  MENU_IDS.INSTANT_BILL,
  MENU_IDS.CHANGE_TARRIF,
  MENU_IDS.MISSING_METER,
  MENU_IDS.DISCONNECTION,
  MENU_IDS.PERMANENT_WATER_DISCONNECTION,
  MENU_IDS.RELOCATION_WATER_METER,
  MENU_IDS.VEHICLE_COMPLAINTS,
  MENU_IDS.RE_CONNECTION,
  MENU_IDS.ILLIGAL_CONNECTION,
  MENU_IDS.CHANGE_OWNERSHIP,
  MENU_IDS.PAY_PLAN,
  MENU_IDS.VACANT_PREMISE,
  MENU_IDS.OPERATIONAL_ISSUES,
  MENU_IDS.NEW_ADDITIONAL_WATER_CONNECTION,
  MENU_IDS.REPORT_WATER_QUALITY,
  MENU_IDS.NEW_CONNECTION_REQUEST_SEWAGE,
  MENU_IDS.NOC_WASTE_WATER,
]);

/**
 * What a tap on a service does. Guests may use the leak report, the vehicle complaint and the services
 * of `guestCodes`, which differ from place to place; any other leads them to the login.
 */
export function openService(caller: Caller, service: ServiceMenuItem, isGuest: boolean, guestCodes: string[]) {
  const { quickMenu, MenuId } = service;
  const code = service['Module Code'] ?? '';
  // Comes first, so a service without quickMenu does nothing, not even the leak report.
  if (!isSet(quickMenu)) return;
  if (MenuId === MENU_IDS.WATER_LEAKAGE) return MyNavigation.goToReportWaterLeakage(caller);
  const isForGuests = guestCodes.includes(code) || MenuId === MENU_IDS.VEHICLE_COMPLAINTS;
  // A guest who taps 'SMR' ends here unless guestCodes lists it; a signed-in customer goes on to
  // the information screen.
  if (isGuest && !isForGuests) return MyNavigation.clearStackAndGoToLogin(caller);
  // Services open to guests pass for signed-in customers too, even if neither list names them. One
  // that matches nothing is ignored silently.
  if (isForGuests || codesWithInformation.includes(code) || idsWithInformation.has(MenuId)) {
    MyNavigation.goToServiceInformationScreen(caller, service);
  }
}
