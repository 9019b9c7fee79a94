import { FlatList } from 'react-native';

import { isRealText, isSet, listIn } from '@/app/helpers/JsonHelpers';
import { MyNavigation, type ParamsOf } from '@/app/navigation/MyNavigation';
import type { AppointmentHistoryRow, CancelReason } from '@/app/replies/bookings';
import { Form } from '@/app/server/Form';
import { Session } from '@/app/session/Session';
import { Strings } from '@/app/texts/Strings';
import { confirmByOtp } from '@/bookings/common/calls';
import type { BookingKind } from '@/bookings/common/kinds';
import { EmptyStateMessage } from '@/ui/components/content/EmptyStateMessage';
import { isFilled, Needed } from '@/ui/screen/Needed';
import { dialogState, Screen, type DialogState } from '@/ui/screen/Screen';
import { ScreenFrame } from '@/ui/screen/ScreenFrame';
import { colorLightestGrey, colorMainApp, redshade } from '@/ui/theme/Colors';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { BookingCard } from './BookingCard';
import { CancelSheet } from './CancelSheet';
import {
  branchHistory,
  cancelForm,
  cancelReceipt,
  listsOf,
  wetlandHistory,
  type History,
  type Lists,
} from './histories';
import { Tabs } from './Tabs';

type State = {
  shown: History;
  modeSelect: keyof Lists;
  lists: Partial<Record<BookingKind['name'], Lists | 'failed'>>;
  cancelReasonarray: CancelReason[];
  /** While the customer is asked whether to cancel it. */
  selectedItem?: AppointmentHistoryRow;
  cancelReason?: CancelReason;
};

/** The user's own bookings, or those found for a booking or GSM number. They are cancelled, moved and rated from here. */
export class AppointmentBookingHistory extends Screen<ParamsOf<'AppointmentBookingHistory'>, State> {
  state: State & DialogState = {
    ...dialogState,
    shown: this.histories[0],
    modeSelect: 'upcoming',
    lists: {},
    cancelReasonarray: [],
  };

  private readonly reasons = new Needed(this, () => ({
    operation: 'GET_WET_LAND_CANCEL_REASON',
    form: new Form().text('keyType', 'CancelType'),
    failures: 'plain',
    isWhole: ({ Table }) => isFilled(Table),
    onSuccess: ({ Table = [] }) => this.setState({ cancelReasonarray: Table }),
  }));

  get histories() {
    const { isExistingAppointment, isWetLand } = this.params;
    if (!isExistingAppointment) return [branchHistory, wetlandHistory];
    return [isWetLand ? wetlandHistory : branchHistory];
  }

  componentDidMount() {
    this.reasons.load();
    this._apiCallGetBookings(this.state.shown);
  }

  _onKindPressed = (shown: History) => {
    this.setState({ shown, modeSelect: 'upcoming' });
    this._apiCallGetBookings(shown);
  };

  async _apiCallGetBookings(history: History) {
    const { item: search } = this.params;
    const { name, operations } = history.kind;
    const result = await this.callServer({
      operation: operations.list,
      form: new Form()
        .text('TypeOfFilter', search ? 'AppointmentOrGSMNo' : 'AppointmentByUserId')
        .text('Param1', search || (Session.signedInUser?.userId ?? '')),
      failures: 'quiet',
      offline: history.offline,
      latest: name,
      onSuccess: (rows) => {
        const loaded = listsOf(history, listIn(rows));
        this.setState(({ lists }) => ({ lists: { ...lists, [name]: loaded } }));
      },
    });
    // Lists that never came are not empty ones.
    if (result !== 'replaced') this.setState(({ lists }) => ({ lists: { [name]: 'failed', ...lists } }));
  }

  /** The day of the visit may have begun since its card was drawn, which is then drawn anew. */
  unlessFixed(row: AppointmentHistoryRow, act: () => void) {
    if (this.state.shown.isFixed(row)) this.forceUpdate();
    else act();
  }

  _onReschedulePressed(row: AppointmentHistoryRow) {
    this.state.shown.kind.openPicker(this.caller, { ...row, isOwn: !this.params.item }, true);
  }

  async _onCancelPressed(row: AppointmentHistoryRow) {
    const { shown } = this.state;
    if (!shown.contactOf(row)) return this._showErrorDialog(false, Strings.booking_err_no_contact);
    if (!shown.asksForReason || (await this.reasons.ensure())) this.setState({ selectedItem: row });
  }

  _onCancelConfirmed = () => {
    const { shown, selectedItem: row, cancelReason } = this.state;
    if (!row) return;
    const onVerified = (otp: string) => this._apiCallCancel(shown, row, cancelForm(shown, row, otp, cancelReason));
    this.closeThen({ selectedItem: undefined }, () =>
      confirmByOtp(this, { kind: shown.kind, contact: shown.contactOf(row), call: 'formToken', onVerified }),
    );
  };

  _apiCallCancel(history: History, row: AppointmentHistoryRow, form: Form) {
    this.callServer({
      operation: history.kind.operations.cancel,
      form,
      about: row.AppointmentUniqueID,
      failures: 'plain',
      lookout: ['appointments', () => this._apiCallGetBookings(history)],
      onSuccess: (reply) => {
        if (isSet(reply?.IsSuccess)) history.kind.openReceipt(this.caller, cancelReceipt(history, row));
        else if (isRealText(reply?.ErrorMessage)) this._showError(reply.ErrorMessage);
        else this._showErrorDialog(false);
      },
    });
  }

  _renderList() {
    const { shown, modeSelect } = this.state;
    const lists = this.state.lists[shown.kind.name];
    return (
      <FlatList
        key={shown.title + modeSelect}
        tabIndex={0}
        style={styles.list}
        contentContainerStyle={styles.cards}
        data={lists === 'failed' ? [] : lists?.[modeSelect]}
        keyExtractor={(row, index) => `${row.AppointmentUniqueID} ${index}`}
        ListEmptyComponent={
          lists && (
            <EmptyStateMessage msg={lists === 'failed' ? Strings.booking_list_not_loaded : Strings.no_data_found} />
          )
        }
        renderItem={({ item: row }) => (
          <BookingCard
            history={shown}
            row={row}
            isUpcoming={modeSelect === 'upcoming'}
            onCancel={() => this.unlessFixed(row, () => this._onCancelPressed(row))}
            onReschedule={() => this.unlessFixed(row, () => this._onReschedulePressed(row))}
            onFeedback={() => MyNavigation.goToWetLandAppointmentFeedbackScreen(this.caller, row)}
          />
        )}
      />
    );
  }

  render() {
    const { shown, modeSelect, selectedItem, cancelReasonarray, cancelReason } = this.state;
    return (
      <ScreenFrame
        screen={this}
        state={this.state}
        title={Strings.appointment_booking_history}
        scrolls={false}
        dialogs={
          <CancelSheet
            isVisible={!!selectedItem}
            reasons={shown.asksForReason ? cancelReasonarray : undefined}
            reason={cancelReason}
            onReason={(reason) => this.setState({ cancelReason: reason })}
            onNo={() => this.setState({ selectedItem: undefined, cancelReason: undefined })}
            onYes={this._onCancelConfirmed}
          />
        }
      >
        <Tabs
          tabs={this.histories.map((history) => [history, Strings[history.title]])}
          chosen={shown}
          color={redshade}
          onPress={this._onKindPressed}
        />
        <Tabs<keyof Lists>
          tabs={[
            ['upcoming', Strings.upcomming],
            ['history', Strings.history],
          ]}
          chosen={modeSelect}
          color={colorMainApp}
          onPress={(mode) => this.setState({ modeSelect: mode })}
        />
        {this._renderList()}
      </ScreenFrame>
    );
  }
}

const styles = createStyles(() => ({
  list: { backgroundColor: colorLightestGrey },
  cards: { gap: rem(12), padding: rem(12) },
}));
