import type { ReactNode } from 'react';
import { Text } from 'react-native';

import { Strings } from '../../app/Strings';
import { sizeNote, type FileRules } from '../../ui/attachments/fileRules';
import { DocumentSlots } from '../../ui/components/documents/DocumentSlots';
import { LabeledTextInput } from '../../ui/components/fields/LabeledTextInput';
import { CommonStyles } from '../../ui/theme/CommonStyles';
import { Disclaimer } from './Disclaimer';
import { Section } from './Section';
import { SubmitStep, submitStepState } from './SubmitStep';
import type { Row } from './wizard';
import type { Texts } from './WizardStep';

/** The last step as most wizards have it: takes the documents and the remarks, and sends the request. */
export abstract class DocumentsStep extends SubmitStep {
  state = { ...submitStepState, remarks: '' };

  readonly texts: Texts = { remarks: ['remarks', 'Remarks'] };

  /** Which files are let in. */
  readonly fileRules: FileRules = { isAllowFourMbDoc: true };

  /** Whether the documents are only shown. */
  get isReadOnly() {
    return false;
  }

  /** A step without remarks has none among its texts. */
  get asksRemarks() {
    return 'remarks' in this.texts;
  }

  fault(): string | undefined {
    if (this.lacksDocument) return Strings.err_msg_upload_documents;
    if (this.asksRemarks && !this.state.remarks) return Strings.err_msg_enter_remark;
  }

  entries(): Row {
    return this.asksRemarks ? { remarks: this.state.remarks } : {};
  }

  renderDisclaimer(): ReactNode {
    return <Disclaimer row={this.request.lists.Disclimer?.[0]} />;
  }

  render() {
    const { arrayAttachments, remarks } = this.state;
    return this.renderStep(
      <>
        <Section>
          <Text style={CommonStyles.normalText}>{sizeNote(this.fileRules)}</Text>
          <DocumentSlots
            {...this.fileRules}
            screen={this}
            arrayAttachments={arrayAttachments}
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
    );
  }
}
