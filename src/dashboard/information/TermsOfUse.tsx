/*
 * Renders the terms of use as headed sections of ringed points. The table of sections holds only
 * text keys, and the wording comes from Strings at render. A key also decides the look of its
 * point, so renaming one can change the layout.
 */
import { View } from 'react-native';

import { UserManager } from '@/app/session/UserManager';
import { Strings } from '@/app/texts/Strings';
import { Text } from '@/ui/components/Text';
import { colorMainApp, colorTextHeavy, colorTextNormal } from '@/ui/theme/Colors';
import { createStyles, rem } from '@/ui/theme/stylesheet';

/**
 * Sections and points appear in the order given here. The constant assertion keeps the keys as
 * literal types, so the compiler can check each lookup in Strings.
 */
const sections = [
  {
    heading: 'terms_heading_1',
    points: [
      'terms_heading_1_title_1',
      'terms_heading_1_title_2',
      'terms_heading_1_title_3',
      'terms_heading_1_title_4',
    ],
  },
  {
    heading: 'terms_heading_2',
    points: [
      'terms_heading_2_title_1',
      'terms_heading_2_title_2',
      'terms_heading_2_title_3',
      'terms_heading_2_title_3_sub_1',
      'terms_heading_2_title_3_sub_2',
      'terms_heading_2_title_3_sub_3',
      'terms_heading_2_title_4',
    ],
  },
] as const;

export const TermsOfUse = () => (
  <View style={styles.page}>
    {sections.map(({ heading, points }) => (
      <View key={heading} style={styles.section}>
        <Text role="heading" aria-level={2} style={styles.heading}>
          {Strings[heading]}
        </Text>
        {points.map((point) => {
          // Sub-points are told by their key: "terms_heading_2_title_3_sub_1" is indented and gets
          // a smaller ring and text, "terms_heading_2_title_3" is not.
          const isSub = point.includes('_sub_');
          // In a right-to-left language this one point takes the small text as well, but keeps the
          // indent and ring of a main point.
          const isSmall = isSub || (point === 'terms_heading_2_title_4' && UserManager.isLangRTL());
          return (
            <View key={point} style={[styles.point, isSub && styles.subPoint]}>
              <View style={[styles.ring, isSub && styles.smallRing]} />
              <Text style={[styles.text, isSmall && styles.smallText]}>{Strings[point]}</Text>
            </View>
          );
        })}
      </View>
    ))}
  </View>
);

/**
 * The top margin centres a ring on the first line of its text: (21 - 9) / 2 is 6 for a main point,
 * and (19 - 7) / 2 is 6 again for a sub-point. The radius of 5 is more than half of either size,
 * so both rings are round.
 */
const styles = createStyles(({ fontRegular, fontSemiBold }) => ({
  page: { gap: rem(24), paddingHorizontal: rem(16), paddingTop: rem(16), paddingBottom: rem(15) },
  section: { gap: rem(10) },
  heading: { fontSize: rem(15), color: colorTextHeavy, fontFamily: fontSemiBold },
  point: { flexDirection: 'row', gap: rem(10) },
  subPoint: { marginStart: rem(20) },
  ring: {
    width: rem(9),
    height: rem(9),
    marginTop: rem(6),
    borderWidth: rem(1.5),
    borderColor: colorMainApp,
    borderRadius: rem(5),
  },
  smallRing: { width: rem(7), height: rem(7) },
  text: { flex: 1, fontSize: rem(14), lineHeight: rem(21), color: colorTextNormal, fontFamily: fontRegular },
  smallText: { fontSize: rem(12), lineHeight: rem(19) },
}));
