/*
 * Lets the customer pay with a saved card or with a new one, and hands that choice to the screen
 * through onPay. The inherited keeper fetches and deletes the cards, while this class adds the
 * switch, the chosen token and the wish to save a new card. The getters work out from the list and
 * the switch which of the two views shows, and rendering and paying both go by them, so they can't
 * disagree.
 */
import { View } from 'react-native';

import { Strings } from '@/app/texts/Strings';
import { CheckBoxWithLabel } from '@/ui/components/fields/CheckBoxWithLabel';
import { Toggle } from '@/ui/components/fields/Toggle';
import { Text } from '@/ui/components/Text';
import type { ScreenProps } from '@/ui/screen/Screen';
import { colorTextBlack, colorTextGreyDark } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { CardBox } from './CardBox';
import { CardKeeper, cardsState } from './CardKeeper';
import { CardSheet } from './CardSheet';
import type { CardChoice } from './payBillForm';

type Props = {
  isVisible: boolean;
  /** The cross, Cancel or a tap beside the sheet. */
  onClose: () => void;
  /** The screen closes the sheet and pays. */
  onPay: (card: CardChoice) => void;
  /** For a screen to which a paid payment returns, and which may have saved a card. */
  reloadsOnReturn?: boolean;
};

type State = { istoggleOn: boolean; futureTransaction: boolean; chosenToken: string };

/**
 * Applied at each opening and each turn of the switch, so that a choice made in one view doesn't
 * linger in the other.
 */
const noChoice = { futureTransaction: false, chosenToken: '' };

/** Asks a signed-in customer which card pays. It takes the props of its screen, and fetches the cards as that opens. */
export class SavedCardSheet extends CardKeeper<State, Props> {
  state = { ...cardsState, ...noChoice, istoggleOn: false };

  componentDidMount() {
    // The first fetch happens in the base class; without this call the sheet would start with no
    // request for its cards.
    super.componentDidMount();
    if (this.props.reloadsOnReturn) this._onFocus(this._apiCallGetSavedCards);
  }

  componentDidUpdate(before: Props & ScreenProps) {
    // Goes on only when the sheet turns from hidden to visible, which also keeps the state changes
    // below from setting off another round.
    if (before.isVisible || !this.props.isVisible) return;
    // The position of the switch isn't part of this, so it survives closing and opening.
    this.setState(noChoice);
    // What went wrong while nobody looked is worth another try.
    if (!this.state.arraySaveCard && !this.state.isLoading) this.setState(cardsState, this._apiCallGetSavedCards);
  }

  get noDataFound() {
    // False while no list has arrived, as undefined is not 0. Only a list that came back empty
    // counts as no cards.
    return this.state.arraySaveCard?.length === 0;
  }

  get addNewCard() {
    // With an empty list the new card is the only way to pay, so it wins over the switch, which is
    // disabled then.
    return this.state.istoggleOn || this.noDataFound;
  }

  _onPayPressed = () => {
    const { arraySaveCard, chosenToken, futureTransaction } = this.state;
    // Looked up in the present list, so the token of a card that was deleted after it was chosen
    // isn't handed on.
    const chosen = arraySaveCard?.find(({ Token }) => Token === chosenToken);
    this.props.onPay(
      this.addNewCard ? { token: '', savesCard: futureTransaction } : { token: chosen?.Token ?? '', savesCard: false },
    );
  };

  toggleCheck() {
    const { addNewCard } = this;
    const label = (text: string, isOn: boolean) => (
      <Text style={[CommonStyles.semiBoldText, styles.label, { color: isOn ? colorTextBlack : colorTextGreyDark }]}>
        {text}
      </Text>
    );
    return (
      <View style={styles.switchRow}>
        {label(Strings.saved_Card, !addNewCard)}
        <Toggle
          label={Strings.add_new_card}
          isOn={addNewCard}
          isDisabled={this.noDataFound}
          onChange={(istoggleOn) => this.setState({ istoggleOn, ...noChoice })}
        />
        {label(Strings.add_new_card, addNewCard)}
      </View>
    );
  }

  render() {
    // Before the first list arrives there is nothing to map, so the area stays empty.
    const { arraySaveCard = [], chosenToken, futureTransaction } = this.state;
    return (
      <CardSheet
        keeper={this}
        state={this.state}
        isVisible={this.props.isVisible}
        title={Strings.pay_now}
        confirmText={Strings.pay_now}
        onClose={this.props.onClose}
        onConfirm={this._onPayPressed}
        top={this.toggleCheck()}
      >
        {this.addNewCard ? (
          <CheckBoxWithLabel
            labelText={Strings.save_card_future_transaction}
            isOn={futureTransaction}
            onCheckChange={() => this.setState({ futureTransaction: !futureTransaction })}
          />
        ) : (
          arraySaveCard.map((card) => (
            <CardBox
              key={card.Token}
              card={card}
              choice={{ isOn: card.Token === chosenToken, onChoose: () => this.setState({ chosenToken: card.Token }) }}
              onDelete={this._onDeletePressed}
            />
          ))
        )}
      </CardSheet>
    );
  }
}

const styles = createStyles(() => ({
  switchRow: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: rem(12),
    minHeight: rem(52),
    paddingHorizontal: rem(16),
  },
  label: { flexShrink: 1 },
}));
