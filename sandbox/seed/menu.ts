/**
 * Describes the service menu as a short tree of categories and services, and flattens it into rows
 * for the reply. `row` fills in the defaults, and `seedMenu` links each service to its category by
 * `Parent_Id`. The order of the tree is the order of the rows; the ids play no part in it.
 */
type Names = [en: string, ar: string];

type MenuRow = {
  MenuId: number;
  /**
   * Null for a category, else the `MenuId` of the category that holds the service.
   */
  Parent_Id: number | null;
  Name: string;
  Module_Name_Arabic: string;
  'Module Code': string;
  Menu_Icon: string;
  quickMenu: number;
  isPrivate: number;
  IsPrepaidServices: number;
};

/**
 * `more` is spread last, so it overrides any default. Without it the row is a category on the
 * quick menu, public and not prepaid.
 */
const row = (MenuId: number, [Name, Module_Name_Arabic]: Names, more: Partial<MenuRow> = {}): MenuRow => ({
  MenuId,
  Parent_Id: null,
  Name,
  Module_Name_Arabic,
  'Module Code': '',
  Menu_Icon: '',
  quickMenu: 1,
  isPrivate: 0,
  IsPrepaidServices: 0,
  ...more,
});

/**
 * The code may be empty, as for "Water Leakage", and may occur twice, so only the id identifies a
 * service.
 */
type Service = [id: number, code: string, names: Names, more?: Partial<MenuRow>];

/**
 * Tells apart entries that share a code: `KUNEWCON` is both 30, the single connection, and 10055,
 * its prepaid counterpart.
 */
const prepaid = { IsPrepaidServices: 1 };
/** Listed, but not on offer at the moment. */
const off = { quickMenu: 0 };

/**
 * Ids must be unique across categories and services alike, as both end up in one list. The entry
 * 10053, for example, becomes a row with `Parent_Id` 5, the module code `SMR` and `isPrivate` 1,
 * and keeps the default `quickMenu` of 1.
 */
const categories: [id: number, names: Names, services: Service[]][] = [
  [
    5,
    ['Water Services', 'خدمات المياه'],
    [
      [30, 'KUNEWCON', ['Single Connection', 'توصيلة فردية']],
      [31, 'KUMULTNC', ['Multiple Connections', 'توصيلات متعددة']],
      [35, 'KUNCADD', ['Additional Connection', 'توصيلة إضافية']],
      [6, 'CMMTRREP', ['Meter Replacement', 'استبدال العداد']],
      [9, '', ['Meter Relocation', 'نقل العداد']],
      [10053, 'SMR', ['Self Meter Read', 'القراءة الذاتية للعداد'], { isPrivate: 1 }],
      [7, 'KUCHGOWN', ['Change of Ownership', 'تغيير الملكية']],
      [8, 'KUTRFCHG', ['Change Tariff', 'تغيير التعرفة']],
      [28, '', ['Instant Bill Request', 'طلب فاتورة فورية']],
      [10, 'CMPAYPLN', ['Payment Plan Request', 'طلب خطة دفع']],
      [19, 'CMCOMRC', ['Reconnection', 'إعادة التوصيل']],
      [11, 'CMPERDIS', ['Permanent Disconnection', 'القطع الدائم للمياه']],
      [12, '', ['Vacant Premise', 'عقار شاغر']],
      [34, 'CMNOCR', ['NOC Request', 'طلب عدم ممانعة']],
      [10049, '', ['Meter Credit Top-up', 'تعبئة رصيد العداد'], off],
      [10055, 'KUNEWCON', ['Prepaid Connection', 'توصيلة مسبقة الدفع'], prepaid],
      [10056, 'KUMULTNC', ['Prepaid Connections (Multiple)', 'توصيلات متعددة مسبقة الدفع'], prepaid],
      [10057, 'KUNCADD', ['Additional Prepaid Connection', 'توصيلة إضافية مسبقة الدفع'], prepaid],
    ],
  ],
  [
    13,
    ['Complaints and Reports', 'الشكاوى والبلاغات'],
    [
      [14, '', ['Water Leakage', 'تسرب المياه']],
      [15, 'CMVHCMPL', ['Vehicle Complaint', 'شكوى مركبة']],
      [17, 'CMCOMDC', ['Disconnection Complaint', 'شكوى فصل الخدمة']],
      [18, 'CMCACWRK', ['Contractor Workmanship', 'جودة أعمال المقاول']],
      [20, '', ['Stolen or Missing Meter', 'عداد مسروق أو مفقود']],
      [21, 'CMBILLDC', ['High Bill Complaint', 'شكوى ارتفاع الفاتورة']],
      [33, 'CMILLCON', ['Illegal Connection', 'توصيلة غير قانونية']],
      [37, 'WLOPRISU', ['Operational Issues', 'المشكلات التشغيلية']],
      [36, 'WLWTRQLT', ['Water Quality', 'جودة المياه']],
      [10050, 'CMMTRREP', ['Faulty Prepaid Meter', 'عطل عداد مسبق الدفع'], prepaid],
    ],
  ],
  [
    40,
    ['Wastewater Services', 'خدمات الصرف الصحي'],
    [
      [38, 'BRELTNC', ['Sewage Connection', 'توصيلة صرف صحي']],
      [10039, 'BRELTNOC', ['Wastewater NOC', 'عدم ممانعة للصرف الصحي']],
      [10038, 'BRELTGC', ['Wastewater Complaint', 'شكوى الصرف الصحي']],
      [10046, 'WWAR', ['Asset Relocation', 'نقل الأصول']],
      [10042, 'WWRTE', ['Treated Effluent', 'المياه المعالجة']],
    ],
  ],
  [
    41,
    ['Laboratory, Fertiliser and Visits', 'المختبر والسماد والزيارات'],
    [
      [10051, 'BRELTLAB', ['Central Laboratory', 'المختبر المركزي']],
      [10040, 'WWVEMO', ['Vemo Fertiliser', 'سماد فيمو']],
      [10052, 'WETLBKN', ['Wetland Visit', 'زيارة الأراضي الرطبة']],
    ],
  ],
];

/** The service menu as one flat list: each category, then its services. */
export const seedMenu = () =>
  categories.flatMap(([id, names, services]) => [
    row(id, names),
    ...services.map(([serviceId, code, serviceNames, more]) =>
      row(serviceId, serviceNames, { Parent_Id: id, 'Module Code': code, ...more }),
    ),
  ]);
