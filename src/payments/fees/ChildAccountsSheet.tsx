import { ScrollView } from 'react-native';

import type { ChildAccount } from '@/app/replies/payments';
import { Strings } from '@/app/texts/Strings';
import { shownAmount } from '@/shared/paying/AmountBox';
import { TextTable } from '@/ui/components/content/TextTable';
import { ModalCard } from '@/ui/components/dialogs/ModalCard';
import { SheetHeader } from '@/ui/components/dialogs/SheetHeader';
import { Text } from '@/ui/components/Text';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

type Props = { isVisible: boolean; accounts: ChildAccount[]; onCancel: () => void };

/** Each account's share of a connection's fee. */
export const ChildAccountsSheet = ({ isVisible, accounts, onCancel }: Props) => (
  <ModalCard isVisible={isVisible} label={Strings.payment_child_accounts} placement="bottom" onBackdropPress={onCancel}>
    <SheetHeader title={Strings.payment_child_accounts} onClose={onCancel} />
    <ScrollView tabIndex={0} style={styles.list}>
      <TextTable
        label={Strings.payment_child_accounts}
        titles={[Strings.account_number, `${Strings.amount} (${Strings.omr})`]}
        rows={accounts.map(({ acctId, balanceAmount }) => [acctId, shownAmount(balanceAmount)])}
      />
    </ScrollView>
    <Text style={[CommonStyles.semiBoldText, styles.count]}>{`${Strings.total} : ${accounts.length}`}</Text>
  </ModalCard>
);

const styles = createStyles(() => ({
  list: { flexGrow: 0, maxHeight: rem(350), margin: rem(12), marginBottom: 0 },
  count: { padding: rem(16), paddingBottom: rem(24), textAlign: 'center' },
}));
