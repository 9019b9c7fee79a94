/*
 * Provides two notices for the instant bill, each a picture, a line of text and one button on a
 * modal card. They share one layout and hold no state: the caller decides through isVisible when a
 * notice shows, and has to hide it again after the button is pressed.
 */
import type { ComponentProps } from 'react';
import { View } from 'react-native';

import { Strings } from '@/app/texts/Strings';
import { Picture, type PictureName } from '@/ui/art/Picture';
import { AppButton } from '@/ui/components/buttons/AppButton';
import { ModalCard } from '@/ui/components/dialogs/ModalCard';
import { Text } from '@/ui/components/Text';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

// Nothing shows these yet: an instant bill is downloaded from my requests.

type Props = Pick<ComponentProps<typeof ModalCard>, 'isVisible' | 'label' | 'placement'> & {
  picture: PictureName;
  btnText: string;
  onPress: () => void;
};

/**
 * The label is used twice: it goes to the card with the other card properties and is also the text
 * on show. The width stands after the spread, so it holds for both notices.
 */
const PictureNotice = ({ picture, btnText, onPress, ...card }: Props) => (
  <ModalCard {...card} width={300}>
    <View style={styles.column}>
      <Picture name={picture} width={rem(80)} height={rem(80)} />
      <Text style={[CommonStyles.semiBoldText, styles.text]}>{card.label}</Text>
      <AppButton btnText={btnText} btnClickEvent={onPress} />
    </View>
  </ModalCard>
);

type FaultyMeterProps = { isVisible: boolean; isDialogTypeFaultry: boolean; onOkClick: () => void };

/**
 * The flag chooses between two pictures; the text and the button stay the same.
 */
export const FaultyMeterDialog = ({ isVisible, isDialogTypeFaultry, onOkClick }: FaultyMeterProps) => (
  <PictureNotice
    isVisible={isVisible}
    picture={isDialogTypeFaultry ? 'ic_self_meter_read_icon' : 'ic_dash_option_meter_replacement'}
    label={Strings.err_msg_connectionError}
    btnText={Strings.ok}
    onPress={onOkClick}
  />
);

type ReadyProps = { isVisible: boolean; onDownloadClick: () => void };

/**
 * Sits at the bottom through placement, which the other notice leaves to the card's default.
 */
export const InstantBillReadySheet = ({ isVisible, onDownloadClick }: ReadyProps) => (
  <PictureNotice
    isVisible={isVisible}
    placement="bottom"
    picture="ic_dash_option_instant_bill_request"
    label={Strings.instant_bill_is_ready_to_download}
    btnText={Strings.download_bill}
    onPress={onDownloadClick}
  />
);

const styles = createStyles(() => ({
  column: { alignItems: 'center', gap: rem(10), padding: rem(20) },
  text: { textAlign: 'center' },
}));
