import { textOf } from '../../app/JsonHelpers';
import { Strings, type TextKey } from '../../app/Strings';
import { UserManager } from '../../app/UserManager';
import { GsmNumberInput } from '../../ui/components/fields/GsmNumberInput';
import { LabeledTextInput } from '../../ui/components/fields/LabeledTextInput';
import type { Row, WizardRequest } from './wizard';

/** The name of a field, or how its value is made of the record; null leaves it empty. */
type Source = string | null | ((record: Row, request: WizardRequest) => unknown);

/** A value that a step shows: its label, its source in a customer record and in a saved request. */
export type Detail = [label: TextKey, customer: Source, saved: Source];

export function detailValue(request: WizardRequest, [, fromCustomer, fromSaved]: Detail): string {
  const { task, customer, saved } = request;
  const [record, source] = task ? [saved, fromSaved] : [customer, fromCustomer];
  const value = typeof source === 'function' ? source(record, request) : source && record[source];
  return textOf(value);
}

type Typed = { value: string; onTextChange: (text: string) => void };

type Props = {
  request: WizardRequest;
  details: Detail[];
  /** Those that the customer may fill in, by their labels. */
  typed?: Partial<Record<TextKey, Typed | false>>;
};

/** Details of an account, its holder or its premise, which are mostly only shown. */
export function Details({ request, details, typed = {} }: Props) {
  return details.map((detail) => {
    const [label] = detail;
    const value = detailValue(request, detail);
    const field = { placeholder: Strings[label], maxLength: 60, ...(typed[label] || { value, editable: false }) };
    return label === 'gsm_number' ? (
      <GsmNumberInput key={label} {...field} value={UserManager.getMobileNumberWithoutCountryCode(field.value)} />
    ) : (
      <LabeledTextInput key={label} {...field} />
    );
  });
}
