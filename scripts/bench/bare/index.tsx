import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { createDrawerNavigator } from '@react-navigation/drawer';
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { registerRootComponent } from 'expo';
import { Text } from 'react-native';

// The least that an app with our navigators can be: what ours is measured against.
const Stack = createStackNavigator();
const Drawer = createDrawerNavigator();
const Tabs = createBottomTabNavigator();

const Page = () => <Text>Ready</Text>;

const TabPages = () => (
  <Tabs.Navigator>
    <Tabs.Screen name="Page" component={Page} />
  </Tabs.Navigator>
);

const DrawerPages = () => (
  <Drawer.Navigator>
    <Drawer.Screen name="Tabs" component={TabPages} />
  </Drawer.Navigator>
);

registerRootComponent(() => (
  <NavigationContainer>
    <Stack.Navigator>
      <Stack.Screen name="Drawer" component={DrawerPages} />
    </Stack.Navigator>
  </NavigationContainer>
));
