import { log } from '@/platform/log';

export const GSM_NUMBER_REGEX = /^[79]\d{7}$/;
export const PASSWORD_REGEX = /((?=.*\d)(?=.*[a-zA-Z]).{8,15})/;
export const EMAIL_REGEX =
  /^(([^<>()[\]\\.,;:\s@"]+(\.[^<>()[\]\\.,;:\s@"]+)*)|(".+"))@((\[[0-9]{1,3}\.[0-9]{1,3}\.[0-9]{1,3}\.[0-9]{1,3}])|(([a-zA-Z\-0-9]+\.)+[a-zA-Z]{2,}))$/;
export const NATIONAL_ID_REGEX = /^\d*$/;
export const NAME_REGEX = /^[a-zA-Z ]+$/;
export const CONTACT_NAME_REGEX = /^[a-zA-Z\u0600-\u06FF ]+$/;
export const IS_ARABIC = /[\u0600-\u06FF\u0750-\u077F]/;
export const KROOKY_REGEX = /^(?=.*[0-9])[-()0-9]+$/;
export const ALPHANUMERIC_REGEX = /^([a-zA-Z0-9 _-]+)$/;
export const hasNumber = /\d/;
export const CONTACT_NUMBER_REGEX = /^[7-9][0-9]{0,9}$/;
export const LAT_LNG_REGEX = /^-?([1-8]?[1-9]|[1-9]0)\.{1}\d{1,6}/;

const asText = (value: unknown) => (value == null ? '' : String(value));
const matches = (pattern: RegExp) => (value: unknown) => pattern.test(asText(value));
const matchesTrimmed = (pattern: RegExp) => (value: unknown) => pattern.test(asText(value).trim());

export const isGsmNumberValid = matchesTrimmed(GSM_NUMBER_REGEX);
export const isNationalIdValid = matchesTrimmed(NATIONAL_ID_REGEX);
export const isKrookyNumberValid = matchesTrimmed(KROOKY_REGEX);
export const isValidAlphaNumeric = matchesTrimmed(ALPHANUMERIC_REGEX);
export const isNameValid = matches(NAME_REGEX);
export const isContactNameValid = matches(CONTACT_NAME_REGEX);
export const isArabic = matches(IS_ARABIC);
export const isItArabic = matches(/[\u0600-\u06FF]/);
export const isStringHasNumber = matches(hasNumber);
export const isVatNumberValid = matches(/^[\p{L}0-9]*$/u);
export const isNumeric = matchesTrimmed(/^\d+$/);

export const isEmailValid = (value: unknown) => EMAIL_REGEX.test(asText(value).toLowerCase());

export function isPasswordValid(value: unknown) {
  const password = asText(value).trim();
  return PASSWORD_REGEX.exec(password)?.[0] === password;
}

export const isValidFloatNumber = (value: unknown) => !isNaN(parseFloat(asText(value))) && isFinite(Number(value));

export function isValidPhoneNumber(value: unknown) {
  const isValid = asText(value).length >= 8 && CONTACT_NUMBER_REGEX.test(asText(value));
  log('validationResult of Contact Number', isValid);
  return isValid;
}

export const isLatLngCorrect = (value: unknown) => LAT_LNG_REGEX.test(asText(value)) && isFinite(Number(value));
