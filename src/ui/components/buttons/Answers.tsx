/*
 * Sets an outlined cancel button and a filled yes button side by side in a centred row. Presses go
 * straight to the two callbacks, so closing the question is up to the caller.
 */
import { View } from 'react-native';

import { colorMainBlue } from '@/ui/theme/Colors';
import { FontSizes } from '@/ui/theme/FontSizes';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { AppButton } from './AppButton';

type Props = {
  cancelText: string;
  yesText: string;
  /**
   * Fills the yes button only; the outlined one stays transparent whatever is given here.
   */
  okBgColor?: string;
  onCancelClick: () => void;
  onYesClick: () => void;
};

/** The two buttons under a question. */
export function Answers({ cancelText, yesText, okBgColor = colorMainBlue, onCancelClick, onYesClick }: Props) {
  return (
    <View style={styles.row}>
      <AppButton
        isOutlineButton
        btnText={cancelText}
        btnClickEvent={onCancelClick}
        customFontStyle={FontSizes.fontSize11}
      />
      <AppButton
        btnText={yesText}
        btnClickEvent={onYesClick}
        backgroundColor={okBgColor}
        customFontStyle={FontSizes.fontSize11}
      />
    </View>
  );
}

const styles = createStyles(() => ({ row: { flexDirection: 'row', justifyContent: 'center', gap: rem(5) } }));
