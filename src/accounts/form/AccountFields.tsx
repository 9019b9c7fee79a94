import { View } from 'react-native';

import { isSet } from '@/app/helpers/JsonHelpers';
import { byLanguage } from '@/app/texts/byLanguage';
import { Strings } from '@/app/texts/Strings';
import type { GlyphName } from '@/ui/art/glyphs';
import { Note } from '@/ui/components/content/Note';
import { Section } from '@/ui/components/content/Section';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';
import { SelectField } from '@/ui/components/fields/SelectField';
import { Toggle } from '@/ui/components/fields/Toggle';
import { Glyph } from '@/ui/components/icons/Glyph';
import { Text } from '@/ui/components/Text';
import { isBlank, type Check } from '@/ui/forms/checks';
import { colorErrorRed, colorMainApp, colorTextGreyDark } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { fields, isLimitEditable, type Entries, type Setting, type Shown } from './accountEntries';

type NameOf<Value> = { [Name in keyof Shown]-?: Shown[Name] extends Value ? Name : never }[keyof Shown];

type Props = {
  shown: Shown;
  setting: Setting;
  onChange: (change: Entries) => void;
  ensureUserTypes: () => Promise<boolean>;
  passes: (checks: Check[]) => boolean;
};

/** The fields of the form for an account. */
export function AccountFields({ shown, setting, onChange, ensureUserTypes, passes }: Props) {
  const { user, groups, account, userTypes } = setting;
  const { IsEmailVerified = true, IsMobileVerified = true } = user.userOtherData;
  const typeName = byLanguage('CustTypeNameEn', 'CustTypeNameAr');

  const input = (name: NameOf<string>) => ({
    field: fields[name],
    value: shown[name],
    onTextChange: (text: string) => onChange({ [name]: text }),
  });
  const toggle = (name: NameOf<boolean>) => ({
    isOn: shown[name],
    onChange: (isOn: boolean) => onChange({ [name]: isOn }),
  });

  return (
    <>
      <Section>
        <LabeledTextInput
          {...input('newAccountNo')}
          placeholder={Strings.new_account_no}
          differentHintPlaceholder={Strings.enter_your_account_number}
          keyboardType="ascii-capable"
          isMandatory
          editable={!account}
        />
        <LabeledTextInput
          {...input('name')}
          placeholder={Strings.name}
          differentHintPlaceholder={Strings.for_customer_use_only}
          keyboardType="default"
        />
        <LabeledTextInput
          {...input('newGroupName')}
          placeholder={Strings.add_group}
          differentHintPlaceholder={Strings.enter_new_group_name}
          keyboardType="default"
          isMandatory={!shown.selectedGroupObj}
        />
        <SelectField
          label={Strings.select_group}
          isMandatory={!!shown.selectedGroupObj}
          value={shown.selectedGroupObj?.GroupName}
          items={groups}
          keyString="GroupName"
          disabled={!groups.length}
          mayOpen={() =>
            passes([[!isBlank(shown.newGroupName), Strings.clear_group_name_to_select_from_list, fields.newGroupName]])
          }
          onSelect={(selectedGroupObj) => onChange({ selectedGroupObj })}
        />
        <SelectField
          label={Strings.i_am}
          isMandatory
          value={shown.selectedCustomerType}
          items={userTypes?.rows ?? []}
          keyString={typeName}
          mayOpen={ensureUserTypes}
          onSelect={(type) => onChange({ selectedCustomerType: type[typeName] })}
        />
      </Section>

      <Section title={Strings.account_bill_notifications}>
        <View>
          <SwitchRow
            {...toggle('isEmailNotificationOn')}
            label={Strings.email_notification}
            isDisabled={!isSet(IsEmailVerified)}
          />
          <SwitchRow
            {...toggle('isSmsNotificationOn')}
            label={Strings.sms_notification}
            isDisabled={!isSet(IsMobileVerified)}
          />
        </View>
      </Section>

      <Section title={Strings.account_meter_alerts}>
        <Note color={colorErrorRed} text={Strings.account_meter_alerts_amr_only} />
        <View>
          <Text style={CommonStyles.semiBoldText}>{Strings.alert_notification_channel}</Text>
          <SwitchRow {...toggle('isEmailAlert')} label={Strings.email} glyph="email" />
          <SwitchRow {...toggle('isSmsAlert')} label={Strings.sms} glyph="sms" />
          <SwitchRow {...toggle('isWhatsappAlert')} label={Strings.whatsapp} glyph="forum" />
        </View>
        <Note color={colorErrorRed} text={Strings.account_limit_offer} />
        <Note color={colorErrorRed} text={Strings.account_limit_rule} />
        <LabeledTextInput
          {...input('limitConsumptionValue')}
          placeholder={Strings.account_limit}
          keyboardType="decimal-pad"
          editable={isLimitEditable(account)}
        />
      </Section>
    </>
  );
}

const SwitchRow = ({ glyph, ...toggle }: Parameters<typeof Toggle>[0] & { glyph?: GlyphName }) => (
  <View style={styles.switchRow}>
    {glyph && <Glyph name={glyph} size={rem(20)} color={colorMainApp} />}
    <Text style={[CommonStyles.normalText, CommonStyles.container, toggle.isDisabled && styles.disabled]}>
      {toggle.label}
    </Text>
    <Toggle {...toggle} />
  </View>
);

const styles = createStyles(() => ({
  switchRow: { flexDirection: 'row', alignItems: 'center', gap: rem(10), minHeight: rem(44) },
  disabled: { color: colorTextGreyDark },
}));
