import { Pressable, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { Strings } from '@/app/texts/Strings';
import { Glyph } from '@/ui/components/icons/Glyph';
import { Text } from '@/ui/components/Text';
import { colorGreyWhite, colorTextHeavy } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { FontSizes } from '@/ui/theme/FontSizes';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { FieldLabel } from './FieldLabel';
import { textFieldProps, type FormFieldProps } from './formField';
import { TextField } from './TextField';

type Props = FormFieldProps & {
  onFocus?: () => void;
  onUnFocus?: () => void;
  onSubmit?: () => void;
  onSearchIconPress?: () => void;
  hidePlaceholder?: boolean;
  /** What is typed takes the place of the text that stands there. */
  selectTextOnFocus?: boolean;
  /** Says after the label that the chart shows five accounts only. */
  showDashTitle?: boolean;
  customTextInputStyle?: StyleProp<ViewStyle>;
  customTitleInputStyle?: StyleProp<TextStyle>;
};

/** The field in which people search for one of their accounts. */
export function DashboardTextInput(props: Props) {
  const { placeholder, isMandatory, onSearchIconPress } = props;
  const magnifier = <Glyph name="search" size={rem(21)} color={colorTextHeavy} />;
  return (
    <View>
      {!props.hidePlaceholder && (
        <FieldLabel text={placeholder} isMandatory={isMandatory} style={props.customTitleInputStyle}>
          {props.showDashTitle && (
            <Text style={[CommonStyles.semiBoldText, FontSizes.fontSize8, styles.note]}>
              {Strings.only_five_accounts_lable}
            </Text>
          )}
        </FieldLabel>
      )}
      <TextField
        {...textFieldProps(props)}
        name={placeholder}
        {...(props.onFocus && { 'aria-haspopup': 'listbox' })}
        onFocus={props.onFocus}
        onBlur={props.onUnFocus}
        onSubmitEditing={props.onSubmit}
        selectTextOnFocus={props.selectTextOnFocus}
        boxStyle={props.customTextInputStyle}
        after={
          onSearchIconPress ? (
            <Pressable role="button" aria-label={Strings.search} onPress={onSearchIconPress} style={styles.glyph}>
              {magnifier}
            </Pressable>
          ) : (
            <View style={styles.glyph}>{magnifier}</View>
          )
        }
      />
    </View>
  );
}

const styles = createStyles(() => ({
  note: { flex: 1, marginStart: rem(5), marginEnd: rem(10), color: colorGreyWhite },
  glyph: { width: rem(44), alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center' },
}));
