import { View, type StyleProp, type TextStyle } from 'react-native';

import { Glyph } from '@/ui/components/icons/Glyph';
import { Text } from '@/ui/components/Text';
import { colorTextGreyDark } from '@/ui/theme/Colors';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { FieldLabel } from './FieldLabel';
import { fieldStyles } from './fieldStyles';
import { textFieldProps, type FormFieldProps } from './formField';
import { TextField } from './TextField';

type Props = FormFieldProps & {
  /** The label, when it isn't the `placeholder`. */
  title?: string;
  /** Given with whatever value, it leaves out the label. */
  hidePlaceholder?: boolean;
  showGreyedContent?: boolean;
  /** Looks like a field that can't be changed. */
  isDisabled?: boolean;
  customTextInputStyle?: StyleProp<TextStyle>;
};

/** A box with a down arrow. One that can't be edited is what a select box shows. */
export function DropdownTextInput(props: Props) {
  const { value, placeholder, isMandatory, editable = true, customTextInputStyle } = props;
  const label = props.title ?? placeholder;
  const hint = props.differentHintPlaceholder ?? placeholder;
  const textStyle = [props.showGreyedContent && { color: colorTextGreyDark }, customTextInputStyle];
  const arrow = <Glyph name="keyboard-arrow-down" size={rem(21)} color={colorTextGreyDark} style={styles.arrow} />;
  return (
    <View>
      {props.hidePlaceholder === undefined && <FieldLabel text={label} isMandatory={isMandatory} />}
      {editable ? (
        <TextField {...textFieldProps(props)} name={label} inputStyle={textStyle} after={arrow} />
      ) : (
        <View style={styles.select}>
          <Text
            style={[
              fieldStyles.value,
              styles.value,
              props.isDisabled && fieldStyles.readOnly,
              !value && { color: props.customPlaceholderTextColor ?? colorTextGreyDark },
              textStyle,
            ]}
          >
            {value || hint}
          </Text>
          <View style={styles.overlay}>{arrow}</View>
        </View>
      )}
    </View>
  );
}

const styles = createStyles(() => ({
  select: { justifyContent: 'center' },
  value: { paddingEnd: rem(36) },
  overlay: { position: 'absolute', end: 0 },
  arrow: { marginHorizontal: rem(8) },
}));
