import { NavigationContext } from '@react-navigation/native';
import { use, useEffect } from 'react';
import { ActivityIndicator, Platform, useWindowDimensions, View } from 'react-native';

import { Strings } from '../../../app/Strings';
import { colorMainApp } from '../../theme/Colors';
import { CommonStyles } from '../../theme/CommonStyles';
import { createStyles, rem } from '../../theme/stylesheet';
import { Text } from '../Text';
import { cardStyles, ModalCard } from './ModalCard';

type Props = { isVisible: boolean };

/** Says that the server is at work. */
export function LoadingDialog({ isVisible }: Props) {
  if (Platform.OS === 'ios') return isVisible && <Layer />;
  return (
    <ModalCard isVisible={isVisible} label={Strings.please_wait} width={250} animationInTime={5} animationOutTime={5}>
      <Spinner />
    </ModalCard>
  );
}

/** iOS can't open the dialog that follows while a modal window closes, so there it is a part of the screen. */
function Layer() {
  const { width, height } = useWindowDimensions();
  useNoSwipeBack();
  return (
    <View accessibilityViewIsModal style={[styles.layer, cardStyles.window, cardStyles.backdrop, { width, height }]}>
      <View style={[cardStyles.card, { width: rem(250) }]}>
        <Spinner />
      </View>
    </View>
  );
}

/** A swipe reaches past the layer, and would leave before the reply to what was sent. */
function useNoSwipeBack() {
  const navigation = use(NavigationContext);
  useEffect(
    () =>
      navigation?.addListener('beforeRemove', (removal) => {
        const { type, target } = removal.data.action;
        // A screen that goes back by itself names no stack.
        if (type === 'POP' && target) removal.preventDefault();
      }),
    [navigation],
  );
}

const Spinner = () => (
  <View style={styles.row}>
    <ActivityIndicator aria-hidden size="large" color={colorMainApp} />
    <Text style={CommonStyles.semiBoldText}>{Strings.please_wait}</Text>
  </View>
);

const styles = createStyles(() => ({
  layer: { position: 'absolute', top: 0, start: 0 },
  row: { flexDirection: 'row', alignItems: 'center', gap: rem(16), padding: rem(20) },
}));
