/*
 * Asks in a bottom sheet whether a booking is really to be cancelled and, where reasons are given,
 * for which one. The sheet is controlled from outside: visibility and the chosen reason come in as
 * props, and every tap goes out through a callback. The No button, the header's close button and a
 * tap on the backdrop all end in onNo, which leaves the Yes button as the one way to onYes.
 */
import { ScrollView, View } from 'react-native';

import type { CancelReason } from '@/app/replies/bookings';
import { Strings } from '@/app/texts/Strings';
import { NamedSelect } from '@/bookings/common/NamedSelect';
import { Picture } from '@/ui/art/Picture';
import { ButtonPair } from '@/ui/components/buttons/ButtonPair';
import { ModalCard } from '@/ui/components/dialogs/ModalCard';
import { SheetHeader } from '@/ui/components/dialogs/SheetHeader';
import { Text } from '@/ui/components/Text';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

type Props = {
  isVisible: boolean;
  /** With them, one has to be chosen. */
  reasons?: CancelReason[];
  /**
   * Has to be fed back by the owner after onReason, because the sheet does not remember the choice
   * and Yes depends on it.
   */
  reason?: CancelReason;
  onReason: (reason: CancelReason) => void;
  onNo: () => void;
  onYes: () => void;
};

/**
 * Without reasons, Yes can be pressed at once. With them it stays disabled until one is chosen,
 * and an empty array counts as given too, because arrays are truthy.
 */
export function CancelSheet({ isVisible, reasons, reason, onReason, onNo, onYes }: Props) {
  return (
    <ModalCard isVisible={isVisible} label={Strings.cancel_appointment} placement="bottom" onBackdropPress={onNo}>
      <SheetHeader title={Strings.cancel_appointment} onClose={onNo} />
      <ScrollView>
        <View style={styles.column}>
          <Picture name="appointmentCanel" width={rem(108)} height={rem(90)} style={styles.picture} />
          <Text style={[CommonStyles.semiBoldText, styles.question]}>{Strings.you_want_cancel}</Text>
          {reasons && (
            <NamedSelect
              label={Strings.cancel_reason}
              title={Strings.reason_type}
              name="CancelType"
              rows={reasons}
              chosen={reason}
              onSelect={onReason}
            />
          )}
        </View>
        <ButtonPair
          isWide
          back={{ text: Strings.no, onPress: onNo }}
          on={{ text: Strings.yes, onPress: onYes, isDisabled: !!reasons && !reason }}
        />
      </ScrollView>
    </ModalCard>
  );
}

const styles = createStyles(() => ({
  column: { gap: rem(12), padding: rem(15), paddingBottom: rem(5) },
  picture: { alignSelf: 'center' },
  question: { textAlign: 'center' },
}));
