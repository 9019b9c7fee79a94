/*
 * Draws a yes/no question as one row with its label, the answer in words and a toggle. It holds no
 * state: the value comes from the caller, and the word changes once the caller passes a new value
 * back after `onChange`.
 */
import { View } from 'react-native';

import { Strings } from '@/app/texts/Strings';
import { FieldLabel } from '@/ui/components/fields/FieldLabel';
import { Toggle, type ToggleColors } from '@/ui/components/fields/Toggle';
import { Text } from '@/ui/components/Text';
import { colorGreen, colorMainWhite, colorTextBoxGrey } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

const colors: ToggleColors = {
  on: { thumb: colorMainWhite, track: colorGreen },
  off: { thumb: colorMainWhite, track: colorTextBoxGrey },
};

type Props = { question: string; value: boolean; onChange: (isYes: boolean) => void };

/** A question that always has its answer. */
export const ToggleQuestion = ({ question, value, onChange }: Props) => (
  <View style={styles.row}>
    <View style={CommonStyles.container}>
      <FieldLabel text={question} isMandatory />
    </View>
    <Text aria-hidden style={CommonStyles.semiBoldText}>
      {value ? Strings.yes : Strings.no}
    </Text>
    <Toggle label={question} isOn={value} colors={colors} onChange={onChange} />
  </View>
);

/**
 * The height is a minimum, so a long question can still make the row grow.
 */
const styles = createStyles(() => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: rem(10), minHeight: 44 },
}));
