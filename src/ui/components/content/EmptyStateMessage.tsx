import { View } from 'react-native';

import { Glyph } from '@/ui/components/icons/Glyph';
import { Text } from '@/ui/components/Text';
import { colorTextNormal } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { Margins } from '@/ui/theme/Margins';
import { createStyles } from '@/ui/theme/stylesheet';

type Props = { msg: string; iconName?: 'database' | 'search' };

/** Stands in place of an empty list. */
export function EmptyStateMessage({ msg, iconName = 'database' }: Props) {
  return (
    <View style={[Margins.marginTop40, styles.column]}>
      <Glyph name={iconName} size={20} color={colorTextNormal} />
      <Text style={[CommonStyles.normalText, Margins.marginTop15, styles.text]}>{msg}</Text>
    </View>
  );
}

const styles = createStyles(() => ({
  column: { padding: 30, alignItems: 'center', justifyContent: 'center' },
  text: { textAlign: 'center' },
}));
