/*
 * Draws a light grey card that asks a question and offers an outlined button, with a picture
 * beside them. A press goes straight to the caller's onPress, so neither state nor navigation is
 * kept here. The card is an empty view placed absolutely behind the row; it has to stay the first
 * child, because later siblings paint over it.
 */
import { View } from 'react-native';

import { Strings } from '@/app/texts/Strings';
import { Drawing } from '@/ui/art/Drawing';
import { startPictures } from '@/ui/art/startPictures';
import { AppButton } from '@/ui/components/buttons/AppButton';
import { Text } from '@/ui/components/Text';
import { colorLightestGrey, colorTextHeavy } from '@/ui/theme/Colors';
import { createStyles, rem } from '@/ui/theme/stylesheet';

/** Leads those who have no account yet to the registration. */
export const RegisterInvitation = ({ onPress }: { onPress: () => void }) => (
  <View style={styles.box}>
    <View style={styles.card} />
    <View style={styles.invitation}>
      <Text style={styles.question}>{Strings.dont_have_account}</Text>
      <AppButton btnText={Strings.register} isOutlineButton btnClickEvent={onPress} />
    </View>
    <Drawing svg={startPictures.Fenu_girl} width={rem(100)} height={rem(150)} />
  </View>
);

const styles = createStyles(({ fontRegular }) => {
  // Card and text column share this height, which keeps question and button centred on the card.
  // The picture measures 150 against 108, so it rises 42 above it.
  const height = rem(108);
  return {
    // The mascot looks out over the card's edge.
    box: {
      alignSelf: 'center',
      flexDirection: 'row',
      justifyContent: 'center',
      gap: rem(20),
      width: '88%',
      maxWidth: rem(372),
      marginTop: 'auto',
      paddingTop: rem(20),
    },
    card: {
      position: 'absolute',
      start: 0,
      end: 0,
      bottom: 0,
      height,
      borderRadius: rem(16),
      backgroundColor: colorLightestGrey,
    },
    invitation: { flexShrink: 1, alignSelf: 'flex-end', alignItems: 'center', justifyContent: 'center', height },
    question: { fontSize: rem(14), color: colorTextHeavy, fontFamily: fontRegular, textAlign: 'center' },
  };
});
