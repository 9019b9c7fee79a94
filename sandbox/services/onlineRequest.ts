import type { GovernorateRow, RequestTypeRow, WilayatRow } from '@/app/replies/onlineRequest';

import { forGuestsToo, NOT_OK, ok, refuse, type Call } from '../answers';
import { fileRequest } from '../requests/lifeCycle';
import type { Service } from '../requests/Service';
import { governorates } from '../seed/governorates';

const table: [id: number, parent: number | null, en: string, ar: string][] = [
  [1, null, 'Billing', 'الفواتير'],
  [11, 1, 'Copy of a bill', 'نسخة من فاتورة'],
  [12, 1, 'Clearance letter', 'رسالة براءة ذمة'],
  [2, null, 'Network', 'الشبكة'],
  [21, 2, 'Network extension', 'تمديد الشبكة'],
  [22, 2, 'Water tanker', 'صهريج مياه'],
];

const types = table.map(([RTID, ParentRTID, RequestNameEn, RequestNameAr]): RequestTypeRow => ({
  RTID,
  ParentRTID,
  RequestNameEn,
  RequestNameAr,
  Email: `desk${ParentRTID ?? RTID}@example.com`,
  Flag: 1,
}));

const regions = () =>
  ok<GovernorateRow[]>(
    governorates.map(({ ID, Code, EnglishName, ArabicName }) => ({
      ID,
      Code,
      EnName: EnglishName,
      ArName: ArabicName,
    })),
  );

const wilayatsOf = (regionCode: string): WilayatRow[] =>
  (governorates.find(({ Code }) => Code === regionCode)?.wilayats ?? []).map(({ ID, ...names }) => ({
    ...names,
    VillayatCode: ID,
    BranchCode: `B${ID}`,
    BranchEmail: `branch${ID}@example.com`,
  }));

const wilayats = ({ fields }: Call) => ok<WilayatRow[]>(wilayatsOf(fields.Code));

export const onlineRequest: Service = {
  code: 'ONLINEREQ',
  name: { EN: 'Online Request', AR: 'طلب إلكتروني' },
  answers: {
    GET_REQUEST_TYPE: () => ok(types),
    GET_GOVERNORATE_REGION: forGuestsToo(regions),
    GET_GOVERNORATE_REGION_LOGGED_IN_USER: regions,
    GET_WILAYATH: forGuestsToo(wilayats),
    GET_WILAYATH_LOGGED_IN_USER: wilayats,

    SUBMIT_ONLINE_REQUEST: forGuestsToo((call) => {
      const { RTID, RegionCode, WilayatCode } = call.fields;
      const hasType = types.some((type) => type.ParentRTID && String(type.RTID) === RTID);
      const hasPlace = wilayatsOf(RegionCode).some(({ VillayatCode }) => String(VillayatCode) === WilayatCode);
      if (!hasType || !hasPlace) return refuse(NOT_OK, 'There is no such type or place.');
      return ok(fileRequest(onlineRequest, call, call.fields).number);
    }),
  },
};
