import { Strings, type TextKey } from '@/app/texts/Strings';
import { colorOfficeEstimateBlue, colorRegularOrange, colorSelfMeterReadRed } from '@/ui/theme/Colors';

type Kind = { color: string; english: string; title?: TextKey };

const regular: Kind = { color: colorRegularOrange, english: 'Regular', title: 'regular' };
const selfRead: Kind = { color: colorSelfMeterReadRed, english: 'Self-Meter Read', title: 'reading_type_self_read' };
const estimate: Kind = { color: colorOfficeEstimateBlue, english: 'Estimate', title: 'estimate' };
const unknown: Kind = { ...regular, title: undefined };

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

export function getReadingTypeTitle(type: string) {
  const { title, english } = kindOf(type);
  return title ? Strings[title] : english;
}
