// Codes of the server's lists that decide something in this wizard. They come as numbers or as texts.
export const MOSQUE = 574;

export const YES = '1';
export const NO = '0';

/** Who pays the water charges of a mosque. */
export const GOVT = 572;
export const CHARITY = 573;
