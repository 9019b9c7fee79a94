import type { KeyboardTypeOptions } from 'react-native';

import { latinDigits, plainNumber } from '@/app/helpers/search';
import { COUNTRY_CODE } from '@/app/session/UserManager';

/** Numbers are pasted in groups: 9912 3456. Words that stand apart stay so. */
const withoutGroups = (text: string) =>
  latinDigits(text)
    .trim()
    .replace(/(\d)\s+(?=\d)/g, '$1');

/** For an amount or a quantity. */
export const isForFigures = (keyboardType?: KeyboardTypeOptions) =>
  keyboardType === 'numeric' || keyboardType === 'decimal-pad';

/** Whether a text is read before its length counts. */
export const isRead = (keyboardType?: KeyboardTypeOptions) =>
  isForFigures(keyboardType) || keyboardType === 'number-pad' || keyboardType === 'ascii-capable';

// OMR, RO, ر.ع. and ريال عماني
const currency = 'OMR|RO|\u0631\\.?\u0639\\.?|\u0631\u064a\u0627\u0644(\u0639\u0645\u0627\u0646\u064a)?';
const CURRENCY = new RegExp(`^(${currency})|(${currency})$`, 'gi');
/** Letters that would make another number of it: 1e3 is no 1000. */
const OTHER_NOTATION = /^[+-]?(0(?=[xbo])|[\d.,]+(?=e))/i;
const WITH_THOUSANDS = /^-?[1-9]\d{0,2}(,\d{3})+(\.\d*)?$/;

/**
 * The text as a keypad would have typed it. It keeps its letters, so that a check can refuse them: without them 12A34
 * would be somebody else's account, and 250 m2 another area.
 */
export function asTypedOnKeypad(text: string, keyboardType?: KeyboardTypeOptions): string {
  // Of a picked account, the second number stands apart in brackets.
  if (keyboardType === 'ascii-capable') return latinDigits(text).replace(/\s(?!\()/g, '');
  if (keyboardType === 'number-pad') return withoutGroups(text);
  if (!isForFigures(keyboardType)) return text;
  const figure = plainNumber(text)
    .replace(CURRENCY, '')
    .replace(/\u066c/g, '')
    .replace(/\u060c/g, ',')
    .replace(OTHER_NOTATION, '$& ');
  // Of an amount, the form itself says what a comma is.
  if (keyboardType === 'decimal-pad') return figure;
  return figure.replaceAll(',', WITH_THOUSANDS.test(figure) ? '' : '.');
}

const isKeyTooMany = (text: string, before: string, maxLength: number) =>
  before.length >= maxLength && text.length === before.length + 1;

/** What a field that held `before` takes of a text: one key too many changes nothing, and a paste loses its end. */
export function asFarAsFits(text: string, before: string, maxLength = Infinity) {
  if (text.length <= maxLength || text.length < before.length) return text;
  return isKeyTooMany(text, before, maxLength) ? before : text.slice(0, maxLength);
}

const OWN_CODE = new RegExp(`^(\\+|00)?${COUNTRY_CODE}(?=\\d{8}$)`);
const MAY_BEGIN_WITH_CODE = new RegExp(`^(\\+|00|${COUNTRY_CODE})`);

/** An e-mail address, a link or a mobile number, whose country's code the server knows without a plus. */
export const asAddress = (text: string) => withoutGroups(text).replace(OWN_CODE, COUNTRY_CODE);

/**
 * What a GSM field that held `before` keeps of a text. The country's code drops off once a whole number follows it, and
 * until then it counts for no length. A number of another country stays whole, so that no part of it passes for a
 * local one.
 */
export function asLocalGsm(text: string, before: string, maxLength = 8) {
  const number = text.replace(/(?!^\+)\D/g, '').replace(OWN_CODE, '');
  return isKeyTooMany(number, before, maxLength) && !MAY_BEGIN_WITH_CODE.test(number) ? before : number;
}
