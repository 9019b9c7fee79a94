import { createDrawerNavigator } from '@react-navigation/drawer';
import { Component } from 'react';

import type { ScreenProps } from '../ui/Screen';
import { colorMainWhite } from '../ui/theme/Colors';
import { variables } from '../ui/theme/stylesheet';
import { DashboardParentTabScreen } from './DashboardParentTabScreen';
import { DrawerMenuContent } from './DrawerMenuContent';

type DrawerHandle = { openDrawer(): void; closeDrawer(): void };

const Drawer = createDrawerNavigator();

/** The home of guests and customers: the menu in its drawer, around the tabs. */
export class DashboardDrawerScreen extends Component<ScreenProps> {
  /** The drawer on show, for the menu icons in the headers of the tabs. */
  static navigationAction: DrawerHandle = { openDrawer() {}, closeDrawer() {} };

  render() {
    return (
      <Drawer.Navigator
        screenOptions={({ navigation }) => {
          DashboardDrawerScreen.navigationAction = navigation;
          return {
            headerShown: false,
            drawerStyle: { width: variables.navDrawerWidth, backgroundColor: colorMainWhite },
          };
        }}
        drawerContent={() => (
          <DrawerMenuContent
            {...this.props}
            screenProps={this.props}
            closeDrawer={() => DashboardDrawerScreen.navigationAction.closeDrawer()}
          />
        )}
      >
        <Drawer.Screen name="Home">{() => <DashboardParentTabScreen {...this.props} />}</Drawer.Screen>
      </Drawer.Navigator>
    );
  }
}
