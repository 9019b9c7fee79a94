import type { ScheduleRow } from '@/app/replies/paymentPlan';
import { Strings } from '@/app/texts/Strings';
import { TextTable } from '@/ui/components/content/TextTable';
import { Text } from '@/ui/components/Text';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles } from '@/ui/theme/stylesheet';

import { twoDecimals } from './plan';

type Schedule = { rows: ScheduleRow[]; total: number };

/** Until it has come. */
export const noSchedule: Schedule = { rows: [], total: 0 };

/** The instalments month by month. */
export const ScheduleTable = ({ rows, total }: Schedule) => (
  <>
    <TextTable
      label={Strings.installment_amt_details}
      titles={[Strings.sl_no, Strings.months, Strings.installment_amount]}
      rows={rows.map(({ Sno, Month, Amount }) => [Sno, Month, twoDecimals(Amount)])}
    />
    <Text style={[CommonStyles.boldText, styles.total]}>{`${Strings.total} ${twoDecimals(total)}`}</Text>
  </>
);

const styles = createStyles(() => ({ total: { alignSelf: 'flex-end' } }));
