import type { ReactNode } from 'react';
import { Text } from 'react-native';

import type { Form } from '../../app/Form';
import { MyNavigation } from '../../app/MyNavigation';
import { Strings } from '../../app/Strings';
import { MODES } from '../../app/tables/modes';
import { UserManager } from '../../app/UserManager';
import { ContactConfirmDialog } from '../../ui/components/ContactConfirmDialog';
import { DocumentSlots } from '../../ui/components/DocumentSlots';
import { LabeledTextInput } from '../../ui/components/LabeledTextInput';
import { SuccessDialog } from '../../ui/components/SuccessDialog';
import { AFTER_DIALOG } from '../../ui/Screen';
import { CommonStyles } from '../../ui/theme/CommonStyles';
import { Disclaimer } from './Disclaimer';
import { documentParts } from './documents';
import { Section } from './Section';
import { SlotsStep, slotsState } from './SlotsStep';
import { buildSubmission, submissionOf } from './submission';
import type { Row } from './wizard';
import type { Texts } from './WizardStep';

/** The last step: takes the documents and the remarks, and sends the request. */
export abstract class DocumentsStep extends SlotsStep {
  state = {
    ...slotsState,
    remarks: '',
    isContactDialogVisible: false,
    isSuccessDialogVisible: false,
    requestCode: '',
  };

  readonly asksRemarks: boolean = true;
  readonly texts: Texts = { remarks: ['remarks', 'Remarks'] };

  /** Whether the documents are only shown. */
  get isReadOnly() {
    return false;
  }

  fault(): string | undefined {
    if (this.lacksDocument) return Strings.err_msg_upload_documents;
    if (this.asksRemarks && !this.state.remarks) return Strings.err_msg_enter_remark;
  }

  entries(): Row {
    return this.asksRemarks ? { remarks: this.state.remarks } : {};
  }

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
  deletedTokens(): string {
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
    const onSelect = (result?: { otpVerified?: boolean }) => result?.otpVerified && this._apiCallSubmitNewDetails();
    const unused = Array(7).fill(undefined);
    MyNavigation.goToVerifyOtpScreen(
      this.caller,
      this.isPerson ? MobileNumber : EmailID,
      MODES.VALIDATE_OTP_WHILE_SERVICE_SUBMIT,
      { UserId: UserID },
      ...unused,
      onSelect,
    );
  };

  get submitText() {
    return Strings.submit;
  }

  render() {
    const { arrayAttachments, remarks } = this.state;
    return this.renderStep(
      <>
        <Section>
          <Text style={CommonStyles.normalText}>{Strings.max_attach_size_should_be}</Text>
          <DocumentSlots
            screen={this}
            arrayAttachments={arrayAttachments}
            isAllowFourMbDoc
            showCamera={!this.isReadOnly}
            showDeleteBtn={!this.isReadOnly}
            onDocumentPickedSuccess={this.keepSlots}
            onChildItemDeleted={this._onChildItemDeleted}
          />
          {this.asksRemarks && (
            <LabeledTextInput
              placeholder={Strings.remarks}
              isMandatory
              isMultiline
              lines={4}
              maxLength={200}
              value={remarks}
              onTextChange={(text) => this.setState({ remarks: text })}
            />
          )}
        </Section>
        {this.renderDisclaimer()}
      </>,
      this.renderDialogs(),
    );
  }

  renderDisclaimer(): ReactNode {
    return <Disclaimer row={this.request.lists.Disclimer?.[0]} />;
  }

  private renderDialogs() {
    const { isContactDialogVisible, isSuccessDialogVisible, requestCode } = this.state;
    const { wizard, request, isPerson } = this;
    const { MobileNumber, EmailID } = request.profile;
    return (
      <>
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
      </>
    );
  }

  _endWizard = () => {
    this.setState({ isSuccessDialogVisible: false });
    setTimeout(() => MyNavigation.clearStackAndGoToDashboard(this.caller), AFTER_DIALOG);
  };
}
