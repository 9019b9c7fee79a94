import { View, type StyleProp, type TextStyle } from 'react-native';

import { COUNTRY_CODE, UserManager } from '@/app/session/UserManager';
import { Text } from '@/ui/components/Text';
import type { Field } from '@/ui/forms/checks';
import { asLocalGsm } from '@/ui/forms/keypad';
import { colorCountryCodeBox } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { FieldLabel } from './FieldLabel';
import { TextField } from './TextField';

type Props = {
  field?: Field;
  /** The local number, without the country code. */
  value?: string;
  onTextChange?: (text: string) => void;
  placeholder: string;
  isMandatory?: boolean;
  editable?: boolean;
  maxLength?: number;
  customTextInputStyle?: StyleProp<TextStyle>;
};

/** The field of a mobile number. The country code stands to the left of the digits in both languages. */
export function GsmNumberInput(props: Props) {
  const { value = '', placeholder, isMandatory, editable = true, maxLength } = props;
  return (
    <View>
      <FieldLabel text={placeholder} isMandatory={isMandatory} />
      <TextField
        field={props.field}
        name={placeholder}
        isMandatory={isMandatory}
        value={value}
        onTextChange={(text) => props.onTextChange?.(asLocalGsm(text, value, maxLength))}
        placeholder={placeholder}
        editable={editable}
        keyboardType="number-pad"
        boxStyle={[styles.box, UserManager.isLangRTL() && styles.reversed]}
        inputStyle={props.customTextInputStyle}
        before={
          <View style={styles.prefix}>
            <Text style={CommonStyles.countryCodeText}>{`+${COUNTRY_CODE}`}</Text>
          </View>
        }
      />
    </View>
  );
}

const styles = createStyles(() => ({
  box: { overflow: 'hidden' },
  reversed: { flexDirection: 'row-reverse' },
  prefix: {
    width: '15%',
    minWidth: rem(44),
    alignSelf: 'stretch',
    justifyContent: 'center',
    backgroundColor: colorCountryCodeBox,
  },
}));
