import { ok } from '../answers';
import { row, tickedIds } from '../requests/lists';
import type { Service } from '../requests/Service';
import { governorates } from '../seed/governorates';

const OTHERS = 484;

export const nocRequest: Service = {
  code: 'CMNOCR',
  name: { EN: 'NOC Request', AR: 'طلب عدم ممانعة' },
  listsNeedToken: true,
  lists: {
    'Request Type': [
      row(481, 'Excavation', 'أعمال حفر'),
      row(482, 'Construction', 'أعمال بناء'),
      row(OTHERS, 'Others', 'أخرى'),
    ],
    NOCType: [
      { ...row(491, 'Road Crossing', 'عبور طريق'), RequestCode: 481 },
      { ...row(492, 'Cable Laying', 'تمديد كابلات'), RequestCode: 481 },
      { ...row(493, 'Boundary Wall', 'سور'), RequestCode: 482 },
    ],
    Enclosures: [
      row(426, 'Drawings', 'المخططات'),
      row(427, 'Covering Letter', 'خطاب الطلب'),
      row(428, 'Method Statement', 'بيان طريقة العمل'),
      row(429, 'Internal Memo', 'مذكرة داخلية'),
    ],
  },
  saves: ({ RequestType, NocType, Enclosures }) => ({
    Enclosures: tickedIds(String(Enclosures ?? '').split(',')),
    ...(RequestType === OTHERS && { NocType: null, OthersNOC: NocType }),
  }),

  answers: {
    GET_GOVERNORATE_LIST_NOC: () => ok(governorates.map(({ wilayats, ...governorate }) => governorate)),
    GET_WILAYATH_LIST_NOC: ({ fields }) => ok(governorates.find(({ Code }) => Code === fields.Code)?.wilayats ?? []),
  },
};
