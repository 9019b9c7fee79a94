import { useState } from 'react';
import { View } from 'react-native';

import { textOf } from '@/app/helpers/JsonHelpers';
import type { Caller } from '@/app/navigation/MyNavigation';
import { Strings } from '@/app/texts/Strings';
import type { BillHistoryRow } from '@/shared/bills/bill';
import { viewBill } from '@/shared/bills/billLists';
import { BillTable, shownMonthOf } from '@/shared/bills/BillTable';
import { CheckBoxWithLabel } from '@/ui/components/fields/CheckBoxWithLabel';
import { FieldGroup } from '@/ui/components/fields/FieldGroup';
import { FieldLabel } from '@/ui/components/fields/FieldLabel';
import { colorMainWhite } from '@/ui/theme/Colors';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { billFields } from './bills';

type Choice = {
  /** The ids of the ticked bills, in the order of the table. */
  value: string[];
  onChange: (ids: string[]) => void;
  /** How many months the table is about; some may have no bill. */
  months: number;
  locked?: boolean;
};

type Props = { caller: Caller; bills: BillHistoryRow[] } & (Choice | { value?: undefined });

/** The latest bills of an account, each of which can be opened. With a value, they can be ticked too. */
export function BillHistory(props: Props) {
  const { caller, bills } = props;
  const gaps = useState<boolean>();
  return (
    <View>
      {props.value ? (
        <FieldLabel text={Strings.bill_history} isMandatory={!props.locked} />
      ) : (
        <FieldLabel text={Strings.view_bill_history.toUpperCase()} />
      )}
      <FieldGroup field={billFields.ticked} value={props.value?.join()} style={styles.table}>
        <BillTable
          entries={bills}
          actionsTitle={Strings.view_bill}
          actions={[{ glyph: 'visibility', label: Strings.view_bill, onPress: (bill) => viewBill(caller, bill) }]}
          ticks={props.value && ticksOf(bills, props, gaps)}
        />
      </FieldGroup>
    </View>
  );
}

/** Only the box of all ticks the months without a bill, and it stays empty until a box is used. */
function ticksOf(
  bills: BillHistoryRow[],
  { value, onChange, months, locked }: Choice,
  [areGapsTicked, tickGaps]: [boolean | undefined, (isOn: boolean) => void],
) {
  const ids = bills.map(({ BillId }) => textOf(BillId));
  const hasGaps = ids.length < months;
  const areAllTicked = (hasGaps ? areGapsTicked : areGapsTicked !== undefined) && ids.every((id) => value.includes(id));
  const toggle = (flipped: string) => {
    tickGaps(areGapsTicked ?? false);
    onChange(ids.filter((id) => value.includes(id) !== (id === flipped)));
  };
  return {
    ofAll: (
      <CheckBoxWithLabel
        accessibilityLabel={Strings.select_all}
        isOn={areAllTicked}
        RadioDisabled={locked || ids.length === 0}
        checkBoxcolor={colorMainWhite}
        additionalStyle={styles.box}
        onCheckChange={() => {
          tickGaps(!areAllTicked);
          onChange(areAllTicked ? [] : ids);
        }}
      />
    ),
    of: (bill: BillHistoryRow) => (
      <CheckBoxWithLabel
        accessibilityLabel={shownMonthOf(bill)}
        isOn={value.includes(textOf(bill.BillId))}
        RadioDisabled={locked}
        additionalStyle={styles.box}
        onCheckChange={() => toggle(textOf(bill.BillId))}
      />
    ),
  };
}

const styles = createStyles(() => ({
  table: { overflow: 'hidden', borderTopStartRadius: rem(6), borderTopEndRadius: rem(6) },
  box: { paddingStart: rem(6) },
}));
