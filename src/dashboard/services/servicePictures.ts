/*
 * Finds the picture for a service tile. The module code is tried first and the menu id second, the
 * same precedence that openServiceEntry uses, so picture and wizard are chosen by the same key
 * where both have an entry.
 */
import type { ServiceMenuItem } from '../../app/replies/information';
import { MENU_IDS } from '../../app/serviceMenu';
import type { PictureName } from '../../ui/art/Picture';

/**
 * Has entries of its own beyond the wizard table: WETLBKN gets a picture here although
 * openServiceEntry has no opener for that code.
 */
const byModuleCode: Record<string, PictureName> = {
  BRELTGC: 'icon_generic_complaints',
  BRELTNOC: 'icon_noc_wastewater',
  BRELTNC: 'icon_new_connection_disconnection_sewage',
  WWAR: 'asset_relocation',
  BRELTLAB: 'ic_central_lab',
  WWRTE: 'ic_treated_effluent',
  WWVEMO: 'VEMO-service',
  SMR: 'ic_self_meter_read_icon',
  WETLBKN: 'AI_Wetland_Icon',
};

/**
 * Typing the values as PictureName lets the compiler reject a name that the picture set does not
 * know.
 */
const byMenuId: Record<number, PictureName> = {
  [MENU_IDS.METER_REPLACEMENT]: 'ic_dash_option_meter_replacement',
  [MENU_IDS.CHANGE_OWNERSHIP]: 'ic_dash_option_change_ownership',
  [MENU_IDS.CHANGE_TARRIF]: 'ic_dash_option_change_tariff_request',
  [MENU_IDS.RELOCATION_WATER_METER]: 'ic_dash_option_relocation_water_meter',
  [MENU_IDS.PAY_PLAN]: 'ic_dash_option_pay_plan_request',
  [MENU_IDS.PERMANENT_WATER_DISCONNECTION]: 'ic_dash_option_permanent_water_disconnection',
  [MENU_IDS.VACANT_PREMISE]: 'ic_dash_option_vacant_premise',
  [MENU_IDS.WATER_LEAKAGE]: 'ic_dash_option_report_water_leakage',
  [MENU_IDS.VEHICLE_COMPLAINTS]: 'ic_dash_option_vehicle_complaint',
  [MENU_IDS.NEW_CONNECTION]: 'ic_dash_option_new_connection',
  [MENU_IDS.DISCONNECTION]: 'ic_dash_option_disconnection',
  [MENU_IDS.CONTRACT_WORK]: 'ic_dash_option_contractor_work_type',
  [MENU_IDS.RE_CONNECTION]: 'ic_dash_option_reconnection_process',
  [MENU_IDS.MISSING_METER]: 'ic_dash_option_stolen_meter',
  [MENU_IDS.HIGH_BILL_COMPLAINT]: 'ic_dash_option_high_bill_complaint',
  [MENU_IDS.INSTANT_BILL]: 'ic_dash_option_instant_bill_request',
  [MENU_IDS.SINGLE_CONNECTION]: 'ic_dash_option_single_connection',
  [MENU_IDS.MULTIPLE_CONNECTION]: 'ic_dash_option_multiple_connection',
  [MENU_IDS.ILLIGAL_CONNECTION]: 'ic_dash_option_illegal_water_connection',
  [MENU_IDS.NOC_REQUEST]: 'ic_noc_request_icon',
  [MENU_IDS.NEW_ADDITIONAL_WATER_CONNECTION]: 'ic_new_additional_connection',
  [MENU_IDS.REPORT_WATER_QUALITY]: 'ic_report_water_quality',
  [MENU_IDS.OPERATIONAL_ISSUES]: 'ic_operational_issue',
  [MENU_IDS.NOC_WASTE_WATER]: 'icon_noc_wastewater',
  [MENU_IDS.TOPUP_METER_CREDIT]: 'ic_topup_credit_meter',
};

/**
 * Code 'SMR' gives 'ic_self_meter_read_icon' whatever the id is. An empty or unlisted code falls
 * through to the id, and if that is unlisted too the result is undefined, which callers have to
 * handle.
 */
export const pictureOf = (service: ServiceMenuItem): PictureName | undefined =>
  byModuleCode[service['Module Code'] ?? ''] ?? byMenuId[Number(service.MenuId)];
