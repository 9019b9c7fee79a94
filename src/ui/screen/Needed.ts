import { Keyboard } from 'react-native';

import type { DeclaredOperation, Replies } from '@/app/replies/Replies';
import { isNetConnected } from '@/app/server/ApiClient';
import { Strings } from '@/app/texts/Strings';

import type { AnyScreen } from './Screen';
import type { CallResult, ServerCall } from './serverCall';

export type NeededCall<Key extends DeclaredOperation> = Omit<ServerCall<Key>, 'onSuccess'> & {
  onSuccess: (data: NonNullable<Replies[Key]>) => void;
  /** Whether a reply can be used: `isFilled`, when left out. Null never can. */
  isWhole?: (data: NonNullable<Replies[Key]>) => boolean;
  /** Told of one that can't, in place of the usual words. */
  unusableMsg?: string;
  /** A customer may have none, so an empty list is taken and stops nobody. The next tap still asks again. */
  mayBeEmpty?: boolean;
};

/** The call to make. Without one: whether it is there, as after several calls, or for a guest who has no accounts. */
type Asks<Key extends DeclaredOperation> = () => NeededCall<Key> | boolean | Promise<NeededCall<Key> | boolean>;

type Tap = {
  /** Of a field that shows a part of what was sent: it has come when these are there. */
  rows?: () => readonly unknown[] | undefined;
  /** Told when the server has no rows, also of a list that may be empty. */
  emptyMsg?: string;
  /** 'none' for a field that is typed into, from which a dialog would take the focus. */
  loading?: ServerCall['loading'];
};

type Result = CallResult | 'empty' | 'unusable';

/** A list or a record that has something in it. */
export const isFilled = (data: unknown) => typeof data === 'object' && Object.keys(data ?? {}).length > 0;

/** What a form needs from the server. While it has not come, each tap that depends on it asks for it again. */
export class Needed<Key extends DeclaredOperation = DeclaredOperation> {
  hasCome = false;

  private underWay?: Promise<Result>;
  private isTapWaiting = false;

  constructor(
    private readonly screen: AnyScreen,
    private readonly asks: Asks<Key>,
  ) {}

  /** The first attempt, or a new one for what is out of date. It keeps as quiet as its call says. */
  async load() {
    this.hasCome = false;
    return (await this.ask()) === 'ok';
  }

  /** As `load`, but what has come is left alone. */
  async loadIfMissing() {
    return this.hasCome || this.load();
  }

  /** For a tap: true once it is there and in the screen's state. Otherwise the customer has been told. */
  async ensure({ rows, emptyMsg, loading = 'dialog' }: Tap = {}) {
    if (rows ? rows()?.length : this.hasCome) return true;
    if (this.isTapWaiting) return false;
    this.isTapWaiting = true;
    const result = await (this.underWay ?? this.ask(loading));
    this.isTapWaiting = false;
    if (result === 'replaced') return false;
    // A field that got its focus back from the error would ask again, without end.
    if (!this.hasCome) Keyboard.dismiss();

    const { isErrorDialogVisible } = await this.screen.drawn();
    if (isErrorDialogVisible) return false;
    if (result === 'ok' && (rows ? rows()?.length : this.hasCome || !emptyMsg)) return true;
    if (result === 'ok' || result === 'empty')
      this.screen._showError(emptyMsg ?? Strings.err_msg_no_search_results_found);
    else this.screen._showErrorDialog(result === 'offline');
    return false;
  }

  private ask(loading?: Tap['loading']) {
    const asking = this.call(loading).finally(() => {
      if (this.underWay === asking) this.underWay = undefined;
    });
    this.underWay = asking;
    return asking;
  }

  private async call(loading?: Tap['loading']): Promise<Result> {
    const call = await this.asks();
    if (typeof call === 'boolean') {
      this.hasCome = call;
      if (call) return 'ok';
      return (await isNetConnected()) ? 'failed' : 'offline';
    }
    let judged: Result = 'unusable';
    const result = await this.screen.callServer({
      latest: call.operation,
      ...call,
      ...(loading && { loading }),
      onSuccess: (data) => (judged = this.take(call, data)),
    });
    return result === 'ok' ? judged : result;
  }

  private take(call: NeededCall<Key>, data: Replies[Key]): Result {
    const { onSuccess, isWhole = isFilled, unusableMsg, mayBeEmpty, failures } = call;
    const isEmptyList = Array.isArray(data) && !data.length;
    if (isEmptyList && !mayBeEmpty) return 'empty';
    if (data == null || !(isEmptyList || isWhole(data))) {
      if (failures !== 'quiet') this.screen._showErrorDialog(false, unusableMsg);
      return 'unusable';
    }
    onSuccess(data);
    this.hasCome = !isEmptyList;
    return 'ok';
  }
}

export type AnyNeeded = Pick<Needed, 'hasCome' | 'load' | 'ensure'>;

/** For a tap that depends on several things. Only those that are missing are asked for. */
export const ensureAll = async (needs: AnyNeeded[]) =>
  (await Promise.all(needs.map((needed) => needed.ensure()))).every(Boolean);

/** For what must be seen before it is answered or sent: a tap that had to fetch it goes no further. */
export async function ensureSeen(needs: AnyNeeded[]) {
  const wereThere = needs.every(({ hasCome }) => hasCome);
  return (await ensureAll(needs)) && wereThere;
}
