import { FlatList, View, type StyleProp, type TextStyle } from 'react-native';

import { roundToThirdDecimal } from '@/app/helpers/CommonUtils';
import type { PaymentRow } from '@/app/replies/dashboard';
import { Form } from '@/app/server/Form';
import { Strings } from '@/app/texts/Strings';
import { EmptyStateMessage } from '@/ui/components/content/EmptyStateMessage';
import { NotLoaded } from '@/ui/components/content/NotLoaded';
import { Text } from '@/ui/components/Text';
import { dialogState, Screen, type DialogState } from '@/ui/screen/Screen';
import { ScreenFrame } from '@/ui/screen/ScreenFrame';
import { colorTextBlack, colorTextBoxGrey, colorTextHeavy, tableHeaderBlueColor } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

/** The list is missing until it has arrived. */
type State = { arrayTransactionHistory?: PaymentRow[] };

const WIDTHS = ['28%', '25%', '22%', '25%'] as const;

/** Every payment that the customer has made, in the server's order. */
export class TransactionHistoryScreen extends Screen<object, State> {
  state: State & DialogState = { ...dialogState };

  componentDidMount() {
    this._apiCallTransactionHistory();
  }

  _apiCallTransactionHistory = () =>
    this.callServer({
      operation: 'GET_TRANSACTION_HISTORY',
      form: new Form().text('accountNumber', ''),
      failures: 'plain',
      onSuccess: (rows) => this.setState({ arrayTransactionHistory: Array.isArray(rows) ? rows : [] }),
    });

  _renderNone() {
    if (this.state.isLoading) return null;
    if (!this.state.arrayTransactionHistory) return <NotLoaded onRetry={this._apiCallTransactionHistory} />;
    return <EmptyStateMessage msg={Strings.err_msg_empty_transaction} />;
  }

  render() {
    const { account_number, payment_id, amount, omr, payment_date } = Strings;
    const rows = this.state.arrayTransactionHistory;
    return (
      <ScreenFrame
        screen={this}
        state={this.state}
        title={Strings.transaction_history}
        header={{ lastIcon: undefined }}
        scrolls={false}
      >
        <View style={[styles.row, styles.header]}>
          {[account_number, payment_id, `${amount}\n(${omr})`, payment_date].map((title, column) =>
            cell(column, title, CommonStyles.tableHeadingBoldText),
          )}
        </View>
        {rows?.length ? (
          <FlatList role="list" tabIndex={0} data={rows} initialNumToRender={20} renderItem={renderPayment} />
        ) : (
          this._renderNone()
        )}
      </ScreenFrame>
    );
  }
}

const cell = (column: number, text: string, style: StyleProp<TextStyle>) => (
  <Text key={column} style={[style, styles.cell, { width: WIDTHS[column] }]}>
    {text}
  </Text>
);

const renderPayment = ({ item }: { item: PaymentRow }) => (
  <View role="listitem" style={[styles.row, styles.divided]}>
    {cell(0, item.AccountNum, CommonStyles.normalText)}
    {cell(1, item.PaymentID, CommonStyles.normalText)}
    {cell(2, roundToThirdDecimal(item.PaymentAmount), [CommonStyles.semiBoldText, { color: colorTextBlack }])}
    {cell(3, item.PaymentDate, [CommonStyles.normalText, { color: colorTextHeavy }])}
  </View>
);

const styles = createStyles(() => ({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: rem(44), paddingVertical: rem(4) },
  header: { marginTop: rem(10), backgroundColor: tableHeaderBlueColor },
  divided: { borderBottomWidth: rem(1), borderColor: colorTextBoxGrey },
  cell: { paddingHorizontal: rem(2), fontSize: rem(11), textAlign: 'center' },
}));
