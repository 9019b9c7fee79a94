import { useEffect, useRef, useState } from 'react';
import { Platform, StyleSheet, View, type ViewInstance } from 'react-native';
import { Gesture, GestureDetector, GestureHandlerRootView } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

import { Strings } from '@/app/texts/Strings';

const MAX_ZOOM = 2;
const STEP = 0.5;

type Props = { uri: string; onLoad?: () => void; onError?: () => void };

/** A picture that fits whole, and grows by pinching, a double tap, the wheel or the keys + and -. */
export function ZoomableImage({ uri, onLoad, onError }: Props) {
  const [size, setSize] = useState({ width: 0, height: 0 });
  const zoom = useSharedValue(1);
  const x = useSharedValue(0);
  const y = useSharedValue(0);

  // The picture never leaves the edges of its place.
  const show = (nextZoom: number, nextX: number, nextY: number) => {
    'worklet';
    const clamped = Math.min(MAX_ZOOM, Math.max(1, nextZoom));
    const within = (value: number, length: number) => {
      const room = ((clamped - 1) * length) / 2;
      return Math.min(room, Math.max(-room, value));
    };
    zoom.set(clamped);
    x.set(within(nextX, size.width));
    y.set(within(nextY, size.height));
  };

  const pinch = Gesture.Pinch().onChange((event) => show(zoom.get() * event.scaleChange, x.get(), y.get()));
  const drag = Gesture.Pan().onChange((event) => show(zoom.get(), x.get() + event.changeX, y.get() + event.changeY));
  const doubleTap = Gesture.Tap()
    .numberOfTaps(2)
    .onEnd(() => show(zoom.get() < MAX_ZOOM ? zoom.get() + STEP : 1, x.get(), y.get()));

  const place = useRef<ViewInstance>(null);
  useEffect(() => {
    if (Platform.OS !== 'web') return;
    const element = place.current as unknown as HTMLElement;
    const roll = (event: WheelEvent) => {
      event.preventDefault();
      show(zoom.get() * Math.exp(-event.deltaY / 500), x.get(), y.get());
    };
    const press = ({ key }: KeyboardEvent) => {
      if (key === '+' || key === '=') show(zoom.get() + STEP, x.get(), y.get());
      if (key === '-') show(zoom.get() - STEP, x.get(), y.get());
    };
    element.addEventListener('wheel', roll, { passive: false });
    document.addEventListener('keydown', press);
    return () => {
      element.removeEventListener('wheel', roll);
      document.removeEventListener('keydown', press);
    };
  });

  const look = useAnimatedStyle(() => ({
    transform: [
      { translateX: withTiming(x.get(), { duration: 80 }) },
      { translateY: withTiming(y.get(), { duration: 80 }) },
      { scale: withTiming(zoom.get(), { duration: 80 }) },
    ],
  }));

  return (
    <GestureHandlerRootView style={styles.place}>
      <GestureDetector gesture={Gesture.Simultaneous(pinch, drag, doubleTap)}>
        <View ref={place} style={styles.place} onLayout={(event) => setSize(event.nativeEvent.layout)}>
          <Animated.Image
            source={{ uri }}
            onLoad={onLoad}
            onError={onError}
            resizeMode="contain"
            accessible
            role="img"
            aria-label={Strings.picture}
            style={[styles.picture, look]}
          />
        </View>
      </GestureDetector>
    </GestureHandlerRootView>
  );
}

const styles = StyleSheet.create({
  place: { flex: 1, overflow: 'hidden' },
  picture: { width: '100%', height: '100%' },
});
