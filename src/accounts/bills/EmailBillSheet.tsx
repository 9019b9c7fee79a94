import { View } from 'react-native';

import { latin } from '@/app/texts/latin';
import { Strings } from '@/app/texts/Strings';
import type { BillHistoryRow } from '@/shared/bills/bill';
import { shownMonthOf } from '@/shared/bills/BillTable';
import { RippleButton } from '@/ui/components/buttons/RippleButton';
import { ModalCard } from '@/ui/components/dialogs/ModalCard';
import { SheetHeader } from '@/ui/components/dialogs/SheetHeader';
import { Text } from '@/ui/components/Text';
import { colorMainBlue, redThemeColor } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

type Props = {
  isVisible: boolean;
  selectedBillForEmail?: BillHistoryRow;
  emailId: string;
  onOkClick: (bill: BillHistoryRow) => void;
  onBackdropPress: () => void;
};

/** Says which bill goes to which address, before it is sent. */
export function EmailBillSheet({ isVisible, selectedBillForEmail: bill, emailId, onOkClick, onBackdropPress }: Props) {
  return (
    <ModalCard isVisible={isVisible} label={Strings.email_bill} placement="bottom" onBackdropPress={onBackdropPress}>
      <SheetHeader title={Strings.email_bill} onClose={onBackdropPress} />
      {bill && (
        <View style={styles.content}>
          <Text style={[CommonStyles.normalText, styles.text]}>
            {Strings.email_bill_msg_1} <Text style={[CommonStyles.semiBoldText, styles.address]}>{latin(emailId)}</Text>
          </Text>
          <Text style={[CommonStyles.semiBoldText, styles.text, styles.details]}>{`${Strings.bill_details}: `}</Text>
          <Text style={[CommonStyles.semiBoldText, styles.text, styles.bill]}>
            {[Strings.water_bill, Strings.of_account, bill.NewAccountNo, Strings.for, shownMonthOf(bill)].join(' ')}
          </Text>
          <RippleButton btnText={Strings.confirm} marginTop="25rem" btnClickEvent={() => onOkClick(bill)} />
        </View>
      )}
    </ModalCard>
  );
}

const styles = createStyles(() => ({
  content: { alignItems: 'center', padding: rem(20) },
  text: { textAlign: 'center' },
  address: { color: colorMainBlue },
  details: { marginTop: rem(15) },
  bill: { color: redThemeColor },
}));
