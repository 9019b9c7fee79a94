/*
 * Draws the top section of an account's payment screen: the holder, both account numbers and the
 * last payment, with the caller's `children` below them. `holderName` picks the name, which
 * `AccountHeader` then shows or masks as the caller decides. It keeps no state, so everything
 * follows from the props.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { textOf } from '@/app/helpers/JsonHelpers';
import { maskName } from '@/app/helpers/masks';
import type { OutstandingInfo } from '@/app/replies/bills';
import { UserManager } from '@/app/session/UserManager';
import { Strings } from '@/app/texts/Strings';
import { PREPAID_SERVICE } from '@/shared/bills/accountLookup';
import { formatBillDate } from '@/shared/bills/bill';
import { NO_AMOUNT, shownAmount } from '@/shared/paying/AmountBox';
import { Fact, Facts } from '@/ui/components/content/Facts';
import { Section } from '@/ui/components/content/Section';
import { Text } from '@/ui/components/Text';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

/**
 * The first name that isn't empty wins. In a right-to-left language `customerNamePrim` goes before
 * `customerNameAlt`, otherwise after it. The alternative is trimmed, so one of blanks only falls
 * through: with '  ' and 'Salim' the result is 'Salim'.
 */
const holderName = ({ customerName, customerNamePrim, customerNameAlt }: Partial<OutstandingInfo>) =>
  textOf(customerName) ||
  (UserManager.isLangRTL() && textOf(customerNamePrim)) ||
  textOf(customerNameAlt).trim() ||
  textOf(customerNamePrim);

/**
 * Any field of `account` may be missing. `showsName` should be true only where the viewer may read
 * the full name, as it alone switches the mask off.
 */
type Props = { account: Partial<OutstandingInfo>; showsName: boolean; isPrepaid: boolean; children: ReactNode };

/** Whose account it is, and what was last paid. */
export function AccountHeader({ account, showsName, isPrepaid, children }: Props) {
  const name = holderName(account);
  return (
    <Section>
      <View style={styles.facts}>
        <Facts>
          <Fact label={Strings.account_holder}>
            <Text style={CommonStyles.semiBoldText}>{showsName ? name : maskName(name)}</Text>
          </Fact>
        </Facts>
        <Facts>
          <Fact label={Strings.new_account_no} value={account.accountId} />
          <Fact label={Strings.old_account_no} value={account.legencyID} />
        </Facts>
        <Facts>
          <Fact label={Strings.last_payment_amount} value={shownAmount(account.lastPaymentAmount)} />
          <Fact label={Strings.last_payment_date} value={formatBillDate(account.lastPaymentDate) || NO_AMOUNT} />
        </Facts>
        {isPrepaid && (
          <Facts>
            <Fact label={Strings.service_type} value={PREPAID_SERVICE} />
          </Facts>
        )}
      </View>
      {children}
    </Section>
  );
}

// Each row of facts brings its own room above.
const styles = createStyles(() => ({ facts: { marginTop: -rem(12) } }));
