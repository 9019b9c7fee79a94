import { Pressable, View } from 'react-native';

import { getTomorrow } from '@/app/helpers/DateFormatter';
import { MyNavigation, type Caller } from '@/app/navigation/MyNavigation';
import { FINGERPRINT_OPTIONS, type FingerprintOption } from '@/app/session/BiometricAuth';
import { Strings } from '@/app/texts/Strings';
import { BilingualNames } from '@/auth/common/BilingualNames';
import { withArabicNameOfParts } from '@/auth/common/names';
import { PasswordForm } from '@/platform/savedLogin';
import { AppButton } from '@/ui/components/buttons/AppButton';
import { RippleButton } from '@/ui/components/buttons/RippleButton';
import { CheckBoxWithLabel } from '@/ui/components/fields/CheckBoxWithLabel';
import { DateField } from '@/ui/components/fields/DateField';
import { GsmNumberInput } from '@/ui/components/fields/GsmNumberInput';
import { LabeledPasswordInput } from '@/ui/components/fields/LabeledPasswordInput';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';
import { CustomIcon } from '@/ui/components/icons/CustomIcon';
import { Text } from '@/ui/components/Text';
import { colorMainBlue, colorMainWhite, colorRippleRed, colorTextBlack } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { fields, type RegistrationEntries } from './registrationEntries';

type Props = {
  entries: RegistrationEntries;
  onChange: (change: Partial<RegistrationEntries>) => void;
  sensorOption?: FingerprintOption;
  caller: Caller;
  onSubmit: () => void;
};
type StepProps = Props & { onPrevious: () => void };

/** The identity card, by which the register finds an individual. */
export const IdentityStep = ({ entries, onChange, onPrevious, onSubmit }: StepProps) => (
  <>
    <LabeledTextInput
      placeholder={Strings.national_id}
      isMandatory
      field={fields.nationalId}
      value={entries.nationalId}
      onTextChange={(nationalId) => onChange({ nationalId })}
      maxLength={60}
      keyboardType="number-pad"
    />
    <ExpiryDate label={Strings.expiry_date} entries={entries} onChange={onChange} />
    <View style={CommonStyles.buttonRow}>
      <AppButton isOutlineButton btnText={Strings.previous} btnClickEvent={onPrevious} />
      <AppButton btnText={Strings.continue} btnClickEvent={onSubmit} />
    </View>
  </>
);

/** What the register knows of an individual, and what it can't know. */
export const DetailsStep = ({ onPrevious, ...props }: StepProps) => (
  <>
    <View style={styles.heading}>
      <Text role="heading" style={CommonStyles.semiBoldText}>
        {Strings.user_details}
      </Text>
      <View style={styles.rule} />
    </View>
    {props.entries.person && (
      <View style={styles.names}>
        <BilingualNames names={withArabicNameOfParts(props.entries.person.names)} />
      </View>
    )}
    <GsmNumberInput
      placeholder={Strings.gsm_number}
      isMandatory
      value={props.entries.person?.gsmNumber}
      editable={false}
    />
    <Email {...props} />
    <Passwords {...props} loginId={props.entries.person?.gsmNumber} />
    <LastEntries {...props} />
    <View style={CommonStyles.buttonRow}>
      <AppButton isOutlineButton btnText={Strings.previous} btnClickEvent={onPrevious} />
      <AppButton btnText={Strings.register} btnClickEvent={props.onSubmit} />
    </View>
  </>
);

export const CorporateForm = (props: Props) => {
  const { entries, onChange } = props;
  return (
    <>
      <LabeledTextInput
        placeholder={Strings.organisation_name}
        isMandatory
        field={fields.orgName}
        value={entries.orgName}
        onTextChange={(orgName) => onChange({ orgName })}
        maxLength={60}
      />
      <LabeledTextInput
        placeholder={Strings.cr_number}
        isMandatory
        field={fields.crNumber}
        value={entries.crNumber}
        onTextChange={(crNumber) => onChange({ crNumber })}
        maxLength={60}
        keyboardType="number-pad"
      />
      <ExpiryDate label={Strings.cr_expiry_date} entries={entries} onChange={onChange} />
      <Email {...props} isMandatory />
      <GsmNumberInput
        placeholder={Strings.gsm_number}
        field={fields.gsmNumber}
        value={entries.gsmNumber}
        onTextChange={(gsmNumber) => onChange({ gsmNumber })}
      />
      <Passwords {...props} loginId={entries.emailId} />
      <LabeledTextInput
        placeholder={Strings.commercial_activity}
        value={entries.commercialActivity}
        onTextChange={(commercialActivity) => onChange({ commercialActivity })}
        maxLength={2000}
        isMultiline
        customTextInputStyle={styles.activity}
      />
      <LastEntries {...props} />
      <RippleButton btnText={Strings.register} btnClickEvent={props.onSubmit} />
    </>
  );
};

type FieldProps = Pick<Props, 'entries' | 'onChange'>;

const ExpiryDate = ({ label, entries, onChange }: FieldProps & { label: string }) => (
  <DateField
    label={label}
    isMandatory
    field={fields.crExpiryDate}
    value={entries.crExpiryDate}
    minimumDate={getTomorrow()}
    onSelect={(crExpiryDate) => onChange({ crExpiryDate })}
  />
);

const Email = ({ entries, onChange, isMandatory }: FieldProps & { isMandatory?: boolean }) => (
  <LabeledTextInput
    placeholder={Strings.email_id}
    isMandatory={isMandatory}
    field={fields.emailId}
    value={entries.emailId}
    onTextChange={(text) => onChange({ emailId: text.trim() })}
    maxLength={60}
    isEmail
  />
);

const Passwords = ({ entries, onChange, loginId = '' }: FieldProps & { loginId?: string }) => (
  <PasswordForm loginId={loginId}>
    <LabeledPasswordInput
      placeholder={Strings.password}
      isMandatory
      field={fields.password}
      value={entries.password}
      onTextChange={(password) => onChange({ password })}
      maxLength={60}
    />
    <LabeledPasswordInput
      placeholder={Strings.confirm_password}
      isMandatory
      field={fields.confPassword}
      value={entries.confPassword}
      onTextChange={(confPassword) => onChange({ confPassword })}
      maxLength={60}
    />
  </PasswordForm>
);

const LastEntries = ({ entries, onChange, sensorOption, caller }: Props) => (
  <>
    {sensorOption && (
      <BiometricTile
        option={sensorOption}
        isChosen={entries.biometricOption === sensorOption}
        onPress={() => onChange({ biometricOption: entries.biometricOption ? undefined : sensorOption })}
      />
    )}
    <View style={styles.terms}>
      <CheckBoxWithLabel
        accessibilityLabel={Strings.i_accept_terms_use}
        field={fields.tNcAccepted}
        isOn={entries.tNcAccepted}
        onCheckChange={() => onChange({ tNcAccepted: !entries.tNcAccepted })}
      />
      <Pressable role="link" onPress={() => MyNavigation.goToTermsDisclaimerScreen(caller)} style={styles.termsLink}>
        <Text style={styles.termsText}>{Strings.i_accept_terms_use}</Text>
      </Pressable>
    </View>
  </>
);

type TileProps = { option: FingerprintOption; isChosen: boolean; onPress: () => void };

function BiometricTile({ option, isChosen, onPress }: TileProps) {
  const isFace = option === FINGERPRINT_OPTIONS.OPTION_FACE_ID;
  const color = isChosen ? colorMainWhite : colorMainBlue;
  return (
    <Pressable
      role="checkbox"
      aria-checked={isChosen}
      onPress={onPress}
      style={({ pressed }) => [styles.tile, isChosen && styles.chosenTile, pressed && styles.pressed]}
    >
      <CustomIcon name={isFace ? 'ic_mobile_face_id' : 'ic_mobile_finger_print'} size={rem(32)} color={color} />
      <Text style={[CommonStyles.semiBoldText, { color }]}>
        {isFace ? Strings.add_face_id : Strings.add_finger_print}
      </Text>
    </Pressable>
  );
}

const styles = createStyles(({ fontRegular }) => ({
  heading: { alignItems: 'flex-start', gap: rem(4) },
  rule: { width: rem(40), height: 2, backgroundColor: colorRippleRed },
  names: { marginBottom: rem(10) },
  activity: { height: rem(70), textAlignVertical: 'top' },
  terms: { flexDirection: 'row', alignItems: 'center' },
  termsLink: { flexShrink: 1, minHeight: 44, justifyContent: 'center' },
  termsText: { fontSize: rem(13), color: colorTextBlack, fontFamily: fontRegular, textDecorationLine: 'underline' },
  tile: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: rem(10),
    minHeight: rem(52),
    borderRadius: rem(5),
    borderWidth: 1,
    borderColor: colorMainBlue,
  },
  chosenTile: { backgroundColor: colorMainBlue },
  pressed: { opacity: 0.7 },
}));
