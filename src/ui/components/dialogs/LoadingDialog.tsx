import { NavigationContext } from '@react-navigation/native';
import { use, useEffect } from 'react';
import { ActivityIndicator, Platform, View } from 'react-native';

import { Strings } from '@/app/texts/Strings';
import { Curtain } from '@/platform/Curtain';
import { Text } from '@/ui/components/Text';
import { colorMainApp } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { cardStyles, ModalCard, useIsInFront } from './ModalCard';

type Props = { isVisible: boolean };

/** Says that the server is at work. */
export function LoadingDialog({ isVisible }: Props) {
  const isInFront = useIsInFront();
  if (Platform.OS !== 'android') return isVisible && isInFront && <Layer />;
  return (
    <ModalCard isVisible={isVisible} label={Strings.please_wait} width={250} animationInTime={5} animationOutTime={5}>
      <Spinner />
    </ModalCard>
  );
}

/** As a window it would hold up the dialog that follows on iOS, and in a browser take the focus from who is typing. */
function Layer() {
  useNoSwipeBack();
  return (
    <Curtain style={[cardStyles.window, cardStyles.backdrop]}>
      <View style={[cardStyles.card, { width: rem(250) }]}>
        <Spinner />
      </View>
    </Curtain>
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
  row: { flexDirection: 'row', alignItems: 'center', gap: rem(16), padding: rem(20) },
}));
