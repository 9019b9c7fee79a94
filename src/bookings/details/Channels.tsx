import { View } from 'react-native';

import { Strings } from '@/app/texts/Strings';
import { Picture } from '@/ui/art/Picture';
import { FieldGroup } from '@/ui/components/fields/FieldGroup';
import { FieldLabel } from '@/ui/components/fields/FieldLabel';
import { Toggle } from '@/ui/components/fields/Toggle';
import { Glyph } from '@/ui/components/icons/Glyph';
import { Text } from '@/ui/components/Text';
import type { Field } from '@/ui/forms/checks';
import { colorMainApp } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

type Channel = {
  name: 'sms' | 'email' | 'whatsapp';
  isOn: boolean;
  /** Without it the switch is settled. */
  onChange?: (isOn: boolean) => void;
};

/** The ways in which the visitor hears of the booking. */
export const Channels = ({ channels, field }: { channels: Channel[]; field?: Field }) => (
  <FieldGroup
    field={field}
    value={channels.find(({ isOn }) => isOn)?.name}
    role="group"
    aria-label={Strings.select_pref_notification}
  >
    <FieldLabel text={Strings.select_pref_notification} isMandatory />
    {channels.map(({ name, isOn, onChange }) => (
      <View key={name} style={styles.row}>
        {name === 'whatsapp' ? (
          <Picture name="ic_whatsapp" width={rem(20)} height={rem(20)} />
        ) : (
          <Glyph name={name} size={rem(20)} color={colorMainApp} />
        )}
        <Text style={[CommonStyles.normalText, CommonStyles.container]}>{Strings[name]}</Text>
        <Toggle label={Strings[name]} isOn={isOn} isDisabled={!onChange} onChange={(next) => onChange?.(next)} />
      </View>
    ))}
  </FieldGroup>
);

const styles = createStyles(() => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: rem(10), minHeight: 44 },
}));
