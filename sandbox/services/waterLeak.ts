import { ok, type Call } from '../answers';
import { fileRequest } from '../requests/lifeCycle';
import type { Service } from '../requests/Service';

const takeReport = (call: Call) => ok<string>(fileRequest(waterLeak, call, call.fields).number);

export const waterLeak: Service = {
  code: 'WTRLEAK',
  name: { EN: 'Water Leakage', AR: 'تسرب المياه' },
  savedNames: { account_id: 'AccountNumber', PersonName: 'CustomerName', MobileNumber: 'GSMNumber' },
  answers: { REPORT_WATER_LEAKAGE: takeReport, REPORT_WATER_LEAKAGE_GUEST_USER: takeReport },
};
