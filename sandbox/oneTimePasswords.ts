import { randomInt } from 'node:crypto';

import type { Call } from './answers';
import { contactOf } from './customers';
import { storePart } from './store';

export const GOOD = 2;
const WRONG = 3;
const EXPIRED = 4;

const VALID_FOR = 5 * 60 * 1000;

type OneTimePassword = { code: string; sentAt: number; session: string; isVerified: boolean };

/** The latest of each contact. */
const codesIn = storePart(() => new Map<string, OneTimePassword>());

type Language = 'EN' | 'AR';

const texts: Record<Language, (code: string) => string> = {
  EN: (code) => `${code} is your eTarv verification code. It is valid for 5 minutes.`,
  AR: (code) => `${code} هو رمز التحقق الخاص بك في eTarv. الرمز صالح لمدة 5 دقائق.`,
};

const complaints: Record<Language, Record<number, string>> = {
  EN: { [WRONG]: 'This verification code is not correct.', [EXPIRED]: 'This verification code has expired.' },
  AR: { [WRONG]: 'رمز التحقق غير صحيح.', [EXPIRED]: 'انتهت صلاحية رمز التحقق.' },
};

const languageOf = (text?: string): Language => (text?.toUpperCase() === 'AR' ? 'AR' : 'EN');

/** "Sends" one code to all of somebody's contacts. It takes the place of the one before. */
export function sendCode({ store, now, notify }: Call, contacts: string[], language?: string, session = '') {
  const code = String(randomInt(10_000)).padStart(4, '0');
  const sent = { code, sentAt: now.getTime(), session, isVerified: false };
  for (const contact of contacts) {
    codesIn(store).set(contactOf(contact), sent);
    notify(contact, texts[languageOf(language)](code), code);
  }
}

/** What there is to say about a code that somebody typed. A good one then stays good for the form that carries it. */
export function checkCode({ store, now }: Call, contact: string, code: string, language?: string) {
  const sent = codesIn(store).get(contactOf(contact));
  const isRight = sent?.code === code;
  const isInTime = sent && (sent.isVerified || now.getTime() - sent.sentAt <= VALID_FOR);
  const Output = isRight ? (isInTime ? GOOD : EXPIRED) : WRONG;
  if (sent && Output === GOOD) sent.isVerified = true;
  return { Output, Message: complaints[languageOf(language)][Output] ?? '', session: sent?.session ?? '' };
}

/** Whether a form carries a good code of one of its contacts, which is thereby used up. */
export function spendCode(call: Call, contacts: string[]): boolean {
  const contact = contacts.find((one) => checkCode(call, one, call.fields.OTP).Output === GOOD);
  return contact !== undefined && codesIn(call.store).delete(contactOf(contact));
}

/** Whether somebody has typed the contact's code, which is thereby used up. */
export const spendVerifiedCode = ({ store }: Call, contact: string) =>
  !!codesIn(store).get(contactOf(contact))?.isVerified && codesIn(store).delete(contactOf(contact));

/** What a form with a wrong code is told. */
export const wrongCode = (language?: string) => ({ Output: WRONG, Message: complaints[languageOf(language)][WRONG] });
