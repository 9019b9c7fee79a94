import { isSame } from '@/app/helpers/JsonHelpers';

// The server's codes of what kind an account is. They come as numbers or as texts.

// Customer classes
export const RESIDENTIAL = 283;
export const COMMERCIAL = 263;

// Service types
export const PREPAID = 489;
export const POSTPAID = 490;

/** Is shown and sent like this in both languages. */
export const serviceTypeName = (code: unknown) => (isSame(code, PREPAID) ? 'PREPAID' : 'POSTPAID');
