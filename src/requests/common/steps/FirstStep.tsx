import { isJsonEmpty } from '@/app/helpers/JsonHelpers';
import { MyNavigation } from '@/app/navigation/MyNavigation';
import type { Lists } from '@/app/replies/lists';
import type { StoredDocuments } from '@/app/replies/requests';
import type { SavedRequest } from '@/app/replies/savedRequest';
import type { TaskItem } from '@/app/replies/tracking';
import type { UserOtherData } from '@/app/replies/users';
import { Form } from '@/app/server/Form';
import { AttachmentsTemps } from '@/app/session/AttachmentsTemps';
import { Session } from '@/app/session/Session';
import { Strings } from '@/app/texts/Strings';
import { listsCall } from '@/requests/common/listRows';
import { keepTyped } from '@/requests/common/typedEntries';
import { emptyRequest, hasStatus, isGuest, valueFor, type Values, type WizardRequest } from '@/requests/common/wizard';
import { savedRequestForm } from '@/shared/tasks/savedRequestForm';
import { CommentsPanel } from '@/ui/components/comments/CommentsPanel';
import { CommentToggleButton } from '@/ui/components/comments/CommentToggleButton';
import { isFilled, Needed, type AnyNeeded } from '@/ui/screen/Needed';
import { onlyRefusals } from '@/ui/screen/serverCall';

import { stepState, WizardStep } from './WizardStep';

export const firstStepState = {
  ...stepState,
  /** What has been loaded into the request. */
  loaded: {} as Partial<Omit<WizardRequest, 'entries'>>,
  userComments: '',
  showCommentSection: false,
};

type FirstStepState = typeof firstStepState;

export type FirstEntries = { userComments: string };

/**
 * The step with which a run of a wizard begins. It settles who asks and whether the request is new,
 * was sent back or waits for its payment, and loads the lists and the saved request.
 */
export abstract class FirstStep<
  Entries extends FirstEntries,
  State extends FirstStepState = FirstStepState,
  Params extends object = { task: TaskItem | undefined },
> extends WizardStep<Entries, State, Params> {
  state = firstStepState as State;

  readonly task = (this.params as { task?: TaskItem }).task;

  private readonly start = this.newRequest();

  readonly lists = new Needed(this, () => ({
    ...listsCall(this.wizard, (lists) => this.updateRequest({ lists })),
    operation: this.wizard.listsOperation ?? 'NC_DROPDOWN',
    ...(this.wizard.listsPolicy ?? onlyRefusals),
    isWhole: (lists) => this.areListsWhole(lists),
    isHelpful: this.listsUse === 'helpful',
  }));

  private readonly savedRequest = new Needed(this, () => {
    if (!this.task?.ProcessId) return false;
    return {
      operation: 'GET_PANNEL_DATE',
      form: this.panelForm(),
      offline: 'silent',
      isWhole: ({ ResultData }) => !isJsonEmpty(ResultData) && this.mayReopen(ResultData ?? {}),
      onSuccess: ({ ResultData, ResultDoc }) => this.reopen(ResultData ?? {}, ResultDoc ?? {}),
    };
  });

  /** The form as the customer first saw it. */
  private untouched: Values = {};

  private newRequest(): WizardRequest<Entries> {
    const request = { ...emptyRequest<Entries>(), task: this.task };
    const user = Session.signedInUser;
    return user ? { ...request, userId: user.userId, profile: user.userOtherData } : request;
  }

  get request(): WizardRequest<Entries> {
    return { ...this.start, ...this.state.loaded };
  }

  updateRequest(change: FirstStepState['loaded']) {
    this.setState(({ loaded }) => ({ loaded: { ...loaded, ...change } }));
  }

  private get listsUse() {
    return valueFor(this.request, this.wizard.lists ?? 'needed');
  }

  get waitsForPayment() {
    return hasStatus(this.request, ...(this.wizard.payment?.statuses ?? []));
  }

  componentDidMount() {
    this.beginRun();
    this.fill();
    if (!isGuest(this.request)) this._setProfileValues(this.request.profile);
    this.setState({}, () => {
      this.untouched = this.state;
      this.load();
    });
  }

  /** Forgets what earlier runs have left. */
  protected beginRun() {
    AttachmentsTemps.resetAllData();
  }

  /** Fills in what the profile of a signed-in customer knows. */
  _setProfileValues(_profile: UserOtherData) {}

  private async load() {
    if (this.isShutOut) return this._showErrorDialog(false, Strings.err_msg_login_for_service);
    await this.loadLists();
    if (!this.task) return;
    if (!this.task.ProcessId) return this._showError(Strings.err_msg_some_error_occurred);
    // A busy phone can be slower to take the lists over than the server is to send what is filled in from them.
    await this.drawn();
    await this.savedRequest.loadIfMissing();
  }

  private get isShutOut() {
    return !!this.wizard.refusesGuests && isGuest(this.request);
  }

  _onErrorDialogClosed() {
    if (this.isShutOut) MyNavigation.clearStackAndGoToLogin(this.caller);
  }

  /** The first attempt at all that the step asks for, and that a saved request is filled in from. */
  async loadLists(): Promise<unknown> {
    return this.listsUse !== 'none' && this.lists.load();
  }

  /** Lists that are not count as a failed reply. */
  areListsWhole(lists: Lists): boolean {
    return isFilled(lists);
  }

  /** Asks for the saved request. */
  panelForm(): Form {
    return savedRequestForm(this.wizard.serviceCode, this.task?.ProcessId);
  }

  /** Decided before anything of the saved request is shown or can go on. */
  mayReopen(_saved: SavedRequest): boolean {
    return true;
  }

  /** Happens once. What the customer has entered while the saved request was missing stays. */
  private reopen(saved: SavedRequest, storedDocuments: StoredDocuments) {
    this.updateRequest({ saved, storedDocuments });
    this.setState({}, () => {
      const typed = Object.fromEntries(Object.entries(this.state).filter(([name]) => !(name in firstStepState)));
      this.fill();
      this.setState((filled) => keepTyped(this.untouched, typed, filled) as typeof filled);
    });
  }

  protected kitEntries(): Values {
    return { userComments: this.state.userComments };
  }

  needs(): AnyNeeded[] {
    return this.listsUse === 'none' || this.waitsForPayment ? [] : [this.lists];
  }

  /** The saved request comes after what it is filled in from. */
  async ensureNeeds() {
    const isThere = (await super.ensureNeeds()) && (!this.task || (await this.savedRequest.ensure()));
    await this.drawn();
    return isThere;
  }

  /**
   * What a `ListField` needs to offer one of the service's lists. In an edit the saved choice comes first.
   * Later steps read `request.lists`, which has come by then unless the record says otherwise.
   */
  list<Title extends keyof Lists>(title: Title) {
    const rows: Lists[Title] = this.request.lists[title];
    return { rows, mayOpen: () => (this.task ? this.ensureNeeds() : this.lists.ensure()) };
  }

  goOn() {
    if (this.waitsForPayment) this.pay();
    else super.goOn();
  }

  submitText() {
    return this.waitsForPayment ? Strings.pay_now : super.submitText();
  }

  protected renderPanel() {
    return this.wizard.hasCommentsPanel && this.renderComments(this.request.saved.InitiatorCommentLog);
  }

  protected renderComments(log?: string, isOnlyRead?: true) {
    const { showCommentSection, userComments } = this.state;
    const toggle = () => this.setState({ showCommentSection: !showCommentSection });
    return (
      <>
        <CommentToggleButton isEditTask={this.hasSaved && !showCommentSection} clickCommentButton={toggle} />
        <CommentsPanel
          isVisible={showCommentSection}
          recentComments={log}
          isShowComment={isOnlyRead}
          addCommentTxt={userComments}
          onAddCommentTextChange={(text) => this.setState({ userComments: text })}
          isShowCommentSection={toggle}
        />
      </>
    );
  }
}
