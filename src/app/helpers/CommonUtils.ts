import { Platform } from 'react-native';

import type { AttachmentSlot, ChildAttachment } from '@/app/device/attachments';
import type { StoredDocuments } from '@/app/replies/requests';
import { StatusCodes } from '@/app/server/StatusCodes';
import { UserManager } from '@/app/session/UserManager';
import { Strings } from '@/app/texts/Strings';
import { logError } from '@/platform/log';

import { isJsonEmpty, listIn, textOf } from './JsonHelpers';

export const isAndroid = () => Platform.OS === 'android';
export const isIos = () => Platform.OS === 'ios';

type Amount = string | number;

export const isAmount = (value: unknown) => value != null && String(value).trim() !== '' && !isNaN(Number(value));

/** To two decimals, halves up, counted in decimal: 1.005 gives 1.01. */
export function roundTo2(value?: Amount | null): number | '' {
  if (!isAmount(value)) return '';
  const shift = (number: unknown, places: number) => {
    const [digits, exponent = 0] = String(number).split('e');
    return Number(`${digits}e${Number(exponent) + places}`);
  };
  return shift(Math.round(shift(value, 2)), -2);
}

/** What is left of a sum that should be nothing has no sign. */
const unsigned = (amount: string) => amount.replace(/^-(?=0\.000$)/, '');

/** Three decimals. What is no amount comes back as it is, so that a missing one never looks like zero. */
export const roundTothirdDecimalWithoutRoundOff = <Value extends Amount | null | undefined>(value: Value) =>
  (isAmount(value) ? unsigned(Number(value).toFixed(3)) : value) as Value extends Amount ? string : Value;

/** Amounts are shown and paid with three decimals, the last of which is 0. */
export const roundToThirdDecimal = <Value extends Amount | null | undefined>(value: Value) =>
  (isAmount(value) ? unsigned(Number(value).toFixed(3).slice(0, -1) + '0') : value) as Value extends Amount
    ? string
    : Value;

/** As the server names them. */
export const months = [
  'January',
  'February',
  'March',
  'April',
  'May',
  'June',
  'July',
  'August',
  'September',
  'October',
  'November',
  'December',
] as const;

/** Month names as the active language shows them. */
export const getMonthAndYearEnglishArabic = (text: string) =>
  UserManager.isLangRTL()
    ? months.reduce((result, month) => result.replace(month, Strings[`month_${month}`]), String(text).trim())
    : text;

/** Month names of the active language, as the server knows them. */
export const getMonthAndYearArabicEnglish = (text: string) =>
  UserManager.isLangRTL()
    ? months.reduce((result, month) => result.replace(Strings[`month_${month}`], month), String(text).trim())
    : text;

export const getInitials = (text: string) =>
  text
    .trim()
    .split(/\s+/)
    .map((word) => word.charAt(0))
    .join('');

const unavailable: number[] = [
  StatusCodes.STATUS_MINUS_97,
  StatusCodes.STATUS_MINUS_98,
  StatusCodes.STATUS_MINUS_99,
  StatusCodes.STATUS_MINUS_100,
];

export const isInvalidStatusOutstandingAmount = (status: Amount = 1) => unavailable.includes(Number(status));

export const makeCommaSeperated = (...parts: unknown[]) =>
  parts.filter((part) => part && part !== 'undefined').join(',   ');

export const areAllPropertiesFilled = (record: object) =>
  Object.values(record).every((value) => value != null && value !== '' && !(Array.isArray(value) && !value.length));

export const areAllObjectsFilled = (list: object[]) => list.every(areAllPropertiesFilled);

/** Deletes the named texts, numbers and flags at every depth; a record or list under such a name is searched. */
export function removeKeysRecursively(record: object, names: string[]) {
  for (const [name, value] of Object.entries(record)) {
    if (value && typeof value === 'object') removeKeysRecursively(value, names);
    else if (names.includes(name)) delete (record as Record<string, unknown>)[name];
  }
}

/** A file without a name is called as a picked one is. */
export const storedFiles = (files?: StoredDocuments[string]) =>
  listIn(files).map(({ Name, Token, Url }, i) => ({
    attachmentId: String(i + 1),
    attachmentTitle: textOf(Name) || `attachment_${i + 1}`,
    Token: textOf(Token),
    attachmentFile: { uri: textOf(Url), serverUrl: textOf(Url) },
  }));

export const convertJsonGetSuitableArrayAttachments = (storedDocuments: StoredDocuments): AttachmentSlot[] =>
  Object.entries(storedDocuments).map(([partName, files]) => {
    const children: ChildAttachment[] = storedFiles(files);
    return {
      id: partName,
      attachmentTitle: partName,
      attachmentFile: children[0]?.attachmentFile ?? {},
      Token: children[0]?.Token ?? '',
      arrayChildAttachments: children,
      isAlreadyUploaded: children.length > 0,
    };
  });

/** Fills the empty slot of that id; a slot with a file keeps it. */
export function updateItemInCurrentArrayAttachments(
  slots: AttachmentSlot[],
  id: string,
  incoming: AttachmentSlot,
  url = '',
) {
  try {
    const slot = slots.find((one) => one.id === id && isJsonEmpty(one.attachmentFile));
    if (!slot) return;
    const hasFile = !isJsonEmpty(incoming.attachmentFile);
    slot.attachmentFile = incoming.attachmentFile;
    if (hasFile) slot.isAlreadyUploaded = true;
    slot.arrayChildAttachments = incoming.arrayChildAttachments;
    slot.attachmentUrlInput = url;
    slot.Token = incoming.Token;
    slot.isUrlMandetory = !hasFile;
  } catch (error) {
    logError('updateItemInCurrentArrayAttachments exception==> ', error);
  }
}

export const updateItemInCurrentArrayAttachmentswithDate = updateItemInCurrentArrayAttachments;
