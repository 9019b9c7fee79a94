import { View } from 'react-native';

import { textOf } from '@/app/helpers/JsonHelpers';
import type { AccountRow } from '@/app/replies/accounts';
import { Strings } from '@/app/texts/Strings';
import { Section } from '@/ui/components/content/Section';
import { Text } from '@/ui/components/Text';
import { colorMainBlue } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles } from '@/ui/theme/stylesheet';

export const SmrAccountHeader = ({ selectedAccountObj }: { selectedAccountObj: AccountRow }) => (
  <Section>
    <SmrLine label={Strings.new_account_no} value={selectedAccountObj.NewAccountNo} />
    <SmrLine label={Strings.old_account_no} value={selectedAccountObj.OldAccountNo} />
  </Section>
);

export function SmrLine({ label, value }: { label: string; value: unknown }) {
  return (
    <View accessible style={styles.line}>
      <Text style={[CommonStyles.normalText, styles.label]}>{label}</Text>
      <Text style={[CommonStyles.normalText, styles.colon]}>:</Text>
      <Text style={[CommonStyles.semiBoldText, styles.value]}>{textOf(value).trim()}</Text>
    </View>
  );
}

const styles = createStyles(() => ({
  line: { flexDirection: 'row', alignSelf: 'stretch' },
  label: { flex: 48 },
  colon: { flex: 8, textAlign: 'center' },
  value: { flex: 40, color: colorMainBlue },
}));
