import { isSet } from '@/app/helpers/JsonHelpers';
import type { ServiceMenuItem } from '@/app/replies/information';
import { Form } from '@/app/server/Form';
import { INDIVIDUAL } from '@/app/tables/customerTypes';
import { SERVICE_CODES } from '@/app/tables/serviceCodes';
import { byLanguage } from '@/app/texts/byLanguage';

export type ServiceCategory = ServiceMenuItem & { childMenu: ServiceMenuItem[] };

export const MENU_IDS = {
  METER_REPLACEMENT: 6,
  CHANGE_OWNERSHIP: 7,
  CHANGE_TARRIF: 8,
  RELOCATION_WATER_METER: 9,
  PAY_PLAN: 10,
  PERMANENT_WATER_DISCONNECTION: 11,
  VACANT_PREMISE: 12,
  INSTANT_BILL: 28,
  ILLIGAL_CONNECTION: 33,
  WATER_LEAKAGE: 14,
  VEHICLE_COMPLAINTS: 15,
  NEW_CONNECTION: 16,
  DISCONNECTION: 17,
  CONTRACT_WORK: 18,
  RE_CONNECTION: 19,
  MISSING_METER: 20,
  SINGLE_CONNECTION: 30,
  MULTIPLE_CONNECTION: 31,
  NOC_REQUEST: 34,
  HIGH_BILL_COMPLAINT: 21,
  OPERATIONAL_ISSUES: 37,
  REPORT_WATER_QUALITY: 36,
  NEW_ADDITIONAL_WATER_CONNECTION: 35,
  NEW_CONNECTION_REQUEST_SEWAGE: 38,
  ASSET_RELOCATION: 10046,
  GENERIC_COMPLAINTS: 10038,
  NOC_WASTE_WATER: 10039,
  TREATED_EFFLUENT: 10042,
  VEMO_REQUEST: 10040,
  APPOINTMENT_BOOKING: 10047,
  WATER_SHORTAGE: 10048,
  TOPUP_METER_CREDIT: 10049,
  FAULTY_METER: 10050,
  PREPAID_NEW_CON_ONE_METER: 10055,
  PREPAID_NEW_CON_TWO_METER: 10056,
  PREPAID_ADDITIONAL_CONNECTION: 10057,
  CONVERT_TO_PREPAID: 10055,
  SELF_METER_READ: 10053,
} as const;

/** Keeps the service menu from its first arrival until the application ends. */
export class MyDashboardDataManager {
  private static arrayDashboardMenu: ServiceMenuItem[] = [];

  static getDashboardMenu = () => MyDashboardDataManager.arrayDashboardMenu;

  static setDashboardMenu(rows: ServiceMenuItem[]) {
    MyDashboardDataManager.arrayDashboardMenu = rows;
  }

  static isDashboardDataEmptyOrNull = () => !MyDashboardDataManager.arrayDashboardMenu?.length;
}

/** How every screen asks for the menu. */
export const menuRequest = () =>
  ({ operation: 'GET_DASHBOARD_MENU_LIST', form: new Form().text('Code', INDIVIDUAL) }) as const;

/** Takes the server's rows into the cache. Guests don't see the visits to the wetland in the catalogue. */
export function keepMenu(rows: ServiceMenuItem[]) {
  for (const row of rows.filter((one) => one['Module Code'] === SERVICE_CODES.wetlandVisit)) row.isPrivate = true;
  MyDashboardDataManager.setDashboardMenu(rows);
}

/** A service in the language of the application. */
export const serviceName = ({ Name, Module_Name_Arabic }: ServiceMenuItem) =>
  byLanguage(Name, Module_Name_Arabic) ?? '';

export const findByCode = (rows: ServiceMenuItem[], code: string) => rows.find((row) => row['Module Code'] === code);

/** The categories in their order, each with those of the services that belong to it. */
function categorise(rows: ServiceMenuItem[], services: ServiceMenuItem[]): ServiceCategory[] {
  return rows
    .filter(({ Parent_Id }) => Parent_Id == null)
    .map((category) => ({ ...category, childMenu: services.filter(({ Parent_Id }) => Parent_Id === category.MenuId) }));
}

/** The categories that have something for this person. */
function onOffer(rows: ServiceMenuItem[], services: ServiceMenuItem[], isGuest: boolean) {
  const visible = services.filter(({ Parent_Id, isPrivate }) => Parent_Id != null && !(isGuest && isSet(isPrivate)));
  return categorise(rows, visible).filter(({ childMenu }) => childMenu.length > 0);
}

/** What the catalogue lists. Prepaid services have a page of their own. */
export function catalogueOf(rows: ServiceMenuItem[], isGuest: boolean): ServiceCategory[] {
  const listed = rows.filter(({ IsPrepaidServices }) => !isSet(IsPrepaidServices));
  return onOffer(listed, listed, isGuest);
}

/** Water services, and complaints and reports. */
const PREPAID_CATEGORIES = [5, 13];

/** What the page of prepaid services lists. */
export function prepaidServicesOf(rows: ServiceMenuItem[], isGuest: boolean): ServiceCategory[] {
  const prepaid = rows.filter(
    ({ IsPrepaidServices, Parent_Id }) => isSet(IsPrepaidServices) && PREPAID_CATEGORIES.includes(Number(Parent_Id)),
  );
  return onOffer(rows, prepaid, isGuest);
}
