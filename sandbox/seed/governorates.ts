/**
 * Turns a compact table of governorates and their wilayats into records with English and Arabic
 * names and numeric ids.
 */
type Names = [en: string, ar: string];

/**
 * Ids come from positions, so a row put in the middle renumbers those after it. Nizwa, first in
 * the third row, gets 3 * 100 + 0 + 1 = 301.
 */
const table: [Code: string, names: Names, wilayats: Names[]][] = [
  [
    'MCT',
    ['Muscat', 'مسقط'],
    [
      ['Bawshar', 'بوشر'],
      ['Muttrah', 'مطرح'],
      ['Seeb', 'السيب'],
      ['Al Amerat', 'العامرات'],
    ],
  ],
  [
    'BTN',
    ['Al Batinah North', 'شمال الباطنة'],
    [
      ['Sohar', 'صحار'],
      ['Saham', 'صحم'],
    ],
  ],
  [
    'DKH',
    ['Ad Dakhiliyah', 'الداخلية'],
    [
      ['Nizwa', 'نزوى'],
      ['Bahla', 'بهلاء'],
    ],
  ],
  ['SHS', ['Ash Sharqiyah South', 'جنوب الشرقية'], [['Sur', 'صور']]],
];

/** The governorates that the utility serves, each with its wilayats. */
export const governorates = table.map(([Code, [EnglishName, ArabicName], wilayats], i) => ({
  ID: i + 1,
  Code,
  EnglishName,
  ArabicName,
  wilayats: wilayats.map(([VillayatEnglishName, VillayatAranicName], j) => ({
    ID: (i + 1) * 100 + j + 1,
    VillayatEnglishName,
    VillayatAranicName,
  })),
}));
