import { textOf } from '@/app/helpers/JsonHelpers';
import type { SavedRequest } from '@/app/replies/savedRequest';
import { UserManager } from '@/app/session/UserManager';
import { Strings, type TextKey } from '@/app/texts/Strings';
import type { WizardRequest } from '@/requests/common/wizard';
import { GsmNumberInput } from '@/ui/components/fields/GsmNumberInput';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';
import type { Field } from '@/ui/forms/checks';

/** The name of a field, or how its value is made of the record; null leaves it empty. */
type Source<Values> = keyof Values | null | ((record: Values, request: WizardRequest) => unknown);

/** A value that a step shows: its label, its source in a customer record and in a saved request, and its kind of box. */
export type Detail = [
  label: TextKey,
  customer: Source<WizardRequest['customer']>,
  saved: Source<SavedRequest>,
  box?: 'gsm',
];

const read = <Values,>(record: Values, source: Source<Values>, request: WizardRequest) =>
  typeof source === 'function' ? source(record, request) : source && record[source];

export function detailValue(request: WizardRequest, [, fromCustomer, fromSaved]: Detail): string {
  const { task, customer, saved } = request;
  return textOf(task ? read(saved, fromSaved, request) : read(customer, fromCustomer, request));
}

type Props = {
  request: WizardRequest;
  details: Detail[];
  /** The one among them that the customer may fill in. */
  typed?: { detail: Detail; field: Field; value: string; onTextChange: (text: string) => void };
};

/** Details of an account, its holder or its premise, which are mostly only shown. */
export function Details({ request, details, typed }: Props) {
  return details.map((detail) => {
    const [label, , , box] = detail;
    const input = typed?.detail === detail ? typed : { value: detailValue(request, detail), editable: false };
    const props = { placeholder: Strings[label], maxLength: 60, ...input };
    return box === 'gsm' ? (
      <GsmNumberInput key={label} {...props} value={UserManager.getMobileNumberWithoutCountryCode(input.value)} />
    ) : (
      <LabeledTextInput key={label} {...props} />
    );
  });
}
