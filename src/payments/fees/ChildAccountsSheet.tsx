import { ScrollView, Text, View, type StyleProp, type TextStyle } from 'react-native';

import type { ChildAccount } from '../../app/replies/payments';
import { Strings } from '../../app/Strings';
import { ModalCard } from '../../ui/components/dialogs/ModalCard';
import { SheetHeader } from '../../ui/components/dialogs/SheetHeader';
import { shownAmount } from '../../ui/paying/AmountBox';
import { colorGreyLight } from '../../ui/theme/Colors';
import { CommonStyles } from '../../ui/theme/CommonStyles';
import { createStyles, rem } from '../../ui/theme/stylesheet';

type Props = { isVisible: boolean; accounts: ChildAccount[]; onCancel: () => void };

/** Each account's share of a connection's fee. */
export const ChildAccountsSheet = ({ isVisible, accounts, onCancel }: Props) => (
  <ModalCard isVisible={isVisible} label={Strings.payment_child_accounts} placement="bottom" onBackdropPress={onCancel}>
    <SheetHeader title={Strings.payment_child_accounts} onClose={onCancel} />
    <Row cells={[Strings.account_number, `${Strings.amount} (${Strings.omr})`]} style={CommonStyles.semiBoldText} />
    <ScrollView tabIndex={0} style={styles.list}>
      {accounts.map(({ acctId, balanceAmount }, i) => (
        <Row key={i} cells={[String(acctId), shownAmount(balanceAmount)]} style={CommonStyles.normalText} />
      ))}
    </ScrollView>
    <Text style={[CommonStyles.semiBoldText, styles.count]}>{`${Strings.total} : ${accounts.length}`}</Text>
  </ModalCard>
);

const Row = ({ cells, style }: { cells: string[]; style: StyleProp<TextStyle> }) => (
  <View style={styles.row}>
    {cells.map((cell, i) => (
      <Text key={i} style={style}>
        {cell}
      </Text>
    ))}
  </View>
);

const styles = createStyles(() => ({
  list: { flexGrow: 0, maxHeight: rem(350) },
  row: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: rem(16),
    paddingVertical: rem(12),
    borderBottomWidth: 1,
    borderColor: colorGreyLight,
  },
  count: { padding: rem(16), paddingBottom: rem(24), textAlign: 'center' },
}));
