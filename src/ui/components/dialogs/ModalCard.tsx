import { memo, useEffect, useState, type ReactNode } from 'react';
import { Animated, Dimensions, KeyboardAvoidingView, Modal, Platform, StyleSheet } from 'react-native';

import { dropFocus, modalOnlyOnTop, rememberFocus, returnFocus } from '../../../platform/focus';
import { afterTap } from '../../../platform/tap';
import { colorMainWhite } from '../../theme/Colors';
import { CommonStyles } from '../../theme/CommonStyles';
import { createStyles, rem } from '../../theme/stylesheet';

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

/** The white card over a dimmed screen that all dialogs are drawn in. Only `isVisible` opens and closes it. */
export function ModalCard({
  isVisible,
  label,
  width = 280,
  placement = 'center',
  animation = placement === 'bottom' ? 'slide' : 'zoom',
  animationInTime = 200,
  animationOutTime = 200,
  onBackdropPress,
  children,
}: Props) {
  const [progress] = useState(() => new Animated.Value(0));
  const [isOpen, setOpen] = useState(false);

  useEffect(() => {
    const move = (toValue: number, duration: number, then?: () => void) =>
      Animated.timing(progress, { toValue, duration, useNativeDriver: Platform.OS !== 'web' }).start(
        ({ finished }) => finished && then?.(),
      );
    if (isVisible && isOpen) move(1, animationInTime);
    if (!isVisible && isOpen) {
      dropFocus();
      occupy(animationOutTime);
      move(0, animationOutTime, () => setOpen(false));
    }
    if (isVisible && !isOpen) {
      const open = () => {
        rememberFocus();
        setOpen(true);
      };
      const wait = timeUntilFree();
      if (wait <= 0) return afterTap(open);
      const timer = setTimeout(open, wait);
      return () => clearTimeout(timer);
    }
  }, [isVisible, isOpen, progress, animationInTime, animationOutTime]);

  const change =
    animation === 'zoom'
      ? { scale: progress.interpolate({ inputRange: [0, 1], outputRange: [0.8, 1] }) }
      : { translateY: progress.interpolate({ inputRange: [0, 1], outputRange: [Dimensions.get('window').height, 0] }) };
  const isSheet = placement === 'bottom';

  return (
    <Modal
      ref={modalOnlyOnTop}
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      visible={isOpen}
      onRequestClose={onBackdropPress}
      onDismiss={returnFocus}
      aria-label={label}
    >
      <KeyboardAvoidingView
        style={[cardStyles.window, isSheet && cardStyles.windowOfSheet, !isVisible && cardStyles.leaving]}
        behavior="padding"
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
            isSheet ? cardStyles.sheet : { width: rem(width) },
            { transform: [change] },
            animation === 'zoom' && { opacity: progress },
          ]}
        >
          <Content isLive={isVisible}>{children}</Content>
        </Animated.View>
      </KeyboardAvoidingView>
    </Modal>
  );
}

/** On its way out a card keeps the texts that it had, though its screen has cleared them. */
const Content = memo(
  ({ children }: { isLive: boolean; children?: ReactNode }) => <>{children}</>,
  (_, next) => !next.isLive,
);
Content.displayName = 'Content';

// iOS refuses a modal window while another one is going away, so the next card waits for it.
let freeAt = 0;
const timeUntilFree = () => (Platform.OS === 'ios' ? freeAt - Date.now() : 0);
const occupy = (duration: number) => (freeAt = Math.max(freeAt, Date.now() + duration + 50));

export const cardStyles = createStyles(() => ({
  window: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  windowOfSheet: { justifyContent: 'flex-end' },
  leaving: { pointerEvents: 'none' },
  backdrop: { backgroundColor: 'rgba(0, 0, 0, 0.6)' },
  card: {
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
