import { useState } from 'react';
import { ScrollView, View } from 'react-native';

import { LabelledValues } from '@/accounts/groups/LabelledValues';
import { textOf } from '@/app/helpers/JsonHelpers';
import { maskEmail, maskMiddle, maskName, NOT_KNOWN } from '@/app/helpers/masks';
import { latin } from '@/app/texts/latin';
import { Strings } from '@/app/texts/Strings';
import { linkTo } from '@/platform/text';
import { ButtonPair } from '@/ui/components/buttons/ButtonPair';
import { ModalCard } from '@/ui/components/dialogs/ModalCard';
import { Text } from '@/ui/components/Text';
import { colorErrorRed, colorMainBlue, colorTextBoxGrey } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { canBeAsked, type Holder } from './holderConsent';

type Answering = { onYesClick: (holder: Holder) => void; onCancelClick: () => void };

/** Shows, without giving them away, the contacts to which the code for the holder's consent will go. */
export const DataSecurityOtpDialog = ({ holder, ...answers }: Answering & { holder?: Holder }) => (
  <ModalCard isVisible={!!holder} label={Strings.account_holder} width={320} onBackdropPress={answers.onCancelClick}>
    {holder && <Question holder={holder} {...answers} />}
  </ModalCard>
);

function Question({ holder, onYesClick, onCancelClick }: Answering & { holder: Holder }) {
  const [showError, setShowError] = useState(false);
  const link = (
    <Text {...linkTo(Strings.link)} style={[CommonStyles.normalText, styles.link]}>
      {latin(Strings.link)}
    </Text>
  );
  return (
    <View style={styles.column}>
      <ScrollView contentContainerStyle={styles.texts}>
        <LabelledValues
          rows={[
            [Strings.acc_holder_name, maskName(holder.CustomerName)],
            [Strings.phone_number, latin(maskMiddle(holder.PhoneNumber) || NOT_KNOWN)],
            [Strings.email_id, latin(maskEmail(textOf(holder.EmailId)) || NOT_KNOWN)],
          ]}
        />
        <View style={styles.note}>
          <Text style={CommonStyles.normalText}>{Strings.data_sec_otp_will_be.trim()}</Text>
          {link}
        </View>
        {showError && (
          <View role="alert">
            <Text style={[CommonStyles.normalText, styles.error]}>{Strings.err_phone_email_not_found.trim()}</Text>
            {link}
          </View>
        )}
      </ScrollView>
      <ButtonPair
        back={{ text: Strings.cancel, onPress: onCancelClick }}
        on={{ text: Strings.ok, onPress: () => (canBeAsked(holder) ? onYesClick(holder) : setShowError(true)) }}
      />
    </View>
  );
}

const styles = createStyles(() => ({
  column: { flexShrink: 1, padding: rem(16) },
  texts: { gap: rem(12) },
  note: { paddingVertical: rem(12), borderTopWidth: 1, borderBottomWidth: 1, borderColor: colorTextBoxGrey },
  link: { paddingVertical: rem(6), color: colorMainBlue, textDecorationLine: 'underline' },
  error: { color: colorErrorRed },
}));
