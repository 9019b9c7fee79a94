// What runs on the phone's UI thread. An animation takes its time and tells of its end; nothing is moved.
import { createContext, useState, type ReactNode } from 'react';
import { Image, NativeModules, View } from 'react-native';

type Config = { frames?: number[]; toValue?: number; iterations?: number };
type OnEnd = (result: { finished: boolean; value?: number }) => void;

const SPRING = 300;

const running = new Map<number, { endsAt: number; stop: () => void }>();

/** A finger waits for what is still sliding or fading. */
export const isAnimating = () => [...running.values()].some(({ endsAt }) => endsAt > performance.now());

export const forgetAnimations = () => running.clear();

export function installAnimations() {
  const animated = NativeModules.NativeAnimatedModule;
  // Jest's own functions would keep every call.
  for (const name of Object.keys(animated)) animated[name] = () => {};

  animated.startAnimatingNode = (id: number, _node: number, { frames, toValue, iterations }: Config, onEnd: OnEnd) => {
    if (iterations === -1) return;
    const duration = frames ? (frames.length * 1000) / 60 : SPRING;
    const end = (finished: boolean) => {
      clearTimeout(timer);
      running.delete(id);
      onEnd({ finished, value: finished ? toValue : undefined });
    };
    const timer = setTimeout(end, duration, true);
    running.set(id, { endsAt: performance.now() + duration, stop: () => setTimeout(end, 0, false) });
  };
  animated.stopAnimation = (id: number) => running.get(id)?.stop();
}

type DrawerProps = { open: boolean; renderDrawerContent: () => ReactNode; children: ReactNode };

export const DrawerLayout = {
  DrawerProgressContext: createContext(undefined),
  Drawer: ({ open, renderDrawerContent, children }: DrawerProps) => (
    <>
      <View aria-hidden={open}>{children}</View>
      <View accessibilityViewIsModal style={{ position: 'absolute', display: open ? 'flex' : 'none' }}>
        {renderDrawerContent()}
      </View>
    </>
  ),
};

class SharedValue<Value> {
  constructor(public value: Value) {}
  get = () => this.value;
  set = (value: Value) => void (this.value = value);
}

export const Reanimated = {
  __esModule: true,
  default: { View, Image },
  useSharedValue: (value: unknown) => useState(() => new SharedValue(value))[0],
  useAnimatedStyle: (style: () => object) => style(),
  withTiming: (value: number) => value,
};
