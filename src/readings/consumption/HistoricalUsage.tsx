import { memo } from 'react';
import { View } from 'react-native';

import { Strings, type TextKey } from '@/app/texts/Strings';
import { Picture, type PictureName } from '@/ui/art/Picture';
import { Card } from '@/ui/components/content/Card';
import { Text } from '@/ui/components/Text';
import {
  colorErrorRed,
  colorGreen,
  colorLightestBlue,
  colorLightestGrey,
  colorMainWhite,
  colorTextBlack,
  redThemeColor,
} from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { Amount } from './Amount';
import {
  consumptionRatio,
  levelOf,
  sixMonthMean,
  usageOfPreviousMonth,
  type AdviceLevel,
  type ConsumptionSeries,
  type Thresholds,
} from './figures';

type Advice = { name: TextKey; heading?: [TextKey, color: string]; text: TextKey; face: PictureName };

const advices: Record<AdviceLevel, Advice> = {
  over: {
    name: 'consumption_text',
    heading: ['alertText', colorErrorRed],
    text: 'current_cunsmption_average_greater50',
    face: 'sadFaceimage',
  },
  average: { name: 'average_text', text: 'current_cunsmption_average_above50', face: 'NormalHappyFace' },
  good: {
    name: 'good_text',
    heading: ['great_job', colorTextBlack],
    text: 'current_cunsmption_average_above20',
    face: 'happyfacesmiley',
  },
};

type Props = { months?: ConsumptionSeries | null; thresholds?: Thresholds };

/** The last bill against the six-month mean, and what to make of it. */
export const HistoricalUsage = memo(function HistoricalUsage({ months, thresholds }: Props) {
  const usage = months?.length ? { mean: sixMonthMean(months), billed: usageOfPreviousMonth(months) } : undefined;
  const ratio = usage?.billed === undefined ? undefined : consumptionRatio(usage.billed, usage.mean);
  const level = ratio === undefined ? undefined : levelOf(ratio, thresholds);
  const advice = level && advices[level];
  return (
    <Card title={Strings.historical_usage}>
      <Text style={CommonStyles.semiBoldText}>{Strings.six_month_consumption}</Text>
      <View accessible style={[styles.box, styles.mean]}>
        <Text style={CommonStyles.normalText}>{Strings.average}</Text>
        <Amount value={usage?.mean} style={styles.large} />
        <Text style={CommonStyles.normalText}>{Strings.per_month}</Text>
      </View>

      <Text style={CommonStyles.semiBoldText}>{Strings.current_month_consumption}</Text>
      <View style={[styles.box, styles.billed]}>
        <Picture name="consumption_waves" width={rem(640)} height={rem(80)} style={styles.waves} />
        <View style={styles.columns}>
          <View accessible style={styles.column}>
            <Text style={CommonStyles.normalText}>{Strings.average}</Text>
            <Amount value={usage?.billed} />
            {ratio !== undefined && <Text style={[CommonStyles.boldText, styles.ratio]}>{`${ratio}%`}</Text>}
            {advice && <Text style={[CommonStyles.semiBoldText, styles.level]}>{Strings[advice.name]}</Text>}
          </View>
          {advice && (
            <View accessible style={styles.column}>
              {advice.heading && (
                <Text style={[CommonStyles.boldText, { color: advice.heading[1] }]}>{Strings[advice.heading[0]]}</Text>
              )}
              <Text style={[CommonStyles.normalText, styles.advice]}>{Strings[advice.text]}</Text>
            </View>
          )}
        </View>
        <View style={styles.face}>{advice && <Picture name={advice.face} width={rem(90)} height={rem(90)} />}</View>
      </View>
    </Card>
  );
});

const styles = createStyles(() => ({
  box: { alignItems: 'center', padding: rem(12), overflow: 'hidden', borderRadius: rem(8) },
  mean: { marginBottom: rem(6), backgroundColor: colorLightestGrey },
  large: { fontSize: rem(26), color: redThemeColor },
  billed: { gap: rem(12), backgroundColor: colorLightestBlue },
  waves: { position: 'absolute', bottom: 0, start: 0 },
  columns: { flexDirection: 'row', alignSelf: 'stretch', gap: rem(10) },
  column: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: rem(4) },
  ratio: { fontSize: rem(19), color: colorGreen },
  level: {
    paddingHorizontal: rem(8),
    paddingVertical: rem(3),
    borderWidth: 1,
    borderColor: colorGreen,
    borderRadius: rem(5),
    backgroundColor: colorMainWhite,
    textAlign: 'center',
  },
  advice: { fontSize: rem(12), textAlign: 'center' },
  face: { minHeight: rem(50) },
}));
