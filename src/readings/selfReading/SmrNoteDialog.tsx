import { useState } from 'react';

import { deviceStore } from '@/app/session/deviceStore';
import { Strings } from '@/app/texts/Strings';
import { ButtonPair } from '@/ui/components/buttons/ButtonPair';
import { MeterReadingRules } from '@/ui/components/dialogs/MeterNumberHelpDialog';
import { CheckBoxWithLabel } from '@/ui/components/fields/CheckBoxWithLabel';
import { colorLightestGrey } from '@/ui/theme/Colors';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { SmrSheet, type SheetProps } from './SmrSheet';

const KEY = 'DontShowAgainSMR';

/** Holds for the device, whoever signs in. */
export const SmrNotePreference = {
  isDontShowChecked: async () => (await deviceStore.get(KEY)) === '1',
  setDontShowAgainChecked: () => void deviceStore.set(KEY, '1'),
};

/** The rules of a reading, told before one is entered. */
export function SmrNoteDialog({ onOkClick, ...sheet }: SheetProps & { onOkClick: (isChecked: boolean) => void }) {
  const [isDontShowChecked, setDontShowChecked] = useState(false);
  const answers = (
    <>
      <CheckBoxWithLabel
        isOn={isDontShowChecked}
        labelText={Strings.smr_dont_show_again}
        onCheckChange={() => setDontShowChecked(!isDontShowChecked)}
        additionalStyle={styles.band}
      />
      <ButtonPair
        back={{ text: Strings.cancel, onPress: sheet.onBackdropPress }}
        on={{ text: Strings.ok, onPress: () => onOkClick(isDontShowChecked) }}
      />
    </>
  );
  return (
    <SmrSheet {...sheet} title={Strings.smr_note} foot={answers}>
      <MeterReadingRules />
    </SmrSheet>
  );
}

const styles = createStyles(() => ({
  band: { alignSelf: 'stretch', justifyContent: 'center', borderRadius: rem(5), backgroundColor: colorLightestGrey },
}));
