import { isAmount } from '@/app/helpers/CommonUtils';
import { hasFields, isRealText, isUnset } from '@/app/helpers/JsonHelpers';
import type { WetlandBlockReply, WetlandTimeSlot } from '@/app/replies/bookings';
import type { Numeric } from '@/app/replies/Replies';
import { Form } from '@/app/server/Form';
import { UserManager } from '@/app/session/UserManager';
import { Strings } from '@/app/texts/Strings';
import { plainDate } from '@/bookings/common/dates';
import type { WetlandBookingItem } from '@/bookings/common/items';
import type { AnyScreen } from '@/ui/screen/Screen';
import { toldAtTap } from '@/ui/screen/serverCall';

import { branchIdOf } from './wetlandEntries';

type Teller = Pick<AnyScreen, 'callServer' | 'callQuietly' | '_showError' | '_showErrorDialog' | '_showSuccess'>;

export type HoldFigures = {
  /** As the server has named it last, if ever. */
  availableVisitors?: number;
  /** The count that the server has answered last, with a yes or a no. */
  lastBookedCount: string;
};

const balanceIn = ({ AppointmentBalance: balance }: Pick<WetlandTimeSlot, 'AppointmentBalance'>) =>
  isAmount(balance) ? Number(balance) : undefined;

const releaseForm = (id: Numeric) => new Form().text('Pi_Id', id);

/** The places that the server holds on a slot for the visitors of one details screen. */
export class VisitorHold {
  held?: { id: Numeric; count: string };
  figures: HoldFigures;
  /** The places that are free or the visitors' own, as far as that is known. */
  private room?: number;
  private isClosed = false;
  private closeSuccess?: () => void;

  constructor(
    private screen: Teller,
    private item: WetlandBookingItem,
    private onChange: (figures: HoldFigures) => void,
  ) {
    this.room = balanceIn(item.selectedTimeSlot);
    this.figures = { availableVisitors: this.room, lastBookedCount: '' };
  }

  /** The visitors' own places are freed first, so they count as available. */
  hasRoomFor(count: string) {
    return this.room === undefined || Number(count) <= this.room;
  }

  /** Holds places for this count in place of those before. */
  async update(count: string) {
    const { held } = this;
    // It would pass for the answer to this count.
    this.closeSuccess?.();
    if (!held) return this._apiCallBookSlotBooking(count);
    // A release whose answer gets lost may have freed them, so the old count can be asked for again too.
    this.show({ ...this.figures, lastBookedCount: '' });
    return this.screen.callServer({
      ...toldAtTap,
      operation: 'WETLAND_UPDATE_APPOINTMENT_BLOCK',
      form: releaseForm(held.id),
      repeat: 'after reply',
      onSuccess: () => {
        this.show({ availableVisitors: this.room, lastBookedCount: '' });
        this.held = undefined;
        this._apiCallBookSlotBooking(count);
      },
    });
  }

  /** Frees what is held, and what a request under way may still bring. Nobody waits for it. */
  close() {
    this.isClosed = true;
    if (this.held) this.screen.callQuietly('WETLAND_UPDATE_APPOINTMENT_BLOCK', releaseForm(this.held.id));
    this.held = undefined;
  }

  private show(figures: HoldFigures) {
    this.figures = figures;
    this.onChange(figures);
  }

  private _apiCallBookSlotBooking(count: string) {
    if (this.isClosed) return;
    const slot = this.item.selectedTimeSlot;
    return this.screen.callServer({
      ...toldAtTap,
      operation: 'GET_WETLAND_BLOCK_SLOT',
      form: new Form()
        .text('AppointmentDate', plainDate(slot.AppointmentDate))
        .text('BranchID', branchIdOf(this.item))
        .text('BranchwiseTimeslotID', slot.BranchWiseSlotID)
        .text('PreferredLang', UserManager.languageCode)
        .text('NoOfVisitors', count),
      repeat: 'after reply',
      onSuccess: (reply) =>
        hasFields(reply) ? this._onBlockAnswered(reply, count) : this.screen._showErrorDialog(false),
    });
  }

  private _onBlockAnswered(reply: WetlandBlockReply, count: string) {
    const { IsBlocked, Id, BlockedReason } = reply;
    const balance = balanceIn(reply);
    this.held = isUnset(IsBlocked) ? { id: Id, count } : undefined;
    if (this.isClosed) return this.close();
    if (balance !== undefined) this.room = balance + Number(this.held?.count ?? 0);
    this.show({ availableVisitors: balance ?? this.figures.availableVisitors, lastBookedCount: count });
    if (this.held) this.closeSuccess = this.screen._showSuccess(Strings.updated_success);
    else this.screen._showError(isRealText(BlockedReason) ? BlockedReason : Strings.err_msg_some_error_occurred);
  }
}
