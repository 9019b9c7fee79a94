import { useEffect } from 'react';
import { View } from 'react-native';

import { Text } from '@/ui/components/Text';
import { colorMainWhite, darkBlackColor } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

const DURATION = 3000;

/** A short word at the bottom of the screen. */
export function Toast({ text, onEnd }: { text: string; onEnd: () => void }) {
  useEffect(() => {
    const timer = text ? setTimeout(onEnd, DURATION) : undefined;
    return () => clearTimeout(timer);
  }, [text, onEnd]);

  return (
    <View role="status" accessibilityLiveRegion="polite" style={styles.place}>
      {!!text && (
        <View style={styles.box}>
          <Text style={[CommonStyles.normalText, styles.text]}>{text}</Text>
        </View>
      )}
    </View>
  );
}

const styles = createStyles(() => ({
  place: {
    position: 'absolute',
    bottom: rem(32),
    start: rem(24),
    end: rem(24),
    alignItems: 'center',
    pointerEvents: 'none',
  },
  box: { paddingVertical: rem(10), paddingHorizontal: rem(18), borderRadius: rem(22), backgroundColor: darkBlackColor },
  text: { color: colorMainWhite, textAlign: 'center' },
}));
