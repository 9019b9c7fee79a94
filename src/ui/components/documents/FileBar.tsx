import { useEffect, useState } from 'react';
import { Animated, View } from 'react-native';

import { colorLightestGrey, colorMainBlue } from '@/ui/theme/Colors';
import { createStyles, rem } from '@/ui/theme/stylesheet';

type Props = {
  isFilled: boolean;
  /** Whether a bar that fills now slides in; otherwise it just stands there. */
  slides: boolean;
};

/** The line under a kind of document that tells whether it has a file. */
export function FileBar({ isFilled, slides }: Props) {
  const [filled] = useState(() => new Animated.Value(0));

  useEffect(() => {
    if (isFilled && slides) Animated.timing(filled, { toValue: 1, duration: 1500, useNativeDriver: false }).start();
    else filled.setValue(isFilled ? 1 : 0);
    // Only what `slides` is when the bar fills matters.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [isFilled]);

  const width = filled.interpolate({ inputRange: [0, 1], outputRange: ['0%', '100%'] });
  return (
    <View style={styles.track}>
      <Animated.View style={[styles.bar, { width }]} />
    </View>
  );
}

const styles = createStyles(() => ({
  track: { height: rem(4), borderRadius: rem(2), overflow: 'hidden', backgroundColor: colorLightestGrey },
  bar: { height: '100%', borderRadius: rem(2), backgroundColor: colorMainBlue },
}));
