/**
 * Holds a table of places in Oman, named in English and Arabic, and turns it into typed objects
 * once, when the module loads. Each row names its area by a key, which the mapping swaps for that
 * area's pair of names, so a finished place needs no second lookup. The Place type is taken from
 * the finished list, and nearestPlace searches that same list, landmarks included.
 */
export type Language = 'en' | 'ar';
type Names = Record<Language, string>;

/**
 * With `satisfies` the keys stay literal, so a row with a misspelt area does not compile.
 */
const areas = {
  muscat: { en: 'Muscat Governorate', ar: 'محافظة مسقط' },
  north: { en: 'Al Batinah North', ar: 'شمال الباطنة' },
  south: { en: 'Al Batinah South', ar: 'جنوب الباطنة' },
  buraimi: { en: 'Al Buraimi Governorate', ar: 'محافظة البريمي' },
  dhahirah: { en: 'Ad Dhahirah', ar: 'الظاهرة' },
  dakhiliyah: { en: 'Ad Dakhiliyah', ar: 'الداخلية' },
  sharqiyahNorth: { en: 'Ash Sharqiyah North', ar: 'شمال الشرقية' },
  sharqiyahSouth: { en: 'Ash Sharqiyah South', ar: 'جنوب الشرقية' },
  wusta: { en: 'Al Wusta', ar: 'الوسطى' },
  dhofar: { en: 'Dhofar', ar: 'ظفار' },
  musandam: { en: 'Musandam', ar: 'مسندم' },
} satisfies Record<string, Names>;

/** How far out the map still names a place. */
type Kind = 'city' | 'town' | 'quarter' | 'landmark';

/**
 * Position decides what a value means. Latitude comes before longitude, and as both are plain
 * numbers the compiler does not notice a swap.
 */
type Row = [en: string, ar: string, area: keyof typeof areas, latitude: number, longitude: number, kind: Kind];

/**
 * The order matters: ids come from the position, so a row put in the middle renumbers all those
 * below it.
 */
const rows: Row[] = [
  ['Muscat', 'مسقط', 'muscat', 23.6139, 58.5922, 'city'],
  ['Sohar', 'صحار', 'north', 24.3425, 56.7299, 'city'],
  ['Nizwa', 'نزوى', 'dakhiliyah', 22.9333, 57.5333, 'city'],
  ['Sur', 'صور', 'sharqiyahSouth', 22.5667, 59.5089, 'city'],
  ['Salalah', 'صلالة', 'dhofar', 17.0197, 54.0897, 'city'],
  ['Khasab', 'خصب', 'musandam', 26.1799, 56.2477, 'city'],
  ['Duqm', 'الدقم', 'wusta', 19.6614, 57.6376, 'city'],
  ['Ibri', 'عبري', 'dhahirah', 23.2257, 56.5157, 'city'],
  ['Al Buraimi', 'البريمي', 'buraimi', 24.2509, 55.7931, 'town'],
  ['Haima', 'هيماء', 'wusta', 19.9593, 56.2757, 'city'],
  ['Barka', 'بركاء', 'south', 23.6788, 57.886, 'town'],
  ['Rustaq', 'الرستاق', 'south', 23.3908, 57.4244, 'town'],
  ['Nakhal', 'نخل', 'south', 23.3933, 57.8286, 'town'],
  ['Suwaiq', 'السويق', 'north', 23.8494, 57.4386, 'town'],
  ['Saham', 'صحم', 'north', 24.1722, 56.8886, 'town'],
  ['Shinas', 'شناص', 'north', 24.7425, 56.467, 'town'],
  ['Bahla', 'بهلاء', 'dakhiliyah', 22.9789, 57.3047, 'town'],
  ['Samail', 'سمائل', 'dakhiliyah', 23.3028, 57.9828, 'town'],
  ['Adam', 'أدم', 'dakhiliyah', 22.3793, 57.5272, 'town'],
  ['Ibra', 'إبراء', 'sharqiyahNorth', 22.6906, 58.5334, 'town'],
  ['Bidiyah', 'بدية', 'sharqiyahNorth', 22.4464, 58.7997, 'town'],
  ['Jalan Bani Bu Ali', 'جعلان بني بو علي', 'sharqiyahSouth', 22.0128, 59.3403, 'town'],
  ['Quriyat', 'قريات', 'muscat', 23.2611, 58.9094, 'town'],
  ['Thumrait', 'ثمريت', 'dhofar', 17.6667, 54.0333, 'town'],
  ['Mirbat', 'مرباط', 'dhofar', 16.9925, 54.6919, 'town'],
  ['Muttrah', 'مطرح', 'muscat', 23.6155, 58.5655, 'quarter'],
  ['Ruwi', 'روي', 'muscat', 23.5957, 58.5451, 'quarter'],
  ['Qurum', 'القرم', 'muscat', 23.6038, 58.4783, 'quarter'],
  ['Al Khuwair', 'الخوير', 'muscat', 23.5946, 58.4303, 'quarter'],
  ['Bawshar', 'بوشر', 'muscat', 23.5577, 58.3995, 'quarter'],
  ['Al Ghubrah', 'الغبرة', 'muscat', 23.5888, 58.3825, 'quarter'],
  ['Al Azaiba', 'العذيبة', 'muscat', 23.5935, 58.3411, 'quarter'],
  ['Al Mawalih', 'الموالح', 'muscat', 23.5871, 58.2263, 'quarter'],
  ['Al Khoudh', 'الخوض', 'muscat', 23.6021, 58.1724, 'quarter'],
  ['Seeb', 'السيب', 'muscat', 23.6672, 58.1856, 'quarter'],
  ['Al Amerat', 'العامرات', 'muscat', 23.5247, 58.4988, 'quarter'],
  ['Muttrah Souq', 'سوق مطرح', 'muscat', 23.6194, 58.568, 'landmark'],
  ['Royal Opera House', 'دار الأوبرا السلطانية', 'muscat', 23.6142, 58.4683, 'landmark'],
  ['Grand Mosque', 'الجامع الأكبر', 'muscat', 23.5839, 58.3894, 'landmark'],
  ['Muscat International Airport', 'مطار مسقط الدولي', 'muscat', 23.5933, 58.2844, 'landmark'],
  ['Nizwa Fort', 'قلعة نزوى', 'dakhiliyah', 22.9334, 57.5301, 'landmark'],
  ['Jebel Shams', 'جبل شمس', 'dakhiliyah', 23.2372, 57.2636, 'landmark'],
  ['Bahla Fort', 'قلعة بهلاء', 'dakhiliyah', 22.9642, 57.3014, 'landmark'],
  ['Salalah Airport', 'مطار صلالة', 'dhofar', 17.0387, 54.0913, 'landmark'],
];

/**
 * Positions count from zero and ids from one: Muscat becomes place-1 and Sohar place-2. Places of
 * one area share the same object of names.
 */
export const gazetteer = rows.map(([en, ar, area, latitude, longitude, kind], index) => ({
  id: `place-${index + 1}`,
  name: { en, ar },
  area: areas[area],
  latitude,
  longitude,
  kind,
}));

export type Place = (typeof gazetteer)[number];

export const countryNames: Record<string, Names> = {
  OM: { en: 'Oman', ar: 'عُمان' },
  AE: { en: 'United Arab Emirates', ar: 'الإمارات العربية المتحدة' },
  SA: { en: 'Saudi Arabia', ar: 'المملكة العربية السعودية' },
  YE: { en: 'Yemen', ar: 'اليمن' },
  IR: { en: 'Iran', ar: 'إيران' },
};

/** Near enough to compare distances within one country. */
export function nearestPlace(latitude: number, longitude: number): Place {
  // A degree of longitude shrinks with the cosine of the latitude: at 23.6 degrees it counts as
  // about 0.92 of a degree of latitude. The result is in degrees, good for comparing but not a
  // length on the ground.
  const distance = (place: Place) =>
    Math.hypot(place.latitude - latitude, (place.longitude - longitude) * Math.cos((latitude * Math.PI) / 180));
  // The search begins with the first row and would throw on an empty table. Only a strictly
  // smaller distance wins, so of two equally near places the earlier row is returned. There is no
  // upper limit: a point far abroad still gets a place.
  return gazetteer.reduce((nearest, place) => (distance(place) < distance(nearest) ? place : nearest));
}
