import { useEffect, useState } from 'react';
import { ScrollView, View } from 'react-native';

import { Strings } from '@/app/texts/Strings';
import { ButtonPair } from '@/ui/components/buttons/ButtonPair';
import { ModalCard } from '@/ui/components/dialogs/ModalCard';
import { DocumentSlots } from '@/ui/components/documents/DocumentSlots';
import { CheckBoxWithLabel } from '@/ui/components/fields/CheckBoxWithLabel';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';
import { Glyph } from '@/ui/components/icons/Glyph';
import { Text } from '@/ui/components/Text';
import { isBlank } from '@/ui/forms/checks';
import { hasFile } from '@/ui/forms/slots';
import type { AnyScreen } from '@/ui/screen/Screen';
import { colorMainBlue, errorColorRed } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { FontSizes } from '@/ui/theme/FontSizes';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { BILL, pickerRules, slotOf } from './readingRequest';
import type { Justification, Standstill } from './rules';

/** What the customer is filling in. */
export type Notice = Required<Justification> & { standstill: Standstill };

/** Who wrote a comment before had other sources in mind. */
export const newNotice = (standstill: Standstill, comment = ''): Notice => ({
  standstill,
  comment,
  reason: comment ? 'other sources' : 'bill',
  bill: slotOf(BILL),
});

type Props = {
  screen: AnyScreen;
  /** Missing while it is closed. */
  notice?: Notice;
  onChange: (notice: Notice) => void;
  onOk: (justification: Justification) => void;
  onCancel: () => void;
};

const MESSAGE_STAYS = 2000;

/** Asks what to make of a figure that did not rise. */
export function ComparisonNotice({ notice, ...events }: Props) {
  return (
    <ModalCard isVisible={!!notice} label={Strings.notification_title} width={300}>
      {notice && <Content notice={notice} {...events} />}
    </ModalCard>
  );
}

function Content({ screen, notice, onChange, onOk, onCancel }: Props & { notice: Notice }) {
  const { standstill, comment, bill } = notice;
  const reason = standstill === 'equal' ? notice.reason : undefined;
  const [message, setMessage] = useState<{ text: string }>();
  useEffect(() => {
    const timer = message && setTimeout(() => setMessage(undefined), MESSAGE_STAYS);
    return () => clearTimeout(timer);
  }, [message]);

  const confirm = () => {
    if (reason === 'bill' && !hasFile(bill)) setMessage({ text: Strings.err_msg_upload_documents });
    else if (reason === 'other sources' && isBlank(comment)) setMessage({ text: Strings.enter_comment });
    else onOk({ reason, comment, bill: reason === 'bill' ? bill : undefined });
  };

  const choice = (own: Notice['reason'], labelText: string) => (
    <CheckBoxWithLabel
      isRoundRadioButton
      labelText={labelText}
      isOn={reason === own}
      onCheckChange={() => onChange({ ...notice, reason: own })}
    />
  );

  return (
    <>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.body}>
        <Glyph name="info-outline" size={rem(28)} color={colorMainBlue} style={styles.icon} />
        <Text role="heading" aria-level={2} style={[CommonStyles.semiBoldText, FontSizes.fontSize16, styles.centred]}>
          {Strings.notification_title}
        </Text>
        <Text style={[CommonStyles.normalText, FontSizes.fontSize12, styles.centred]}>
          {reason ? Strings.meter_reading_err2 : Strings.meter_reading_err1}
        </Text>
        {reason && (
          <View role="radiogroup" aria-label={Strings.notification_title} style={styles.reasons}>
            {choice('bill', Strings.electricity_bill)}
            {choice('other sources', Strings.other_sources)}
          </View>
        )}
        <LabeledTextInput
          placeholder={Strings.add_a_comment}
          differentHintPlaceholder={Strings.comments}
          isMandatory={reason === 'other sources'}
          keyboardType="default"
          maxLength={200}
          value={comment}
          onTextChange={(text) => onChange({ ...notice, comment: text })}
        />
        {reason === 'bill' && <DocumentSlots {...pickerRules} screen={screen} arrayAttachments={[bill]} />}
      </ScrollView>
      <View style={styles.foot}>
        <Text role="alert" style={[styles.message, styles.centred]}>
          {message?.text}
        </Text>
        <ButtonPair back={{ text: Strings.cancel, onPress: onCancel }} on={{ text: Strings.ok, onPress: confirm }} />
      </View>
    </>
  );
}

const styles = createStyles(({ fontRegular }) => ({
  body: { gap: rem(8), padding: rem(15), paddingBottom: rem(5) },
  icon: { alignSelf: 'center' },
  centred: { textAlign: 'center' },
  reasons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-around', columnGap: rem(8) },
  foot: { paddingHorizontal: rem(15), paddingBottom: rem(15) },
  message: { minHeight: rem(18), fontSize: rem(12), color: errorColorRed, fontFamily: fontRegular },
}));
