import { View } from 'react-native';

import { FieldLabel } from '../../ui/components/fields/FieldLabel';
import { RadioCheckRow } from '../../ui/components/fields/RadioCheckRow';
import { createStyles, rem } from '../../ui/theme/stylesheet';

type Value = string | number;

type Props = {
  label: string;
  isMandatory?: boolean;
  answers: [value: Value, text: string][];
  value: Value;
  /** Without it the answer is settled. */
  onChange?: (value: Value) => void;
};

/** A question with a few answers, side by side. */
export const RadioQuestion = ({ label, isMandatory, answers, value, onChange }: Props) => (
  <View role="radiogroup" aria-label={label}>
    <FieldLabel text={label} isMandatory={isMandatory} />
    <View style={styles.answers}>
      {answers.map(([answer, text]) => (
        <RadioCheckRow
          key={answer}
          labelText={text}
          isOn={value == answer}
          RadioDisabled={!onChange}
          onCheckChange={() => onChange?.(answer)}
        />
      ))}
    </View>
  </View>
);

const styles = createStyles(() => ({
  answers: { flexDirection: 'row', flexWrap: 'wrap', columnGap: rem(25) },
}));
