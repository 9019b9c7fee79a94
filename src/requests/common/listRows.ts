import { isSame } from '@/app/helpers/JsonHelpers';
import type { ListRow, Lists } from '@/app/replies/lists';
import { Form } from '@/app/server/Form';
import { byLanguage } from '@/app/texts/byLanguage';
import { isFilled, type NeededCall } from '@/ui/screen/Needed';

import type { Wizard } from './wizard';

/** A list that comes as null or as an empty record is as good as left out. */
const onlyLists = (lists: Lists) =>
  Object.fromEntries(Object.entries<unknown>(lists).filter(([, rows]) => Array.isArray(rows))) as Lists;

/** Asks for the drop-down lists of a service, by their titles. */
export const listsCall = (
  { serviceCode, listsNeedToken }: Pick<Wizard<never>, 'serviceCode' | 'listsNeedToken'>,
  onLists: (lists: Lists) => void,
): NeededCall<'NC_DROPDOWN'> => ({
  operation: 'NC_DROPDOWN',
  form: new Form().text('ServiceCode', serviceCode),
  call: listsNeedToken ? 'formToken' : 'form',
  offline: 'silent',
  isWhole: isFilled,
  onSuccess: (lists) => onLists(onlyLists(lists)),
});

/** Of a row, as the server gave it. */
export type Code = string | number;

/** The row of a drop-down list that has this code. */
export const findRow = <Row extends { Code: Code }>(rows: Row[] = [], code: unknown): Row | undefined =>
  rows.find(({ Code }) => isSame(Code, code));

/** The field with the row's name in the language of the app. */
export const nameField = () => byLanguage('DisplayName', 'DisplayNameAr');

export const rowName = (row?: Pick<ListRow, 'DisplayName' | 'DisplayNameAr'>): string | undefined => row?.[nameField()];
