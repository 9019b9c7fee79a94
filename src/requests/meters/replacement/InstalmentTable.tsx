import { View } from 'react-native';

import type { Numeric } from '@/app/replies/Replies';
import { Strings } from '@/app/texts/Strings';
import { TextTable } from '@/ui/components/content/TextTable';
import { Glyph } from '@/ui/components/icons/Glyph';
import { Text } from '@/ui/components/Text';
import { colorMainBlue, colorTextBoxGrey } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { instalmentRows } from './instalments';

const notes = ['note_instalment_one', 'note_instalment_two', 'note_instalment_three'] as const;

/** What the instalments will come to, and why that is not the last word. */
export function InstalmentTable({ amount, count }: { amount: Numeric; count: Numeric }) {
  const rows = instalmentRows(amount, count);
  if (!rows.length) return null;
  return (
    <>
      <TextTable
        label={Strings.installments}
        titles={[Strings.sl, Strings.installments, Strings.approx_amount]}
        rows={rows}
      />
      <View style={styles.box}>
        <Text style={CommonStyles.semiBoldText}>{Strings.please_note}</Text>
        {notes.map((note) => (
          <View key={note} style={styles.note}>
            <Glyph name="info-outline" size={rem(18)} color={colorMainBlue} />
            <Text style={[CommonStyles.normalText, styles.text]}>{Strings[note]}</Text>
          </View>
        ))}
      </View>
    </>
  );
}

const styles = createStyles(() => ({
  box: { gap: rem(8), padding: rem(12), borderWidth: 1, borderColor: colorTextBoxGrey, borderRadius: rem(5) },
  note: { flexDirection: 'row', gap: rem(8) },
  text: { flex: 1, fontSize: rem(12) },
}));
