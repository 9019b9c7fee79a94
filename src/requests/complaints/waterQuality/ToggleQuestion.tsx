import { Switch, Text, View } from 'react-native';

import { Strings } from '../../../app/Strings';
import { FieldLabel } from '../../../ui/components/fields/FieldLabel';
import { colorGreen, colorMainWhite, colorTextBoxGrey } from '../../../ui/theme/Colors';
import { CommonStyles } from '../../../ui/theme/CommonStyles';
import { createStyles, rem } from '../../../ui/theme/stylesheet';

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
    <Switch
      aria-label={question}
      value={value}
      onValueChange={onChange}
      thumbColor={colorMainWhite}
      trackColor={{ false: colorTextBoxGrey, true: colorGreen }}
    />
  </View>
);

const styles = createStyles(() => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: rem(10), minHeight: 44 },
}));
