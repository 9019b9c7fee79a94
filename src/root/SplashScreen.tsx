import * as Application from 'expo-application';
import { Dimensions, PixelRatio, Platform, View } from 'react-native';

import { AppVersionInfo } from '@/app/device/AppVersionInfo';
import { MyNavigation } from '@/app/navigation/MyNavigation';
import type { CommonData } from '@/app/replies/information';
import { ApiClient, isNetConnected, type ApiResponse } from '@/app/server/ApiClient';
import { EndPoints } from '@/app/server/EndPoints';
import { AttachmentsTemps } from '@/app/session/AttachmentsTemps';
import { UserManager } from '@/app/session/UserManager';
import { log, logError } from '@/platform/log';
import { AppStatusBar } from '@/ui/components/frame/AppStatusBar';
import { SplashBackground } from '@/ui/components/frame/SplashBackground';
import { AppLogo } from '@/ui/components/icons/AppLogo';
import { dialogState, Screen } from '@/ui/screen/Screen';
import { ScreenErrorDialog } from '@/ui/screen/ScreenErrorDialog';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { buildStyles, createStyles, rem, variables } from '@/ui/theme/stylesheet';

const BEFORE_COMMON_DATA = 800;
const BEFORE_FIRST_SCREEN = 300;
const BEFORE_RETRY = 1500;

const isYes = (value: unknown) => value === 'Yes' || value === 'yes';

type State = { navigateToDashboard: boolean };

/** Finishes the start: styles for the language, the server's common data, then the first real screen. */
export class SplashScreen extends Screen<object, State> {
  state = { ...dialogState, navigateToDashboard: false };

  async componentDidMount() {
    AttachmentsTemps.isERPRegisteredUser = false;
    const { width } = Dimensions.get('window');
    log('System', Platform.Version, 'width', width, 'rem', variables.rem);
    log('App', Application.nativeApplicationVersion, Application.nativeBuildVersion, Application.applicationId);

    await this._useStoredSettings().catch((error) => logError('The stored settings could not be used', error));
    buildStyles(UserManager.isLangRTL(), PixelRatio.getFontScale());
    this.forceUpdate();
    setTimeout(this._apiCallGetServerAppVersion, BEFORE_COMMON_DATA);
  }

  async _useStoredSettings() {
    await UserManager.getAppLanguageLocal();
    if ((await UserManager.getRegistrationCompleteFlag()) === '1') {
      this.setState({ navigateToDashboard: true });
      await UserManager.unsetRegistrationCompleteFlag();
    }
    await UserManager.setTokenCheckDone('0');
  }

  _apiCallGetServerAppVersion = async () => {
    if (!(await isNetConnected())) return this._showErrorDialog(true);
    ApiClient.postRequestQueryString<ApiResponse<CommonData[]> | null>(
      EndPoints.GET_COMMON_DATA,
      {},
      (reply) => {
        this._storeCommonData(reply?.Data?.[0]);
        setTimeout(this._proceedToNextScreen, BEFORE_FIRST_SCREEN);
      },
      this._proceedToNextScreen,
    );
  };

  _storeCommonData(data?: CommonData) {
    if (typeof data !== 'object' || data === null) return;
    const isAndroid = Platform.OS === 'android';
    AppVersionInfo.serverAppVersion = isAndroid ? data.AndroidVersion : data.IOSVersion;
    AppVersionInfo.isAppUpdateMandatory = isYes(isAndroid ? data.isUpdateAndroid : data.isUpdateIOS);
    AttachmentsTemps.takeSettings(data);
  }

  _manageErrorDialogClick = () => {
    if (this.state.isNetworkError) setTimeout(this._apiCallGetServerAppVersion, BEFORE_RETRY);
    this.setState({ ...dialogState });
  };

  /** Who has a store that can't be read can still sign in. */
  _proceedToNextScreen = () =>
    this._openFirstScreen().catch((error) => {
      logError('The first screen could not be opened', error);
      MyNavigation.goToLogin(this.props);
    });

  async _openFirstScreen() {
    const languageReset = await UserManager.getLanguageReset();
    const isSignedIn = await UserManager.hasUserLoggedIn();
    if (languageReset === '1') {
      await UserManager.setLanguageReset('0');
      AttachmentsTemps.isLoggedInUser = isSignedIn;
      MyNavigation.goToDashboardParentTab(this.props);
    } else if (this.state.navigateToDashboard) {
      AttachmentsTemps.isLoggedInUser = isSignedIn;
      MyNavigation.clearStackAndGoToDashboard(this.props);
    } else if (await UserManager.isLocalAppLanguageSelected()) {
      MyNavigation.goToLogin(this.props);
    } else {
      MyNavigation.goToSelectLanguageScreen(this.props);
    }
  }

  render() {
    return (
      <View style={CommonStyles.container}>
        <AppStatusBar />
        <SplashBackground />
        <View style={styles.logos}>
          <AppLogo logoType={2} />
          <View style={styles.gap} />
          <AppLogo logoType={1} />
        </View>
        <ScreenErrorDialog screen={this} state={this.state} />
      </View>
    );
  }
}

const styles = createStyles(() => ({
  logos: { flex: 1, justifyContent: 'center', marginBottom: rem(60) },
  gap: { height: rem(20) },
}));
