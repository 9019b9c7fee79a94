import { View } from 'react-native';

import { isSame } from '@/app/helpers/JsonHelpers';
import type { Field } from '@/ui/forms/checks';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { FieldGroup } from './FieldGroup';
import { FieldLabel } from './FieldLabel';
import { RadioCheckRow } from './RadioCheckRow';

type Props<Value> = {
  field?: Field;
  label: string;
  isMandatory?: boolean;
  answers: [value: Value, text: string][];
  /** One under the other. */
  isStacked?: boolean;
  value?: Value;
  /** Without it the answer is settled. */
  onChange?: (value: Value) => void;
};

/** A question with a few answers, side by side. */
export const RadioQuestion = <Value extends string | number>({
  field,
  label,
  isMandatory,
  answers,
  isStacked,
  value,
  onChange,
}: Props<Value>) => (
  <FieldGroup field={field} value={value} role="radiogroup" aria-label={label}>
    <FieldLabel text={label} isMandatory={isMandatory} />
    <View style={!isStacked && styles.answers}>
      {answers.map(([answer, text]) => (
        <RadioCheckRow
          key={answer}
          labelText={text}
          isOn={isSame(value, answer)}
          RadioDisabled={!onChange}
          onCheckChange={() => onChange?.(answer)}
        />
      ))}
    </View>
  </FieldGroup>
);

const styles = createStyles(() => ({
  answers: { flexDirection: 'row', flexWrap: 'wrap', columnGap: rem(25) },
}));
