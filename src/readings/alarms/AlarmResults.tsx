import { View } from 'react-native';

import { convertDateFromSpecificFormat } from '@/app/helpers/DateFormatter';
import type { LeakAlarmRow } from '@/app/replies/readings';
import { byLanguage } from '@/app/texts/byLanguage';
import { Strings } from '@/app/texts/Strings';
import { FactGrid } from '@/readings/FactGrid';
import { CardIsEmpty } from '@/ui/components/content/Card';
import { Text } from '@/ui/components/Text';
import { colorLightestGrey, colorMainWhite, colorTextBoxGrey, tableHeaderBlueColor } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

// Keeps the day before its time in an Arabic line too.
const LEFT_TO_RIGHT = '\u200e';

const timeOf = ({ MessageDateTime }: LeakAlarmRow) =>
  LEFT_TO_RIGHT + convertDateFromSpecificFormat(MessageDateTime, 'MM/DD/YYYY hh:mm:ss a', 'DD-MM-YYYY hh:mm:ss a');

/** Without `rows` nothing has been searched yet. */
export const AlarmResults = ({ rows }: { rows?: LeakAlarmRow[] }) => (
  <View style={styles.box}>
    <Text role="heading" aria-level={2} style={[CommonStyles.semiBoldText, styles.title]}>
      {Strings.results}
    </Text>
    {rows?.length === 0 && <CardIsEmpty />}
    <View role="list">
      {rows?.map((row, i) => (
        <View key={i} role="listitem" accessible style={[styles.row, i % 2 === 0 && styles.shaded]}>
          <FactGrid
            columns={2}
            facts={[
              ['service_point', row.ServicePoint],
              ['account_no', row.LegacyID],
              ['badge_number', row.BadgeNumber],
              ['service_type', byLanguage(row.ServiceTypeEn, row.ServiceTypeAr)],
              ['alert_description', row.AlertDesc],
              ['message_date_time', timeOf(row)],
            ]}
          />
        </View>
      ))}
    </View>
  </View>
);

const styles = createStyles(() => ({
  box: { margin: rem(15), overflow: 'hidden', borderWidth: 1, borderColor: colorTextBoxGrey, borderRadius: rem(6) },
  title: { padding: rem(10), color: colorMainWhite, backgroundColor: tableHeaderBlueColor },
  row: { paddingVertical: rem(12), paddingStart: rem(10) },
  shaded: { backgroundColor: colorLightestGrey },
}));
