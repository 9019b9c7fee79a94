import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import type { ParamListBase, TabNavigationState } from '@react-navigation/native';
import { useWindowDimensions, type ScaledSize } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { AppSlots } from '@/app/navigation/AppSlots';
import type { Caller } from '@/app/navigation/MyNavigation';
import { AttachmentsTemps } from '@/app/session/AttachmentsTemps';
import { Strings } from '@/app/texts/Strings';
import { hiddenUnless } from '@/platform/covered';
import { Picture } from '@/ui/art/Picture';
import { CustomIcon } from '@/ui/components/icons/CustomIcon';
import { colorMainApp, colorMainWhite, inactiveTabColor } from '@/ui/theme/Colors';
import { createStyles, rem } from '@/ui/theme/stylesheet';

type Tab = {
  name: string;
  label: 'home' | 'dashboard' | 'my_request' | 'settings';
  screen: keyof typeof AppSlots;
  icon?: string;
  isForCustomers?: boolean;
};

const tabs: Tab[] = [
  { name: 'Home', label: 'home', screen: 'DashboardScreen', icon: 'ic_home' },
  { name: 'Dashboard', label: 'dashboard', screen: 'NewDashboardScreen', isForCustomers: true },
  { name: 'My Requests', label: 'my_request', screen: 'MyRequestScreen', icon: 'ic_my_request_icon_grey' },
  { name: 'Settings', label: 'settings', screen: 'Settings', icon: 'ic_settings' },
];

const ICON_ROOM = 42;
const LABEL_LINE = 18;

/** The longest label is so many times as wide as its letters are high: the Arabic one of the home. */
const LONGEST_LABEL = 6.5;

/** Letters with which it has room in its quarter of the window, inside the tab's own padding. */
const labelSize = ({ width, fontScale }: ScaledSize) =>
  Math.min(rem(10), 13, (width / 4 - 10) / LONGEST_LABEL / fontScale);

const isOn = ({ routes, index }: TabNavigationState<ParamListBase>, { key }: { key: string }) =>
  routes[index].key === key;

const Tabs = createBottomTabNavigator();

/** The tabs of a guest or of a signed-in customer. Their screens move on the stack around it, by `screenProps`. */
export function DashboardParentTabScreen(props: Caller & { screenProps?: Caller }) {
  const { screenProps = props } = props;
  const { bottom } = useSafeAreaInsets();
  const window = useWindowDimensions();
  const isSignedIn = AttachmentsTemps.isLoggedInUser;
  return (
    <Tabs.Navigator
      initialRouteName={isSignedIn ? 'Dashboard' : 'Home'}
      backBehavior="initialRoute"
      screenOptions={({ navigation, route }) => ({
        headerShown: false,
        sceneStyle: hiddenUnless(isOn(navigation.getState(), route)),
        tabBarActiveTintColor: colorMainApp,
        tabBarInactiveTintColor: inactiveTabColor,
        tabBarStyle: [styles.bar, { height: ICON_ROOM + LABEL_LINE * window.fontScale + bottom }],
        tabBarLabelPosition: 'below-icon',
        tabBarLabelStyle: [styles.label, { fontSize: labelSize(window) }],
      })}
    >
      {tabs
        .filter(({ isForCustomers }) => isSignedIn || !isForCustomers)
        .map(({ name, label, screen, icon }) => {
          const TabScreen = AppSlots[screen];
          return (
            <Tabs.Screen
              key={name}
              name={name}
              options={{
                tabBarLabel: Strings[label],
                tabBarIcon: ({ color }) =>
                  icon ? (
                    <CustomIcon name={icon} size={24} color={color} />
                  ) : (
                    <Picture name="ic_dashboard_home" width={26} height={26} color={color} />
                  ),
              }}
            >
              {(own) => <TabScreen {...own} screenProps={screenProps} />}
            </Tabs.Screen>
          );
        })}
    </Tabs.Navigator>
  );
}

const styles = createStyles(({ fontRegular }) => ({
  bar: { paddingTop: 4, backgroundColor: colorMainWhite },
  label: { lineHeight: LABEL_LINE, fontFamily: fontRegular },
}));
