import type { Numeric } from '@/app/replies/Replies';
import { Strings } from '@/app/texts/Strings';
import { Picture } from '@/ui/art/Picture';
import { RippleButton } from '@/ui/components/buttons/RippleButton';
import { Text } from '@/ui/components/Text';
import { redThemeColor } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { SmrLine } from './SmrAccountHeader';
import { sheetDate, SmrSheet, type SheetProps } from './SmrSheet';

type Props = SheetProps & {
  smrInfo?: { AccountNumber: string; CurrentReading: Numeric; ReadingDate: string };
  onOkClick: () => void;
};

/** Asks before a reading is taken back. No screen offers that. */
export const SmrCancelSheet = ({ smrInfo, onOkClick, ...sheet }: Props) => (
  <SmrSheet {...sheet} title={Strings.cancel_smr}>
    <Picture name="img_delete_cancel" width={rem(64)} height={rem(64)} style={styles.picture} />
    <Text style={[CommonStyles.semiBoldText, styles.question]}>{Strings.confirm_cancel_smr_msg}</Text>
    {smrInfo && (
      <>
        <SmrLine label={Strings.new_account_no_smr} value={smrInfo.AccountNumber} />
        <SmrLine label={Strings.reading} value={smrInfo.CurrentReading} />
        <SmrLine label={Strings.reading_date} value={sheetDate(smrInfo.ReadingDate)} />
      </>
    )}
    <RippleButton btnText={Strings.cancel_smr} btnClickEvent={onOkClick} backgroundColor={redThemeColor} />
  </SmrSheet>
);

const styles = createStyles(() => ({
  picture: { alignSelf: 'center' },
  question: { color: redThemeColor, textAlign: 'center' },
}));
