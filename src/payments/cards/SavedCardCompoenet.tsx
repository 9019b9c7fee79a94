import { View } from 'react-native';

import { MyNavigation } from '@/app/navigation/MyNavigation';
import { Strings } from '@/app/texts/Strings';
import { CardBox } from '@/shared/paying/CardBox';
import { CardKeeper, cardsState } from '@/shared/paying/CardKeeper';
import { CardSheet } from '@/shared/paying/CardSheet';
import { CommonStyles } from '@/ui/theme/CommonStyles';

import { NoCards } from './NoCards';

const CREDIT_CARD = 'CC';

type State = { modalData: boolean; chosenToken: string };

/** A choice among the saved credit cards. The route is this sheet alone, and closes with it. */
export class SavedCardCompoenet extends CardKeeper<State> {
  state = { ...cardsState, modalData: true, chosenToken: '' };

  get cards() {
    return this.state.arraySaveCard?.filter(({ CardFamily }) => CardFamily === CREDIT_CARD);
  }

  _close = () => this.closeThen({ modalData: false }, () => MyNavigation.goBack(this.caller));

  _onSubmitPressed = () => {
    if (this.cards?.some(({ Token }) => Token === this.state.chosenToken)) this._close();
    else this._showErrorDialog(false, Strings.error_msg_select_card);
  };

  render() {
    const { cards } = this;
    return (
      <View style={[CommonStyles.container, CommonStyles.screen]}>
        <CardSheet
          keeper={this}
          state={this.state}
          isVisible={this.state.modalData}
          title={Strings.save_Card_List}
          confirmText={Strings.submit}
          onClose={this._close}
          onConfirm={this._onSubmitPressed}
        >
          {cards?.length === 0 && <NoCards />}
          {cards?.map((card) => (
            <CardBox
              key={card.Token}
              card={card}
              choice={{
                isOn: card.Token === this.state.chosenToken,
                onChoose: () => this.setState({ chosenToken: card.Token }),
              }}
              otherBrand="MasterCardimage"
              paymentMode={Strings.payment_mode_credit}
              onDelete={this._onDeletePressed}
            />
          ))}
        </CardSheet>
      </View>
    );
  }
}
