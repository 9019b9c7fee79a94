import { isNetConnected } from '../../app/ApiClient';
import { AttachmentsTemps } from '../../app/AttachmentsTemps';
import { Form } from '../../app/Form';
import { isJsonEmpty } from '../../app/JsonHelpers';
import type { TaskItem } from '../../app/replies/tracking';
import { Strings } from '../../app/Strings';
import { UserManager } from '../../app/UserManager';
import { CommentsPanel } from '../../ui/components/comments/CommentsPanel';
import { CommentToggleButton } from '../../ui/components/comments/CommentToggleButton';
import { listsCall } from './listRows';
import { emptyRequest, hasStatus, type CallPolicy, type Row, type WizardRequest } from './wizard';
import { stepState, WizardStep } from './WizardStep';

export const firstStepState = {
  ...stepState,
  /** What has been loaded into the request. */
  loaded: {} as Partial<Omit<WizardRequest, 'entries'>>,
  /** Until then a customer looks like a guest. */
  knowsUser: false,
  userComments: '',
  showCommentSection: false,
};

export type FirstStepState = typeof firstStepState;

export type FirstEntries = { userComments: string };

/**
 * The step with which a run of a wizard begins. It settles who asks and whether the request is new,
 * was sent back or waits for its payment, and loads the lists and the saved request.
 */
export abstract class FirstStep<
  Entries extends FirstEntries,
  State extends FirstStepState = FirstStepState,
> extends WizardStep<Entries, State> {
  state = firstStepState as State;

  /** How the lists are asked for, and what the customer is told when they don't come. */
  readonly listsPolicy: CallPolicy = { failures: 'plain', failed: 'silent' };

  /** Whether nobody goes on without the lists. */
  readonly needsLists: boolean = false;

  /** It comes in one of the route's params, or its ids are the params. */
  readonly task: TaskItem | undefined = [...Object.values(this.params), this.params].find((param) => param?.ProcessId);

  private readonly start = { ...emptyRequest<Entries>(), task: this.task };

  get request(): WizardRequest<Entries> {
    return { ...this.start, ...this.state.loaded };
  }

  /** Ends when `request` has the change. */
  updateRequest(change: FirstStepState['loaded']) {
    return new Promise<void>((done) => this.setState(({ loaded }) => ({ loaded: { ...loaded, ...change } }), done));
  }

  get isLoaded() {
    return (!this.task || this.hasSaved) && !(this.needsLists && isJsonEmpty(this.request.lists));
  }

  get waitsForPayment() {
    return hasStatus(this.request, ...(this.wizard.payment?.statuses ?? []));
  }

  componentDidMount() {
    this.beginRun();
    this.fill();
    this._fetchUserDetails();
  }

  /** Forgets what earlier runs have left. */
  protected beginRun() {
    AttachmentsTemps.resetAllData();
  }

  private async _fetchUserDetails() {
    const user = await UserManager.getInstance().getUserModel();
    if (user?.userId) {
      await this.updateRequest({ userId: user.userId, profile: user.userOtherData });
      this._setProfileValues(user.userOtherData);
    }
    this.setState({ knowsUser: true });
    await this.load();
  }

  /** Fills in what the profile of a signed-in customer knows. */
  _setProfileValues(_profile: Row) {}

  private async load() {
    await this.loadLists();
    if (!this.task) return;
    // A busy phone can be slower to take the lists over than the server is to send what is filled in from them.
    await this.updateRequest({});
    await this._apiCallGetPanelData();
  }

  /** All that a saved request is filled in from. */
  loadLists(): Promise<unknown> {
    return this._apiCallGetDropDownData();
  }

  _apiCallGetDropDownData() {
    const take = (lists: Row) =>
      this.areListsWhole(lists) ? this.updateRequest({ lists }) : this._showErrorDialog(false);
    return this.callServer({ ...listsCall(this.wizard.serviceCode, take), ...this.listsPolicy });
  }

  /** Lists that are not count as a failed reply. */
  areListsWhole(_lists: Row): boolean {
    return true;
  }

  /** Asks for the saved request. */
  panelForm(): Form {
    return new Form().text('ServiceCode', this.wizard.serviceCode).text('ProcessID', this.task?.ProcessId);
  }

  private _apiCallGetPanelData() {
    return this.callServer({
      operation: 'GET_PANNEL_DATE',
      form: this.panelForm(),
      offline: 'silent',
      onSuccess: ({ ResultData, ResultDoc }) => {
        if (!ResultData || !this.mayReopen(ResultData)) return this._showErrorDialog(false);
        this.updateRequest({ saved: ResultData, storedDocuments: ResultDoc ?? {} }).then(() => this.fill());
      },
    });
  }

  /** Decided before anything of the saved request is shown or can go on. */
  mayReopen(_saved: Row): boolean {
    return true;
  }

  protected kitEntries(): Row {
    return { userComments: this.state.userComments };
  }

  /** Nothing goes on without what it depends on: what has not arrived is asked for again instead. */
  _onSubmit(goOn?: () => void) {
    if (this.isLoaded) super._onSubmit(goOn);
    else this.loadAgain();
  }

  /** The `mayOpen` of one of the service's lists. */
  hasList(title: string) {
    return this.hasRows(
      () => this.request.lists[title],
      async () => this.isLoaded || this.loadAgain(),
    );
  }

  /** The first attempt keeps quiet about a missing connection. A tap can't. */
  private async loadAgain() {
    if (await isNetConnected()) await this.load();
    else this._showErrorDialog(true);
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
