import { Component } from 'react';

import { isRealText } from '@/app/helpers/JsonHelpers';
import type { Caller } from '@/app/navigation/MyNavigation';
import type { DeclaredOperation, Replies } from '@/app/replies/Replies';
import { callServer, type Outcome, type Travel } from '@/app/server/callServer';
import type { Form } from '@/app/server/Form';
import { Session } from '@/app/session/Session';
import { UserManager } from '@/app/session/UserManager';
import { changeBy } from '@/app/tables/changes';
import type { Operation } from '@/app/tables/endpoints';
import { Strings } from '@/app/texts/Strings';
import { onBackKey } from '@/platform/backKey';
import { dialogsGone } from '@/platform/DialogWindow';
import { logError } from '@/platform/log';
import type { DropDownAlertHandle } from '@/ui/components/frame/DropDownAlertBar';
import { fieldsOf, firstFault, type Check, type Fault, type Field } from '@/ui/forms/checks';

import { complaintAbout, identityOf, repeatOf, type CallResult, type ServerCall } from './serverCall';
import type { Doubt, Lookout } from './UnansweredDialog';

type Question = { text: string; yesText?: string; noText?: string };

/** The dialogs that every screen can show. Each screen spreads it into its own first state. */
export const dialogState = {
  isErrorDialogVisible: false,
  isNetworkError: false,
  errMsg: '',
  isTokenError: false,
  isLoading: false,
  isPermissionSettingsDialogVisible: false,
  errPermissionTextTitle: '',
  doubt: undefined as Doubt | undefined,
  question: undefined as (Question & { answer: (isYes: boolean) => void }) | undefined,
  fault: undefined as Fault | undefined,
};

export type DialogState = typeof dialogState;

/** The changes whose answers got lost, by their identities. */
const unanswered = new Set<string>();

let screens = 0;

type TextName<State> = { [Name in keyof State]-?: State[Name] extends string ? Name : never }[keyof State];

type TextBinding = { field: Field; value: string; onTextChange: (text: string) => void };

export type ScreenProps<Params extends object = object> = Caller & {
  route: { key: string; name: string; params?: Params };
  /** What a screen inside the drawer or the tabs is given of the route around it. */
  screenProps?: Caller;
};

/** A screen as a component sees it. Its state is handed over as a value: this prop never changes. */
export type AnyScreen = Omit<Screen, 'input' | 'fields' | 'state' | 'setState'>;

/** What all screens share: their dialogs, the way to the server and the end of an expired session. */
export abstract class Screen<
  Params extends object = object,
  State extends object = object,
  OwnProps extends object = object,
> extends Component<ScreenProps<Params> & OwnProps, State & DialogState> {
  dropDownAlertRef: DropDownAlertHandle | null = null;

  /** What checks and inputs call the entries of the state. */
  readonly fields = fieldsOf<State>();

  private readonly id = ++screens;
  private readonly session = Session.number;
  private loadingCalls = 0;
  private newest: Record<string, number> = {};
  private hasClosed = false;
  private underWay = new Set<Operation>();
  /** End what the screen listens to. */
  private stops: (() => void)[] = [];

  componentWillUnmount() {
    this.hasClosed = true;
    this.stops.forEach((stop) => stop());
  }

  /** Its opener gives all of them. A tab has none. */
  get params() {
    return this.props.route.params ?? ({} as Params);
  }

  /** What MyNavigation and UserManager take as their caller. */
  get caller(): Caller {
    return this.props.screenProps ?? this.props;
  }

  get isOnTop() {
    return this.props.navigation.getState().routes.at(-1)?.key === this.props.route.key;
  }

  /** Calls back each time this screen returns to the front. */
  _onFocus(listener: () => void) {
    type Events = { addListener(event: 'focus' | 'blur', listener: () => void): () => void };
    const navigation = this.props.navigation as unknown as Events;
    let hasLeft = false;
    this.stops.push(
      navigation.addListener('blur', () => (hasLeft = true)),
      navigation.addListener('focus', () => hasLeft && listener()),
    );
  }

  /** Answers Android's back key while this screen is on top. */
  _onBackKey(answer: () => void) {
    const stop = onBackKey(() => {
      const { isOnTop } = this;
      if (isOnTop) answer();
      return isOnTop;
    });
    this.stops.push(stop);
  }

  _keepDropDownAlert = (handle: DropDownAlertHandle) => {
    this.dropDownAlertRef = handle;
  };

  private setDialogs(change: Partial<DialogState>) {
    this.setState(change as State & DialogState);
  }

  /** Ends when every change so far is in the state, and never on a screen that has gone. */
  drawn() {
    return new Promise<DialogState>((done) => this.setState({}, () => done(this.state)));
  }

  _showLoading = () => this.setDialogs({ isLoading: true });
  _hideLoading = () => this.setDialogs({ isLoading: false });

  /** Nothing takes the place of an expired session, until its OK has led to the sign-in. */
  private showNews(news: Partial<DialogState>) {
    this.setState((state) => ({ ...state, ...(!state.isTokenError && news), isLoading: false }));
  }

  _showErrorDialog = (isNetworkError: boolean, message: unknown = '', isTokenError = false) =>
    this.showNews({
      isErrorDialogVisible: true,
      isNetworkError,
      errMsg: isRealText(message) ? message : Strings.err_msg_some_error_occurred,
      isTokenError,
    });

  _manageErrorDialogClick = () => {
    const { isTokenError } = this.state;
    const logOut = () => UserManager.logOutUser(this.caller).finally(() => this.setDialogs({ isTokenError: false }));
    const closed = { isErrorDialogVisible: false, isNetworkError: false, errMsg: '', isLoading: false };
    this.closeThen(closed, () => (isTokenError ? logOut() : this._onErrorDialogClosed()));
  };

  _closeDoubt = (lookout?: Lookout) => this.closeThen({ doubt: undefined }, () => lookout?.(this.caller));

  /** Closes a dialog, and goes on when it has gone: unless the screen has closed meanwhile, or its session is over. */
  protected closeThen<Name extends keyof (State & DialogState)>(
    closed: Pick<State & DialogState, Name> | Partial<DialogState>,
    goOn: () => unknown,
  ) {
    this.setState(closed as State & DialogState);
    dialogsGone().then(() => !this.hasClosed && !this.isSessionOver() && goOn());
  }

  /** For a screen on which the OK of an error leads somewhere. An expired session leads to the sign-in instead. */
  _onErrorDialogClosed() {}

  /** Ties a text input to a text of the state: `<LabeledTextInput {...this.input('name')} />`. */
  input(name: TextName<State>): TextBinding {
    return {
      field: this.fields[name],
      value: this.state[name] as string,
      onTextChange: (text: string) => this.setState({ [name]: text } as State & DialogState),
    };
  }

  /** Tells the first check that fails, and leads to its field. */
  passes(checks: Check[]) {
    const fault = firstFault(checks);
    this.setDialogs({ fault });
    return !fault;
  }

  _onFaultGone = (gone: Fault) =>
    this.setState((state) => (state.fault === gone ? { ...state, fault: undefined } : null));

  _showError = (message: string, field?: Field) => this.setDialogs({ fault: { message, field } });
  _showSuccess = (message: string) => this.dropDownAlertRef?.alertWithType('success', Strings.success, message);

  /** Offers the way to the system settings after a permission was refused for good. */
  _showPermissionPrompt = (errPermissionTextTitle: string) =>
    this.setDialogs({ isPermissionSettingsDialogVisible: true, errPermissionTextTitle });
  _hidePermissionPrompt = () => this.setDialogs({ isPermissionSettingsDialogVisible: false });

  /** A screen belongs to the session in which it opened. */
  protected isSessionOver() {
    return this.session !== Session.number;
  }

  /** For a call of which the screen shows and tells nothing. */
  async callQuietly<Key extends DeclaredOperation>(
    operation: Key,
    form?: Form,
    travel: Travel = {},
  ): Promise<Outcome<Replies[Key]>> {
    const outcome = await callServer(operation, form, travel, () => this.isSessionOver());
    return this.isSessionOver() ? { kind: 'replaced' } : outcome;
  }

  /** What began earlier under this name, such as a `latest` call, no longer counts. Tells whether this still does. */
  replaceEarlier(name: string) {
    const turn = (this.newest[name] = (this.newest[name] ?? 0) + 1);
    return () => this.newest[name] === turn;
  }

  async callServer<Key extends DeclaredOperation>(call: ServerCall<Key>): Promise<CallResult> {
    const { operation, latest, loading = 'dialog' } = call;
    const repeat = repeatOf(call);
    const identity = identityOf(call, this.id);
    if (repeat && this.underWay.has(operation)) return 'busy';
    if (repeat) this.underWay.add(operation);
    if (
      unanswered.has(identity) &&
      !(await this.confirm({ text: Strings.unanswered_question, yesText: Strings.unanswered_send_again }))
    ) {
      this.underWay.delete(operation);
      return 'withheld';
    }
    const isNewest = latest ? this.replaceEarlier(latest) : () => true;

    const asked = this.callQuietly(operation, call.form, call);
    const outcome = await (loading === 'dialog' ? this.whileLoading(asked) : asked);

    if (outcome.kind !== 'ok' || repeat === 'after reply') this.underWay.delete(operation);
    if (outcome.kind === 'ok') unanswered.delete(identity);
    if (outcome.kind === 'unanswered') {
      unanswered.add(identity);
      const isGuest = !Session.signedInUser;
      this.showNews({ doubt: { change: outcome.change, isGuest, lookout: call.lookout } });
      return outcome.kind;
    }
    if (!isNewest()) return 'replaced';
    this.manageOutcome(call, outcome);
    return outcome.kind;
  }

  /** Shows the loading dialog until all that is waited for has ended. */
  whileLoading<Result>(work: Promise<Result>) {
    this.loadingCalls++;
    this._showLoading();
    return work.finally(() => --this.loadingCalls === 0 && this._hideLoading());
  }

  /** Whether the customer says yes. An earlier question goes first, so that no double tap answers both. */
  async confirm(question: Question) {
    await dialogsGone();
    const isYes = await new Promise<boolean>((answer) =>
      this.setDialogs({ question: { ...question, answer }, isLoading: false }),
    );
    this.setDialogs({ question: undefined });
    return isYes;
  }

  private async manageOutcome<Key extends DeclaredOperation>(call: ServerCall<Key>, outcome: Outcome<Replies[Key]>) {
    if (outcome.kind !== 'ok') {
      const complaint = complaintAbout(outcome, call);
      if (complaint) this._showErrorDialog(!!complaint.isNetworkError, complaint.message, complaint.isTokenError);
      return;
    }
    try {
      await call.onSuccess?.(outcome.reply.Data, outcome.reply);
    } catch (error) {
      logError(`Error while using the reply of ${call.operation}`, error);
      // An accepted change stays accepted, whatever went wrong while its result was drawn.
      if (!changeBy(call.operation) && call.failures !== 'quiet') this._showErrorDialog(false);
    }
  }
}
