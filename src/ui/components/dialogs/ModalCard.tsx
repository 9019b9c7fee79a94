import { NavigationContext } from '@react-navigation/native';
import {
  createContext,
  memo,
  use,
  useCallback,
  useEffect,
  useState,
  useSyncExternalStore,
  type ReactNode,
} from 'react';
import { Animated, Dimensions, KeyboardAvoidingView, Platform, StyleSheet } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { DialogWindow } from '@/platform/DialogWindow';
import { dropFocus } from '@/platform/focus';
import { colorMainWhite } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

type Props = {
  isVisible: boolean;
  /** The dialog's name for people who hear the screen. */
  label: string;
  /** In rem. A sheet is as wide as the column of a form. */
  width?: number;
  /** A sheet stands at the bottom edge. */
  placement?: 'center' | 'bottom';
  animation?: 'zoom' | 'slide';
  animationInTime?: number;
  animationOutTime?: number;
  /** A tap beside the card, the back button or Escape. Without it they do nothing. */
  onBackdropPress?: () => void;
  children?: ReactNode;
};

/** A card that stands inside another one goes with it. */
const OuterCardStays = createContext(true);

/**
 * The white card over a dimmed screen that all dialogs are drawn in. It shows while `isVisible` holds and its screen
 * is in front, over the cards that came before it.
 */
export function ModalCard({ isVisible, label, ...card }: Props) {
  const isInFront = useIsInFront();
  const isWanted = use(OuterCardStays) && isVisible && isInFront;
  return (
    <DialogWindow isWanted={isWanted} label={label} onRequestClose={isWanted ? card.onBackdropPress : undefined}>
      {(isStaying, onGone) => <Card {...card} isVisible={isStaying} onGone={onGone} />}
    </DialogWindow>
  );
}

/** True outside the stack of screens, too. */
export function useIsInFront() {
  const navigation = use(NavigationContext);
  const subscribe = useCallback(
    (onChange: () => void) => {
      const stops = [navigation?.addListener('focus', onChange), navigation?.addListener('blur', onChange)];
      return () => stops.forEach((stop) => stop?.());
    },
    [navigation],
  );
  return useSyncExternalStore(subscribe, () => navigation?.isFocused() ?? true);
}

function Card({
  isVisible,
  width = 280,
  placement = 'center',
  animation = placement === 'bottom' ? 'slide' : 'zoom',
  animationInTime = 200,
  animationOutTime = 200,
  onBackdropPress,
  onGone,
  children,
}: Omit<Props, 'label'> & { onGone: () => void }) {
  const [progress] = useState(() => new Animated.Value(0));
  const { top = 0, bottom = 0 } = use(SafeAreaInsetsContext) ?? {};

  useEffect(() => {
    let isLeaving = !isVisible;
    if (isLeaving) dropFocus();
    Animated.timing(progress, {
      toValue: isVisible ? 1 : 0,
      duration: isVisible ? animationInTime : animationOutTime,
      useNativeDriver: Platform.OS !== 'web',
    }).start(() => isLeaving && onGone());
    return () => void (isLeaving = false);
  }, [isVisible, progress, animationInTime, animationOutTime, onGone]);

  const change =
    animation === 'zoom'
      ? { scale: progress.interpolate({ inputRange: [0, 1], outputRange: [0.8, 1] }) }
      : { translateY: progress.interpolate({ inputRange: [0, 1], outputRange: [Dimensions.get('window').height, 0] }) };
  const isSheet = placement === 'bottom';

  return (
    <KeyboardAvoidingView
      style={[cardStyles.window, isSheet && cardStyles.windowOfSheet, !isVisible && cardStyles.leaving]}
      behavior="padding"
      // The room that is kept for the system's bar may go under the keyboard.
      keyboardVerticalOffset={-bottom}
    >
      <Animated.View
        style={[StyleSheet.absoluteFill, cardStyles.backdrop, { opacity: progress }]}
        onStartShouldSetResponder={() => true}
        onResponderRelease={onBackdropPress}
      />
      <Animated.View
        accessibilityViewIsModal
        onAccessibilityEscape={onBackdropPress}
        style={[
          cardStyles.card,
          isSheet ? [cardStyles.sheet, { paddingBottom: bottom }] : { width: rem(width), marginBottom: bottom },
          { marginTop: top, transform: [change] },
          animation === 'zoom' && { opacity: progress },
        ]}
      >
        <OuterCardStays value={isVisible}>
          <Content isLive={isVisible}>{children}</Content>
        </OuterCardStays>
      </Animated.View>
    </KeyboardAvoidingView>
  );
}

/** On its way out a card keeps the texts that it had, though its screen has cleared them. */
const Content = memo(
  ({ children }: { isLive: boolean; children?: ReactNode }) => <>{children}</>,
  (_, next) => !next.isLive,
);
Content.displayName = 'Content';

export const cardStyles = createStyles(() => ({
  window: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  windowOfSheet: { justifyContent: 'flex-end' },
  leaving: { pointerEvents: 'none' },
  backdrop: { backgroundColor: 'rgba(0, 0, 0, 0.6)' },
  card: {
    flexShrink: 1,
    maxWidth: '92%',
    maxHeight: '90%',
    overflow: 'hidden',
    backgroundColor: colorMainWhite,
    borderRadius: rem(5),
  },
  sheet: {
    ...CommonStyles.column,
    borderRadius: 0,
    borderTopStartRadius: rem(12),
    borderTopEndRadius: rem(12),
  },
}));
