import { Text } from '@/ui/components/Text';
import { colorGreyLight, colorMainBlue } from '@/ui/theme/Colors';
import { createStyles, rem } from '@/ui/theme/stylesheet';

export const SectionHeading = ({ text }: { text: string }) => (
  <Text role="heading" aria-level={2} style={styles.heading}>
    {text}
  </Text>
);

const styles = createStyles(({ fontBold }) => ({
  heading: {
    marginTop: rem(16),
    marginBottom: rem(6),
    marginHorizontal: rem(16),
    paddingBottom: rem(8),
    borderBottomWidth: 1,
    borderColor: colorGreyLight,
    fontSize: rem(13),
    color: colorMainBlue,
    fontFamily: fontBold,
  },
}));
