import { Pressable } from 'react-native';

import { byLanguage } from '@/app/texts/byLanguage';
import { Strings } from '@/app/texts/Strings';
import { Picture } from '@/ui/art/Picture';
import { colorMainBlue } from '@/ui/theme/Colors';
import { createStyles, rem } from '@/ui/theme/stylesheet';

type Props = { isOpen: boolean; onPress: () => void };

export function CommentsTab({ isOpen, onPress }: Props) {
  return (
    <Pressable
      role="button"
      aria-label={isOpen ? Strings.close : Strings.comments}
      onPress={onPress}
      hitSlop={{ left: 14, right: 14 }}
      style={({ pressed }) => [styles.tab, pressed && styles.pressed]}
    >
      <Picture name={byLanguage('ic_comments', 'ic_comments_ar')} width={rem(30)} height={rem(100)} />
    </Pressable>
  );
}

const styles = createStyles(() => ({
  tab: { width: rem(30), height: rem(100) },
  pressed: { backgroundColor: colorMainBlue },
}));
