import { Linking, Pressable } from 'react-native';

import type { CommonElementRow, Manual } from '@/app/replies/payments';
import { UserManager } from '@/app/session/UserManager';
import { Strings, type TextKey } from '@/app/texts/Strings';
import { logError } from '@/platform/log';
import { SectionHeading } from '@/ui/components/content/SectionHeading';
import { Glyph } from '@/ui/components/icons/Glyph';
import { Text } from '@/ui/components/Text';
import { colorMainApp } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

const ENGLISH = 'Application Configuration';

const questions: [TextKey, Manual][] = [
  ['request_prepaid_service', 'SimpleStepsPrepaidActivation'],
  ['recharge_meter', 'TopUpMobile'],
  ['my_balance_running_fast', 'TopUpPayBills'],
];

/** The web address of a manual in the language of the app, where there is one. */
export function addressOf(elements: CommonElementRow[], manual: Manual) {
  const own = elements.find(
    ({ ResultData }) => (ResultData?.NmShippingAddress !== ENGLISH) === UserManager.isLangRTL(),
  );
  const address = own?.ResultDoc?.[manual]?.[0]?.DownloadAbsoluteURLExternal;
  return address && /^https?:\/\//i.test(address) ? address : undefined;
}

const open = (address: string) => Linking.openURL(address).catch((error) => logError('No app opens the manual', error));

/** Questions about prepaid meters. Each opens the document that answers it, and is dimmed without one. */
export const Manuals = ({ elements }: { elements: CommonElementRow[] }) => (
  <>
    <SectionHeading text={Strings.information_prepaid} />
    {questions.map(([question, manual]) => {
      const address = addressOf(elements, manual);
      return (
        <Pressable
          key={manual}
          role="link"
          disabled={!address}
          onPress={() => address && open(address)}
          style={({ pressed }) => [styles.link, (pressed || !address) && styles.dimmed]}
        >
          <Glyph name="arrow-forward" size={rem(20)} color={colorMainApp} style={UserManager.getIconRotation()} />
          <Text style={[CommonStyles.boldText, styles.question]}>{Strings[question]}</Text>
        </Pressable>
      );
    })}
  </>
);

const styles = createStyles(() => ({
  link: { flexDirection: 'row', alignItems: 'center', gap: rem(6), minHeight: 48, paddingHorizontal: rem(16) },
  question: { flexShrink: 1, fontSize: rem(12) },
  dimmed: { opacity: 0.4 },
}));
