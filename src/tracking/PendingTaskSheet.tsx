/*
 * Shows pending and hidden tasks in two sections, lets the customer tick which should be hidden,
 * and saves that choice as a whole. The lists arrive as props but live in the state, where ticks
 * are kept until save. Saving sends the ticked ids of both lists and then fetches the tasks anew,
 * which either refreshes the sheet or, with nothing pending, closes it. Opening a task goes
 * through the caller of the screen beneath.
 */
import { ScrollView, View } from 'react-native';

import { listIn } from '@/app/helpers/JsonHelpers';
import type { Caller } from '@/app/navigation/MyNavigation';
import type { TaskItem } from '@/app/replies/tracking';
import { AttachmentsTemps } from '@/app/session/AttachmentsTemps';
import { Session } from '@/app/session/Session';
import { Strings } from '@/app/texts/Strings';
import { myTasksForm, splitTasks } from '@/shared/tasks/myTasks';
import { AppButton } from '@/ui/components/buttons/AppButton';
import { CloseButton } from '@/ui/components/buttons/CloseButton';
import { LoadingDialog } from '@/ui/components/dialogs/LoadingDialog';
import { ModalCard } from '@/ui/components/dialogs/ModalCard';
import { Text } from '@/ui/components/Text';
import { dialogState, Screen } from '@/ui/screen/Screen';
import { ScreenErrorDialog } from '@/ui/screen/ScreenErrorDialog';
import { colorTextBoxGrey, colorTextHeavy, colorTextNormal } from '@/ui/theme/Colors';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { openTask } from './openTask';
import { hiddenTasksForm } from './taskForms';
import { TaskSection } from './TaskSection';

/**
 * The lists and the count only give the first state; later changes to these props don't reach the
 * sheet.
 */
type Props = {
  arrayOfMyTask: TaskItem[];
  arrayofHiddenTask: TaskItem[];
  allTaskCount: number;
  /**
   * Called for each way of closing, including the one after a save that leaves nothing pending.
   */
  togglePopup: () => void;
  /**
   * The caller handed to openTask in place of the sheet's own.
   */
  screenProps: Caller;
};

/**
 * The count is kept beside the lists because it can be larger than both together: a row whose mark
 * puts it in neither list is still counted.
 */
type State = { pending: TaskItem[]; hidden: TaskItem[]; allTaskCount: number };

/** Over the dashboard after sign-in: what the utility waits for, and which of it the customer wants to see. */
export class PendingTaskSheet extends Screen<object, State, Props> {
  state = {
    ...dialogState,
    pending: this.props.arrayOfMyTask,
    hidden: this.props.arrayofHiddenTask,
    allTaskCount: this.props.allTaskCount,
  };

  /**
   * Serves both the save and the reload after it.
   */
  private readonly userId = Session.user.userId;

  /** Closed by the customer, the sheet stays away until the next sign-in. */
  _close = () => {
    // The flag lives outside the sheet, in AttachmentsTemps, so it outlasts this component.
    this.props.togglePopup();
    AttachmentsTemps.isMyTaskPopupShown = false;
  };

  _decideServiceTypeAndRedirect = (task: TaskItem) => {
    // The sheet closes only if openTask reports that it opened something; otherwise it stays with
    // its ticks.
    if (openTask(this.props.screenProps, task)) this._close();
  };

  /**
   * Called with a list name first, it returns the handler for that section. The changed row is a
   * copy and the others are reused, so the props' rows aren't altered. A row without isChecked
   * becomes ticked on the first press.
   */
  _toggle = (list: 'pending' | 'hidden') => (taskId: string) => {
    const rows = this.state[list].map((row) => (row.TaskID === taskId ? { ...row, isChecked: !row.isChecked } : row));
    // The cast is needed because TypeScript widens a computed key of two possible names to any
    // string.
    this.setState({ [list]: rows } as Pick<State, typeof list>);
  };

  _apiCallUpdatePendingTask = () => {
    // A tick means hidden in both lists. With 4 ticked among the pending, and 7 ticked and 9
    // unticked among the hidden, 4 and 7 are sent, which hides 4 and releases 9.
    const ticked = [...this.state.pending, ...this.state.hidden].filter(({ isChecked }) => isChecked);
    return this.callServer({
      operation: 'GET_UPDATE_STATUS',
      form: hiddenTasksForm(
        this.userId,
        ticked.map(({ TaskID }) => String(TaskID)),
      ),
      offline: 'silent',
      repeat: 'after reply',
      onSuccess: this._apiCallGetMyTask,
    });
  };

  _apiCallGetMyTask = () =>
    this.callServer({
      operation: 'GET_PENDING_TASK',
      form: myTasksForm(this.userId),
      offline: 'silent',
      // Ticks are rebuilt from the reply: hidden rows come back ticked, pending ones as the server
      // sent them.
      onSuccess: (reply) => {
        const rows = listIn(reply);
        const { pending, hidden } = splitTasks(rows);
        // Hidden tasks alone don't keep the sheet open.
        if (pending.length === 0) this.props.togglePopup();
        else this.setState({ pending, hidden, allTaskCount: rows.length });
      },
    });

  render() {
    const { pending, hidden, allTaskCount, isLoading } = this.state;
    // Zero and one share the singular title; two or more take the plural.
    const tasks = allTaskCount > 1 ? Strings.tasks_Title : Strings.task_Title2;
    return (
      <ModalCard isVisible label={Strings.pendingTask} placement="bottom" onBackdropPress={this._close}>
        <View style={styles.top}>
          <Text role="heading" style={styles.title}>
            {Strings.pendingTask}
          </Text>
          <CloseButton color={colorTextNormal} onPress={this._close} />
        </View>
        <Text style={styles.notice}>{`${allTaskCount}${tasks} ${Strings.zev_Team_to_Complete}`}</Text>
        <ScrollView style={styles.lists}>
          <TaskSection
            title={Strings.pendingTask}
            tasks={pending}
            isOpenAtFirst
            onToggle={this._toggle('pending')}
            onView={this._decideServiceTypeAndRedirect}
          />
          <TaskSection
            title={Strings.taskHidden}
            tasks={hidden}
            isFaded
            onToggle={this._toggle('hidden')}
            onView={this._decideServiceTypeAndRedirect}
          />
        </ScrollView>
        <View style={styles.buttons}>
          <AppButton btnText={Strings.cancel} isOutlineButton btnClickEvent={this._close} marginTop={0} />
          <AppButton btnText={Strings.save} btnClickEvent={this._apiCallUpdatePendingTask} marginTop={0} />
        </View>
        <ScreenErrorDialog screen={this} state={this.state} />
        <LoadingDialog isVisible={isLoading} />
      </ModalCard>
    );
  }
}

/**
 * The lists take the height of their content and shrink when the card runs short of room, so they
 * scroll while the buttons stay in view.
 */
const styles = createStyles(({ fontBold, fontRegular }) => ({
  top: { flexDirection: 'row', alignItems: 'center', paddingStart: rem(18), paddingEnd: rem(6), paddingTop: rem(8) },
  title: { flex: 1, fontSize: rem(17), fontFamily: fontBold, color: colorTextHeavy },
  notice: {
    paddingHorizontal: rem(18),
    paddingTop: rem(4),
    paddingBottom: rem(12),
    fontSize: rem(13),
    fontFamily: fontRegular,
    color: colorTextNormal,
  },
  lists: { flexGrow: 0, flexShrink: 1, borderTopWidth: 1, borderTopColor: colorTextBoxGrey },
  buttons: { flexDirection: 'row', justifyContent: 'center', gap: rem(14), padding: rem(14) },
}));
