/*
 * Holds the laboratory's choices and its price list, in English and Arabic. The tests offered in
 * the master data are derived from the price list, while the discount limits stay out of it and
 * are read through maxDiscountOf, so both come from the same rows.
 */
import type { LabMasterData } from '@/app/replies/laboratory';

import { VAT_PERCENT } from '../vat';

const choice = (Code: number, DisplayNameEN: string, DisplayNameAR: string) => ({ Code, DisplayNameEN, DisplayNameAR });

// The price in rials, and the largest discount in percent.
const prices: [type: string, english: string, arabic: string, price: number, maxDiscount: number][] = [
  ['PH', 'pH', 'الرقم الهيدروجيني', 2.5, 0],
  ['TDS', 'Total Dissolved Solids (TDS)', 'المواد الصلبة الذائبة الكلية', 7.25, 20],
  ['TURB', 'Turbidity', 'العكارة', 4, 10],
  ['CL', 'Residual Chlorine', 'الكلور المتبقي', 3.5, 10],
  ['NO3', 'Nitrate', 'النترات', 10.125, 20],
  ['ECOLI', 'E. coli', 'الإشريكية القولونية', 12.5, 25],
  ['BOD', 'Biochemical Oxygen Demand (BOD)', 'الأكسجين الحيوي المطلوب', 20, 25],
  ['METALS', 'Heavy Metals', 'المعادن الثقيلة', 30, 30],
];

/**
 * An unknown test type gives 0, which means no discount. ECOLI gives 25.
 */
export const maxDiscountOf = (testType: unknown) => prices.find(([type]) => type === testType)?.[4] ?? 0;

/**
 * A test's ID is its place in the price list, counted from 1, so PH is 1 and BOD is 7. Inserting
 * or reordering rows there changes the IDs. The satisfies clause checks the shape against the
 * app's reply type.
 */
export const masterData = {
  PaymentMethod: [
    choice(1032, 'Online Payment', 'الدفع الإلكتروني'),
    choice(1033, 'Cheque', 'شيك'),
    choice(1047, 'Wire Transfer', 'تحويل بنكي'),
  ],
  SampleCollectedBy: [choice(1046, 'Customer', 'العميل'), choice(1045, 'Laboratory', 'المختبر')],
  SampleType: [
    { ID: 1, SampleTypeEN: 'Drinking Water', SampleTypeAR: 'مياه شرب' },
    { ID: 2, SampleTypeEN: 'Well Water', SampleTypeAR: 'مياه آبار' },
    { ID: 3, SampleTypeEN: 'Wastewater', SampleTypeAR: 'مياه صرف صحي' },
  ],
  CentrallabTest: prices.map(([TestType, CentralLabTestEN, CentralLabTestAR, Price], i) => ({
    ID: i + 1,
    CentralLabTestEN,
    CentralLabTestAR,
    TestType,
    Price,
  })),
  VatPercentage: [{ Vat: VAT_PERCENT }],
  SampleMethod: [
    { SampleMethodEN: 'Grab', SampleMethodAR: 'عينة لحظية' },
    { SampleMethodEN: 'Composite', SampleMethodAR: 'عينة مركبة' },
  ],
  SizeofContainer: [
    { SizeOfContainer: '500 ml', SizeOfContainerAR: '500 مل' },
    { SizeOfContainer: '1 litre', SizeOfContainerAR: 'لتر واحد' },
  ],
} satisfies LabMasterData;
