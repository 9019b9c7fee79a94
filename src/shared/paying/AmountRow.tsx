import type { ReactNode } from 'react';
import { View } from 'react-native';

import { Strings } from '@/app/texts/Strings';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';
import { RadioCheckRow } from '@/ui/components/fields/RadioCheckRow';
import { TextField } from '@/ui/components/fields/TextField';
import { Text } from '@/ui/components/Text';
import type { Field } from '@/ui/forms/checks';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

type Props = {
  label: string;
  /** Makes the label one of several answers. */
  choice?: { isOn: boolean; onChoose: () => void };
  value: string;
  /** Follows a value that is only shown; rials when left out. */
  unit?: string;
  /** For an amount that is typed, while it is the chosen one. */
  input?: { field: Field; onTextChange: (text: string) => void; onBlur?: () => void };
  /** Below the value. */
  children?: ReactNode;
};

const LONGEST_AMOUNT = 12;

/** A label, and beside it an amount that is shown or typed. */
export function AmountRow({ label, choice, value, unit = Strings.omr, input, children }: Props) {
  const { onChoose, isOn = true } = choice ?? {};
  return (
    <View style={styles.row}>
      <View style={styles.label}>
        {onChoose ? (
          <RadioCheckRow labelText={label} isOn={isOn} onCheckChange={onChoose} />
        ) : (
          <Text style={[CommonStyles.normalText, styles.text]}>{label}</Text>
        )}
      </View>
      <View style={CommonStyles.container}>
        {input ? (
          <TextField
            {...input}
            name={label}
            value={value}
            editable={isOn}
            placeholder="0.000"
            keyboardType="decimal-pad"
            maxLength={LONGEST_AMOUNT}
            after={<Text style={[CommonStyles.normalText, styles.text, styles.unit]}>{unit}</Text>}
          />
        ) : (
          <LabeledTextInput
            hidePlaceholder
            accessibilityLabel={label}
            editable={false}
            value={value ? `${value} ${unit}` : ' '}
          />
        )}
        {children}
      </View>
    </View>
  );
}

const styles = createStyles(({ fontRegular }) => ({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: rem(10) },
  label: { flex: 1, minHeight: Math.max(44, rem(44)), justifyContent: 'center' },
  text: { fontSize: rem(12), fontFamily: fontRegular },
  unit: { paddingEnd: rem(10) },
}));
