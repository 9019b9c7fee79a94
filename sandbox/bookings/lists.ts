import type {
  AppointmentMasterData,
  BranchRow,
  CancelReason,
  Named,
  SurveyLists,
  WetlandMasterData,
} from '@/app/replies/bookings';

import { governorates } from '../seed/governorates';

export type Names = [en: string, ar: string];

export const named = <Name extends string>(name: Name, [en, ar]: Names) =>
  ({ [`${name}En`]: en, [`${name}Ar`]: ar }) as Named<Name>;

const place = (BranchID: number, WilayatID: number, names: Names, BranchAddress: string, at?: string): BranchRow => ({
  BranchID,
  WilayatID,
  ...named('BranchName', names),
  BranchAddress,
  BranchGeoLocation: at ? `https://maps.example.com/?q=${at}` : null,
});

const visitTypes = (...names: Names[]) => names.map((one, i) => ({ VisitTypeID: i + 1, ...named('VisitType', one) }));

const branches = [
  place(11, 101, ['Al Khuwair Branch', 'فرع الخوير'], 'Dohat Al Adab Street, Al Khuwair', '23.597,58.426'),
  place(12, 101, ['Al Ghubrah Branch', 'فرع الغبرة'], '18 November Street, Al Ghubrah', '23.603,58.398'),
  place(13, 103, ['Al Khoud Branch', 'فرع الخوض'], 'Al Khoud Street, Seeb', '23.631,58.198'),
  place(21, 201, ['Sohar Branch', 'فرع صحار'], 'Al Hambar, Sohar', '24.347,56.729'),
  place(31, 301, ['Nizwa Branch', 'فرع نزوى'], 'Firq, Nizwa'),
];

const wilayats = governorates.flatMap(({ Code, wilayats }) =>
  wilayats.map(({ ID, VillayatEnglishName, VillayatAranicName }) => ({
    WillayathID: ID,
    GovernarateCode: Code,
    ...named('Villayat', [VillayatEnglishName, VillayatAranicName]),
  })),
);

const regions = governorates.map(({ ID, Code, EnglishName, ArabicName }) => ({
  GovernarateID: ID,
  GovernarateCode: Code,
  ...named('Governorate', [EnglishName, ArabicName]),
}));

export function regionOf({ WilayatID }: BranchRow) {
  const wilayat = wilayats.find(({ WillayathID }) => WillayathID === WilayatID)!;
  return { wilayat, governorate: regions.find(({ GovernarateCode }) => GovernarateCode === wilayat.GovernarateCode)! };
}

export const branchLists: AppointmentMasterData = {
  Governorate: regions.filter((row) => branches.some((branch) => regionOf(branch).governorate === row)),
  Wilayat: wilayats.filter((row) => branches.some((branch) => regionOf(branch).wilayat === row)),
  Branch: branches,
  'Visit Type': visitTypes(
    ['Billing Enquiry', 'استفسار عن الفاتورة'],
    ['New Connection', 'توصيلة جديدة'],
    ['Complaint', 'شكوى'],
    ['Other Services', 'خدمات أخرى'],
  ),
};

export const wetlandLists: WetlandMasterData = {
  Branch: [
    place(90, 101, ['Al Tormel Wetland', 'محمية الترمل للأراضي الرطبة'], 'Wetland Road, Bawshar', '23.563,58.329'),
  ],
  'Visit Type': visitTypes(
    ['School Visit', 'زيارة مدرسية'],
    ['Bird Watching', 'مراقبة الطيور'],
    ['Research', 'بحث علمي'],
    ['Family Visit', 'زيارة عائلية'],
  ),
  'Notification Type': [
    { NotificationTypeID: 1, NotificationTypeName: 'SMS' },
    { NotificationTypeID: 2, NotificationTypeName: 'Email' },
  ],
  'Student Age': [
    { AgeGroupID: 1, ...named('AgeGroup', ['6 to 9 years', 'من 6 إلى 9 سنوات']) },
    { AgeGroupID: 2, ...named('AgeGroup', ['10 to 13 years', 'من 10 إلى 13 سنة']) },
    { AgeGroupID: 3, ...named('AgeGroup', ['14 to 18 years', 'من 14 إلى 18 سنة']) },
  ],
};

export const cancelReasons: CancelReason[] = [
  { CancelTypeID: 1, ...named('CancelType', ['Change of plans', 'تغيير في الخطط']) },
  { CancelTypeID: 2, ...named('CancelType', ['Weather', 'حالة الطقس']) },
  { CancelTypeID: 3, ...named('CancelType', ['Booked by mistake', 'تم الحجز بالخطأ']) },
];

/** The codes count from the question, but in the last step from its first prompt. */
const screen = (step: number, ...texts: Names[]) =>
  texts.map((text, i) => ({ SurveyCode: `SCR0${step}-${step === 5 ? i + 1 : i}`, ...named('ScreenField', text) }));

const other: Names = ['Other (please specify)', 'أخرى (يرجى التحديد)'];

export const survey: SurveyLists = {
  SurveyScreen0: screen(0, [
    'Your answers help us look after the wetland and its visitors.',
    'تساعدنا إجاباتك على العناية بالمحمية وزوارها.',
  ]),
  SurveyScreen1: screen(
    1,
    ['How was your visit?', 'كيف كانت زيارتك؟'],
    ['Very Good', 'جيد جداً'],
    ['Good', 'جيد'],
    ['Satisfactory', 'مقبول'],
    ['Unsatisfactory', 'غير مرضٍ'],
  ),
  SurveyScreen2: screen(
    2,
    ['How did you hear of the wetland?', 'كيف عرفت عن المحمية؟'],
    ['Social media', 'وسائل التواصل الاجتماعي'],
    ['Family or friends', 'العائلة أو الأصدقاء'],
    ['School or work', 'المدرسة أو العمل'],
    ['This app', 'هذا التطبيق'],
    other,
  ),
  SurveyScreen3: screen(
    3,
    ['What did you enjoy most?', 'ما أكثر ما أعجبك؟'],
    ['The birds', 'الطيور'],
    ['The guided walk', 'الجولة مع المرشد'],
    ['The visitor centre', 'مركز الزوار'],
    other,
  ),
  SurveyScreen4: screen(
    4,
    ['What should we improve?', 'ما الذي ينبغي تحسينه؟'],
    ['Shade and seating', 'المظلات وأماكن الجلوس'],
    ['Signs', 'اللوحات الإرشادية'],
    ['Facilities (which?)', 'المرافق (أيها؟)'],
    ['Activities (which?)', 'الأنشطة (أيها؟)'],
    ['Booking', 'الحجز'],
    other,
  ),
  SurveyScreen5: screen(
    5,
    ['What will you remember of your visit?', 'ما الذي ستتذكره من زيارتك؟'],
    ['Is there anything else you would like to tell us?', 'هل هناك شيء آخر تود إخبارنا به؟'],
  ),
};
