/*
 * Shows the logos while the app gets ready, then leaves for the first real screen. Mounting reads
 * the language, builds the styles and, after a pause, asks the server for its common data. That
 * reply sets the app version and the shared settings before the next screen is chosen. Being
 * offline halts the chain at a dialog, and closing it starts the request again.
 */
import * as Application from 'expo-application';
import { Dimensions, PixelRatio, Platform, View } from 'react-native';

import { AppVersionInfo } from '@/app/device/AppVersionInfo';
import { MyNavigation } from '@/app/navigation/MyNavigation';
import type { CommonData } from '@/app/replies/information';
import { ApiClient, isNetConnected, type ApiResponse } from '@/app/server/ApiClient';
import { EndPoints } from '@/app/server/EndPoints';
import { AttachmentsTemps } from '@/app/session/AttachmentsTemps';
import { isRestartToDashboard } from '@/app/session/restartInLanguage';
import { UserManager } from '@/app/session/UserManager';
import { log } from '@/platform/log';
import { AppStatusBar } from '@/ui/components/frame/AppStatusBar';
import { SplashBackground } from '@/ui/components/frame/SplashBackground';
import { AppLogo } from '@/ui/components/icons/AppLogo';
import { dialogState, Screen } from '@/ui/screen/Screen';
import { ScreenErrorDialog } from '@/ui/screen/ScreenErrorDialog';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { buildStyles, createStyles, rem, variables } from '@/ui/theme/stylesheet';

import pauses from './splashPauses.json';

/**
 * Milliseconds between closing the network dialog and the next attempt.
 */
const BEFORE_RETRY = 1500;

/**
 * Just these two spellings count: 'YES' or a boolean true is taken as no.
 */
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

    // The language has to be read first, because buildStyles below needs its direction.
    await UserManager.getAppLanguageLocal();
    // Asked now and kept in the state, because it is needed only at the end, in
    // _proceedToNextScreen.
    this.setState({ navigateToDashboard: await isRestartToDashboard() });
    await UserManager.setTokenCheckDone('0');
    buildStyles(UserManager.isLangRTL(), PixelRatio.getFontScale());
    // The styles live outside the state, so building them doesn't make React draw again by itself.
    this.forceUpdate();
    setTimeout(this._apiCallGetServerAppVersion, pauses.beforeCommonData);
  }

  _apiCallGetServerAppVersion = async () => {
    // Nothing is scheduled when offline: the start waits until the dialog is answered.
    if (!(await isNetConnected())) return this._showErrorDialog(true);
    ApiClient.postRequestQueryString<ApiResponse<CommonData[]> | null>(
      EndPoints.GET_COMMON_DATA,
      {},
      (reply) => {
        // A reply without data still leads on; _storeCommonData ignores undefined. The data is
        // stored before the pause, so it is in place when the next screen opens.
        // _proceedToNextScreen is also the last callback, and on that path nothing is stored.
        this._storeCommonData(reply?.Data?.[0]);
        setTimeout(this._proceedToNextScreen, pauses.beforeFirstScreen);
      },
      this._proceedToNextScreen,
    );
  };

  _storeCommonData(data?: CommonData) {
    // typeof null is 'object', so null needs its own test. Without usable data the earlier values
    // stay as they are.
    if (typeof data !== 'object' || data === null) return;
    const isAndroid = Platform.OS === 'android';
    AppVersionInfo.serverAppVersion = isAndroid ? data.AndroidVersion : data.IOSVersion;
    AppVersionInfo.isAppUpdateMandatory = isYes(isAndroid ? data.isUpdateAndroid : data.isUpdateIOS);
    AttachmentsTemps.takeSettings(data);
  }

  _manageErrorDialogClick = () => {
    // Only a network error leads to another attempt, and it begins with the connection check
    // again. Any other dialog is just closed.
    if (this.state.isNetworkError) setTimeout(this._apiCallGetServerAppVersion, BEFORE_RETRY);
    this.setState({ ...dialogState });
  };

  /**
   * A restart that is meant for the dashboard comes first and clears the stack. Otherwise a
   * language chosen earlier leads to the login, and without one the user is asked to choose.
   */
  _proceedToNextScreen = async () => {
    if (this.state.navigateToDashboard) MyNavigation.clearStackAndGoToDashboard(this.props);
    else if (await UserManager.isLocalAppLanguageSelected()) MyNavigation.goToLogin(this.props);
    else MyNavigation.goToSelectLanguageScreen(this.props);
  };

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
