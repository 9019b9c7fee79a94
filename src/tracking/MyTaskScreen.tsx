/*
 * Lists the tasks that came back to the customer, opens one for editing, and unhides hidden ones.
 * Unhiding changes nothing locally: it sends the ids that should remain hidden, and the success of
 * that call loads the list again. An empty reply, first or later, brings up an error dialog, and
 * closing it leaves the screen.
 */
import { FlatList, View } from 'react-native';

import { isSame, listIn } from '@/app/helpers/JsonHelpers';
import { MyNavigation } from '@/app/navigation/MyNavigation';
import type { TaskItem } from '@/app/replies/tracking';
import { Session } from '@/app/session/Session';
import { Strings } from '@/app/texts/Strings';
import { isHidden, myTasksForm } from '@/shared/tasks/myTasks';
import { CheckBoxWithLabel } from '@/ui/components/fields/CheckBoxWithLabel';
import { dialogState, Screen } from '@/ui/screen/Screen';
import { ScreenFrame } from '@/ui/screen/ScreenFrame';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { LinkButton } from './LinkButton';
import { openTask } from './openTask';
import { RequestCard } from './RequestCard';
import { hiddenTasksForm } from './taskForms';

type State = { arrayOfMyTask: TaskItem[] };

/** Every request that was sent back to the customer, hidden ones too. */
export class MyTaskScreen extends Screen<object, State> {
  state = { ...dialogState, arrayOfMyTask: [] as TaskItem[] };

  /**
   * Read once when the screen is created and used for both calls, so they speak of the same user.
   */
  private readonly userId = Session.user.userId;

  componentDidMount() {
    this._apiCallGetMyTask1();
  }

  /** Every error ends by leaving the screen. */
  _onErrorDialogClosed() {
    MyNavigation.goBack(this.caller);
  }

  _apiCallGetMyTask1 = () =>
    this.callServer({
      operation: 'GET_PENDING_TASK',
      form: myTasksForm(this.userId),
      offline: 'silent',
      // On an empty reply the state isn't touched, so rows from an earlier load stay behind the
      // dialog.
      onSuccess: (rows) => {
        const arrayOfMyTask = listIn(rows);
        if (arrayOfMyTask.length === 0) this._showErrorDialog(false, Strings.no_data_found);
        else this.setState({ arrayOfMyTask });
      },
    });

  /**
   * Takes the ids that are to be hidden after the call, not the ones that change.
   */
  _apiCallUpdatePendingTask = (taskIds: string[]) =>
    this.callServer({
      operation: 'GET_UPDATE_STATUS',
      form: hiddenTasksForm(this.userId, taskIds),
      offline: 'silent',
      failures: 'plain',
      repeat: 'after reply',
      onSuccess: this._apiCallGetMyTask1,
    });

  /** Unhides one task: all others that are hidden stay so. */
  _pressContractor = (taskId: string) => {
    // With 7, 9 and 12 hidden, unhiding 9 sends 7 and 12. Unhiding the last hidden task sends an
    // empty list.
    const others = this.state.arrayOfMyTask.filter((task) => isHidden(task) && !isSame(task.TaskID, taskId));
    this._apiCallUpdatePendingTask(others.map(({ TaskID }) => TaskID));
  };

  /**
   * The box is drawn ticked whatever is pressed, because isOn is fixed. It goes away when the
   * reloaded task no longer counts as hidden.
   */
  _renderTask = ({ item: task }: { item: TaskItem }) => (
    <RequestCard service={task.Service} reference={task.ServiceReferenceNumber} date={task.Date} status={task.Status}>
      {isHidden(task) && (
        <View style={styles.unhide}>
          <CheckBoxWithLabel isOn labelText="Unhide task" onCheckChange={() => this._pressContractor(task.TaskID)} />
        </View>
      )}
      <LinkButton
        icon="pencil"
        text={Strings.edit}
        accessibilityLabel={`${Strings.edit} ${task.ServiceReferenceNumber}`}
        onPress={() => openTask(this.caller, task)}
      />
    </RequestCard>
  );

  render() {
    return (
      <ScreenFrame screen={this} state={this.state} title={Strings.my_task} scrolls={false}>
        <FlatList
          data={this.state.arrayOfMyTask}
          keyExtractor={({ TaskID }) => String(TaskID)}
          renderItem={this._renderTask}
          contentContainerStyle={styles.list}
        />
      </ScreenFrame>
    );
  }
}

const styles = createStyles(() => ({ list: { paddingBottom: rem(20) }, unhide: { flex: 1 } }));
