import { UserManager } from '../../app/UserManager';
import type { Row } from './wizard';

/** The row of a drop-down list that has this code, which comes as a number or as a text. */
export const findRow = (rows: Row[] = [], code: unknown): Row | undefined =>
  rows.find(({ Code }) => String(Code) === String(code));

/** The field with the row's name in the language of the app. */
export const nameField = () => (UserManager.isLangRTL() ? 'DisplayNameAr' : 'DisplayName');

export const rowName = (row?: Row): string | undefined => row?.[nameField()];
