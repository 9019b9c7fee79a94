import { useState } from 'react';

import { knownFields } from '@/app/helpers/JsonHelpers';
import { withCountryCode } from '@/app/helpers/withCountryCode';
import type { RegisterRecord, UserOtherData } from '@/app/replies/users';
import { MODES } from '@/app/tables/modes';
import { Strings } from '@/app/texts/Strings';
import { wrongOtpText } from '@/auth/otp/otp';
import { identityCheckOf } from '@/auth/signIn/signIn';
import { askForOtp, type OtpResult } from '@/shared/otp/askForOtp';
import { SuccessDialog } from '@/ui/components/dialogs/SuccessDialog';
import type { Screen } from '@/ui/screen/Screen';

import { identityCheckForm } from './identityCheckForm';
import { IdentityRegister, type IdentityCard, type RegisterRefusal } from './identityRegister';
import { RopValidationDialog } from './RopValidationDialog';

type Props = {
  /** The sign-in screen, through which everything goes to the server. */
  screen: Screen;
  /** What the server told of the customer who is signing in. */
  user: UserOtherData;
  userLoginId: string;
  isValidateRop: boolean;
  showSheet: (isValidateRop: boolean) => void;
  /** With the record that now stands in for the one of the sign-in. */
  onValidated: (user: UserOtherData) => void;
};

type Confirmation = { card: IdentityCard; ropUserData: RegisterRecord; receivedOtp: string };

/**
 * Before they come in, some customers prove that the national identity register knows them:
 * identity card, one-time password to the number of the register, its names, and the profile that takes them over.
 */
export function IdentityCheck({ screen, user, userLoginId, isValidateRop, showSheet, onValidated }: Props) {
  const [refusal, setRefusal] = useState('');
  const [toConfirm, setToConfirm] = useState<Confirmation>();
  const [validatedUser, setValidatedUser] = useState<UserOtherData>();
  const isReValidateRop = identityCheckOf(user) === 're-validation';

  const register = new IdentityRegister(screen, (why) => {
    const [text, isToCorrect] = refusals[why]();
    if (!isToCorrect) return screen._showError(text);
    setRefusal(text);
    showSheet(true);
  });

  const start = (card: IdentityCard) => {
    showSheet(false);
    setRefusal('');
    register.findGsm(card, ({ gsmNumber }) => sendOtp(card, gsmNumber));
  };

  const sendOtp = (card: IdentityCard, gsmNumber: string) => {
    const onSelect = ({ otpVerified, otp }: OtpResult) => {
      if (!otpVerified) return;
      register.findRecord(card, ['GSMNumber'], (ropUserData) => use({ card, ropUserData, receivedOtp: otp }));
    };
    const flowData = { UserId: user.UserID, nationalID: card.nationalId };
    askForOtp(screen.caller, withCountryCode(gsmNumber), MODES.VALIDATE_ROP_WHILE_LOGIN, flowData, onSelect, {
      isROPVerification: true,
    });
  };

  const use = (confirmation: Confirmation) => {
    if (isReValidateRop) return updateProfile(confirmation);
    setToConfirm(confirmation);
    showSheet(true);
  };

  const updateProfile = ({ card, ropUserData, receivedOtp }: Confirmation) => {
    showSheet(false);
    setToConfirm(undefined);
    screen.callServer({
      operation: 'UPDATE_PROFILE',
      token: user.Token ?? '',
      form: identityCheckForm(user, userLoginId, card, ropUserData, receivedOtp),
      failures: 'plain',
      onSuccess: (data) => {
        const wrongOtp = wrongOtpText(data);
        if (wrongOtp) screen._showErrorDialog(false, wrongOtp);
        else setValidatedUser({ ...user, ...knownFields(data), UserID: user.UserID });
      },
    });
  };

  return (
    <>
      <RopValidationDialog
        isVisible={isValidateRop}
        isShowRopData={!!toConfirm}
        isForRevalidation={isReValidateRop}
        selectedAccountObj={user}
        ropUserData={toConfirm?.ropUserData}
        refusal={refusal}
        onRopValidate={start}
        validateShownRop={() => toConfirm && updateProfile(toConfirm)}
        hideRopData={() => setToConfirm(undefined)}
        onBackdropPress={() => {
          showSheet(false);
          setToConfirm(undefined);
          setRefusal('');
        }}
      />
      <SuccessDialog
        isVisible={!!validatedUser}
        topTitle={Strings.great.toUpperCase()}
        successMsg={Strings.profile_validated_sucess}
        onOkClick={() => {
          setValidatedUser(undefined);
          if (validatedUser) onValidated(validatedUser);
        }}
      />
    </>
  );
}

/** The words, and whether the customer can do something about it in the sheet. */
const refusals: Record<RegisterRefusal, () => [text: string, isToCorrect: boolean]> = {
  'card of another customer': () => [Strings.err_rop_nationaId_already_associated, true],
  'unknown card': () => [Strings.err_rop_mobile_number, false],
  'no GSM number': () => [Strings.err_rop_mobile_number, false],
  'wrong GSM number': () => [Strings.err_rop_start_number, false],
  'no record': () => [Strings.err_rop_validation, true],
};
