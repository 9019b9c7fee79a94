import { createDrawerNavigator, useDrawerStatus } from '@react-navigation/drawer';
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { MyNavigation } from '@/app/navigation/MyNavigation';
import { onComeback } from '@/platform/comeback';
import { drawerWidth, hiddenUnless, PageUnderDrawer, useDrawerFocus } from '@/platform/covered';
import { followUp } from '@/shared/paying/followUp';
import { dialogState, Screen } from '@/ui/screen/Screen';
import { colorMainWhite } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { variables } from '@/ui/theme/stylesheet';

import { DashboardParentTabScreen } from './DashboardParentTabScreen';
import { DrawerMenuContent } from './DrawerMenuContent';

type DrawerHandle = { openDrawer(): void; closeDrawer(): void };

const Drawer = createDrawerNavigator();

/** The home of guests and customers: the menu in its drawer, around the tabs. */
export class DashboardDrawerScreen extends Screen {
  /** The drawer on show, for the menu icons in the headers of the tabs. */
  static navigationAction: DrawerHandle = { openDrawer() {}, closeDrawer() {} };

  state = dialogState;

  private stopListening?: () => void;

  componentDidMount() {
    this._followPayments();
    this._onFocus(this._followPayments);
    // One that was never told may just be at the bank's page of another tab.
    this.stopListening = onComeback(() => this._followPayments(false));
  }

  componentWillUnmount() {
    super.componentWillUnmount();
    this.stopListening?.();
  }

  _followPayments = async (tellsNew = true) => {
    const payment = await followUp(this, tellsNew);
    // Whoever has gone on meanwhile keeps his entries, and is told when he next comes home or pays.
    if (payment && this.isOnTop) MyNavigation.clearStackAndGoToPaymentResult(this.props, payment);
  };

  render() {
    return (
      <Drawer.Navigator
        screenOptions={({ navigation }) => {
          DashboardDrawerScreen.navigationAction = navigation;
          return {
            headerShown: false,
            drawerStyle: { width: drawerWidth(variables.navDrawerWidth), backgroundColor: colorMainWhite },
          };
        }}
        screenListeners={({ navigation }) => ({
          // On the way back from another dashboard nothing here is drawn anew.
          focus: () => (DashboardDrawerScreen.navigationAction = navigation),
        })}
        drawerContent={() => (
          <DrawerBody>
            <DrawerMenuContent
              {...this.props}
              closeDrawer={() => DashboardDrawerScreen.navigationAction.closeDrawer()}
            />
          </DrawerBody>
        )}
      >
        <Drawer.Screen name="Home">
          {() => (
            <Page>
              <DashboardParentTabScreen {...this.props} />
            </Page>
          )}
        </Drawer.Screen>
      </Drawer.Navigator>
    );
  }
}

const useIsOpen = () => useDrawerStatus() === 'open';

const Page = ({ children }: { children: ReactNode }) => (
  <PageUnderDrawer isCovered={useIsOpen()}>{children}</PageUnderDrawer>
);

function DrawerBody({ children }: { children: ReactNode }) {
  const isOpen = useIsOpen();
  return (
    <View ref={useDrawerFocus(isOpen)} style={[CommonStyles.container, hiddenUnless(isOpen)]}>
      {children}
    </View>
  );
}
