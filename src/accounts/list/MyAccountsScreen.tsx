/*
 * Shows the accounts of one group at a time and carries out what is chosen for an account or for
 * the whole group. GroupBrowser holds the groups, the month, the accounts and their figures
 * outside the React state and redraws this screen through forceUpdate, while the state here covers
 * dialogs, the open panel and the accounts they concern. Actions come up from the list and the
 * header, then open a dialog, call the server or leave for another screen. After a successful
 * change the browser is told either to fetch again or to show a corrected list.
 */
import type { EditedAccount } from '@/accounts/form/accountEntries';
import { AccountFormDialog } from '@/accounts/form/AccountFormDialog';
import { userTypesCall, type UserTypes } from '@/accounts/form/userTypes';
import { isSameGroup, rowsOf, type ListedAccount } from '@/accounts/groups/groupAccounts';
import { NoAccounts } from '@/accounts/groups/NoAccounts';
import { ListTopUp, type TopupItem } from '@/accounts/topUp/ListTopUp';
import { MyNavigation, type ParamsOf } from '@/app/navigation/MyNavigation';
import type { GroupRecord } from '@/app/replies/groups';
import { Form } from '@/app/server/Form';
import { Session } from '@/app/session/Session';
import { UserManager } from '@/app/session/UserManager';
import { Strings } from '@/app/texts/Strings';
import { NEW_GROUP, type AccountFormValues } from '@/shared/accounts/addAccountRequest';
import { IconButton } from '@/ui/components/buttons/IconButton';
import { EmptyStateMessage } from '@/ui/components/content/EmptyStateMessage';
import { Needed } from '@/ui/screen/Needed';
import { dialogState, Screen } from '@/ui/screen/Screen';
import { ScreenFrame } from '@/ui/screen/ScreenFrame';
import { onlyRefusals, toldAtTap } from '@/ui/screen/serverCall';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { departures, keepPanelOpen, type AccountAction } from './accountActions';
import { AccountList, type OpenPanel } from './AccountList';
import { EditGroupDialog } from './EditGroupDialog';
import { GroupBrowser } from './GroupBrowser';
import { GroupHeader } from './GroupHeader';
import { RemoveAccountDialog, RemoveGroupDialog } from './removalDialogs';
import type { Side } from './SwipeRow';

type State = {
  userTypes?: UserTypes;
  /**
   * Holds a single key, so opening a panel on one account replaces the one open on another.
   */
  openPanel?: OpenPanel;
  /**
   * One field for all dialogs, so that two can't be visible together.
   */
  dialog?: 'account form' | 'remove account' | 'rename group' | 'remove group' | 'top-up';
  /** None while an account is added. */
  editedAccount?: EditedAccount;
  /**
   * Closing a dialog leaves this, editedAccount and topupItem as they were; visibility depends on
   * dialog alone. Whoever opens a dialog therefore has to set its item, or clear it, as the button
   * for adding an account does.
   */
  accountToRemove?: ListedAccount;
  topupItem?: TopupItem;
};

/** The customer's accounts, group by group, and all that can be done with them. */
export class MyAccountsScreen extends Screen<ParamsOf<'MyAccountsScreen'>, State> {
  state: State & typeof dialogState = dialogState;

  private readonly user = Session.user;
  /**
   * Has to stay below user, because class fields are initialised in order and this one reads the
   * user's id.
   */
  private readonly browser = new GroupBrowser(this, this.user.userId);
  /**
   * Set on leaving to pay for a group and cleared at the next focus, so that other returns to this
   * screen don't ask for the figures again.
   */
  private isPayingAll = false;

  componentDidMount() {
    new Needed(this, () => ({ ...userTypesCall(this._keepUserTypes), ...onlyRefusals })).load();
    // The function runs when the groups have arrived. Where it gives undefined, the browser falls
    // back to the first group.
    this.browser._apiCallFetchGroups(() => this.routeGroup);
    // Of all payments only that of a group comes back here once it is paid.
    this._onFocus(() => {
      // The accounts themselves are kept, but paging starts over and the figures of the first six
      // are asked for again, as the payment may have changed them. Old figures stay visible until
      // the new ones replace them.
      if (this.isPayingAll) this.browser._showFirstPage(this.browser.arrayAccounts);
      this.isPayingAll = false;
    });
  }

  /**
   * A group in the parameters that has no GroupID counts as no group at all.
   */
  private get routeGroup() {
    const { selectedGrpObj } = this.params;
    return selectedGrpObj?.GroupID === undefined ? undefined : selectedGrpObj;
  }

  _keepUserTypes = (userTypes: UserTypes) => this.setState({ userTypes });
  /**
   * Also covers any open panel. Since _closeDialog passes through here, closing a dialog does the
   * same.
   */
  _openDialog = (dialog: State['dialog']) => this.setState({ dialog, openPanel: undefined });
  _closeDialog = () => this._openDialog(undefined);
  /**
   * Without a side the key is still stored, but no panel is open.
   */
  _onPanel = ({ key }: ListedAccount, side?: Side) => this.setState({ openPanel: { key, side } });

  _onAction = (action: AccountAction, account: ListedAccount) => {
    const { selectedGroupObj: group } = this.browser;
    if (!group) return;
    // Comes before the action, so that the row is already closing when a dialog or another screen
    // appears. The actions in keepPanelOpen are spared.
    if (!keepPanelOpen.includes(action)) this.setState({ openPanel: undefined });
    if (action === 'edit') this._apiCallGetAccountInfoSmsEmail(account, group);
    else if (action === 'delete') this.setState({ dialog: 'remove account', accountToRemove: account });
    else if (action === 'top_up') this._onTopUp(account);
    else departures[action](this, { account, group, userId: this.user.userId });
  };

  /** There is no top-up without its charges. The credit is asked for once more, too. */
  async _onTopUp(account: ListedAccount) {
    // May be undefined if the account's figures haven't arrived, in which case _completeFigures
    // starts from nothing.
    const known = this.browser.figures[account.key];
    // The loading sign is needed only if something will be asked for. With owed and credit both
    // known for a prepaid account, _completeFigures makes no request.
    if (!known?.owed || !known.credit) this._showLoading();
    const { owed, credit, charges } = await this.browser._completeFigures(account, known);
    this._hideLoading();
    // A missing or null owed, or missing charges, leaves this falsy and no dialog opens. A null
    // credit doesn't matter. An owed of "0.000" passes, because it is a non-empty string.
    const figures = owed && charges && { owed, charges, credit };
    this.passes([[!figures, Strings.err_msg_outstanding_not_available]]);
    if (figures) this.setState({ dialog: 'top-up', topupItem: { account, figures } });
  }

  _onPayAll = (group: GroupRecord) => {
    // Set before navigating, so that the focus on coming back finds it.
    this.isPayingAll = true;
    MyNavigation.goToPayAllGroupsScreen(this.caller, this.browser.arrayGroups ?? [], group);
  };

  /**
   * The form for editing needs the account's SMS and email status, so the dialog opens from the
   * reply and not from the tap.
   */
  _apiCallGetAccountInfoSmsEmail = (account: ListedAccount, group: GroupRecord) =>
    this.callServer({
      operation: 'GET_ACCOUNT_SMS_EMAIL_STATUS_IN_GROUP',
      form: new Form()
        .cipher('groupId', group.GroupID)
        .cipher('AccountNumber', account.NewAccountNumber)
        .text('UserId', this.user.userId),
      ...toldAtTap,
      repeat: 'after reply',
      // A reply that is empty or mere text can't fill the form and ends in the error dialog.
      // Otherwise the status is added to a copy of the account, and the row in the list stays
      // untouched.
      onSuccess: (status) =>
        status && typeof status === 'object'
          ? this.setState({ dialog: 'account form', editedAccount: { ...account, status } })
          : this._showErrorDialog(false),
    });

  /**
   * Ends on the group the account was saved to, even if another was shown before. Saving to group
   * B while A is on display switches the list to B, in the month of B's bill day.
   */
  _onAccountSaved = ({ selectedGroupId: GroupID, newGroupName }: AccountFormValues) => {
    const { editedAccount } = this.state;
    const { selectedGroupObj, arrayGroups = [] } = this.browser;
    this._closeDialog();
    this._showSuccess(editedAccount ? Strings.success_msg_account_updated : Strings.success_msg_account_added);
    // The shown group is searched first because it may be missing from arrayGroups: one that came
    // with the route is shown without being looked up there.
    const group = [selectedGroupObj, ...arrayGroups].find((one) => isSameGroup({ GroupID }, one));
    // The id of a newly made group isn't known here, so the groups are fetched again and the new
    // one is found by its name. If no name matches, the first group is shown.
    if (GroupID === NEW_GROUP)
      this.browser._apiCallFetchGroups((groups) => groups.find(({ GroupName }) => GroupName === newGroupName));
    else if (group) this.browser._showGroup(group);
  };

  /**
   * The dialog closes before the reply. The account is read from the state up front and used again
   * in onSuccess, so a later choice can't change which row is taken out.
   */
  _apiCallDeleteAccountFromGroup = () => {
    const { accountToRemove } = this.state;
    this._closeDialog();
    this.callServer({
      operation: 'DELETE_ACCOUNT_FROM_GROUP',
      form: new Form().cipher('accountid', accountToRemove?.CAID),
      about: accountToRemove?.CAID,
      failures: 'sessionless',
      onSuccess: () => {
        this._showSuccess(Strings.success_msg_account_deleted);
        // Takes the row out locally instead of fetching the list again. The comparison is by
        // identity, so accountToRemove has to be the very object that arrayAccounts holds; an
        // equal copy would leave the row in place.
        this.browser._showFirstPage(rowsOf(this.browser.arrayAccounts).filter((one) => one !== accountToRemove));
      },
    });
  };

  /**
   * Renaming and removing share one operation, told apart by action. Both send a name: the new one
   * for an update, the present one for a delete.
   */
  _apiCallDeleteUpdateGroup(action: 'update' | 'delete', group: GroupRecord, name: string, onSuccess: () => void) {
    this._closeDialog();
    const form = new Form()
      .cipher('GroupID', group.GroupID)
      .cipher('GroupName', name)
      .cipher('AccotionType', action)
      .cipher('language', UserManager.SELECTED_APP_LANG)
      .text('UserId', this.user.userId);
    this.callServer({
      operation: 'DELETE_UPDATE_GROUP',
      form,
      about: [action, group.GroupID],
      failures: 'plain',
      onSuccess,
    });
  }

  _renameGroup = (group: GroupRecord, name: string) =>
    this._apiCallDeleteUpdateGroup('update', group, name, () => {
      // The name goes into the form as given but is shown trimmed: " Home " appears as "Home". A
      // new object is made, so the group held before is not altered.
      const renamed = { ...group, GroupName: name.trim() };
      const arrayGroups = this.browser.arrayGroups?.map((one) => (isSameGroup(one, group) ? renamed : one));
      // Both places have to change together, or the header would show the new name while the list
      // of groups still had the old one. Month and accounts stay, as the group is the same.
      this.browser.show({ selectedGroupObj: renamed, arrayGroups });
      this._showSuccess(Strings.success_msg_edit_group);
    });

  _removeGroup = (group: GroupRecord) =>
    this._apiCallDeleteUpdateGroup('delete', group, group.GroupName, () => {
      this._showSuccess(Strings.success_msg_delete_group);
      // The route's group is looked up in the fresh list because it may be the one just removed.
      // It is then not found, and the first remaining group is shown.
      this.browser._apiCallFetchGroups((groups) => groups.find((one) => isSameGroup(one, this.routeGroup)));
    });

  /**
   * The account form is keyed by CAID, so React starts it afresh when another account is edited or
   * when editing gives way to adding. Its entries can't carry over between them.
   */
  _renderDialogs() {
    const { dialog } = this.state;
    const { arrayGroups = [], selectedGroupObj: group } = this.browser;
    const shownAs = (name: State['dialog']) => ({ isVisible: dialog === name, onBackdropPress: this._closeDialog });
    return (
      <>
        <AccountFormDialog
          {...this.props}
          {...shownAs('account form')}
          key={this.state.editedAccount?.CAID}
          user={this.user}
          groups={arrayGroups}
          shownGroup={group}
          account={this.state.editedAccount}
          userTypes={this.state.userTypes}
          onUserTypes={this._keepUserTypes}
          onSaved={this._onAccountSaved}
        />
        <RemoveAccountDialog
          {...shownAs('remove account')}
          group={group}
          account={this.state.accountToRemove}
          onOkClick={this._apiCallDeleteAccountFromGroup}
        />
        <RemoveGroupDialog
          {...shownAs('remove group')}
          group={group}
          onOkClick={() => group && this._removeGroup(group)}
        />
        {group && (
          <EditGroupDialog
            {...shownAs('rename group')}
            selectedGroupObj={group}
            arrayGroups={arrayGroups}
            onUpdateClick={(name) => this._renameGroup(group, name)}
          />
        )}
        <ListTopUp
          screen={this}
          userModel={this.user}
          item={this.state.topupItem}
          isOpen={dialog === 'top-up'}
          onClose={this._closeDialog}
        />
      </>
    );
  }

  _renderList() {
    const { arrayGroups, arrayAccounts, lastIndex, figures } = this.browser;
    // Tests for zero, not for a missing list: while the groups are loading or have failed,
    // arrayGroups is undefined and NoAccounts below deals with it.
    if (arrayGroups?.length === 0) return <EmptyStateMessage msg={Strings.err_msg_groups_not_found} />;
    // Counts all accounts, not just the shown ones. With 14 accounts lastIndex goes 6, 12, 18; at
    // 12 more can still be loaded, at 18 onLoadMore is left out.
    const count = rowsOf(arrayAccounts).length;
    if (!count) return <NoAccounts accounts={arrayAccounts} onRetry={this.browser.retry} />;
    return (
      <AccountList
        accounts={this.browser.shownAccounts}
        figures={figures}
        openPanel={this.state.openPanel}
        onPanel={this._onPanel}
        onAction={this._onAction}
        onLoadMore={lastIndex < count ? this.browser._onLoadMore : undefined}
      />
    );
  }

  render() {
    // The button for adding an account waits until arrayGroups is there. An empty list is enough,
    // so a customer without groups can still add an account.
    const { arrayGroups, selectedGroupObj, arrayMonthYear, selectedMonthYear } = this.browser;
    const toDashboard = { onFirstIconClick: () => MyNavigation.clearStackAndGoToDashboard(this.caller) };
    return (
      <ScreenFrame
        screen={this}
        state={this.state}
        title={Strings.my_accounts}
        header={this.params.comingFrom && toDashboard}
        scrolls={false}
        dialogs={this._renderDialogs()}
        footer={
          arrayGroups && (
            <IconButton
              btnText={Strings.add_account}
              iconName="ios-add-circle-outline"
              customWidth={rem(120)}
              customStyle={styles.add}
              btnClickEvent={() => this.setState({ dialog: 'account form', editedAccount: undefined })}
            />
          )
        }
      >
        <GroupHeader
          groups={arrayGroups ?? []}
          group={selectedGroupObj}
          months={arrayMonthYear}
          month={selectedMonthYear}
          ensureGroups={this.browser.ensureGroups}
          onGroup={this.browser._onGroupSelected}
          onMonth={this.browser._onMonthYearChanged}
          onRename={() => this._openDialog('rename group')}
          onRemove={() => this._openDialog('remove group')}
          onPayAll={this._onPayAll}
          onError={this._showError}
        />
        {this._renderList()}
      </ScreenFrame>
    );
  }
}

const styles = createStyles(() => ({ add: { marginBottom: rem(10), paddingEnd: rem(16) } }));
