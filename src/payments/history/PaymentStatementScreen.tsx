import { FlatList, View } from 'react-native';

import { typedAccountNumber } from '@/app/helpers/accountNumbers';
import formatDate, { SERVER_DATE_FORMAT } from '@/app/helpers/DateFormatter';
import type { ParamsOf } from '@/app/navigation/MyNavigation';
import type { PaymentRow } from '@/app/replies/dashboard';
import { Form } from '@/app/server/Form';
import { Strings } from '@/app/texts/Strings';
import { accountGroupsCall } from '@/shared/accounts/accountCalls';
import { AccountChoice } from '@/shared/accounts/AccountChoice';
import {
  choiceInWords,
  clearTicks,
  tickedAccounts,
  toggleAccount,
  toggleGroup,
  withTicks,
  type AccountGroup,
} from '@/shared/accounts/accountGroups';
import { PaymentTile } from '@/shared/paying/PaymentTile';
import { RippleButton } from '@/ui/components/buttons/RippleButton';
import { CardIsEmpty } from '@/ui/components/content/Card';
import { DateField } from '@/ui/components/fields/DateField';
import { Needed } from '@/ui/screen/Needed';
import { dialogState, Screen, type DialogState } from '@/ui/screen/Screen';
import { ScreenFrame } from '@/ui/screen/ScreenFrame';
import { colorMainApp } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

type Dates = { selectedFromDate?: Date; selectedToDate?: Date };

type State = Dates & {
  arrayOfGroupedAccount: AccountGroup[];
  /** The ids of the chosen accounts, or what was typed; nothing for every account. */
  accountId: string;
  finalTopAccountValue: string;
  lastSearch: string;
  /** Missing until the first query has ended; null when none has succeeded. */
  arrayStatements?: PaymentRow[] | null;
};

const withoutAll = (filter = '') => ([Strings.all, Strings.all_time].includes(filter) ? '' : filter);

const choiceOf = (accountId: string) => ({ accountId, finalTopAccountValue: choiceInWords(accountId) });

/** The payments on some or all of the customer's accounts, between two days. */
export class PaymentStatementScreen extends Screen<ParamsOf<'PaymentStatementScreen'>, State> {
  state: State & DialogState = { ...dialogState, ...choiceOf(''), arrayOfGroupedAccount: [], lastSearch: '' };

  private readonly groups = new Needed(this, () => ({
    ...accountGroupsCall((groups) =>
      this.setState({ arrayOfGroupedAccount: withTicks(groups, this.state.accountId.split(',')) }),
    ),
    failures: 'plain',
  }));

  componentDidMount() {
    this._loadDefault();
  }

  /** With the accounts that the dashboard had chosen. */
  _loadDefault = () => {
    const ids = withoutAll(this.params.selectedAccounts);
    const dates = { selectedFromDate: undefined, selectedToDate: undefined };
    this.setState({ ...choiceOf(ids), ...dates, lastSearch: '' }, () => {
      this._apiCallGetPayments();
      this.groups.load();
    });
  };

  _apiCallGetPayments = async () => {
    const { accountId, selectedFromDate, selectedToDate } = this.state;
    const result = await this.callServer({
      operation: 'GET_DASHBOARD_PAYMENT_HISTORY',
      form: new Form()
        .text('accountNum', typedAccountNumber(withoutAll(accountId)))
        .text('fromDate', formatDate(selectedFromDate, SERVER_DATE_FORMAT))
        .text('toDate', formatDate(selectedToDate, SERVER_DATE_FORMAT)),
      failures: 'plain',
      latest: 'payments',
      onSuccess: (rows) => this.setState({ arrayStatements: Array.isArray(rows) ? rows : [] }),
    });
    if (result !== 'replaced') this.setState(({ arrayStatements = null }) => ({ arrayStatements }));
  };

  _changeTicks = (change: (groups: AccountGroup[]) => AccountGroup[]) =>
    this.setState(({ arrayOfGroupedAccount }) => ({ arrayOfGroupedAccount: change(arrayOfGroupedAccount) }));

  _toggleGroup = (groupId: string) => this._changeTicks((groups) => toggleGroup(groups, groupId));
  _toggleAccount = (accountId: string) => this._changeTicks((groups) => toggleAccount(groups, accountId));

  _onSubmit = () =>
    this.setState(choiceOf(tickedAccounts(this.state.arrayOfGroupedAccount).join(',')), this._apiCallGetPayments);

  _onCancel = () => {
    this._changeTicks(clearTicks);
    this.setState(choiceOf(''), this._apiCallGetPayments);
  };

  _renderDate = (name: keyof Dates, label: string) => (
    <View style={CommonStyles.container}>
      <DateField
        label={label}
        lists="on iOS"
        pattern={SERVER_DATE_FORMAT}
        value={this.state[name]}
        onSelect={(date) => this.setState((state) => ({ ...state, [name]: date }), this._apiCallGetPayments)}
      />
    </View>
  );

  _renderFilters() {
    return (
      <>
        <View style={styles.band}>
          <View style={[CommonStyles.column, styles.choice]}>
            <AccountChoice
              groups={this.state.arrayOfGroupedAccount}
              needs={this.groups}
              value={this.state.finalTopAccountValue}
              onSearch={(text) => this.setState({ accountId: text, finalTopAccountValue: text, lastSearch: text })}
              lastSearch={this.state.lastSearch}
              onToggleGroup={this._toggleGroup}
              onToggleAccount={this._toggleAccount}
              onSubmit={this._onSubmit}
              onCancel={this._onCancel}
            />
          </View>
        </View>
        <View style={[CommonStyles.column, styles.dates]}>
          {this._renderDate('selectedFromDate', Strings.from_date)}
          {this._renderDate('selectedToDate', Strings.to_date)}
        </View>
        <View style={styles.reset}>
          <RippleButton btnText={Strings.reset} btnClickEvent={this._loadDefault} marginTop={0} />
        </View>
      </>
    );
  }

  render() {
    const { arrayStatements } = this.state;
    return (
      <ScreenFrame screen={this} state={this.state} title={Strings.payments} scrolls={false} isWide>
        <FlatList
          data={arrayStatements ?? []}
          renderItem={renderPayment}
          keyboardShouldPersistTaps="handled"
          windowSize={5}
          ListHeaderComponent={this._renderFilters()}
          ListEmptyComponent={
            arrayStatements === undefined ? undefined : (
              <CardIsEmpty onRetry={arrayStatements ? undefined : this._apiCallGetPayments} />
            )
          }
        />
      </ScreenFrame>
    );
  }
}

const renderPayment = ({ item }: { item: PaymentRow }) => (
  <View style={[CommonStyles.column, styles.payment]}>
    <PaymentTile {...item} />
  </View>
);

const styles = createStyles(() => ({
  band: { backgroundColor: colorMainApp },
  choice: { paddingHorizontal: rem(16), paddingTop: rem(8), paddingBottom: rem(16) },
  dates: { flexDirection: 'row', gap: rem(12), padding: rem(16) },
  reset: { alignItems: 'center', paddingBottom: rem(16) },
  payment: { paddingHorizontal: rem(16), paddingBottom: rem(8) },
}));
