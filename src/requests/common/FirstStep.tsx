import type { ReactNode } from 'react';

import { AttachmentsTemps } from '../../app/AttachmentsTemps';
import { Form } from '../../app/Form';
import { isJsonEmpty } from '../../app/JsonHelpers';
import { Strings } from '../../app/Strings';
import { UserManager } from '../../app/UserManager';
import { CommentsPanel } from '../../ui/components/comments/CommentsPanel';
import { CommentToggleButton } from '../../ui/components/comments/CommentToggleButton';
import { dialogState } from '../../ui/Screen';
import type { ServerCall } from '../../ui/serverCall';
import { emptyRequest, type Row, type WizardRequest } from './wizard';
import { WizardStep } from './WizardStep';

export const firstStepState = {
  ...dialogState,
  request: emptyRequest,
  userComments: '',
  showCommentSection: false,
};

/**
 * The step with which a run of a wizard begins. It settles who asks and whether the request is new,
 * was sent back or waits for its payment, and loads the lists and the saved request.
 */
export abstract class FirstStep extends WizardStep {
  state = firstStepState;

  get request(): WizardRequest {
    return this.state.request;
  }

  updateRequest(change: Partial<WizardRequest>, then?: () => void) {
    this.setState(({ request }) => ({ request: { ...request, ...change } }), then);
  }

  /** The task comes under the name that the wizard's route has for it, where a new request has its menu row. */
  get task(): Row | undefined {
    return Object.values(this.params).find((param) => param?.ProcessId);
  }

  get isLoaded() {
    return !this.task || !isJsonEmpty(this.request.saved);
  }

  get waitsForPayment() {
    return !!this.wizard.payableStatuses?.includes(String(this.task?.InternalStatusID));
  }

  componentDidMount() {
    AttachmentsTemps.resetAllData();
    this._fetchUserDetails();
  }

  _fetchUserDetails = async () => {
    const user = await UserManager.getInstance().getUserModel();
    if (!user?.userId) return;
    this.updateRequest({ task: this.task, userId: user.userId, profile: user.userOtherData }, () => {
      this._setProfileValues(user.userOtherData);
      this.load();
    });
  };

  /** Fills in what the customer's profile knows. */
  _setProfileValues(_profile: Row) {}

  async load() {
    await this.loadLists();
    if (!this.task) return;
    // A busy phone can be slower to take the lists over than the server is to send what is filled in from them.
    await new Promise<void>((settled) => this.updateRequest({}, settled));
    await this._apiCallGetPanelData();
  }

  /** What a saved request is filled in from. */
  loadLists(): Promise<unknown> {
    return this._apiCallGetDropDownData();
  }

  /** How the lists are asked for, and what the customer is told when they don't come. */
  readonly listsCall: Partial<ServerCall<'NC_DROPDOWN'>> = { failures: 'plain', failed: 'silent' };

  _apiCallGetDropDownData = () =>
    this.callServer({
      ...this.listsCall,
      operation: 'NC_DROPDOWN',
      form: new Form().text('ServiceCode', this.wizard.serviceCode),
      offline: 'silent',
      onSuccess: (lists) => this.updateRequest({ lists: lists ?? {} }),
    });

  _apiCallGetPanelData = () =>
    this.callServer({
      operation: 'GET_PANNEL_DATE',
      form: new Form().text('ServiceCode', this.wizard.serviceCode).text('ProcessID', this.task?.ProcessId),
      offline: 'silent',
      onSuccess: ({ ResultData, ResultDoc }) => {
        this.updateRequest({ saved: ResultData ?? {}, storedDocuments: ResultDoc ?? {} });
        this._setAlreadySavedValuesForEditMode(ResultData ?? {});
      },
    });

  /** Shows the values of a saved request that can be changed here. */
  _setAlreadySavedValuesForEditMode(_saved: Row) {}

  entries(): Row {
    return { userComments: this.state.userComments };
  }

  /** A request that was sent back goes on only together with what was saved. */
  onceLoaded(goOn: () => void) {
    if (this.isLoaded) goOn();
    else this.load();
  }

  goOn() {
    this.onceLoaded(() => (this.waitsForPayment ? this.pay() : super.goOn()));
  }

  get submitText() {
    return this.waitsForPayment ? Strings.pay_now : Strings.continue;
  }

  _toggleComments = () => this.setState(({ showCommentSection }) => ({ showCommentSection: !showCommentSection }));

  renderStep(content: ReactNode, dialogs?: ReactNode) {
    const { showCommentSection, userComments, request } = this.state;
    return super.renderStep(
      content,
      <>
        <CommentToggleButton
          isEditTask={!!this.task && this.isLoaded && !showCommentSection}
          clickCommentButton={this._toggleComments}
        />
        <CommentsPanel
          isVisible={showCommentSection}
          recentComments={request.saved.InitiatorCommentLog}
          addCommentTxt={userComments}
          onAddCommentTextChange={(text) => this.setState({ userComments: text })}
          isShowCommentSection={this._toggleComments}
        />
        {dialogs}
      </>,
    );
  }
}
