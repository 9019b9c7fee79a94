import type { ReactNode } from 'react';

import { askForOtp } from '../../app/askForOtp';
import type { Form } from '../../app/Form';
import { MyNavigation } from '../../app/MyNavigation';
import { Strings } from '../../app/Strings';
import { MODES } from '../../app/tables/modes';
import { UserManager } from '../../app/UserManager';
import { ContactConfirmDialog } from '../../ui/components/dialogs/ContactConfirmDialog';
import { SuccessDialog } from '../../ui/components/dialogs/SuccessDialog';
import { AFTER_DIALOG } from '../../ui/Screen';
import { documentParts } from './documents';
import { SlotsStep, slotsStepState } from './SlotsStep';
import { buildSubmission, submissionOf } from './submission';

export const submitStepState = {
  ...slotsStepState,
  isContactDialogVisible: false,
  isSuccessDialogVisible: false,
  requestCode: '',
};

/** The last step: sends the request with its documents, if the wizard asks for any. */
export abstract class SubmitStep extends SlotsStep {
  state = submitStepState;

  goOn() {
    const { request, wizard } = this;
    if (!request.task && wizard.asksOtp?.(request)) this.setState({ isContactDialogVisible: true });
    else this._apiCallSubmitNewDetails();
  }

  /** The documents as they are sent. */
  files(): Form {
    return documentParts(this.state.arrayAttachments);
  }

  /** The tokens of the stored documents that the customer removed. */
  deletedTokens(): string | undefined {
    return this.section[this.tokensInSection];
  }

  _apiCallSubmitNewDetails = () => {
    const { wizard, completed } = this;
    return this.callServer({
      operation: submissionOf(wizard, completed).operation,
      form: buildSubmission(wizard, completed, this.files(), this.deletedTokens()),
      offline: 'silent',
      repeat: 'after failure',
      onSuccess: (number) => this.setState({ requestCode: String(number), isSuccessDialogVisible: true }),
    });
  };

  _verifyContact = () => {
    this.setState({ isContactDialogVisible: false });
    const { MobileNumber, EmailID, UserID } = this.request.profile;
    const contact = this.isPerson ? MobileNumber : EmailID;
    askForOtp(this.caller, contact, MODES.VALIDATE_OTP_WHILE_SERVICE_SUBMIT, { UserId: UserID }, ({ otpVerified }) => {
      if (otpVerified) this._apiCallSubmitNewDetails();
    });
  };

  _endWizard = () => {
    this.setState({ isSuccessDialogVisible: false });
    setTimeout(() => MyNavigation.clearStackAndGoToDashboard(this.caller), AFTER_DIALOG);
  };

  get submitText() {
    return Strings.submit;
  }

  renderStep(content: ReactNode, dialogs?: ReactNode) {
    const { isContactDialogVisible, isSuccessDialogVisible, requestCode } = this.state;
    const { wizard, request, isPerson } = this;
    const { MobileNumber, EmailID } = request.profile;
    return super.renderStep(
      content,
      <>
        {dialogs}
        <ContactConfirmDialog
          isVisible={isContactDialogVisible}
          isEmailInput={!isPerson}
          titleMsg={isPerson ? Strings.please_confirm_your_gsm_number : Strings.pls_confirm_email}
          numberOrEmail={isPerson ? UserManager.getMobileNumberWithoutCountryCode(MobileNumber) : EmailID}
          onCancelClick={() => this.setState({ isContactDialogVisible: false })}
          onYesClick={this._verifyContact}
        />
        <SuccessDialog
          isVisible={isSuccessDialogVisible}
          topTitle={Strings.thank_you.toUpperCase()}
          successMsg={Strings[submissionOf(wizard, request).successMsg]}
          showRequestNoBox
          requestNoTitle={wizard.requestNoTitle && Strings[wizard.requestNoTitle]}
          requestNo={requestCode}
          onOkClick={this._endWizard}
        />
      </>,
    );
  }
}
