import { useEffect, useState } from 'react';
import { AccessibilityInfo, Animated, Platform, Pressable, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Strings } from '@/app/texts/Strings';
import { Glyph } from '@/ui/components/icons/Glyph';
import { Text } from '@/ui/components/Text';
import { colorMainWhite, errorColorRed } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

type Alert = { type: 'error' | 'success'; title: string; message: string };

export type DropDownAlertHandle = {
  /** The result closes this alert before its time. */
  alertWithType(type: Alert['type'], title: string, message: string): () => void;
};

type Props = {
  onRefReceived: (handle: DropDownAlertHandle) => void;
  /** In ms. */
  closeInterval?: number;
};

const colors = { error: errorColorRed, success: '#2E7D32' };
const MOVE = 250;

/** A message that drops from the top over the screen and goes away by itself. A newer one takes its place. */
export function DropDownAlertBar({ onRefReceived, closeInterval = 6000 }: Props) {
  const { top } = useSafeAreaInsets();
  const [alert, setAlert] = useState<Alert>();
  const [outdated, setOutdated] = useState<Alert>();
  const [drop] = useState(() => new Animated.Value(0));
  const [handle] = useState<DropDownAlertHandle>(() => ({
    alertWithType: (type, title, message) => {
      const shown = { type, title, message };
      setAlert(shown);
      return () => setOutdated(shown);
    },
  }));

  useEffect(() => onRefReceived(handle), [onRefReceived, handle]);

  const move = (toValue: number, then?: () => void) =>
    Animated.timing(drop, { toValue, duration: MOVE, useNativeDriver: Platform.OS !== 'web' }).start(
      ({ finished }) => finished && then?.(),
    );
  // A newer alert may have come in the moment in which this one is gone.
  const close = () => move(0, () => setAlert((shown) => (shown === alert ? undefined : shown)));
  const isOutdated = alert === outdated;

  useEffect(() => {
    if (!alert) return;
    if (isOutdated) return close();
    move(1);
    if (Platform.OS === 'ios') AccessibilityInfo.announceForAccessibility(`${alert.title}. ${alert.message}`);
    const timer = setTimeout(close, closeInterval);
    return () => clearTimeout(timer);
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [alert, isOutdated]);

  if (!alert) return null;
  const textStyle = [CommonStyles.normalText, styles.text];
  const translateY = drop.interpolate({ inputRange: [0, 1], outputRange: [-rem(200), 0] });
  return (
    <Animated.View
      role="alert"
      accessibilityLiveRegion="assertive"
      style={[styles.bar, { backgroundColor: colors[alert.type], transform: [{ translateY }] }]}
    >
      <View style={[styles.row, { paddingTop: top + rem(12) }]}>
        <View style={styles.texts}>
          <Text style={[textStyle, styles.title]}>{alert.title}</Text>
          <Text style={textStyle} numberOfLines={4}>
            {alert.message}
          </Text>
        </View>
        <Pressable role="button" aria-label={Strings.close} onPress={close} style={styles.close}>
          <Glyph name="close" size={rem(25)} color={colorMainWhite} />
        </Pressable>
      </View>
    </Animated.View>
  );
}

const styles = createStyles(({ fontSemiBold }) => ({
  bar: { position: 'absolute', top: 0, start: 0, end: 0, zIndex: 10, elevation: 10 },
  // Darkens the colour just enough for white text.
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingBottom: rem(12),
    paddingStart: rem(16),
    backgroundColor: 'rgba(0, 0, 0, 0.07)',
  },
  texts: { flex: 1, gap: rem(2) },
  text: { color: colorMainWhite },
  title: { fontFamily: fontSemiBold },
  close: { minWidth: rem(48), minHeight: rem(48), alignItems: 'center', justifyContent: 'center' },
}));
