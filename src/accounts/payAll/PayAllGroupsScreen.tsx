/*
 * Loads the accounts of a group, asks what each one owes, lets the customer select rows and
 * amounts, and passes the selected lines on to payment. The rows live in `arrayAccounts`; each
 * edit replaces it with a new list made by `dues.ts`, and the total is worked out from it at
 * render. Choosing another group starts again at the accounts, while coming back from payment only
 * asks for the amounts again. Pay Now leads to the total sheet, that one to the card sheet, and
 * the chosen card to `pay`.
 */
import { View } from 'react-native';

import {
  askForAmountOwed,
  askForGroupAccounts,
  billDayOf,
  isSameGroup,
  rowsOf,
  type GroupAccounts,
} from '@/accounts/groups/groupAccounts';
import { GroupBox } from '@/accounts/groups/GroupBox';
import { NoAccounts } from '@/accounts/groups/NoAccounts';
import type { ParamsOf } from '@/app/navigation/MyNavigation';
import type { GroupRecord } from '@/app/replies/groups';
import { Session } from '@/app/session/Session';
import { Strings } from '@/app/texts/Strings';
import { pay } from '@/shared/paying/pay';
import type { CardChoice } from '@/shared/paying/payBillForm';
import { SavedCardSheet } from '@/shared/paying/SavedCardSheet';
import { RippleButton } from '@/ui/components/buttons/RippleButton';
import { Text } from '@/ui/components/Text';
import { dialogState, Screen } from '@/ui/screen/Screen';
import { ScreenFrame } from '@/ui/screen/ScreenFrame';
import { colorTextBoxGrey, colorTextGreyDark } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { DueList } from './DueList';
import { amountChecks, linesOf, onceEach, selecting, totalOf, typing, withAmounts, type Due } from './dues';
import { PaymentConfirmSheet } from './PaymentConfirmSheet';

/**
 * `sheet` is one value and not two flags, so the two sheets cannot be open together; absent means
 * that neither is.
 */
type State = {
  selectedGroupObj: GroupRecord;
  arrayAccounts: GroupAccounts<Due>;
  /**
   * Flipped by the select-all box and cleared whenever the rows are loaded again; it is not
   * derived from the rows.
   */
  isSelectAllChecked: boolean;
  sheet?: 'total' | 'cards';
};

/** Pays several accounts of a group in one payment. */
export class PayAllGroupsScreen extends Screen<ParamsOf<'PayAllGroupsScreen'>, State> {
  state: State & typeof dialogState = {
    ...dialogState,
    selectedGroupObj: this.params.selectedGroupObj,
    arrayAccounts: 'loading',
    isSelectAllChecked: false,
  };

  /**
   * When the amounts were asked for, in milliseconds. It is taken before the requests go out, so
   * it is never later than the amounts it is sent along with. Nothing drawn depends on it, hence
   * no state.
   */
  private owedAt = 0;

  componentDidMount() {
    this._apiCallFetchAccounts();
  }

  /**
   * Read from the state at each use, so that a handler works on the present rows.
   */
  private get dues() {
    return rowsOf(this.state.arrayAccounts);
  }

  /**
   * Choosing the same group again does nothing, which keeps selections and typed amounts. The
   * fetch runs as the callback of `setState` because it reads the group from the state, where a
   * direct call could still find the former one.
   */
  _onGroupSelected = (group: GroupRecord) => {
    if (!isSameGroup(group, this.state.selectedGroupObj))
      this.setState({ selectedGroupObj: group }, this._apiCallFetchAccounts);
  };

  /**
   * Claiming 'amounts' first makes a round still under way an earlier one, so that it does not
   * write the rows of the former group over this load.
   */
  _apiCallFetchAccounts = async () => {
    this.replaceEarlier('amounts');
    this.setState({ arrayAccounts: 'loading', isSelectAllChecked: false });
    const { userId } = Session.user;
    const group = this.state.selectedGroupObj;
    const accounts = await askForGroupAccounts(this, 'payAll', { userId, group, day: billDayOf(group) });
    // 'failed' is kept in the state for `NoAccounts` to show; any other empty result changes
    // nothing. A list loses its duplicates before the amounts are asked for, so that no account is
    // asked about or paid twice.
    if (accounts === 'failed') this.setState({ arrayAccounts: accounts });
    else if (accounts) this._startRefreshingOutstandingAmount(onceEach(accounts));
  };

  /**
   * Shows the rows at once without amounts, all deselected, then fills in the amounts together.
   * `amounts[i]` belongs to `accounts[i]`: `Promise.all` keeps the order, and `withAmounts` pairs
   * them by index before it sorts. Sorting `accounts` in between would give debts to the wrong
   * rows.
   */
  async _startRefreshingOutstandingAmount(accounts: Due[]) {
    const isNewest = this.replaceEarlier('amounts');
    this.owedAt = Date.now();
    this.setState({ arrayAccounts: withAmounts(accounts), isSelectAllChecked: false, isLoading: true });
    const amounts = await Promise.all(accounts.map((account) => askForAmountOwed(this, account)));
    // An overtaken round leaves both the rows and `isLoading` to the newer one.
    if (isNewest()) this.setState({ arrayAccounts: withAmounts(accounts, amounts), isLoading: false });
  }

  /** What was paid must not be offered again. */
  _onReturnFromPaymentScreen = () => this._startRefreshingOutstandingAmount(this.dues);

  /**
   * Rows that are greyed out stay as they are, so "all" means all that can be paid. Deselecting
   * also drops the typed amounts.
   */
  _onSelectAll = () => {
    const isSelectAllChecked = !this.state.isSelectAllChecked;
    this.setState({ isSelectAllChecked, arrayAccounts: selecting(this.dues, isSelectAllChecked) });
  };

  /**
   * Matches by identity, so `due` has to come from the present list.
   */
  _onToggle = (due: Due) =>
    this.setState({ arrayAccounts: selecting(this.dues, !due.isSelected, (one) => one === due) });

  /**
   * The row is stored even when there is a complaint, since the text may be the beginning of a
   * valid amount. Each check is a pair of "is it wrong" and the text to show, so no complaint
   * gives a false first item.
   */
  _onAmount = (due: Due, typed: string) => {
    const [changed, complaint = ''] = typing(due, typed);
    this.setState({ arrayAccounts: this.dues.map((one) => (one === due ? changed : one)) });
    this.passes([[!!complaint, complaint]]);
  };

  /**
   * The check is made again here over all selected rows, because a complaint while typing does not
   * stop the customer from going on.
   */
  _onPayNowClick = () => {
    if (this.passes(amountChecks(this.dues))) this.setState({ sheet: 'total' });
  };

  /**
   * The total is made from the same `lines` that are sent, so the two agree.
   */
  _apiCallGroupPaymentRequest = (card: CardChoice) => {
    this.setState({ sheet: undefined });
    const lines = linesOf(this.dues);
    const { owedAt, _onReturnFromPaymentScreen: onReturn } = this;
    pay(this, { variant: 'group', total: totalOf(lines), lines, owedAt, onReturn }, card);
  };

  /**
   * `total` comes from `render`, so the footer and the confirmation sheet show the same text.
   */
  _renderFooter(total: string) {
    const isNothing = !this.dues.some(({ isSelected }) => isSelected);
    return (
      <View style={styles.footer}>
        <View role="group" aria-label={Strings.total_payable_amount_colon} style={CommonStyles.container}>
          <Text style={CommonStyles.normalText}>{Strings.total_payable_amount_colon}</Text>
          <Text style={[CommonStyles.boldText, styles.total]}>{`${total} ${Strings.omr}`}</Text>
        </View>
        <RippleButton
          btnText={Strings.pay_now}
          btnClickEvent={this._onPayNowClick}
          isClickDisabled={isNothing}
          backgroundColor={isNothing ? colorTextGreyDark : undefined}
          customStyle={styles.pay}
          marginTop={0}
        />
      </View>
    );
  }

  render() {
    const { selectedGroupObj, arrayAccounts, isSelectAllChecked, sheet } = this.state;
    // With one selected row owing 20.000 in full and another where "5.559" was typed, the lines
    // pay 20.000 and 5.550, and this is "25.550".
    const total = totalOf(linesOf(this.dues));
    // Closing the card sheet goes back to the total and not to the list. An empty list may mean
    // loading, failed or no accounts, so `NoAccounts` is given `arrayAccounts` itself to tell them
    // apart.
    return (
      <ScreenFrame
        screen={this}
        state={this.state}
        title={Strings.bulk_payment}
        scrolls={false}
        footer={this._renderFooter(total)}
        dialogs={
          <>
            <PaymentConfirmSheet
              isVisible={sheet === 'total'}
              totalAmount={total}
              onOpenSavedCards={() => this.setState({ sheet: 'cards' })}
              onBackdropPress={() => this.setState({ sheet: undefined })}
            />
            <SavedCardSheet
              {...this.props}
              reloadsOnReturn
              isVisible={sheet === 'cards'}
              onClose={() => this.setState({ sheet: 'total' })}
              onPay={this._apiCallGroupPaymentRequest}
            />
          </>
        }
      >
        <View style={styles.group}>
          <GroupBox
            groups={this.params.arrayGroups}
            group={selectedGroupObj}
            onSelect={this._onGroupSelected}
            mayOpen={() => this.passes([[!this.params.arrayGroups.length, Strings.err_msg_groups_not_found]])}
          />
        </View>
        {this.dues.length ? (
          <DueList
            dues={this.dues}
            isSelectAllChecked={isSelectAllChecked}
            onSelectAll={this._onSelectAll}
            onToggle={this._onToggle}
            onAmount={this._onAmount}
          />
        ) : (
          <NoAccounts accounts={arrayAccounts} onRetry={this._apiCallFetchAccounts} />
        )}
      </ScreenFrame>
    );
  }
}

const styles = createStyles(() => ({
  group: { paddingHorizontal: rem(12), paddingTop: rem(10) },
  footer: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rem(10),
    padding: rem(12),
    borderTopWidth: 1,
    borderColor: colorTextBoxGrey,
  },
  total: { fontSize: rem(17) },
  pay: { width: rem(110), height: rem(40) },
}));
