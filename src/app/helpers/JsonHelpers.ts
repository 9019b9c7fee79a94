import { RequestFailure } from '@/app/server/ApiClient';
import { logError } from '@/platform/log';

/** An XML element: each name of a child holds the list of its occurrences, and a leaf is its text. */
export type XmlElement = { [name: string]: (XmlElement | string)[] };

export const fetchValue = (element: XmlElement, name: string) => element[name]?.[0] ?? '';

/** Whether a record is absent or has no fields. A list, a text and a number are never empty by this test. */
export const isJsonEmpty = (value: unknown): boolean =>
  value == null ||
  (Object.prototype.toString.call(value) === '[object Object]' &&
    Object.values(value).every((field) => field === undefined));

/** Whether the server sent a record with something in it, and no text or list in its place. */
export const hasFields = (value: unknown) => typeof value === 'object' && !Array.isArray(value) && !isJsonEmpty(value);

/** What a record says. Laid over an older one, it leaves there what it doesn't name. */
export const knownFields = <Fields extends object>(record: Fields) =>
  Object.fromEntries(Object.entries(record).filter(([, value]) => value != null)) as Partial<Fields>;

/** For the use of a reply: null, '' and {} are no rows. Anything else in place of a list makes it one that can't be read. */
export function listIn<Row>(data: Row[] | null | undefined | ''): Row[] {
  if (Array.isArray(data)) return data;
  if (data === '' || isJsonEmpty(data)) return [];
  throw new RequestFailure('The reply holds no list');
}

export const isJsonArrayEmpty = (list: readonly unknown[]) => list.length === 0;

/** Whether two ids or codes are the same. Each comes as a number or as a text, and a missing one is like no other. */
export const isSame = (one: unknown, other: unknown) => one != null && String(one) === String(other);

/** Flags come as true or 1, and as false or 0, also as texts. A missing one is neither set nor unset. */
export const isSet = (flag: unknown) => isSame(flag, true) || isSame(flag, 1);
export const isUnset = (flag: unknown) => isSame(flag, false) || isSame(flag, 0);

export function giveEmptyIfNullOrEmpty<Value>(value: Value): NonNullable<Value> | '' {
  if (value == null || ['', 'null', 'undefined'].includes(String(value).trim())) return '';
  return value;
}

/** Whether the server sent a message to show. */
export const isRealText = (value: unknown): value is string =>
  typeof value === 'string' && giveEmptyIfNullOrEmpty(value) !== '';

/** A value of the server as a field shows it. A record in its place says nothing. */
export const textOf = (value: unknown) => (typeof value === 'object' ? '' : String(giveEmptyIfNullOrEmpty(value)));

/** The number under which a request was accepted. Empty when the reply holds none. */
export const requestNumberOf = (data: unknown) => (['string', 'number'].includes(typeof data) ? textOf(data) : '');

/** Hands over the root element under its name, or nothing when the text can't be read. */
export async function convertXmlToJson(xml: string, callback: (tree?: Record<string, XmlElement>) => void) {
  const tree = await parseXml(xml).catch((error) => logError('The XML text could not be read', error));
  try {
    callback(tree ?? undefined);
  } catch (error) {
    logError('ParseError=>', error);
  }
}

async function parseXml(xml: string): Promise<Record<string, XmlElement>> {
  const { XMLParser } = await import('fast-xml-parser');
  const isBelowRoot = (_name: string, path: unknown) => String(path).includes('.');
  const settings = { ignoreDeclaration: true, ignorePiTags: true, parseTagValue: false, isArray: isBelowRoot };
  return new XMLParser(settings).parse(xml, true);
}
