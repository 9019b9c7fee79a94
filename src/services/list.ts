import { MENU_IDS } from '../app/serviceMenu';
import { wetlandVisit } from '../bookings/service';
import { selfMeterReading } from '../readings/service';
import { changeTariff } from '../requests/billing/changeTariff/service';
import { highBill } from '../requests/billing/highBill/service';
import { instantBill } from '../requests/billing/instantBill/service';
import { contractorWork } from '../requests/complaints/contractorWork/service';
import { illegalConnection } from '../requests/complaints/illegalConnection/service';
import { operationalIssue } from '../requests/complaints/operationalIssue/service';
import { vehicleComplaint } from '../requests/complaints/vehicle/service';
import { wastewaterComplaint } from '../requests/complaints/wastewater/service';
import { waterLeak } from '../requests/complaints/waterLeak/service';
import { waterQuality } from '../requests/complaints/waterQuality/service';
import { multipleConnection, singleConnection } from '../requests/connection/service';
import { additionalConnection } from '../requests/connection/additional/service';
import { assetRelocation } from '../requests/effluent/assetRelocation/service';
import { treatedEffluent } from '../requests/effluent/treatedEffluent/service';
import { centralLaboratory } from '../requests/laboratory/service';
import { meterReplacement } from '../requests/meters/replacement/service';
import { stolenMeter } from '../requests/meters/stolen/service';
import { changeOwnership } from '../requests/ownership/changeOwnership/service';
import { paymentPlan } from '../requests/ownership/paymentPlan/service';
import { vacantPremise } from '../requests/ownership/vacantPremise/service';
import { disconnectionComplaint } from '../requests/supply/disconnectionComplaint/service';
import { meterRelocation } from '../requests/supply/meterRelocation/service';
import { permanentDisconnection } from '../requests/supply/permanentDisconnection/service';
import { reconnection } from '../requests/supply/reconnection/service';
import { vemoOrder } from '../requests/vemo/service';
import { nocRequest } from '../requests/wastewater/nocRequest/service';
import { sewageConnection } from '../requests/wastewater/sewageConnection/service';
import { wastewaterNoc } from '../requests/wastewater/wastewaterNoc/service';
import type { Service } from './Service';

/** Every service that the app knows. The server's menu says which of them are on offer, and in what order. */
export const services: Service[] = [
  singleConnection,
  multipleConnection,
  additionalConnection,
  highBill,
  instantBill,
  changeTariff,
  waterLeak,
  contractorWork,
  vehicleComplaint,
  illegalConnection,
  operationalIssue,
  waterQuality,
  wastewaterComplaint,
  meterReplacement,
  stolenMeter,
  disconnectionComplaint,
  permanentDisconnection,
  meterRelocation,
  reconnection,
  changeOwnership,
  vacantPremise,
  paymentPlan,
  nocRequest,
  sewageConnection,
  wastewaterNoc,
  assetRelocation,
  treatedEffluent,
  vemoOrder,
  centralLaboratory,
  selfMeterReading,
  wetlandVisit,
  // Rows of the menu that have a picture and lead nowhere.
  { menuId: MENU_IDS.NEW_CONNECTION, picture: 'ic_dash_option_new_connection', screens: {} },
  { menuId: MENU_IDS.TOPUP_METER_CREDIT, picture: 'ic_topup_credit_meter', screens: {} },
];
