import type { ReactNode } from 'react';
import { View } from 'react-native';

import { Strings, type TextKey } from '@/app/texts/Strings';
import { Text } from '@/ui/components/Text';
import { colorTextGreyDark, colorTextHeavy } from '@/ui/theme/Colors';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import type { Names } from './names';

type NameRow = [title: TextKey, name: keyof Names][];

const fullNameRow: NameRow = [
  ['full_english_name', 'fullNameEn'],
  ['full_ar_name', 'fullNameAr'],
];
const partRows: NameRow[] = [
  [
    ['first_name_en', 'firstNameEn'],
    ['first_name_ar', 'firstNameAr'],
  ],
  [
    ['sec_name_en', 'secondNameEn'],
    ['sec_name_ar', 'secondNameAr'],
  ],
  [
    ['th_name_en', 'thirdNameEn'],
    ['th_name_ar', 'thirdNameAr'],
  ],
  [
    ['family_name_en', 'familyNameEn'],
    ['family_name_ar', 'familyNameAr'],
  ],
];

type Props = {
  names: Names;
  /** Takes the place of the two full names, for somebody who may change them. */
  fullNames?: ReactNode;
};

/** A person's names in both languages, side by side. */
export function BilingualNames({ names, fullNames }: Props) {
  const draw = (row: NameRow) => (
    <DetailRow key={row[0][0]} details={row.map(([title, name]) => ({ title: Strings[title], value: names[name] }))} />
  );
  return (
    <View style={styles.rows}>
      {fullNames ?? draw(fullNameRow)}
      {partRows.map(draw)}
    </View>
  );
}

type Detail = { title: string; value: string; after?: ReactNode };

/** Read-only details beside each other, each under its title. */
export function DetailRow({ details }: { details: Detail[] }) {
  return (
    <View style={styles.row}>
      {details.map(({ title, value, after }) => (
        <View key={title} style={styles.detail}>
          <Text style={styles.title}>{title}</Text>
          <Text style={styles.value}>{value}</Text>
          {after}
        </View>
      ))}
    </View>
  );
}

const styles = createStyles(({ fontRegular, fontSemiBold }) => ({
  rows: { gap: rem(14) },
  row: { flexDirection: 'row', gap: rem(16) },
  detail: { flex: 1, gap: rem(3) },
  title: { fontSize: rem(12), color: colorTextGreyDark, fontFamily: fontRegular },
  value: { fontSize: rem(14), color: colorTextHeavy, fontFamily: fontSemiBold },
}));
