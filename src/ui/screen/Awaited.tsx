import { useEffect, useState } from 'react';
import { ActivityIndicator, View } from 'react-native';

import { canGoBack, MyNavigation, type Caller } from '@/app/navigation/MyNavigation';
import { Strings } from '@/app/texts/Strings';
import { restartApp } from '@/platform/restart';
import { RippleButton } from '@/ui/components/buttons/RippleButton';
import { AppStatusBar } from '@/ui/components/frame/AppStatusBar';
import { HeaderBar } from '@/ui/components/frame/HeaderBar';
import { Glyph } from '@/ui/components/icons/Glyph';
import { Text } from '@/ui/components/Text';
import { colorMainApp, colorMainBlue } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

/** Why code isn't there: it is on its way, it can't be reached, or this version of it is no more. */
export type Wait = 'loading' | 'offline' | 'gone';

export type AwaitedProps = { caller: Partial<Caller>; wait: Wait; onRetry: () => void };

/** Most code comes sooner, and a spinner would only flash. */
const BEFORE_SPINNER = 300;

/** Stands in place of a screen until its code has come. Its title comes with that, and no logo flashes in its place. */
export function AwaitedPage(props: AwaitedProps) {
  const { caller, wait } = props;
  return (
    <View style={[CommonStyles.container, CommonStyles.screen]}>
      <AppStatusBar />
      {canGoBack(caller) ? (
        <HeaderBar
          showLogoImage={wait !== 'loading'}
          firstIcon="arrow-back"
          onFirstIconClick={() => MyNavigation.goBack(caller)}
        />
      ) : (
        <HeaderBar showLogoImage />
      )}
      <AwaitedPart {...props} />
    </View>
  );
}

export function AwaitedPart({ wait, onRetry }: AwaitedProps) {
  if (wait === 'loading') return <LateSpinner />;
  const isGone = wait === 'gone';
  return (
    <View style={styles.middle}>
      <Glyph
        name={isGone ? 'info-outline' : 'signal-cellular-connected-no-internet-4-bar'}
        size={28}
        color={colorMainBlue}
      />
      <Text role="alert" style={[CommonStyles.semiBoldText, styles.message]}>
        {isGone ? Strings.reload_app_msg : Strings.err_msg_connectionError}
      </Text>
      <RippleButton
        btnText={isGone ? Strings.reload_app : Strings.try_again}
        btnClickEvent={isGone ? restartApp : onRetry}
      />
    </View>
  );
}

function LateSpinner() {
  const [isLate, setLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setLate(true), BEFORE_SPINNER);
    return () => clearTimeout(timer);
  }, []);
  return (
    <View style={styles.middle}>
      {isLate && <ActivityIndicator aria-label={Strings.please_wait} size="large" color={colorMainApp} />}
    </View>
  );
}

const styles = createStyles(() => ({
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: rem(16), padding: rem(30) },
  message: { textAlign: 'center' },
}));
