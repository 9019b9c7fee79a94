import { useState } from 'react';
import { View } from 'react-native';

import { Strings } from '@/app/texts/Strings';
import { ButtonPair } from '@/ui/components/buttons/ButtonPair';
import { ModalCard } from '@/ui/components/dialogs/ModalCard';
import { RadioCheckRow } from '@/ui/components/fields/RadioCheckRow';
import { Glyph } from '@/ui/components/icons/Glyph';
import { Text } from '@/ui/components/Text';
import { colorMainApp, colorMainBlue } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

type Props = { isVisible: boolean; onYesClick: () => void; onNoClick: () => void };

/** What a customer agrees to who chooses instalments. */
export function InstalmentConditionsDialog({ isVisible, onYesClick, onNoClick }: Props) {
  const [isApproved, setApproved] = useState(false);
  const answer = (tell: () => void) => {
    setApproved(false);
    tell();
  };
  return (
    <ModalCard
      isVisible={isVisible}
      label={Strings.installments}
      placement="bottom"
      onBackdropPress={() => answer(onNoClick)}
    >
      <View style={styles.strip} />
      <View style={styles.body}>
        <Glyph name="info-outline" size={rem(44)} color={colorMainBlue} style={styles.icon} />
        <Text style={[CommonStyles.normalText, styles.text]}>{Strings.instalment_conditions}</Text>
        <RadioCheckRow
          labelText={Strings.instalment_conditions_approved}
          isMandetory
          isOn={isApproved}
          onCheckChange={() => setApproved(!isApproved)}
        />
        <ButtonPair
          back={{ text: Strings.cancel, onPress: () => answer(onNoClick) }}
          on={{ text: Strings.submit, onPress: () => answer(onYesClick), isDisabled: !isApproved }}
        />
      </View>
    </ModalCard>
  );
}

const styles = createStyles(() => ({
  strip: { height: rem(10), backgroundColor: colorMainApp },
  body: { alignItems: 'center', gap: rem(10), padding: rem(20), paddingBottom: rem(30) },
  icon: { transform: [{ rotate: '180deg' }] },
  text: { textAlign: 'center' },
}));
