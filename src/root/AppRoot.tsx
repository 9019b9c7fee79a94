import { createNavigationContainerRef, NavigationContainer, type ParamListBase } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { MyNavigation } from '@/app/navigation/MyNavigation';
import { deviceStore, secretStore } from '@/app/session/deviceStore';
import { Session } from '@/app/session/Session';
import { emptyUser, UserManager } from '@/app/session/UserManager';
import { RouteNames } from '@/app/tables/routes';
import { leadBack } from '@/platform/backKey';
import { DoubleTapGuard } from '@/platform/DoubleTapGuard';
import { emptyOwnFolder } from '@/platform/files';
import { onEndedByOtherTab, onStoredByOtherTab } from '@/platform/otherTabs';
import { firstMetrics } from '@/platform/safeArea';
import { AppStatusBar, LightStatusBar } from '@/ui/components/frame/AppStatusBar';
import { SplashBackground } from '@/ui/components/frame/SplashBackground';
import { AppLogo } from '@/ui/components/icons/AppLogo';
import { LanguageDirection } from '@/ui/screen/LanguageDirection';
import { lazyScreen } from '@/ui/screen/lazyScreen';
import { CommonStyles } from '@/ui/theme/CommonStyles';

import { loadFonts } from './fonts';
import { RootStack } from './RootStack';

// A release has neither of the two, and then not the gallery's code either.
const Gallery =
  __DEV__ || process.env.EXPO_PUBLIC_TEST_BUILD === '1'
    ? lazyScreen(() => import('@/gallery/GalleryScreen'), 'GalleryScreen')
    : null;

const navigation = createNavigationContainerRef<ParamListBase>();

declare global {
  /** Flow tests open screens and read the stack through it. A release hands out nothing. */
  var navigationForTests: typeof navigation | undefined;
}
if (process.env.EXPO_PUBLIC_TEST_BUILD === '1') globalThis.navigationForTests = navigation;

Session.onEndedElsewhere = () => {
  // Whoever is paying stays at the bank.
  if (navigation.isReady() && navigation.getCurrentRoute()?.name !== RouteNames.PAYMENT_STATUS_SCREEN)
    MyNavigation.clearStackAndGoToLogin({ navigation });
};
onStoredByOtherTab(() => {
  deviceStore.dropUnwritten();
  secretStore.dropUnwritten();
  // A new tab finds out at its sign-in.
  if (Session.hasBeenRead) UserManager.syncSession();
});
onEndedByOtherTab(() => Session.follow(emptyUser));

// What a screen is opened with never shows in an address, nor does any tab have one.
const linking = { enabled: false, prefixes: [] };

const isGalleryAskedFor = globalThis.location?.search === '?gallery';

emptyOwnFolder();

// Begun before anything is drawn. A store that can't be read or a font that can't be loaded keeps nobody out.
const prepared = Promise.allSettled([UserManager.getAppLanguageLocal(), loadFonts()]);

/** The stack opens once the stored language, its direction and the fonts are in place. */
export function AppRoot() {
  const [languageFetched, setLanguageFetched] = useState(false);

  useEffect(() => {
    prepared.then(() => setLanguageFetched(true));
  }, []);

  return (
    <SafeAreaProvider initialMetrics={firstMetrics}>
      {languageFetched ? (
        <LanguageDirection>
          {Gallery && isGalleryAskedFor ? (
            <Gallery />
          ) : (
            <NavigationContainer
              ref={navigation}
              onReady={() => leadBack(navigation)}
              linking={linking}
              documentTitle={{ enabled: false }}
              direction={UserManager.isLangRTL() ? 'rtl' : 'ltr'}
            >
              <DoubleTapGuard>
                <LightStatusBar>
                  <RootStack />
                </LightStatusBar>
              </DoubleTapGuard>
            </NavigationContainer>
          )}
        </LanguageDirection>
      ) : (
        <View style={CommonStyles.container}>
          <AppStatusBar />
          <SplashBackground />
          <View style={CommonStyles.containerCenterContents}>
            <AppLogo />
          </View>
        </View>
      )}
    </SafeAreaProvider>
  );
}
