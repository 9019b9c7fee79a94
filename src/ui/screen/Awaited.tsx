import { useEffect, useState } from 'react';
import { ActivityIndicator, View } from 'react-native';

import { canGoBack, MyNavigation, type Caller } from '@/app/navigation/MyNavigation';
import { Strings, type TextKey } from '@/app/texts/Strings';
import { restartApp } from '@/platform/restart';
import { RippleButton } from '@/ui/components/buttons/RippleButton';
import { AppStatusBar } from '@/ui/components/frame/AppStatusBar';
import { HeaderBar } from '@/ui/components/frame/HeaderBar';
import { Glyph } from '@/ui/components/icons/Glyph';
import { Text } from '@/ui/components/Text';
import { colorMainApp, colorMainBlue } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

/** Why a screen isn't there: its code is on its way, can't be reached or is no more, or what came can't be drawn. */
export type Wait = 'loading' | 'offline' | 'gone' | 'undrawn';

export type AwaitedProps = { caller: Partial<Caller>; wait: Wait; onRetry: () => void };

/** Most code comes sooner, and a spinner would only flash. */
const BEFORE_SPINNER = 300;

/** Stands in place of a screen until it is there. Its title comes with its code, and no logo flashes in its place. */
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

const messages: Record<Exclude<Wait, 'loading'>, TextKey> = {
  offline: 'err_msg_connectionError',
  gone: 'reload_app_msg',
  undrawn: 'details_not_loaded',
};

export function AwaitedPart({ wait, onRetry }: AwaitedProps) {
  if (wait === 'loading') return <LateSpinner />;
  const isGone = wait === 'gone';
  return (
    <View style={styles.middle}>
      <Glyph
        name={wait === 'offline' ? 'signal-cellular-connected-no-internet-4-bar' : 'info-outline'}
        size={28}
        color={colorMainBlue}
      />
      <Text role="alert" style={[CommonStyles.semiBoldText, styles.message]}>
        {Strings[messages[wait]]}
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
