export const VAT_PERCENT = 5;
