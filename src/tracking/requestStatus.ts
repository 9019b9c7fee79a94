/*
 * Gives a request status its background and text colour, both taken from one pair so they match.
 */
import {
  colorLightestGreen,
  colorLightestRed,
  colorTextBlack,
  redThemeColor,
  successGreenColor,
} from '@/ui/theme/Colors';

const done = { background: colorLightestGreen, text: successGreenColor };
const waiting = { background: colorLightestRed, text: redThemeColor };
const other = { background: '#e3e3e3', text: colorTextBlack };

/**
 * The lookup is exact: "payment completed" in lower case isn't found and gets the grey of other.
 */
const colors = new Map([
  ['Review Completed', done],
  ['Payment Completed', done],
  ['Pending Review by CSR Team', waiting],
  ['Return to Customer', waiting],
]);

export const getStatusTypeColor = (status: string) => (colors.get(status) ?? other).background;
export const getStatusTextColor = (status: string) => (colors.get(status) ?? other).text;
