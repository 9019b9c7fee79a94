import { memo } from 'react';
import { View } from 'react-native';

import { Strings, type TextKey } from '@/app/texts/Strings';
import { Picture } from '@/ui/art/Picture';
import { Text } from '@/ui/components/Text';
import { colorMainWhite } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { Amount } from './Amount';
import { usageOfLastDays, type ConsumptionSeries } from './figures';

type Props = { days?: ConsumptionSeries | null; lastYear?: ConsumptionSeries | null };

/** What was used until yesterday. */
export const UsageCards = memo(function UsageCards({ days, lastYear }: Props) {
  const cards: [title: TextKey, series: Props['days'], days: number][] = [
    ['yesterday_usage', days, 1],
    ['lastweek_usage', days, 7],
    ['lastmonth_usage', days, 30],
    ['last365days_usage', lastYear?.slice(0, 1), 365],
  ];
  return (
    <View style={styles.cards}>
      {cards.map(([title, series, count]) => (
        <View key={title} accessible style={styles.card}>
          <Picture name="consumption_waves" width={rem(400)} height={rem(50)} style={styles.waves} />
          <Picture name="water_consumption" width={rem(60)} height={rem(60)} />
          <Text style={[CommonStyles.semiBoldText, styles.title]}>{Strings[title]}</Text>
          <Amount value={series?.length ? usageOfLastDays(series, count) : undefined} />
        </View>
      ))}
    </View>
  );
});

const styles = createStyles(() => ({
  cards: { flexDirection: 'row', flexWrap: 'wrap', gap: rem(12) },
  card: {
    flexGrow: 1,
    flexBasis: '40%',
    alignItems: 'center',
    gap: rem(4),
    padding: rem(8),
    paddingBottom: rem(44),
    overflow: 'hidden',
    borderRadius: rem(10),
    backgroundColor: colorMainWhite,
  },
  waves: { position: 'absolute', bottom: 0, start: 0 },
  title: { flexGrow: 1, textAlign: 'center' },
}));
