/*
 * Fetches the saved cards of the current user on mount and keeps them in the screen's state for a
 * subclass to draw. A deletion runs from the confirmation to the server; once that succeeds, the
 * row leaves the state and the list is fetched anew.
 */
import type { SavedCardRow } from '@/app/replies/payments';
import { Form } from '@/app/server/Form';
import { UserManager } from '@/app/session/UserManager';
import { Strings } from '@/app/texts/Strings';
import { dialogState, Screen } from '@/ui/screen/Screen';

/** Not there until a list has arrived. */
type Cards = { arraySaveCard?: SavedCardRow[] };

export const cardsState: Cards & typeof dialogState = dialogState;

/** What lists the customer's saved cards and deletes them. */
export abstract class CardKeeper<State extends object = object, Props extends object = object> extends Screen<
  object,
  Cards & State,
  Props
> {
  componentDidMount() {
    this._apiCallGetSavedCards();
  }

  private setCards(change: Cards) {
    // State is still generic here, so the updater returns a whole state instead of a partial one.
    this.setState((state) => ({ ...state, ...change }));
  }

  _apiCallGetSavedCards = async () => {
    const user = await UserManager.getInstance().getUserModel();
    await this.callServer({
      operation: 'Payments_Save_Card',
      form: new Form().text('UserID', user?.userId ?? ''),
      failures: 'plain',
      failed: 'silent',
      latest: 'cards',
      // Anything but an array leaves arraySaveCard as it was. If no list came before, it stays
      // undefined, which is not the same as an empty list.
      onSuccess: (cards) =>
        Array.isArray(cards) ? this.setCards({ arraySaveCard: cards }) : this._showErrorDialog(false),
    });
  };

  _apiCallGetDeleteCards(token: string) {
    this.callServer({
      operation: 'Delete_Save_Card',
      form: new Form().text('Token', token),
      about: token,
      failures: 'plain',
      onSuccess: () => {
        this._showSuccess(Strings.delete_saveCard);
        // It is gone even when no new list comes.
        this.setCards({ arraySaveCard: this.state.arraySaveCard?.filter(({ Token }) => Token !== token) });
        this._apiCallGetSavedCards();
      },
    });
  }

  _onDeletePressed = async ({ Token }: SavedCardRow) => {
    if (await this.confirm({ text: Strings.delete_card_msg, noText: Strings.no })) this._apiCallGetDeleteCards(Token);
  };
}
