import { lazy, Suspense } from 'react';
import { Pressable, Text, View } from 'react-native';

import { Strings } from '../../app/Strings';
import { UserManager } from '../../app/UserManager';
import { ChartLegend } from '../../ui/charts/ChartLegend';
import { Glyph } from '../../ui/components/icons/Glyph';
import { SelectField } from '../../ui/components/fields/SelectField';
import { colorMainApp, colorMainWhite } from '../../ui/theme/Colors';
import { createStyles, rem } from '../../ui/theme/stylesheet';
import type { ConsumptionChart, ConsumptionType } from './consumption';
import { CardIsEmpty, CardWaits, DashboardCard } from './DashboardCard';

const BarChart = lazy(async () => ({ default: (await import('../../ui/charts/BarChart')).BarChart }));

type Props = {
  type: ConsumptionType;
  onTypeChange: (type: ConsumptionType) => void;
  /** Missing until the reply is there; null when there is nothing to show. */
  chart?: ConsumptionChart | null;
  onAnalyse: () => void;
};

const HEIGHT = 250;

const types = () => [
  { title: Strings.monthly, id: 1 },
  { title: Strings.daily, id: 2 },
  { title: Strings.hourly, id: 3 },
];

/** How much water the chosen accounts used. */
export const ConsumptionCard = ({ type, onTypeChange, chart, onAnalyse }: Props) => (
  <DashboardCard title={Strings.unit_consumed_CAP} action={<AnalyseButton onPress={onAnalyse} />}>
    <SelectField
      label={Strings.select}
      hidesLabel
      items={types()}
      keyString="title"
      value={types()[type - 1].title}
      onSelect={({ id }) => onTypeChange(id)}
    />
    {chart === undefined && <CardWaits height={rem(HEIGHT)} />}
    {chart === null && <CardIsEmpty />}
    {chart && (
      <Suspense fallback={<CardWaits height={rem(HEIGHT)} />}>
        {chart.range !== '' && <Text style={styles.range}>{chart.range}</Text>}
        <BarChart categories={chart.categories} series={chart.series} height={rem(HEIGHT)} showsEndFirst />
        <ChartLegend entries={chart.series} />
      </Suspense>
    )}
  </DashboardCard>
);

const AnalyseButton = ({ onPress }: { onPress: () => void }) => (
  <Pressable role="button" onPress={onPress} style={({ pressed }) => [styles.touch, pressed && styles.pressed]}>
    <View style={styles.button}>
      <Glyph name="water-drop" size={rem(14)} color={colorMainWhite} />
      <Text style={styles.buttonText}>{Strings.understand_usage.trim()}</Text>
      <Glyph name="arrow-forward" size={rem(14)} color={colorMainWhite} style={UserManager.getIconRotation()} />
    </View>
  </Pressable>
);

const styles = createStyles(({ fontRegular, fontSemiBold }) => ({
  touch: { flexShrink: 1, minHeight: 44, justifyContent: 'center' },
  pressed: { opacity: 0.7 },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rem(5),
    paddingHorizontal: rem(10),
    paddingVertical: rem(7),
    borderRadius: rem(16),
    backgroundColor: colorMainApp,
  },
  buttonText: { flexShrink: 1, fontSize: rem(11), color: colorMainWhite, fontFamily: fontSemiBold },
  range: {
    alignSelf: 'center',
    paddingHorizontal: rem(10),
    paddingVertical: rem(4),
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: colorMainApp,
    borderRadius: rem(5),
    fontSize: rem(12),
    color: colorMainApp,
    fontFamily: fontRegular,
  },
}));
