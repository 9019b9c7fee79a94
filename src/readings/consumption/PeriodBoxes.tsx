import dayjs from 'dayjs';
import type { ReactNode } from 'react';
import { useWindowDimensions, View } from 'react-native';

import { getMonthAndYearEnglishArabic } from '@/app/helpers/CommonUtils';
import { Strings } from '@/app/texts/Strings';
import { SelectField } from '@/ui/components/fields/SelectField';
import { createStyles, rem } from '@/ui/theme/stylesheet';

const YEARS_OFFERED = 3;

type Props = { label: string; hidesLabel?: boolean; value: number; onChange: (value: number) => void };

type Choice = { value: number; data: string };

/** Gives its longest choice, at the usual text size, this width. */
type BoxProps = Props & { title: string; width: number; items: Choice[] };

function Box({ value, onChange, items, width, ...select }: BoxProps) {
  const { fontScale } = useWindowDimensions();
  return (
    <View style={{ flexGrow: 1, flexBasis: rem(width) * fontScale }}>
      <SelectField
        {...select}
        items={items}
        keyString="data"
        value={items.find((item) => item.value === value)?.data}
        onSelect={(item) => onChange(item.value)}
      />
    </View>
  );
}

export function MonthBox(props: Props) {
  const nameOf = (month: number) => getMonthAndYearEnglishArabic(dayjs(new Date(2000, month)).format('MMMM'));
  const months = Array.from({ length: 12 }, (_, value) => ({ value, data: nameOf(value) }));
  return <Box {...props} title={Strings.select_month} width={115} items={months} />;
}

export function YearBox(props: Props) {
  const years = Array.from({ length: YEARS_OFFERED }, (_, i) => dayjs().year() - i);
  return (
    <Box
      {...props}
      title={Strings.select_year}
      width={80}
      items={years.map((value) => ({ value, data: String(value) }))}
    />
  );
}

export const PeriodBoxes = ({ children }: { children: ReactNode }) => <View style={styles.row}>{children}</View>;

const styles = createStyles(() => ({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: rem(8) },
}));
