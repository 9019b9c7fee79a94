/*
 * Draws one account of the pay-all list: a checkbox line with its name and number, and below it
 * the amount owed beside a field for another amount. The row keeps no state of its own. Taps and
 * typed text go up with the `due` it was given, and the outcome comes back as a new `due`. The
 * rules on amounts are in `dues.ts`, which leaves untouched rows as the same objects, so `memo`
 * can skip those rows as long as the callbacks stay the same too.
 */
import { memo } from 'react';
import { View } from 'react-native';

import { isPrepaid } from '@/accounts/groups/groupAccounts';
import { textOf } from '@/app/helpers/JsonHelpers';
import { NOT_KNOWN } from '@/app/helpers/masks';
import { Strings } from '@/app/texts/Strings';
import { Fact } from '@/ui/components/content/Facts';
import { ChoiceRow } from '@/ui/components/fields/ChoiceRow';
import { fieldStyles } from '@/ui/components/fields/fieldStyles';
import { TextField } from '@/ui/components/fields/TextField';
import { Glyph } from '@/ui/components/icons/Glyph';
import { Text } from '@/ui/components/Text';
import { colorErrorRed, colorMainApp, colorMainWhite, colorTextBoxGrey, colorTextGrey } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { amountField, isGreyedOut, onceLeft, type Due } from './dues';

/**
 * Both hand back the very object the row was given: `PayAllGroupsScreen` finds the row with `one
 * === due`, so a copy would match nothing.
 */
export type DueEvents = { onToggle: (due: Due) => void; onAmount: (due: Due, typed: string) => void };

/** An account of a group that can be paid in full or in part. */
export const DueRow = memo(function DueRow({ due, onToggle, onAmount }: DueEvents & { due: Due }) {
  // `totalOutstanding` gets no default, because undefined and null are drawn differently further
  // down.
  const { totalOutstanding, isSelected = false, paysPart = false, manualAmountToPay = '' } = due;
  // True as well while the amount is on its way or not available, since neither reaches the
  // smallest payment.
  const isDisabled = isGreyedOut(due);
  // The typed text as it will read once the field is left: "0.5" gives "0.500" and "0.0" gives "".
  // On blur it is reported only where it differs from the text on show.
  const settled = onceLeft(manualAmountToPay);
  // Both boxes carry this mark, and `paysPart` colours just one of them: the amount that will be
  // paid.
  const mark = (isOn: boolean) => (
    <Glyph name="check-circle" size={rem(16)} color={isOn ? colorMainApp : colorTextGrey} style={styles.mark} />
  );
  // Null puts a message in place of both boxes, while an amount still to come shows as "~". Unless
  // the row is selected and not prepaid, an empty read-only box keeps the field's place.
  return (
    <View role="group" aria-label={due.NewAccountNumber} aria-disabled={isDisabled} style={styles.card}>
      <ChoiceRow
        role="checkbox"
        name={due.NewAccountNumber}
        isOn={isSelected}
        isDisabled={isDisabled}
        color={colorMainApp}
        onPress={() => onToggle(due)}
        style={styles.account}
      >
        <Fact label={Strings.name}>
          <Text style={CommonStyles.semiBoldText}>{textOf(due.Name).trim() || NOT_KNOWN}</Text>
        </Fact>
        <Fact label={Strings.new_account_no} value={due.NewAccountNumber} share={1.2} />
      </ChoiceRow>

      {totalOutstanding === null ? (
        <Text style={[CommonStyles.normalText, styles.complaint]}>{Strings.err_msg_outstanding_not_available}</Text>
      ) : (
        <View style={[styles.amounts, isDisabled && styles.greyed]}>
          <Fact label={Strings.outstanding_amount} share={0.75}>
            <View style={[fieldStyles.box, styles.owed, !paysPart && styles.chosen]}>
              <Text style={CommonStyles.semiBoldText}>{`\u200e${totalOutstanding ?? '~'}`}</Text>
              {mark(!paysPart)}
            </View>
          </Fact>
          <Fact label={Strings.amount_to_pay} share={1.25}>
            {isSelected && !isPrepaid(due) ? (
              <TextField
                field={amountField(due)}
                name={Strings.amount_to_pay}
                placeholder={Strings.pay_different_amount}
                keyboardType="decimal-pad"
                maxLength={10}
                value={manualAmountToPay}
                onTextChange={(text) => onAmount(due, text)}
                onBlur={() => settled !== manualAmountToPay && onAmount(due, settled)}
                boxStyle={[styles.wide, paysPart && styles.chosen]}
                inputStyle={styles.input}
                after={mark(paysPart)}
              />
            ) : (
              <View style={[fieldStyles.box, fieldStyles.readOnly, styles.wide]} />
            )}
          </Fact>
        </View>
      )}
    </View>
  );
});

/**
 * `chosen` changes just the border colour and has to follow the box style in an array, as the
 * later style wins.
 */
const styles = createStyles(() => ({
  card: {
    gap: rem(8),
    marginHorizontal: rem(12),
    marginBottom: rem(10),
    padding: rem(10),
    borderWidth: 1,
    borderColor: colorTextBoxGrey,
    borderRadius: rem(10),
    backgroundColor: colorMainWhite,
  },
  account: { gap: rem(10) },
  greyed: { opacity: 0.3 },
  amounts: { flexDirection: 'row', alignItems: 'flex-end', gap: rem(8) },
  wide: { alignSelf: 'stretch' },
  owed: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingStart: rem(8),
  },
  chosen: { borderColor: colorMainApp },
  input: { fontSize: rem(12), paddingStart: rem(8), paddingEnd: 0 },
  mark: { marginHorizontal: rem(5) },
  complaint: { color: colorErrorRed },
}));
