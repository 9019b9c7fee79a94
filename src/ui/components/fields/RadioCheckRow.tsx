import type { StyleProp, TextStyle, ViewStyle } from 'react-native';

import { Text } from '@/ui/components/Text';
import { colorErrorRed, colorMainBlue } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { ChoiceRow } from './ChoiceRow';

type Props = {
  isOn?: boolean;
  onCheckChange: () => void;
  labelText?: string;
  RadioDisabled?: boolean;
  customColor?: string;
  isMandetory?: boolean;
  additionalStyle?: StyleProp<ViewStyle>;
  additionalTextStyle?: StyleProp<TextStyle>;
};

/** One of several answers. */
export function RadioCheckRow(props: Props) {
  const { isOn = false, onCheckChange, labelText = '', customColor = colorMainBlue } = props;
  return (
    <ChoiceRow
      role="radio"
      isOn={isOn}
      isDisabled={props.RadioDisabled}
      name={labelText}
      color={colorMainBlue}
      onPress={onCheckChange}
      style={props.additionalStyle}
    >
      <Text
        style={[CommonStyles.semiBoldText, styles.label, props.additionalTextStyle, styles.gap, { color: customColor }]}
      >
        {labelText}
      </Text>
      {props.isMandetory && <Text style={styles.star}>*</Text>}
    </ChoiceRow>
  );
}

const styles = createStyles(({ fontRegular }) => ({
  label: { flexShrink: 1, fontSize: rem(12), fontFamily: fontRegular, marginHorizontal: rem(4) },
  gap: { paddingStart: rem(10) },
  star: { fontSize: rem(15), color: colorErrorRed },
}));
