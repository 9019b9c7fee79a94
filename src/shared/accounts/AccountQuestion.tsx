import type { ReactNode } from 'react';
import { ActivityIndicator, View } from 'react-native';

import { Strings } from '@/app/texts/Strings';
import { Picture } from '@/ui/art/Picture';
import { GlyphButton } from '@/ui/components/buttons/GlyphButton';
import { RippleButton } from '@/ui/components/buttons/RippleButton';
import { FieldLabel } from '@/ui/components/fields/FieldLabel';
import { fieldStyles } from '@/ui/components/fields/fieldStyles';
import { Text } from '@/ui/components/Text';
import { colorMainBlue } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

type Props = {
  heading: string;
  /** Shows a spinner beside the heading. */
  isBusy?: boolean;
  label?: string;
  /** The box for the account, and what stands under it. */
  children: ReactNode;
  onHelp: () => void;
  btnText: string;
  onSubmit: () => void;
};

export const SearchBillPicture = () => (
  <Picture name="img_search_bill" width={300} height={100} style={styles.picture} />
);

/** A page that asks for nothing but an account. */
export const AccountQuestion = ({ heading, isBusy, label, children, onHelp, btnText, onSubmit }: Props) => (
  <View style={styles.page}>
    <SearchBillPicture />
    <View style={styles.headingLine}>
      <Text role="heading" aria-level={2} style={[CommonStyles.semiBoldText, styles.heading]}>
        {heading.toUpperCase()}
      </Text>
      {isBusy && <ActivityIndicator color={colorMainBlue} aria-label={Strings.please_wait} />}
    </View>
    {label && <FieldLabel text={label} />}
    <View style={styles.boxLine}>
      <View style={CommonStyles.container}>{children}</View>
      <View style={fieldStyles.beside}>
        <GlyphButton glyph="help-outline" label={Strings.help} onPress={onHelp} />
      </View>
    </View>
    <View style={styles.button}>
      <RippleButton btnText={btnText} marginTop="40rem" btnClickEvent={onSubmit} />
    </View>
  </View>
);

const styles = createStyles(() => ({
  page: { paddingHorizontal: rem(20) },
  picture: { alignSelf: 'center', marginTop: 40 },
  headingLine: { flexDirection: 'row', alignItems: 'center', gap: rem(8), marginTop: rem(30), marginBottom: rem(15) },
  heading: { flexShrink: 1, fontSize: rem(15), color: colorMainBlue },
  boxLine: { flexDirection: 'row', alignItems: 'flex-start' },
  button: { alignItems: 'center' },
}));
