/*
 * Builds the Home tab from a service menu that may already be held in memory or still has to be
 * fetched. Mounting starts the token check, the menu request and the announcements independently,
 * so each part of the page fills in when its own reply arrives. The menu in the state decides the
 * tiles, which homeTiles picks and orders and _tileOf makes pressable. Quick actions either
 * navigate at once, go through the login for guests, or open the appointment sheet, whose answer
 * goes to openBooking.
 */
import { View } from 'react-native';

import { isSet } from '@/app/helpers/JsonHelpers';
import { MyNavigation, type Caller } from '@/app/navigation/MyNavigation';
import { findByCode, keepMenu, menuRequest, MyDashboardDataManager, serviceName } from '@/app/navigation/serviceMenu';
import type { AnnouncementRow, ServiceMenuItem } from '@/app/replies/information';
import { AttachmentsTemps } from '@/app/session/AttachmentsTemps';
import { BiometricAuth } from '@/app/session/BiometricAuth';
import { UserManager } from '@/app/session/UserManager';
import { MODES } from '@/app/tables/modes';
import { SERVICE_CODES } from '@/app/tables/serviceCodes';
import { Strings } from '@/app/texts/Strings';
import { acceptAnnouncements } from '@/dashboard/information/announcements';
import { DashboardDrawerScreen } from '@/dashboard/menu/DashboardDrawerScreen';
import { QuickActionCarousel, type QuickAction } from '@/dashboard/overview/QuickActionCarousel';
import { openService, pictureOf } from '@/services/menu';
import { SectionHeading } from '@/ui/components/content/SectionHeading';
import { ServiceGrid, type ServiceTile } from '@/ui/components/content/ServiceGrid';
import { Needed } from '@/ui/screen/Needed';
import { dialogState, Screen } from '@/ui/screen/Screen';
import { ScreenFrame } from '@/ui/screen/ScreenFrame';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { AnnouncementCard } from './AnnouncementCard';
import { AppointmentTypeSheet, openBooking } from './AppointmentTypeSheet';
import { complaintRows, fixedTiles, requestRows } from './homeTiles';

/**
 * The menu and the announcements come from the server, the other two fields steer the appointment
 * sheet.
 */
type State = {
  /** Missing until the menu has arrived. */
  arrayOfMenu?: ServiceMenuItem[];
  /**
   * Empty until the reply is there, and the whole section with its heading is left out as long as
   * it is.
   */
  arrayAnnouncements: AnnouncementRow[];
  showAppointmentBookingDialog: boolean;
  /**
   * Which kind of visit the sheet asks about. It only matters while the sheet is open.
   */
  isShowWetLand: boolean;
};

/** The Home tab: the way into the services, for guests and for signed-in customers. */
export class DashboardScreen extends Screen<object, State> {
  /**
   * A menu that is already held is used at once, so the full tiles are there in the first render
   * and _apiCallDashboardMenu has nothing to load.
   */
  state: State & typeof dialogState = {
    ...dialogState,
    arrayOfMenu: MyDashboardDataManager.isDashboardDataEmptyOrNull()
      ? undefined
      : MyDashboardDataManager.getDashboardMenu(),
    arrayAnnouncements: [],
    showAppointmentBookingDialog: false,
    isShowWetLand: false,
  };

  private readonly menu = new Needed(this, () => ({
    ...menuRequest(),
    offline: 'silent',
    onSuccess: (rows) => {
      // Kept outside the screen as well, so that MyDashboardDataManager can give it to a screen
      // that is mounted later.
      keepMenu(rows);
      this.setState({ arrayOfMenu: rows });
    },
  }));

  componentDidMount() {
    this._apiCallCheckTokenStatus();
    this._apiCallDashboardMenu();
    // Tries again whenever the tab regains focus, which helps after a first attempt that brought
    // no menu.
    this._onFocus(this._apiCallDashboardMenu);
    this._apiCallFetchAnnouncements();
  }

  /**
   * Screen has an unmount step of its own, so super has to be called here.
   */
  componentWillUnmount() {
    super.componentWillUnmount();
    BiometricAuth.releaseScanner();
  }

  /** Once in each start of the application. */
  async _apiCallCheckTokenStatus() {
    // Guests are skipped first, without waiting for the stored mark to be read.
    if (!AttachmentsTemps.isLoggedInUser || (await UserManager.isTokenCheckDone())) return;
    const result = await this.callServer({
      operation: 'CHECK_TOKEN_ACTIVE_STATUS',
      failures: 'quiet',
    });
    // Only a check that got through is marked as done. After 'offline' or 'failed' the mark stays
    // unset, and the next mount asks again.
    if (result !== 'offline' && result !== 'failed') UserManager.setTokenCheckDone('1');
  }

  _apiCallDashboardMenu = () => {
    // An empty menu counts as arrived, since [] is truthy. Only undefined leads to a request.
    if (!this.state.arrayOfMenu) this.menu.loadIfMissing();
  };

  /**
   * Offline, failed and expired replies are all kept quiet, as the page is complete without
   * announcements.
   */
  _apiCallFetchAnnouncements() {
    this.callServer({
      operation: 'GET_ANOUNCEMENTS',
      loading: 'none',
      offline: 'silent',
      failures: 'quiet',
      expired: 'silent',
      onSuccess: (rows) => this.setState({ arrayAnnouncements: acceptAnnouncements(rows) }),
    });
  }

  /** For what only a signed-in customer has. */
  _openOrLogin = (open: (caller: Caller) => void) =>
    AttachmentsTemps.isLoggedInUser ? open(this.caller) : MyNavigation.clearStackAndGoToLogin(this.caller);

  /**
   * The Record type demands a handler for each QuickAction, so a new name in the carousel doesn't
   * compile until it is added here. The caller is read when an action is pressed.
   */
  _quickActions: Record<QuickAction, () => void> = {
    prepaid_services: () => MyNavigation.gotoprepaidService(this.caller),
    report_a_water_leak: () => MyNavigation.goToReportWaterLeakage(this.caller),
    topup_paybills: () => MyNavigation.goToEnterAccountNo(this.caller),
    // The function is passed without its object, so it is called without MyNavigation as its this.
    my_accounts: () => this._openOrLogin(MyNavigation.goToMyAccountsScreen),
    self_meter_read: () =>
      this._openOrLogin((caller) => MyNavigation.goToEnterAccountNo(caller, MODES.MODE_SELECT_ACCOUNT_NO)),
    appointment_booking: () => this._showBooking(false),
    al_tormel_wet_land: () => this._showBooking(true),
  };

  /**
   * Sets both fields in one update, so that the sheet never opens with the kind of the visit
   * before.
   */
  _showBooking = (isShowWetLand: boolean) => this.setState({ showAppointmentBookingDialog: true, isShowWetLand });
  /**
   * Leaves isShowWetLand alone, as the next opening sets it anyway.
   */
  _hideBooking = () => this.setState({ showAppointmentBookingDialog: false });

  /**
   * Rows of the menu take their own name and picture. Fixed tiles pass theirs, and an undefined
   * picture falls back to the default.
   */
  _tileOf = (service: ServiceMenuItem, title = serviceName(service), picture = pictureOf(service)): ServiceTile => ({
    title,
    picture,
    isOn: isSet(service.quickMenu),
    // Whether this is a guest is looked up at the press, not when the tile is made.
    onPress: () => openService(this.caller, service, !AttachmentsTemps.isLoggedInUser, 'home'),
  });

  /**
   * Takes the menu as an argument because it hands it on to the next screen, so the tile can only
   * exist once there is one.
   */
  _moreTile = (menu: ServiceMenuItem[]): ServiceTile => ({
    title: Strings.more,
    picture: 'ic_dash_option_more',
    isOn: true,
    onPress: () => MyNavigation.goToMoreServicesScreen(this.caller, menu),
  });

  render() {
    const { arrayOfMenu, arrayAnnouncements, showAppointmentBookingDialog, isShowWetLand } = this.state;
    const menu = arrayOfMenu ?? [];
    // An array of one or none, so that it can be spread at the end of both grids.
    const more = arrayOfMenu ? [this._moreTile(arrayOfMenu)] : [];
    // Before the menu arrives these are the four fixed tiles alone, and a press on one asks for
    // the menu instead of opening a service. Afterwards the matching request rows and More follow:
    // with two such rows, 4 + 2 + 1 = 7 tiles.
    const requests = [
      ...fixedTiles(menu).map((tile) =>
        arrayOfMenu
          ? this._tileOf(tile, tile.title, tile.imageUri)
          : { title: tile.title, picture: tile.imageUri, onPress: () => this.menu.ensure() },
      ),
      ...requestRows(menu).map((row) => this._tileOf(row)),
      ...more,
    ];
    const complaints = [...complaintRows(menu).map((row) => this._tileOf(row)), ...more];
    return (
      <ScreenFrame
        screen={this}
        state={this.state}
        isWide
        header={{
          firstIcon: 'ic_menu',
          isFirstIconCustom: true,
          // navigationAction is read at the press, because the drawer replaces it when it renders.
          onFirstIconClick: () => DashboardDrawerScreen.navigationAction.openDrawer(),
          showLogoImage: true,
          lastIcon: undefined,
          showNotificationIcon: true,
          onNotificationClick: () => this._openOrLogin(MyNavigation.goToMyTaskScreen),
        }}
        dialogs={
          <AppointmentTypeSheet
            isVisible={showAppointmentBookingDialog}
            isShowWetland={isShowWetLand}
            onCancel={this._hideBooking}
            OnClick={(answer) =>
              this.closeThen({ showAppointmentBookingDialog: false }, () => openBooking(this.caller, answer))
            }
          />
        }
      >
        <QuickActionCarousel
          onOptionClick={(name) => this._quickActions[name]()}
          isWetLandEnabled={isSet(findByCode(menu, SERVICE_CODES.wetlandVisit)?.quickMenu)}
        />
        <View style={CommonStyles.wideColumn}>
          <SectionHeading text={Strings.requests.toUpperCase()} />
          <ServiceGrid tiles={requests} />
          <SectionHeading text={Strings.complaints.toUpperCase()} />
          <ServiceGrid tiles={complaints} />
          {arrayAnnouncements.length > 0 && (
            <>
              <SectionHeading text={Strings.announcements.toUpperCase()} />
              <View style={styles.card}>
                <AnnouncementCard rows={arrayAnnouncements} />
              </View>
            </>
          )}
        </View>
      </ScreenFrame>
    );
  }
}

const styles = createStyles(() => ({ card: { marginHorizontal: rem(16), marginTop: rem(8) } }));
