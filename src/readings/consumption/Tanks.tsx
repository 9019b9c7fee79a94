import { View } from 'react-native';

import { Strings } from '@/app/texts/Strings';
import { Picture } from '@/ui/art/Picture';
import { Text } from '@/ui/components/Text';
import { colorErrorRed } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { inTanks, UNKNOWN, type TankSettings } from './figures';

/** The gallons of the tank in the pictures, whatever the utility's tanks hold. */
const DRAWN_SIZE = 600;
const TANK = { width: 56, height: 70, highestWave: 60 };
/** More full tanks than these are counted in place of drawn. */
const MOST_DRAWN = 24;

const inGallons = (gallons: number | string) => `${gallons} ${Strings.gallons_mark}`;

/** An amount of water in gallons, and in the tanks that it would fill. */
export function Tanks({ cubicMetres, settings }: { cubicMetres?: number; settings: TankSettings }) {
  const { gallons, size, full, rest } = inTanks(cubicMetres ?? 0, settings);
  return (
    <View style={styles.amount}>
      <Text style={[CommonStyles.boldText, styles.gallons]}>
        {inGallons(cubicMetres === undefined ? UNKNOWN : gallons)}
      </Text>
      <View aria-hidden style={styles.tanks}>
        {full > MOST_DRAWN ? (
          <Tank gallons={size} caption={`${full} × ${inGallons(size)}`} />
        ) : (
          Array.from({ length: full }, (_, i) => <Tank key={i} gallons={size} caption={inGallons(size)} />)
        )}
        {rest > 0 && <Tank gallons={rest} caption={inGallons(rest)} />}
        {!full && !rest && <Tank gallons={0} />}
      </View>
    </View>
  );
}

function Tank({ gallons, caption }: { gallons: number; caption?: string }) {
  const size = { width: rem(TANK.width), height: rem(TANK.height) };
  const wave = Math.min(Math.round((gallons / DRAWN_SIZE) * TANK.height), TANK.highestWave);
  const isFull = gallons === DRAWN_SIZE;
  return (
    <View style={styles.tank}>
      <View>
        {!isFull && wave > 0 && (
          <Picture name="wavehalffulfil" width={rem(50)} height={rem(wave)} style={styles.wave} />
        )}
        <Picture name={isFull ? 'fullWaterTankimage' : 'WaterconsumptionTank'} {...size} />
      </View>
      <Text style={[CommonStyles.normalText, styles.caption]}>{caption}</Text>
    </View>
  );
}

const styles = createStyles(() => ({
  amount: { gap: rem(8) },
  gallons: { fontSize: rem(20), color: colorErrorRed, textAlign: 'center' },
  tanks: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', rowGap: rem(8) },
  tank: { width: '25%', alignItems: 'center' },
  wave: { position: 'absolute', bottom: rem(2), start: rem(3) },
  caption: { fontSize: rem(10), textAlign: 'center' },
}));
