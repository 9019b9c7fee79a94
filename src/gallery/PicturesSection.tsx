import { View } from 'react-native';

import { Drawing } from '@/ui/art/Drawing';
import { Picture, type PictureName } from '@/ui/art/Picture';
import { pictures } from '@/ui/art/pictures';
import { startPictures } from '@/ui/art/startPictures';
import { Text } from '@/ui/components/Text';
import { colorRippleBlue, colorRippleMainApp, colorTextBlack } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { FontSizes } from '@/ui/theme/FontSizes';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { Example } from './Example';

const names = Object.keys(pictures) as PictureName[];
const breakable = (name: string) => name.replaceAll('_', '_\u200b');

export function PicturesSection() {
  return (
    <>
      <Example name="Drawing of startPictures">
        <View style={[styles.pictures, styles.tinted]}>
          {Object.entries(startPictures).map(([name, svg]) => (
            <View key={name} style={styles.picture}>
              <Drawing svg={svg} width={rem(100)} height={rem(80)} />
              <Text style={[CommonStyles.normalText, FontSizes.fontSize10, styles.name]}>{breakable(name)}</Text>
            </View>
          ))}
        </View>
      </Example>
      <Example name="Picture">
        <View style={styles.pictures}>
          {names.map((name) => (
            <View key={name} style={styles.picture}>
              <Picture name={name} width={rem(64)} height={rem(64)} />
              <Text style={[CommonStyles.normalText, FontSizes.fontSize10, styles.name]}>{breakable(name)}</Text>
            </View>
          ))}
        </View>
      </Example>
      <Example name="Picture in another colour">
        <Picture name="ic_dash_option_new_connection" width={rem(40)} height={rem(40)} color={colorRippleBlue} />
      </Example>
    </>
  );
}

const styles = createStyles(() => ({
  pictures: { flexDirection: 'row', flexWrap: 'wrap', gap: rem(8) },
  tinted: { backgroundColor: colorRippleMainApp, padding: rem(8) },
  picture: { width: rem(100), alignItems: 'center', gap: rem(4), paddingVertical: rem(6) },
  name: { color: colorTextBlack, textAlign: 'center' },
}));
