import { UserManager } from '../app/UserManager';
import { colorOfficeEstimateBlue, colorRegularOrange, colorSelfMeterReadRed } from './theme/Colors';

const regular = { color: colorRegularOrange, english: 'Regular', arabic: 'فعلية' };
const selfRead = { color: colorSelfMeterReadRed, english: 'Self-Meter Read', arabic: 'قراءة العداد الذاتية' };
const estimate = { color: colorOfficeEstimateBlue, english: 'Estimate', arabic: 'تقديرية' };
const unknown = { ...regular, arabic: 'Regular' };

// How the server names the way in which a meter was read.
const kinds = new Map([
  ['Regular', regular],
  ['Verified', regular],
  ['Self Meter Read', selfRead],
  ['Customer Read', selfRead],
  ['System Estimate', estimate],
  ['Service Provider Estimate', estimate],
  ['System Prorate', estimate],
  ['Billing Force', estimate],
  ['Office Estimate', estimate],
]);

const kindOf = (type: string) => kinds.get(type) ?? unknown;

export const getReadingTypeColor = (type: string) => kindOf(type).color;
export const getReadingTypeEnglishOnly = (type: string) => kindOf(type).english;
export const getReadingTypeTitle = (type: string) => kindOf(type)[UserManager.isLangRTL() ? 'arabic' : 'english'];
