import { Keyboard } from 'react-native';

import type { DeclaredOperation, Replies } from '@/app/replies/Replies';
import { isNetConnected } from '@/app/server/ApiClient';
import { Strings } from '@/app/texts/Strings';

import type { AnyScreen } from './Screen';
import { onlyExpiry, type CallResult, type ServerCall } from './serverCall';

export type NeededCall<Key extends DeclaredOperation> = Omit<ServerCall<Key>, 'onSuccess'> & {
  onSuccess: (data: NonNullable<Replies[Key]>) => void;
  /** Where a customer may have none of it: called in place of `onSuccess` for null, '' and an empty record. */
  onNothing?: () => void;
  /** Whether a reply can be used. When left out, every list can, and a record with something in it. Null never can. */
  isWhole?: (data: NonNullable<Replies[Key]>) => boolean;
  /** Told of one that can't, in place of the usual words. */
  unusableMsg?: string;
  /** For a form that can't do without a row: an empty list has not come, and a tap says that there is no data. */
  needsRows?: true;
  /**
   * The form is right without it: a tap tries once more, in silence, and goes on. An empty reply has come, too, but
   * one that holds only part of it has failed.
   */
  isHelpful?: boolean;
};

/** The call to make. Without one: whether it is there, as after several calls, or for a guest who has no accounts. */
type Asks<Key extends DeclaredOperation> = () => NeededCall<Key> | boolean | Promise<NeededCall<Key> | boolean>;

type Result = CallResult | 'empty' | 'unusable';

/** A list or a record that has something in it. */
export const isFilled = (data: unknown) => typeof data === 'object' && Object.keys(data ?? {}).length > 0;

const isAnswer = (data: unknown) => Array.isArray(data) || isFilled(data);

/** What a form needs from the server. While it has not come, each tap that depends on it asks for it again. */
export class Needed<Key extends DeclaredOperation = DeclaredOperation> {
  hasCome = false;

  private isHelpful = false;
  private hasFailed = false;
  private underWay?: Promise<Result>;
  /** One tap and one field at most: a second tap goes nowhere. */
  private readonly waiting = new Set<ServerCall['loading']>();

  constructor(
    private readonly screen: AnyScreen,
    private readonly asks: Asks<Key>,
  ) {}

  /** For what was asked about something else: the next tap makes the first attempt. */
  forget() {
    this.hasCome = this.hasFailed = false;
  }

  /** The first attempt, or a new one for what is out of date. It keeps as quiet as its call says. */
  async load() {
    this.forget();
    return (await this.ask()) === 'ok';
  }

  /** As `load`, but what has come is left alone, and so is what is on its way. */
  async loadIfMissing() {
    return this.hasCome || (this.underWay ? (await this.underWay) === 'ok' : this.load());
  }

  /**
   * For a tap: true once it is there and in the screen's state, or can be done without. Otherwise the customer has
   * been told. A field that is typed into takes 'none': the loading dialog would take its focus.
   */
  async ensure(loading: ServerCall['loading'] = 'dialog') {
    if (this.hasCome) return true;
    if (this.waiting.has(loading)) return false;
    this.waiting.add(loading);
    const result = await this.waitFor(loading).finally(() => this.waiting.delete(loading));
    if (result === 'replaced') return false;
    // A field that got its focus back from the error would ask again, without end.
    if (!this.hasCome && !this.isHelpful) Keyboard.dismiss();

    if (await this.isErrorShown()) return false;
    if (this.isHelpful) return true;
    if (result === 'empty') this.screen._showError(Strings.no_data_found);
    else if (result !== 'ok') this.screen._showErrorDialog(result === 'offline');
    return result === 'ok';
  }

  private async isErrorShown() {
    return (await this.screen.drawn()).isErrorDialogVisible;
  }

  /** Nobody goes on without what helps before it has failed twice, unless the first failure was told meanwhile. */
  private async waitFor(loading: ServerCall['loading']) {
    const { hasFailed } = this;
    const result = await this.join(loading);
    const isFirstFailure = this.isHelpful && !this.hasCome && !hasFailed && !(await this.isErrorShown());
    return isFirstFailure ? this.join(loading) : result;
  }

  /** What is under way may have begun without a loading dialog, but nobody waits for a tap without one. */
  private join(loading: ServerCall['loading']) {
    if (!this.underWay) return this.ask(loading);
    return loading === 'dialog' ? this.screen.whileLoading(this.underWay) : this.underWay;
  }

  private ask(loading?: ServerCall['loading']) {
    const asking = this.call(loading).finally(() => {
      if (this.underWay === asking) this.underWay = undefined;
    });
    this.underWay = asking;
    return asking;
  }

  private async call(loading?: ServerCall['loading']): Promise<Result> {
    const asked = await this.asks();
    if (typeof asked === 'boolean') {
      this.hasCome = asked;
      if (asked) return 'ok';
      return (await isNetConnected()) ? 'failed' : 'offline';
    }
    this.isHelpful = !!asked.isHelpful;
    const call = this.isHelpful && this.hasFailed ? { ...asked, ...onlyExpiry(asked) } : asked;
    let judged: Result = 'unusable';
    const result = await this.screen.callServer({
      latest: call.operation,
      ...call,
      ...(loading && { loading }),
      onSuccess: (data) => (judged = this.take(call, data)),
    });
    this.hasFailed = !this.hasCome;
    return result === 'ok' ? judged : result;
  }

  private take(call: NeededCall<Key>, data: Replies[Key]): Result {
    const { onSuccess, onNothing, isWhole = isAnswer, unusableMsg, needsRows, isHelpful, failures } = call;
    if (needsRows && Array.isArray(data) && !data.length) return 'empty';
    const isNothing = data === '' || (typeof data === 'object' && !isFilled(data));
    if (onNothing && isNothing) onNothing();
    else if (data != null && isWhole(data)) onSuccess(data);
    else if (!isHelpful || isFilled(data)) {
      if (failures !== 'quiet') this.screen._showErrorDialog(false, unusableMsg);
      return 'unusable';
    }
    this.hasCome = true;
    return 'ok';
  }
}

export type AnyNeeded = Pick<Needed, 'hasCome' | 'load' | 'ensure'>;

/** For a tap that depends on several things. Only those that are missing are asked for. */
export const ensureAll = async (needs: AnyNeeded[]) =>
  (await Promise.all(needs.map((needed) => needed.ensure()))).every(Boolean);

/** For what must be seen before it is answered or sent: a tap that had to fetch it goes no further. */
export async function ensureSeen(needs: AnyNeeded[]) {
  const missing = needs.filter(({ hasCome }) => !hasCome);
  return (await ensureAll(needs)) && !missing.some(({ hasCome }) => hasCome);
}
