import { textOf } from '@/app/helpers/JsonHelpers';
import { isValidFloatNumber } from '@/app/helpers/Validators';
import { Strings } from '@/app/texts/Strings';

declare const isField: unique symbol;

/** What a check and an input call the same field. Only `fieldsOf` makes one, so that none is misspelt. */
export type Field = string & { readonly [isField]: true };

export type Fields<Entries> = Readonly<Record<keyof Entries, Field>>;

/** A field for each of the entries. A group of fields that a form can hold twice tells its own apart by `group`. */
export const fieldsOf = <Entries>(group = '') =>
  new Proxy({} as Fields<Entries>, { get: (_, name) => `${group}.${String(name)}` });

export type Check = [isFault: boolean, message: string, field?: Field];

export type Fault = { message: string; field?: Field };

export function firstFault(checks: Check[]): Fault | undefined {
  const failed = checks.find(([isFault]) => isFault);
  return failed && { message: failed[1], field: failed[2] };
}

/** For a list that opens only with rows. */
export const emptyListCheck = (rows: unknown[] = []): Check => [!rows.length, Strings.err_msg_no_search_results_found];

export const isBlank = (text?: string) => !text?.trim();

/** Whether a figure was typed that is no number. One that came from the server goes back as it was. */
export function isMistyped(figure: string, known?: unknown, isValid: (figure: string) => boolean = isValidFloatNumber) {
  return figure !== textOf(known) && !isValid(figure);
}

/** For a figure that has no rule of its own, and may be left out. */
export const figureCheck = (figure: string, field: Field, known?: unknown): Check => [
  !isBlank(figure) && isMistyped(figure, known),
  Strings.err_msg_no_number,
  field,
];
