import { useState, type ComponentProps } from 'react';
import { View } from 'react-native';

import { Strings } from '@/app/texts/Strings';
import { AccountQuestion, SearchBillPicture } from '@/shared/accounts/AccountQuestion';
import { ImagePreviewDialog } from '@/ui/components/dialogs/ImagePreviewDialog';
import { MeterNumberHelpDialog } from '@/ui/components/dialogs/MeterNumberHelpDialog';
import { Text } from '@/ui/components/Text';
import { ScreenFrame } from '@/ui/screen/ScreenFrame';
import { colorErrorRed } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { isOutsideReadingWindow } from './readingWindow';

type Props = Pick<ComponentProps<typeof ScreenFrame>, 'screen' | 'state'> &
  Omit<ComponentProps<typeof AccountQuestion>, 'heading' | 'label' | 'onHelp'> & {
    /** The account's meter is read. Otherwise its bill is paid. */
    isForReading: boolean;
    /** As the server says, once it has. */
    today?: string;
  };

/** Asks for an account. Meters are read on some days only. */
export function AccountEntryPage({ screen, state, isForReading, today, ...question }: Props) {
  const [isHelpVisible, setHelpVisible] = useState(false);
  const help = { isVisible: isHelpVisible, onBackdropPress: () => setHelpVisible(false) };
  return (
    <ScreenFrame
      screen={screen}
      state={state}
      title={isForReading ? Strings.self_meter_read : Strings.bill_payment}
      dialogs={isForReading ? <MeterNumberHelpDialog {...help} /> : <ImagePreviewDialog {...help} sourceImage="bill" />}
    >
      {isForReading && isOutsideReadingWindow(today) ? (
        <View style={styles.closed}>
          <SearchBillPicture />
          <Text style={[CommonStyles.semiBoldText, styles.closedText]}>{Strings.smr_restriction_submit_msg}</Text>
        </View>
      ) : (
        <AccountQuestion
          {...question}
          heading={isForReading ? Strings.select_your_account_number : Strings.enter_your_account_number}
          label={isForReading ? undefined : Strings.account_id_account_no}
          onHelp={() => setHelpVisible(true)}
        />
      )}
    </ScreenFrame>
  );
}

const styles = createStyles(() => ({
  closed: { flexGrow: 1, justifyContent: 'center', paddingBottom: 140 },
  closedText: { margin: rem(24), fontSize: rem(15), color: colorErrorRed, textAlign: 'center' },
}));
