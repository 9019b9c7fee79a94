import { Image, View } from 'react-native';

import { isRealText, isSet } from '@/app/helpers/JsonHelpers';
import { withCountryCode } from '@/app/helpers/withCountryCode';
import { MyNavigation } from '@/app/navigation/MyNavigation';
import type { UserOtherData } from '@/app/replies/users';
import { goToDashboardIn } from '@/app/session/restartInLanguage';
import { Session } from '@/app/session/Session';
import { photoAddress, UserManager } from '@/app/session/UserManager';
import { isCorporate } from '@/app/tables/customerTypes';
import { MODES } from '@/app/tables/modes';
import { Strings } from '@/app/texts/Strings';
import { BilingualNames, DetailRow } from '@/auth/common/BilingualNames';
import { checkUserExists } from '@/auth/common/checkUserExists';
import { contactPart } from '@/auth/common/contacts';
import { RedNotice } from '@/auth/common/RedNotice';
import { otpForm, sendOtp } from '@/shared/otp/sendOtp';
import { AppButton } from '@/ui/components/buttons/AppButton';
import { RippleButton } from '@/ui/components/buttons/RippleButton';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';
import { Text } from '@/ui/components/Text';
import { dialogState, Screen } from '@/ui/screen/Screen';
import { ScreenFrame } from '@/ui/screen/ScreenFrame';
import { colorMainApp, colorMainWhite } from '@/ui/theme/Colors';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import {
  changesIn,
  entriesOf,
  fields,
  isValidated,
  mayChangeNames,
  profileChecks,
  type ProfileEntries,
} from './profileEntries';
import { ProfileRow, ValidationBadge } from './ProfileRow';
import { loginIdOf, profileForm, withContacts, withoutOtp } from './profileUpdate';

const BEFORE_DASHBOARD = 800;

type State = { user: UserOtherData; entries: ProfileEntries };

function storedProfile(): State {
  const user = Session.user.userOtherData;
  return { user, entries: entriesOf(user) };
}

/** The profile, of which people can change how to reach them, and companies their name and number. */
export class EditProfileScreen extends Screen<object, State> {
  state = { ...dialogState, ...storedProfile() };

  private leaving?: ReturnType<typeof setTimeout>;

  componentWillUnmount() {
    super.componentWillUnmount();
    clearTimeout(this.leaving);
  }

  private entry = (name: keyof ProfileEntries) => ({
    field: fields[name],
    value: this.state.entries[name],
    onTextChange: (text: string) => this.setState(({ entries }) => ({ entries: { ...entries, [name]: text } })),
  });

  _onSubmit = () => {
    const { entries, user } = this.state;
    const { isAnythingChanged, isMobileChanged, isEmailChanged } = changesIn(entries, user);
    if (!isAnythingChanged) return this._showSuccess(Strings.profile_already_updated);
    if (!this.passes(profileChecks(entries, user))) return;
    if (isMobileChanged || (isEmailChanged && entries.email.trim())) this._apiCallCheckUserExists();
    else this._apiCallUpdateProfile();
  };

  _apiCallCheckUserExists = () => {
    const { entries, user } = this.state;
    const { isMobileChanged, isEmailChanged } = changesIn(entries, user);
    const email = entries.email.trim();
    const mobileNumber = entries.mobileNumber.trim() && withCountryCode(entries.mobileNumber.trim());
    const form = contactPart('Email', isEmailChanged ? email : '').and(
      contactPart('PhoneNumber', isMobileChanged ? mobileNumber : ''),
    );
    checkUserExists(this, form, (exists) => {
      if (exists) this._showErrorDialog(false, Strings.err_msg_registrationError);
      else if (isCorporate(user) && isEmailChanged) this._apiCallSendOtp(email);
      else if (!isCorporate(user) && isMobileChanged) this._apiCallSendOtp(mobileNumber);
      else this._apiCallUpdateProfile();
    });
  };

  /** The new contact is proven by the code that the next screen sends along with the profile. */
  _apiCallSendOtp = (contact: string) => {
    const { entries, user } = this.state;
    sendOtp(this, otpForm(contact, 'EditPr'), () =>
      MyNavigation.goToVerifyOtpScreen(
        this.caller,
        contact,
        MODES.MODE_EDIT_PROFILE,
        {},
        undefined,
        profileForm(user, entries),
      ),
    );
  };

  _apiCallUpdateProfile = () => {
    const { entries, user } = this.state;
    const profile = profileForm(user, entries);
    this.callServer({
      operation: 'UPDATE_PROFILE',
      form: withoutOtp(profile),
      failures: 'plain',
      repeat: 'after failure',
      onSuccess: (data) => this._keepUpdate(withContacts(data, profile)),
    });
  };

  _keepUpdate = async (data: UserOtherData) => {
    const { entries, user } = this.state;
    // The former address signs nobody in any more, and gets no codes.
    const loginId = changesIn(entries, user).isEmailChanged ? loginIdOf(user, data) : undefined;
    this._showSuccess(Strings.profile_successfully_updated);
    await UserManager.saveChangedDetails(
      {
        UserName: entries.name,
        NationalID: entries.nationalIdNumber,
        EmailID: entries.email,
        ...Object.fromEntries(fieldsOfReply.map((field) => [field, data[field]])),
      },
      loginId,
    );
    this.setState(storedProfile());
    this.leaving = setTimeout(() => goToDashboardIn(this.state.user.PreffredLang, this.caller), BEFORE_DASHBOARD);
  };

  render() {
    const { user } = this.state;
    return (
      <ScreenFrame screen={this} state={this.state} title={Strings.edit_profile}>
        <View style={styles.page}>
          {!isValidated(user) && (
            <RedNotice text={Strings.RopValidationHeading}>
              <AppButton btnText={Strings.validate} btnClickEvent={() => MyNavigation.goBack(this.caller)} />
            </RedNotice>
          )}
          {this.renderPhoto()}
          {!isCorporate(user) && isValidated(user) && this.renderIdentity()}
          <View>{this.renderRows()}</View>
          <RippleButton btnText={Strings.submit} btnClickEvent={this._onSubmit} />
        </View>
      </ScreenFrame>
    );
  }

  private renderPhoto() {
    const { user, entries } = this.state;
    const { ProfileImg, UserName } = user;
    return (
      <View style={styles.photo}>
        {isRealText(ProfileImg) && ProfileImg.length > 5 ? (
          <Image source={{ uri: photoAddress(ProfileImg) }} style={styles.image} />
        ) : (
          <Text style={styles.initial}>
            {(entries.name.trim() || String(UserName ?? '').trim()).charAt(0).toUpperCase()}
          </Text>
        )}
      </View>
    );
  }

  private renderIdentity() {
    const { user, entries } = this.state;
    const input = (field: 'fullNameEn' | 'fullNameAr', label: string) => (
      <View style={styles.half}>
        <LabeledTextInput placeholder={label} isMultiline {...this.entry(field)} />
      </View>
    );
    return (
      <View style={styles.identity}>
        <DetailRow details={[{ title: Strings.customer_type, value: Strings.individual }]} />
        <DetailRow
          details={[
            { title: Strings.national_id, value: entries.nationalIdNumber, after: <ValidationBadge isValid /> },
            { title: Strings.expiry_date, value: entries.crExpiryDate },
          ]}
        />
        <BilingualNames
          names={entries}
          fullNames={
            mayChangeNames(user) ? (
              <View style={styles.halves}>
                {input('fullNameEn', Strings.full_english_name)}
                {input('fullNameAr', Strings.full_ar_name)}
              </View>
            ) : undefined
          }
        />
      </View>
    );
  }

  private renderRows() {
    const { user, entries } = this.state;
    const contacts = (
      <>
        <ProfileRow
          label={Strings.gsm_number}
          icon="ic_profile_mobile"
          {...this.entry('mobileNumber')}
          isGsm
          isVerified={isSet(user.IsMobileVerified)}
        />
        <ProfileRow
          label={Strings.email_id}
          icon="ic_profile_email"
          {...this.entry('email')}
          isEmail
          isVerified={isSet(user.IsEmailVerified)}
        />
      </>
    );
    if (!isCorporate(user)) return contacts;
    return (
      <>
        <ProfileRow label={Strings.organisation_name} icon="ic_profile_name" {...this.entry('name')} />
        {contacts}
        <ProfileRow label={Strings.customer_type} icon="ic_profile_customer_type" value={Strings.corporate} />
        <ProfileRow
          label={Strings.cr_number}
          icon="ic_profile_national_id"
          {...this.entry('crNumber')}
          keyboardType="number-pad"
        />
        <ProfileRow label={Strings.cr_expiry_date} value={entries.crExpiryDate} />
      </>
    );
  }
}

const fieldsOfReply: (keyof UserOtherData)[] = [
  'IsEmailVerified',
  'ProfileImg',
  'MobileNumber',
  'IsMobileVerified',
  'CRNumber',
  'IsAlertinSMS',
  'IsAlertinEMAIL',
  'IsAlertinWhatsapp',
  'FullNameEn',
  'FullNameAr',
];

const styles = createStyles(({ fontSemiBold }) => ({
  page: { gap: rem(20), padding: rem(20) },
  photo: {
    alignSelf: 'center',
    width: rem(80),
    height: rem(80),
    borderRadius: rem(40),
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: colorMainApp,
  },
  image: { width: '100%', height: '100%' },
  initial: { fontSize: rem(24), color: colorMainWhite, fontFamily: fontSemiBold },
  identity: { gap: rem(14) },
  halves: { flexDirection: 'row', gap: rem(16) },
  half: { flex: 1 },
}));
