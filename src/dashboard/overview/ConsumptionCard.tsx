import { Pressable, View } from 'react-native';

import { UserManager } from '@/app/session/UserManager';
import { Strings } from '@/app/texts/Strings';
import { ConsumptionByPeriod, type PeriodProps } from '@/shared/consumption/ConsumptionByPeriod';
import { Card } from '@/ui/components/content/Card';
import { Glyph } from '@/ui/components/icons/Glyph';
import { Text } from '@/ui/components/Text';
import { colorMainApp, colorMainWhite } from '@/ui/theme/Colors';
import { createStyles, rem } from '@/ui/theme/stylesheet';

/** How much water the chosen accounts used. */
export const ConsumptionCard = ({ onAnalyse, ...period }: PeriodProps & { onAnalyse: () => void }) => (
  <Card title={Strings.unit_consumed_CAP} action={<AnalyseButton onPress={onAnalyse} />}>
    <ConsumptionByPeriod {...period} />
  </Card>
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

const styles = createStyles(({ fontSemiBold }) => ({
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
}));
