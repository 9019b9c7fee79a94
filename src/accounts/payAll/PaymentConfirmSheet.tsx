/*
 * Shows the total in a card at the bottom with two buttons. Going on opens the saved cards, while
 * the cancel button and a tap on the backdrop share one callback. No payment starts here, and the
 * amount arrives as finished text that is passed on unchanged.
 */
import { AmountBand, BandAmount } from '@/accounts/groups/AmountBand';
import { Strings } from '@/app/texts/Strings';
import { ButtonPair } from '@/ui/components/buttons/ButtonPair';
import { ModalCard } from '@/ui/components/dialogs/ModalCard';

type Props = { isVisible: boolean; totalAmount: string; onOpenSavedCards: () => void; onBackdropPress: () => void };

/** The total once more, before a card is chosen. */
export const PaymentConfirmSheet = ({ isVisible, totalAmount, onOpenSavedCards, onBackdropPress }: Props) => (
  <ModalCard isVisible={isVisible} label={Strings.make_payment} placement="bottom" onBackdropPress={onBackdropPress}>
    <AmountBand>
      <BandAmount title={Strings.outstanding_amount} amount={totalAmount} />
    </AmountBand>
    <ButtonPair
      isWide
      back={{ text: Strings.cancel_payment, onPress: onBackdropPress }}
      on={{ text: Strings.make_payment, onPress: onOpenSavedCards }}
    />
  </ModalCard>
);
