/*
 * Asks for a new or an existing appointment in a bottom sheet, and turns the answer into
 * navigation. The sheet keeps the choice and the typed text to itself until Submit, when it hands
 * them to OnClick as one Answer. openBooking then takes that Answer and picks the screen. The two
 * are separate, so that the owner of the sheet can close it before it navigates.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { MyNavigation, type Caller } from '@/app/navigation/MyNavigation';
import { Strings } from '@/app/texts/Strings';
import { AppButton } from '@/ui/components/buttons/AppButton';
import { CloseButton } from '@/ui/components/buttons/CloseButton';
import { RippleButton } from '@/ui/components/buttons/RippleButton';
import { ModalCard } from '@/ui/components/dialogs/ModalCard';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';
import { RadioCheckRow } from '@/ui/components/fields/RadioCheckRow';
import { Text } from '@/ui/components/Text';
import { asAddress } from '@/ui/forms/keypad';
import { colorMainBlue, colorTextHeavy } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { FontSizes } from '@/ui/theme/FontSizes';
import { createStyles, rem } from '@/ui/theme/stylesheet';

/**
 * The text matters only for an existing appointment. isWetland repeats the isShowWetland that the
 * sheet was given.
 */
type Answer = { isNewAppointment: boolean; appointmentNoGsmNo: string; isWetland: boolean };

type Props = {
  isVisible: boolean;
  /** A visit to the wetland in place of an appointment in a branch. */
  isShowWetland: boolean;
  /**
   * The sheet doesn't hide itself: the owner has to set isVisible to false after either callback.
   */
  OnClick: (answer: Answer) => void;
  onCancel: () => void;
};

/** Asks whether somebody wants a new appointment or is looking for the one they have. */
export function AppointmentTypeSheet({ isVisible, isShowWetland, OnClick, onCancel }: Props) {
  // Undefined until one of the two is picked, so neither radio row is on at first and Submit is
  // disabled.
  const [choice, setChoice] = useState<'new' | 'existing'>();
  const [text, setText] = useState('');
  // An existing appointment needs at least two characters besides outer spaces: "7" and " 7 "
  // aren't enough, "71" is.
  const isReady = choice === 'new' || (choice === 'existing' && text.trim().length > 1);

  // Without an argument it resets the sheet, which cancel and submit both rely on. The component
  // stays mounted while it is hidden, so old input would otherwise be there at the next opening.
  const choose = (next?: typeof choice) => {
    setChoice(next);
    // The field is only on show for an existing appointment, so text typed there must not outlive
    // a switch to a new one.
    if (next !== 'existing') setText('');
  };
  // Serves the backdrop, the close button and the Cancel button alike.
  const cancel = () => {
    choose();
    onCancel();
  };
  // The reset comes first but doesn't harm the answer: choice and text are constants of this
  // render, and the new state only shows in the next one.
  const submit = () => {
    choose();
    OnClick({ isNewAppointment: choice === 'new', appointmentNoGsmNo: text, isWetland: isShowWetland });
  };

  return (
    <ModalCard isVisible={isVisible} label={Strings.book_an_appointment} placement="bottom" onBackdropPress={cancel}>
      <View style={styles.column}>
        <View style={styles.header}>
          <Text role="heading" aria-level={2} style={[CommonStyles.boldText, FontSizes.fontSize16, styles.title]}>
            {Strings.book_an_appointment}
          </Text>
          <CloseButton color={colorTextHeavy} onPress={cancel} />
        </View>
        <Text style={CommonStyles.normalText}>{Strings.are_you_looking_for_new_appointment}</Text>
        <View role="radiogroup" aria-label={Strings.are_you_looking_for_new_appointment}>
          <RadioCheckRow
            labelText={Strings.new_appointment}
            isOn={choice === 'new'}
            onCheckChange={() => choose('new')}
          />
          <RadioCheckRow
            labelText={Strings.existing_appointment}
            isOn={choice === 'existing'}
            onCheckChange={() => choose('existing')}
          />
        </View>
        {choice === 'existing' && (
          <LabeledTextInput
            placeholder={Strings.appoint_id_gsm}
            isMandatory
            maxLength={60}
            value={text}
            onTextChange={(typed) => setText(asAddress(typed))}
            keyboardType="default"
          />
        )}
        <View style={styles.buttons}>
          <AppButton isOutlineButton btnText={Strings.cancel} btnClickEvent={cancel} customStyle={styles.outlined} />
          <RippleButton
            btnText={Strings.submit}
            btnClickEvent={submit}
            isClickDisabled={!isReady}
            backgroundColor={isReady ? colorMainBlue : '#01474d99'}
            customStyle={styles.button}
          />
        </View>
      </View>
    </ModalCard>
  );
}

/** Where the answer leads. */
export function openBooking(caller: Caller, { isNewAppointment, appointmentNoGsmNo, isWetland }: Answer) {
  // Tested first, because an existing appointment leads to the history for branch and wetland
  // alike, with isWetland passed on. Only new appointments part into two booking screens.
  if (!isNewAppointment)
    MyNavigation.goToNewAppointmentBookingHistory(caller, appointmentNoGsmNo, false, isWetland, true);
  else if (isWetland) MyNavigation.goToWetLandAppointmentBooking(caller);
  else MyNavigation.goToNewAppointmentBooking(caller);
}

const styles = createStyles(() => {
  // Shared, so that both buttons have the same size and each takes half of the row. as const keeps
  // words such as 'center' as literal types, which the style types ask for.
  const button = {
    flex: 1,
    width: 'auto',
    height: rem(44),
    borderRadius: rem(22),
    alignItems: 'center',
    justifyContent: 'center',
  } as const;
  return {
    column: { gap: rem(10), padding: rem(20), paddingTop: rem(12) },
    header: { flexDirection: 'row', alignItems: 'center', marginEnd: -10 },
    title: { flex: 1 },
    buttons: { flexDirection: 'row', gap: rem(12) },
    button,
    outlined: { ...button, borderWidth: rem(1), borderColor: colorMainBlue },
  };
});
