import { useEffect, useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { getTomorrow } from '../../app/DateFormatter';
import type { RegisterRecord, UserOtherData } from '../../app/replies/users';
import { Strings } from '../../app/Strings';
import { UserManager } from '../../app/UserManager';
import { isEmailValid, isGsmNumberValid } from '../../app/Validators';
import { AppButton } from '../../ui/components/buttons/AppButton';
import { CloseButton } from '../../ui/components/buttons/CloseButton';
import { DateField } from '../../ui/components/fields/DateField';
import { DropDownAlertBar, type DropDownAlertHandle } from '../../ui/components/frame/DropDownAlertBar';
import { ErrorDialog } from '../../ui/components/dialogs/ErrorDialog';
import { LabeledTextInput } from '../../ui/components/fields/LabeledTextInput';
import { ModalCard } from '../../ui/components/dialogs/ModalCard';
import { colorMainApp, colorMainWhite } from '../../ui/theme/Colors';
import { CommonStyles } from '../../ui/theme/CommonStyles';
import { createStyles, rem } from '../../ui/theme/stylesheet';
import { expiryDateOf } from '../common/expiryDate';
import { BilingualNames } from '../common/BilingualNames';
import type { IdentityCard } from './identityRegister';
import { readNames, withArabicNameOfParts } from '../common/names';
import { RedNotice } from '../common/RedNotice';

type Props = {
  isVisible: boolean;
  /** Shows the names of the register in place of the entries. */
  isShowRopData: boolean;
  /** The identity card has expired: its number stays as it is. */
  isForRevalidation: boolean;
  /** The record of the customer who is signing in. */
  selectedAccountObj: UserOtherData;
  ropUserData?: RegisterRecord;
  /** Why the register refused the last entries. */
  refusal: string;
  onRopValidate: (card: IdentityCard) => void;
  validateShownRop: () => void;
  hideRopData: () => void;
  onBackdropPress: () => void;
};

/** The sheet in which a customer proves who they are to the national identity register. It keeps its entries. */
export function RopValidationDialog(props: Props) {
  const { isVisible, isForRevalidation, selectedAccountObj: user, refusal } = props;
  const [nationalId, setNationalId] = useState(String(UserManager.getEmptyIfNull(user.NationalID ?? '')));
  const [crExpiryDate, setExpiryDate] = useState(() => (isForRevalidation ? undefined : expiryDateOf(user)));
  const [errMsg, setErrMsg] = useState('');
  const [alertBar, setAlertBar] = useState<DropDownAlertHandle>();
  const bottom = useSafeAreaInsets().bottom;

  const alert = (message: string) => alertBar?.alertWithType('error', Strings.error, message);

  // The sheet has a new bar each time it opens.
  useEffect(() => {
    if (refusal) alertBar?.alertWithType('error', Strings.error, refusal);
  }, [refusal, alertBar]);

  const validate = () => {
    const gsmNumber = UserManager.getMobileNumberWithoutCountryCode(UserManager.getEmptyIfNull(user.MobileNumber));
    const emailId = String(UserManager.getEmptyIfNull(user.EmailID ?? ''));
    if (!nationalId.trim()) setErrMsg(Strings.err_msg_enter_national_id);
    else if (!crExpiryDate) setErrMsg(Strings.err_msg_expiry_date);
    else if (!gsmNumber) setErrMsg(Strings.err_msg_enter_gsm_number);
    else if (!isGsmNumberValid(gsmNumber)) alert(Strings.err_msg_gsm_number_invalid);
    else if (emailId && !isEmailValid(emailId)) alert(Strings.err_msg_email_id_invalid);
    else props.onRopValidate({ nationalId, expiryDate: crExpiryDate });
  };

  const title = props.isShowRopData ? Strings.RopValidation : Strings.verification_details;
  return (
    <ModalCard isVisible={isVisible} label={title} placement="bottom" onBackdropPress={props.onBackdropPress}>
      <View style={styles.header}>
        <Text role="heading" style={[CommonStyles.semiBoldText, styles.title]}>
          {title}
        </Text>
        <CloseButton color={colorMainWhite} onPress={props.onBackdropPress} />
      </View>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        style={styles.scroll}
        contentContainerStyle={[styles.content, { paddingBottom: bottom + rem(20) }]}
      >
        {props.isShowRopData ? (
          <>
            <Text role="heading" style={CommonStyles.semiBoldText}>
              {Strings.user_details}
            </Text>
            <BilingualNames names={withArabicNameOfParts(readNames(props.ropUserData ?? {}))} />
            <View style={styles.buttons}>
              <AppButton btnText={Strings.previous} isOutlineButton btnClickEvent={props.hideRopData} />
              <AppButton btnText={Strings.confirm} btnClickEvent={props.validateShownRop} />
            </View>
          </>
        ) : (
          <>
            <RedNotice text={isForRevalidation ? Strings.RopRevalidationHeading : Strings.RopValidationHeading} />
            <LabeledTextInput
              placeholder={Strings.national_id}
              isMandatory
              value={nationalId}
              onTextChange={setNationalId}
              editable={!isForRevalidation}
              keyboardType="number-pad"
              maxLength={60}
            />
            <DateField
              label={Strings.expiry_date}
              isMandatory
              value={crExpiryDate}
              startDate={getTomorrow()}
              onSelect={setExpiryDate}
            />
            <View style={styles.buttons}>
              <AppButton btnText={Strings.cancel} isOutlineButton btnClickEvent={props.onBackdropPress} />
              <AppButton btnText={Strings.continue} btnClickEvent={validate} />
            </View>
          </>
        )}
      </ScrollView>
      <DropDownAlertBar onRefReceived={setAlertBar} />
      <ErrorDialog isVisible={!!errMsg} errMsg={errMsg} onOkClick={() => setErrMsg('')} />
    </ModalCard>
  );
}

const styles = createStyles(() => ({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: Math.max(44, rem(40)),
    paddingStart: rem(16),
    backgroundColor: colorMainApp,
  },
  title: { flex: 1, fontSize: rem(14), color: colorMainWhite },
  scroll: { flexShrink: 1, flexGrow: 0 },
  content: { gap: rem(14), padding: rem(16) },
  buttons: { flexDirection: 'row', justifyContent: 'center', gap: rem(12) },
}));
