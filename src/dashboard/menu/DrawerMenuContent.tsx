import type { ReactNode } from 'react';
import { Image, Pressable, ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { isSet } from '@/app/helpers/JsonHelpers';
import { isEmailValid } from '@/app/helpers/Validators';
import { MyNavigation } from '@/app/navigation/MyNavigation';
import { menuRequest, MyDashboardDataManager } from '@/app/navigation/serviceMenu';
import type { ErpCustomerRecord } from '@/app/replies/erp';
import type { ServiceMenuItem } from '@/app/replies/information';
import type { DeclaredOperation } from '@/app/replies/Replies';
import { AttachmentsTemps } from '@/app/session/AttachmentsTemps';
import { restartInLanguage } from '@/app/session/restartInLanguage';
import { Session } from '@/app/session/Session';
import { LANG_CODE_AR, LANG_CODE_EN, photoAddress, UserManager, type UserModel } from '@/app/session/UserManager';
import { byLanguage } from '@/app/texts/byLanguage';
import { Strings } from '@/app/texts/Strings';
import { userNameOf } from '@/dashboard/common/userName';
import { mirroring } from '@/ui/art/mirroring';
import { Picture } from '@/ui/art/Picture';
import { rippling } from '@/ui/components/buttons/rippling';
import { CustomIcon } from '@/ui/components/icons/CustomIcon';
import { Text } from '@/ui/components/Text';
import { dialogState, Screen } from '@/ui/screen/Screen';
import { ScreenErrorDialog } from '@/ui/screen/ScreenErrorDialog';
import type { ServerCall } from '@/ui/screen/serverCall';
import {
  colorLightestGrey,
  colorMainBlue,
  colorMainWhite,
  colorRippleBlueLight,
  colorTextHeavy,
  darkBlackColor,
} from '@/ui/theme/Colors';
import { FONTS_AR, FONTS_EN } from '@/ui/theme/Fonts';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { drawerRows, type DrawerRow } from './drawerRows';

/** The drawer is gone before anything else opens. */
const AFTER_DRAWER = 330;

type State = {
  /** Missing for a guest. */
  userModel?: UserModel;
  registerId: ErpCustomerRecord;
  menuarray: ServiceMenuItem[];
};

/** The side menu: who is using the app, the ways to its parts, the language and the way out. */
export class DrawerMenuContent extends Screen<object, State, { closeDrawer: () => void }> {
  state: State & typeof dialogState = {
    ...dialogState,
    userModel: Session.signedInUser,
    registerId: {},
    menuarray: [],
  };

  componentDidMount() {
    if (this.state.userModel) this._fetch(menuRequest(), (menuarray) => this.setState({ menuarray }));
    if (AttachmentsTemps.isERPRegisteredUser) {
      this._fetch({ operation: 'GET_CUSTOMER', call: 'tokenOnly' }, (registerId) => this.setState({ registerId }));
    }
  }

  /** What only some rows need is fetched without a word. */
  _fetch<Key extends DeclaredOperation>(request: ServerCall<Key>, onSuccess: ServerCall<Key>['onSuccess']) {
    this.callServer({
      ...request,
      loading: 'none',
      failures: 'quiet',
      offline: 'silent',
      expired: 'silent',
      onSuccess,
    });
  }

  _closeAnd(act: () => void) {
    this.props.closeDrawer();
    setTimeout(act, AFTER_DRAWER);
  }

  _onMenuItemClick = ({ open, isForCustomers }: DrawerRow) =>
    this._closeAnd(() => {
      if (isForCustomers && !this.state.userModel) MyNavigation.clearStackAndGoToLogin(this.caller);
      else if (open) open(this.caller, this.state.registerId);
      else this._openSelfMeterReading();
    });

  _openSelfMeterReading() {
    const menu = [...MyDashboardDataManager.getDashboardMenu(), ...this.state.menuarray];
    const service = menu.findLast((row) => row['Module Code'] === 'SMR');
    if (service) MyNavigation.goToServiceInformationScreen(this.caller, service);
    else this._showErrorDialog(false, Strings.err_msg_some_error_occurred);
  }

  _onHeaderUserInfoClick = () =>
    this._closeAnd(() => {
      if (this.state.userModel) MyNavigation.goToEditProfileScreen(this.caller);
      else MyNavigation.clearStackAndGoToLogin(this.caller);
    });

  _onLogOutLogIn = () =>
    this._closeAnd(() => {
      if (this.state.userModel) UserManager.logOutUser(this.caller);
      else MyNavigation.clearStackAndGoToLogin(this.caller);
    });

  _onChangeLanguage = () => {
    // Decided now: after the wait, an earlier tap may have changed the language already.
    const language = byLanguage(LANG_CODE_AR, LANG_CODE_EN);
    this._closeAnd(() => restartInLanguage(language));
  };

  render() {
    const { userModel } = this.state;
    const isERPCustomer = isSet(userModel?.userOtherData.IsERPCustomer);
    return (
      <View style={styles.drawer}>
        <Profile user={userModel} onPress={this._onHeaderUserInfoClick} />
        <ScrollView>
          <Row title={Strings.change_language} icon="ic_settings_change_language" onPress={this._onChangeLanguage}>
            <OtherLanguage />
          </Row>
          {drawerRows
            .filter(({ isHidden }) => !isHidden?.(isERPCustomer))
            .map((row) => (
              <Row key={row.title} {...row} title={Strings[row.title]} onPress={() => this._onMenuItemClick(row)} />
            ))}
        </ScrollView>
        <LogOutLogIn isSignedIn={!!userModel} onPress={this._onLogOutLogIn} />
        <ScreenErrorDialog screen={this} state={this.state} />
      </View>
    );
  }
}

function Profile({ user, onPress }: { user?: UserModel; onPress: () => void }) {
  const { top } = useSafeAreaInsets();
  const name = user ? userNameOf(user) : Strings.guest;
  const loginId = user?.userLoginId.trim();
  const picture = String(user?.userOtherData.ProfileImg ?? '').trim();
  return (
    <Pressable role="button" onPress={onPress} style={[styles.profile, { paddingTop: top + rem(16) }]}>
      {picture.length > 10 ? (
        <Image source={{ uri: photoAddress(picture) }} style={styles.avatar} />
      ) : (
        <View aria-hidden style={styles.avatar}>
          <Text style={styles.initial}>{user ? name[0] : 'G'}</Text>
        </View>
      )}
      <View style={styles.person}>
        <Text numberOfLines={2} style={styles.name}>
          {name}
        </Text>
        {!!loginId && (
          <Text numberOfLines={1} style={styles.loginId}>
            {isEmailValid(loginId) ? loginId : UserManager.getMobileNumberWithoutCountryCode(loginId)}
          </Text>
        )}
      </View>
    </Pressable>
  );
}

type RowProps = Pick<DrawerRow, 'icon' | 'picture'> & { title: string; onPress: () => void; children?: ReactNode };

const Row = ({ title, icon, picture, onPress, children }: RowProps) => (
  <Pressable role="button" onPress={onPress} {...rippling({ color: colorRippleBlueLight }, styles.row, styles.pressed)}>
    {picture && <Picture name={picture} width={rem(23)} height={rem(23)} color={colorMainBlue} />}
    {icon && <CustomIcon name={icon} size={rem(23)} color={colorMainBlue} style={mirroring(icon)} />}
    <Text style={styles.rowTitle}>{title}</Text>
    {children}
  </Pressable>
);

/** Names the language that a tap switches to, in its own letters. */
function OtherLanguage() {
  const [name, { FONT_NORMAL }] = byLanguage([Strings.lang_ar, FONTS_AR], [Strings.lang_en, FONTS_EN]);
  return (
    <View style={styles.language}>
      <Text style={[styles.languageName, { fontFamily: FONT_NORMAL }]}>{name}</Text>
    </View>
  );
}

function LogOutLogIn({ isSignedIn, onPress }: { isSignedIn: boolean; onPress: () => void }) {
  const { bottom } = useSafeAreaInsets();
  return (
    <Pressable role="button" onPress={onPress} style={[styles.bar, { paddingBottom: bottom }]}>
      <Text style={styles.barText}>{isSignedIn ? Strings.log_out : Strings.login}</Text>
      <CustomIcon
        name={isSignedIn ? 'ic_menu_log_out' : 'ic_menu_login'}
        size={rem(22)}
        color={colorMainWhite}
        style={UserManager.getIconRotation()}
      />
    </Pressable>
  );
}

const styles = createStyles(({ fontRegular, fontSemiBold }) => ({
  drawer: { flex: 1, backgroundColor: colorMainWhite },
  profile: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rem(14),
    minHeight: rem(130),
    paddingBottom: rem(16),
    paddingHorizontal: rem(16),
    backgroundColor: colorMainBlue,
  },
  avatar: {
    width: rem(64),
    height: rem(64),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: rem(32),
    backgroundColor: darkBlackColor,
  },
  initial: { fontSize: rem(26), color: colorMainWhite, fontFamily: fontSemiBold },
  person: { flex: 1, gap: rem(4) },
  name: { fontSize: rem(16), color: colorMainWhite, fontFamily: fontSemiBold },
  loginId: { fontSize: rem(12), color: colorMainWhite, fontFamily: fontRegular },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rem(14),
    minHeight: Math.max(48, rem(48)),
    paddingHorizontal: rem(16),
    borderBottomWidth: 1,
    borderColor: colorLightestGrey,
  },
  pressed: { backgroundColor: colorLightestGrey },
  rowTitle: { flex: 1, fontSize: rem(13), color: colorTextHeavy, fontFamily: fontRegular },
  language: {
    minWidth: rem(60),
    minHeight: rem(27),
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: rem(8),
    borderWidth: 1,
    borderColor: colorMainBlue,
    borderRadius: rem(14),
  },
  languageName: { fontSize: rem(11), color: colorMainBlue },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: rem(10),
    minHeight: Math.max(48, rem(48)),
    backgroundColor: colorMainBlue,
  },
  barText: { fontSize: rem(14), color: colorMainWhite, fontFamily: fontSemiBold },
}));
