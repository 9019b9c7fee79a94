import { memo, useState } from 'react';
import { View } from 'react-native';

import { Strings } from '@/app/texts/Strings';
import { Picture } from '@/ui/art/Picture';
import { Card, CardIsEmpty, CardWaits } from '@/ui/components/content/Card';
import { Text } from '@/ui/components/Text';
import { colorMainApp, colorTextBoxGrey } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import {
  isBelowMean,
  sixMonthMean,
  usageOfLastDays,
  usageOfMonth,
  usageOfPreviousMonth,
  type ConsumptionSeries,
  type TankSettings,
} from './figures';
import { MonthBox, PeriodBoxes, YearBox } from './PeriodBoxes';
import { Tanks } from './Tanks';
import type { YearProps } from './YearlyMonthAnalysis';

type Props = YearProps & {
  settings: TankSettings;
  lastMonths: ConsumptionSeries;
  days?: ConsumptionSeries | null;
};

/** The last bill, the six-month mean and a chosen month as tanks of water. */
export const TankAnalysis = memo(function TankAnalysis(props: Props) {
  const { settings, lastMonths, days, months, onRetry, year, onYearChange } = props;
  const [month, setMonth] = useState(0);
  const mean = sixMonthMean(lastMonths);
  const chosen = months?.length ? usageOfMonth(months, { year, month }) : undefined;
  const heading = [CommonStyles.semiBoldText, styles.centred];
  return (
    <Card title={Strings.tank_analysis}>
      <Text style={heading}>{Strings.current_moth_usage}</Text>
      <Tanks cubicMetres={usageOfPreviousMonth(lastMonths)} settings={settings} />
      <Comparison
        title={Strings.comprasion_current_6month}
        usage={days?.length ? usageOfLastDays(days, 30) : undefined}
        mean={mean}
      />

      <Text style={heading}>{Strings.six_month_usage}</Text>
      <Tanks cubicMetres={mean} settings={settings} />
      <Comparison title={Strings.comparision_average} usage={chosen} mean={mean} />

      <PeriodBoxes>
        <MonthBox hidesLabel label={Strings.select_month} value={month} onChange={setMonth} />
        <YearBox hidesLabel label={Strings.select_year} value={year} onChange={onYearChange} />
      </PeriodBoxes>
      {!!months?.length && <Tanks cubicMetres={chosen} settings={settings} />}
      {!months?.length && (months === undefined ? <CardWaits height={rem(120)} /> : <CardIsEmpty onRetry={onRetry} />)}
    </Card>
  );
});

function Comparison({ title, usage, mean }: { title: string; usage?: number; mean: number }) {
  const isGood = usage !== undefined && isBelowMean(usage, mean);
  return (
    <View style={styles.comparison}>
      <View style={styles.line} />
      <Text style={[CommonStyles.semiBoldText, styles.centred, styles.title]}>{title}</Text>
      <View style={styles.line} />
      {usage !== undefined && (
        <>
          <Picture
            name={isGood ? 'happyfacesmiley' : 'sadFaceimage'}
            label={isGood ? Strings.usage_below_average : Strings.usage_not_below_average}
            width={rem(55)}
            height={rem(55)}
          />
          <View style={styles.line} />
        </>
      )}
    </View>
  );
}

const styles = createStyles(() => ({
  centred: { textAlign: 'center' },
  comparison: { flexDirection: 'row', alignItems: 'center', minHeight: rem(55), marginVertical: rem(6) },
  line: { flexGrow: 1, minWidth: rem(8), height: 1, backgroundColor: colorTextBoxGrey },
  title: {
    flexShrink: 1,
    padding: rem(8),
    borderWidth: 1,
    borderColor: colorMainApp,
    borderRadius: rem(5),
    fontSize: rem(12),
  },
}));
