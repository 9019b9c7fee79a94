import { useEffect, useState } from 'react';
import { View } from 'react-native';

import { getTomorrow } from '@/app/helpers/DateFormatter';
import { isEmailValid, isGsmNumberValid } from '@/app/helpers/Validators';
import type { RegisterRecord, UserOtherData } from '@/app/replies/users';
import { UserManager } from '@/app/session/UserManager';
import { Strings } from '@/app/texts/Strings';
import { BilingualNames } from '@/auth/common/BilingualNames';
import { expiryDateOf } from '@/auth/common/expiryDate';
import { readNames, withArabicNameOfParts } from '@/auth/common/names';
import { RedNotice } from '@/auth/common/RedNotice';
import { AppButton } from '@/ui/components/buttons/AppButton';
import { ErrorDialog } from '@/ui/components/dialogs/ErrorDialog';
import { ModalCard } from '@/ui/components/dialogs/ModalCard';
import { SheetHeader } from '@/ui/components/dialogs/SheetHeader';
import { DateField } from '@/ui/components/fields/DateField';
import { FormArea, useChecks } from '@/ui/components/fields/FormArea';
import { FormScrollView } from '@/ui/components/fields/FormScrollView';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';
import { Text } from '@/ui/components/Text';
import { fieldsOf, firstFault, isBlank, type Check } from '@/ui/forms/checks';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import type { IdentityCard } from './identityRegister';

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

const fields = fieldsOf<IdentityCard>();

/** The sheet in which a customer proves who they are to the national identity register. It keeps its entries. */
export function RopValidationDialog(props: Props) {
  const { isVisible, isForRevalidation, selectedAccountObj: user, refusal } = props;
  const [nationalId, setNationalId] = useState(String(UserManager.getEmptyIfNull(user.NationalID ?? '')));
  const [crExpiryDate, setExpiryDate] = useState(() => (isForRevalidation ? undefined : expiryDateOf(user)));
  const [errMsg, setErrMsg] = useState('');
  const { passes, showFault, faults } = useChecks();

  useEffect(() => {
    if (refusal && isVisible)
      showFault({ message: refusal, field: isForRevalidation ? fields.expiryDate : fields.nationalId });
  }, [refusal, isVisible, isForRevalidation, showFault]);

  const validate = () => {
    const gsmNumber = UserManager.getMobileNumberWithoutCountryCode(UserManager.getEmptyIfNull(user.MobileNumber));
    const emailId = String(UserManager.getEmptyIfNull(user.EmailID ?? ''));
    const missing = firstFault([
      [isBlank(nationalId), Strings.err_msg_enter_national_id],
      [!crExpiryDate, Strings.err_msg_expiry_date],
      [!gsmNumber, Strings.err_msg_enter_gsm_number],
    ]);
    if (missing) return setErrMsg(missing.message);
    const checks: Check[] = [
      [!isGsmNumberValid(gsmNumber), Strings.err_msg_gsm_number_invalid],
      [!!emailId && !isEmailValid(emailId), Strings.err_msg_email_id_invalid],
    ];
    if (passes(checks) && crExpiryDate)
      props.onRopValidate({ nationalId: nationalId.trim(), expiryDate: crExpiryDate });
  };

  const title = props.isShowRopData ? Strings.RopValidation : Strings.verification_details;
  return (
    <ModalCard isVisible={isVisible} label={title} placement="bottom" onBackdropPress={props.onBackdropPress}>
      <FormArea {...faults}>
        <SheetHeader title={title} onClose={props.onBackdropPress} />
        <FormScrollView style={styles.scroll} contentContainerStyle={styles.content}>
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
                field={fields.nationalId}
                value={nationalId}
                onTextChange={setNationalId}
                editable={!isForRevalidation}
                keyboardType="number-pad"
                maxLength={60}
              />
              <DateField
                label={Strings.expiry_date}
                isMandatory
                field={fields.expiryDate}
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
        </FormScrollView>
        <ErrorDialog isVisible={!!errMsg} errMsg={errMsg} onOkClick={() => setErrMsg('')} />
      </FormArea>
    </ModalCard>
  );
}

const styles = createStyles(() => ({
  scroll: { flexShrink: 1, flexGrow: 0 },
  content: { gap: rem(14), padding: rem(16), paddingBottom: rem(20) },
  buttons: { flexDirection: 'row', justifyContent: 'center', gap: rem(12) },
}));
