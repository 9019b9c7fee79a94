import { useWindowDimensions, View, type KeyboardTypeOptions } from 'react-native';

import { COUNTRY_CODE, UserManager } from '@/app/session/UserManager';
import { Strings } from '@/app/texts/Strings';
import { fieldStyles } from '@/ui/components/fields/fieldStyles';
import { TextField } from '@/ui/components/fields/TextField';
import { useFaultOf } from '@/ui/components/fields/useField';
import { CustomIcon } from '@/ui/components/icons/CustomIcon';
import { Glyph } from '@/ui/components/icons/Glyph';
import { Text } from '@/ui/components/Text';
import type { Field } from '@/ui/forms/checks';
import { asLocalGsm } from '@/ui/forms/keypad';
import {
  colorErrorRed,
  colorMainApp,
  colorTextBoxGrey,
  colorTextGreyDark,
  colorTextHeavy,
  errorColorRed,
} from '@/ui/theme/Colors';
import { createStyles, rem } from '@/ui/theme/stylesheet';

type Props = {
  field?: Field;
  label: string;
  /** Of the application's own font; a calendar when there is none. */
  icon?: string;
  value: string;
  /** Without it the row only shows its value. */
  onTextChange?: (text: string) => void;
  keyboardType?: KeyboardTypeOptions;
  isGsm?: boolean;
  isEmail?: boolean;
  isVerified?: boolean;
};

/** One line of the profile, to read or to change. */
export function ProfileRow(props: Props) {
  const { field, label, icon, value, onTextChange, keyboardType = 'email-address', isGsm, isEmail, isVerified } = props;
  const isInvalid = !!useFaultOf(field);
  const { fontScale } = useWindowDimensions();
  const look = { size: rem(22), color: colorMainApp };
  return (
    <View style={[styles.row, isInvalid && fieldStyles.invalid]}>
      {icon ? <CustomIcon name={icon} {...look} /> : <Glyph name="calendar-month-outline" {...look} />}
      <View style={styles.column}>
        <View style={styles.top}>
          <Text style={[styles.label, isInvalid && { color: errorColorRed }]}>{label}</Text>
          {isVerified !== undefined && <ValidationBadge isValid={isVerified} />}
        </View>
        {onTextChange ? (
          <TextField
            field={field}
            name={label}
            value={value}
            onTextChange={(text) => onTextChange(isGsm ? asLocalGsm(text, value) : text)}
            keyboardType={isGsm ? 'number-pad' : keyboardType}
            isEmail={isEmail}
            maxLength={60}
            autoCapitalize="none"
            before={isGsm && <Text style={styles.value}>{COUNTRY_CODE}</Text>}
            boxStyle={[styles.box, isGsm && UserManager.isLangRTL() && styles.reversed]}
            inputStyle={[
              styles.input,
              isGsm && [styles.afterPrefix, { flexBasis: rem(DIGIT_WIDTH) * fontScale * Math.max(8, value.length) }],
            ]}
          />
        ) : (
          <Text style={[styles.value, styles.readOnly]}>{value}</Text>
        )}
      </View>
    </View>
  );
}

export function ValidationBadge({ isValid }: { isValid: boolean }) {
  const color = isValid ? GREEN : colorErrorRed;
  return (
    <View style={styles.badge}>
      <Glyph name={isValid ? 'check' : 'close'} size={rem(14)} color={color} />
      <Text style={[styles.badgeText, { color }]}>{isValid ? Strings.validated : Strings.not_validated}</Text>
    </View>
  );
}

const GREEN = '#2E7D32';
/** With its share of the caret. */
const DIGIT_WIDTH = 9;

const styles = createStyles(({ fontRegular, fontSemiBold }) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rem(14),
    paddingTop: rem(10),
    borderBottomWidth: 1,
    borderColor: colorTextBoxGrey,
  },
  column: { flex: 1 },
  top: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: rem(6) },
  label: { fontSize: rem(12), color: colorTextGreyDark, fontFamily: fontRegular },
  value: { fontSize: rem(14), color: colorTextHeavy, fontFamily: fontRegular },
  readOnly: { minHeight: 44, paddingVertical: rem(12), color: colorTextGreyDark },
  box: { borderWidth: 0, gap: rem(6) },
  // A number keeps its prefix on the left, and both begin where the other rows do.
  reversed: { flexDirection: 'row-reverse', justifyContent: 'flex-end' },
  input: { fontSize: rem(14), paddingHorizontal: 0 },
  afterPrefix: { flexGrow: 0, flexShrink: 0 },
  badge: { flexDirection: 'row', alignItems: 'center', gap: rem(3) },
  badgeText: { fontSize: rem(11), fontFamily: fontSemiBold },
}));
