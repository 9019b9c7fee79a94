import { colorGreyLight, colorMainBlue } from '../../theme/Colors';
import { createStyles, rem } from '../../theme/stylesheet';
import { Text } from '../Text';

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
