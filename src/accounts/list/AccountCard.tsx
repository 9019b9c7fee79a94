/*
 * Draws the face of an account in the list: a column of amounts, and beside it the account
 * numbers, two arrows for the panels and a line about the month. The card keeps no state; figures
 * and the open side come in as props, and presses go out through onAction and onPanel. The amount
 * owed has three states that steer the card: undefined while it is awaited, null when it can't be
 * had, otherwise the amount. Rials shows them as a spinner, "~" or the number, and MonthLine can
 * put the null case into words.
 */
import { ActivityIndicator, Pressable, View } from 'react-native';

import { hasNoBill, isPrepaid } from '@/accounts/groups/groupAccounts';
import { textOf } from '@/app/helpers/JsonHelpers';
import type { GroupAccountRow } from '@/app/replies/groups';
import { UserManager } from '@/app/session/UserManager';
import { byLanguage } from '@/app/texts/byLanguage';
import { Strings } from '@/app/texts/Strings';
import { NO_AMOUNT, shownAmount } from '@/shared/paying/AmountBox';
import { AppButton } from '@/ui/components/buttons/AppButton';
import { Fact } from '@/ui/components/content/Facts';
import { Glyph } from '@/ui/components/icons/Glyph';
import { Text } from '@/ui/components/Text';
import { colorErrorRed, colorMainApp, colorMainWhite, colorTextBoxGrey, lightGreenDivider } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import type { Figures } from './GroupBrowser';
import type { Side } from './SwipeRow';

type Props = {
  account: GroupAccountRow;
  /**
   * Missing figures count as an empty object, so the amounts start as spinners. The credit has
   * three states too: undefined spins, null ends the spinner but leaves out the line in m3, and a
   * record, even an empty one, shows both lines.
   */
  figures?: Figures;
  openSide?: Side;
  /**
   * Called without a side to close the open panel.
   */
  onPanel: (side?: Side) => void;
  onAction: (action: 'top_up' | 'pay_now') => void;
};

/** What an account owes, beside its numbers and its month. */
export function AccountCard({ account, figures: { owed, credit } = {}, openSide, onPanel, onAction }: Props) {
  const button = (action: 'top_up' | 'pay_now') => (
    <AppButton
      btnText={Strings[action]}
      btnClickEvent={() => onAction(action)}
      backgroundColor="transparent"
      customStyle={styles.button}
      customFontStyle={styles.buttonText}
    />
  );
  // The pay button needs an amount above zero. Number makes NaN of undefined and 0 of null, so it
  // is absent while the amount is awaited or unavailable, and also for "0" or "-2.5". The top-up
  // button waits for no figure.
  return (
    <View style={styles.card}>
      <View style={styles.amounts}>
        <Text style={styles.caption}>
          {isPrepaid(account) ? Strings.waster_water_fixed_charge_amt : Strings.outstanding_amount}
        </Text>
        <Rials amount={owed === null ? '~' : owed} />
        {isPrepaid(account) && (
          <>
            <View style={styles.credit}>
              <Text style={styles.caption}>{Strings.available_credit}</Text>
              <Rials amount={credit === undefined ? undefined : shownAmount(credit?.ExistingCurrency)} />
              {credit && <Text style={styles.caption}>{`\u200e${shownAmount(credit.ExistingCredit)} m3`}</Text>}
            </View>
            {button('top_up')}
          </>
        )}
        {Number(owed) > 0 && button('pay_now')}
      </View>

      <View style={styles.details}>
        <Fact share={0} label={Strings.new_account_no} value={account.NewAccountNumber} />
        <Fact share={0} label={Strings.old_account_no} value={account.OldAccountNumber} />
        <View style={styles.ruleRow}>
          <PanelArrow side="start" openSide={openSide} onPanel={onPanel} />
          <View style={styles.rule} />
          <PanelArrow side="end" openSide={openSide} onPanel={onPanel} />
        </View>
        <MonthLine account={account} isAvailable={owed !== null} />
      </View>
    </View>
  );
}

/**
 * The left-to-right mark keeps a sign and its digits in order within Arabic text.
 */
const Rials = ({ amount }: { amount?: string }) =>
  amount === undefined ? (
    <ActivityIndicator aria-label={Strings.please_wait} color={colorMainWhite} style={styles.spinner} />
  ) : (
    <>
      <Text style={styles.amount}>{`\u200e${amount}`}</Text>
      <Text style={styles.caption}>{Strings.omr}</Text>
    </>
  );

/**
 * isAvailable is false for a null amount but true while the amount is awaited, so no complaint
 * flashes up during loading.
 */
function MonthLine({ account, isAvailable }: { account: GroupAccountRow; isAvailable: boolean }) {
  const complaint = (text: string) => <Text style={[CommonStyles.normalText, styles.complaint]}>{text}</Text>;
  const fact = (label: string, value: string) => (
    <Fact share={0} label={label}>
      <Text style={CommonStyles.semiBoldText}>{value}</Text>
    </Fact>
  );
  // Prepaid accounts come first because they show their service type in place of a month charge.
  // Here the complaint is added below the fact, while for other accounts it replaces it.
  if (isPrepaid(account)) {
    return (
      <>
        {fact(Strings.service_type, byLanguage(account.ServiceType, Strings.prepaid))}
        {!isAvailable && complaint(Strings.err_msg_outstanding_not_available)}
      </>
    );
  }
  // Asked before the availability of the amount, so a month without a bill is named as such even
  // when the amount is missing too.
  if (hasNoBill(account)) return complaint(Strings.err_msg_no_bill_available_this_month);
  if (!isAvailable) return complaint(Strings.err_msg_outstanding_not_available);
  return fact(Strings.month_charge, `${textOf(account.MonthCharges) || NO_AMOUNT} ${Strings.omr}`);
}

/** Points at its panel while that is covered, and opens it for those who don't swipe. */
function PanelArrow({ side, openSide, onPanel }: Pick<Props, 'openSide' | 'onPanel'> & { side: Side }) {
  // Pressing the arrow of the open panel sends undefined and so closes it; pressing the other one
  // asks for its own side.
  const isOpen = side === openSide;
  // A closed end arrow points to the end, and once open it points back to the start; the start
  // arrow does the reverse. The glyph is drawn pointing right, so it is mirrored when it should
  // point to the end in a right-to-left language or to the start in a left-to-right one.
  const pointsToEnd = (side === 'end') !== isOpen;
  return (
    <Pressable
      role="button"
      aria-label={side === 'start' ? Strings.account_actions : Strings.bill_actions}
      aria-expanded={isOpen}
      onPress={() => onPanel(isOpen ? undefined : side)}
      style={[styles.arrow, { alignItems: `flex-${side}` }]}
    >
      <Glyph
        name="double-arrow-right"
        size={rem(20)}
        color={colorMainApp}
        style={pointsToEnd === UserManager.isLangRTL() && styles.turned}
      />
    </Pressable>
  );
}

/**
 * The arrows keep a press area of 44 by 44 around a smaller glyph, and the negative margins take
 * the spare room back. Where rem(24) is 24, the rule gets a margin of -20 and runs 20 into each
 * arrow, leaving 24 for the glyph. Its zIndex keeps it behind the arrows.
 */
const styles = createStyles(({ fontRegular, fontBold }) => ({
  card: { flexDirection: 'row', minHeight: rem(190), backgroundColor: colorMainWhite },
  amounts: {
    width: '35%',
    justifyContent: 'center',
    paddingHorizontal: rem(6),
    paddingVertical: rem(12),
    backgroundColor: colorMainApp,
    // Sets it off from the panel beside it.
    borderStartWidth: 1,
    borderColor: lightGreenDivider,
  },
  caption: { fontSize: rem(11), fontFamily: fontRegular, color: colorMainWhite, textAlign: 'center' },
  amount: { fontSize: rem(18), fontFamily: fontBold, color: colorMainWhite, textAlign: 'center' },
  spinner: { height: rem(42) },
  credit: {
    marginTop: rem(8),
    paddingVertical: rem(8),
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: lightGreenDivider,
  },
  button: {
    width: '100%',
    maxWidth: rem(130),
    height: rem(32),
    paddingHorizontal: rem(4),
    borderRadius: rem(16),
    borderWidth: 1,
    borderColor: colorMainWhite,
  },
  buttonText: { fontSize: rem(12) },
  details: { flex: 1, justifyContent: 'center', gap: rem(6), padding: rem(12) },
  ruleRow: { flexDirection: 'row', alignItems: 'center', marginVertical: -rem(10) },
  rule: { flex: 1, height: 1, marginHorizontal: rem(24) - 44, backgroundColor: colorTextBoxGrey, zIndex: -1 },
  arrow: { width: 44, height: 44, justifyContent: 'center' },
  turned: { transform: [{ scaleX: -1 }] },
  complaint: { fontSize: rem(12), color: colorErrorRed },
}));
