/*
 * Draws a labelled box with a down arrow in one of two forms, picked by `editable`. The editable
 * form hands the text and its limits to a `TextField`, with the arrow passed in as `after`. The
 * other is plain text with the arrow laid over its end; it has no press handler, so presses are
 * for a parent to take. Label, hint, text style and arrow are worked out once and shared by both.
 * No state is kept here: the text shown follows `value`.
 */
import { Text, View, type KeyboardTypeOptions, type StyleProp, type TextStyle } from 'react-native';

import { UserManager } from '../../app/UserManager';
import { colorTextGreyDark } from '../theme/Colors';
import { createStyles, rem } from '../theme/stylesheet';
import { FieldLabel } from './FieldLabel';
import { fieldStyles } from './fieldStyles';
import { Glyph } from './Glyph';
import { TextField } from './TextField';

type Props = {
  value?: string;
  onTextChange?: (text: string) => void;
  /** The label, and the hint in the empty box. */
  placeholder?: string;
  title?: string;
  differentHintPlaceholder?: string;
  /** Given with whatever value, it leaves out the label. */
  hidePlaceholder?: boolean;
  isMandatory?: boolean;
  editable?: boolean;
  /**
   * Reaches the editable form only, where 80 applies when it is left out.
   */
  maxLength?: number;
  keyboardType?: KeyboardTypeOptions;
  isEmail?: boolean;
  isMultiline?: boolean;
  showGreyedContent?: boolean;
  /** Looks like a field that can't be changed. */
  isDisabled?: boolean;
  customTextInputStyle?: StyleProp<TextStyle>;
  customPlaceholderTextColor?: string;
};

/** A box with a down arrow. One that can't be edited is what a select box shows. */
export function DropdownTextInput(props: Props) {
  const { value, placeholder, isMandatory, editable = true, customTextInputStyle } = props;
  // `??` gives way only to null or undefined, so an empty `title` stays an empty label and doesn't
  // fall back to `placeholder`.
  const label = props.title ?? placeholder;
  // The read-only form picks it with `||`, so there an empty string shows the hint just as a
  // missing value does.
  const hint = props.differentHintPlaceholder ?? placeholder;
  const hintColor = props.customPlaceholderTextColor ?? colorTextGreyDark;
  // In the read-only form this list comes after the hint's colour, so `showGreyedContent` also
  // overrides `customPlaceholderTextColor` on an empty box. The caller's style stands last and
  // wins over both.
  const textStyle = [props.showGreyedContent && { color: colorTextGreyDark }, customTextInputStyle];
  const arrow = <Glyph name="keyboard-arrow-down" size={rem(21)} color={colorTextGreyDark} style={styles.arrow} />;
  return (
    <View>
      {props.hidePlaceholder === undefined && <FieldLabel text={label} isMandatory={isMandatory} />}
      {editable ? (
        <TextField
          name={label}
          isMandatory={isMandatory}
          value={value ?? ''}
          onTextChange={props.onTextChange}
          placeholder={hint}
          placeholderTextColor={hintColor}
          maxLength={props.maxLength ?? 80}
          keyboardType={props.keyboardType ?? 'email-address'}
          isEmail={props.isEmail}
          multiline={props.isMultiline}
          inputStyle={textStyle}
          after={arrow}
        />
      ) : (
        <View style={styles.select}>
          <Text
            style={[
              fieldStyles.value,
              styles.value,
              props.isDisabled && fieldStyles.readOnly,
              { textAlign: UserManager.textAlignTextLabel },
              !value && { color: hintColor },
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

/**
 * The arrow takes 8 of margin and 21 of glyph from the end edge, 29 rem in all, and the text stops
 * at 36, so the two don't meet. `end` and `paddingEnd` follow the layout direction, which keeps
 * them on the same side in right-to-left layouts.
 */
const styles = createStyles(() => ({
  select: { justifyContent: 'center' },
  value: { paddingEnd: rem(36) },
  overlay: { position: 'absolute', end: 0 },
  arrow: { marginHorizontal: rem(8) },
}));
