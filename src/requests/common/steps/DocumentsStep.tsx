import type { ReactNode } from 'react';

import { Strings } from '@/app/texts/Strings';
import { Disclaimer } from '@/requests/common/blocks/Disclaimer';
import type { Values } from '@/requests/common/wizard';
import { Section } from '@/ui/components/content/Section';
import { DocumentSlots } from '@/ui/components/documents/DocumentSlots';
import { HiddenWhileTyping } from '@/ui/components/fields/HiddenWhileTyping';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';
import { Text } from '@/ui/components/Text';
import type { Check } from '@/ui/forms/checks';
import { sizeNote } from '@/ui/forms/fileRules';
import { CommonStyles } from '@/ui/theme/CommonStyles';

import { stepState, WizardStep } from './WizardStep';

export const documentsStepState = { ...stepState, remarks: '' };

export type DocumentsStepState = typeof documentsStepState;

export type RemarksEntries = { remarks: string };

/** The last step as most wizards have it: the documents, the remarks and the disclaimer. */
export abstract class DocumentsStep<
  Entries,
  State extends DocumentsStepState = DocumentsStepState,
  Params extends object = { request: unknown },
> extends WizardStep<Entries, State, Params> {
  state = documentsStepState as State;

  readonly remarks: 'mandatory' | 'optional' | 'none' = 'mandatory';

  /** Which row of the service's 'Disclimer' is shown. */
  readonly disclaimer: 'first' | 'last' | 'none' = 'first';

  /** Whether the documents and the remarks are only shown. */
  isReadOnly() {
    return false;
  }

  checks(): Check[] {
    if (this.isReadOnly()) return [];
    const lacksRemarks = this.remarks === 'mandatory' && !this.state.remarks;
    return [...this.documentChecks(), [lacksRemarks, Strings.err_msg_enter_remark, this.fields.remarks]];
  }

  protected kitEntries(): Values {
    return this.remarks === 'none' ? {} : { remarks: this.state.remarks };
  }

  renderDocuments(): ReactNode {
    const mayChange = !this.isReadOnly();
    return (
      <>
        <Text style={CommonStyles.normalText}>{sizeNote(this.fileRules)}</Text>
        <DocumentSlots {...this.slots} showCamera={mayChange} showDeleteBtn={mayChange} />
      </>
    );
  }

  renderRemarks(): ReactNode {
    if (this.remarks === 'none') return null;
    return (
      <LabeledTextInput
        field={this.fields.remarks}
        placeholder={Strings.remarks}
        isMandatory={this.remarks === 'mandatory'}
        editable={!this.isReadOnly()}
        isMultiline
        lines={4}
        maxLength={200}
        value={this.state.remarks}
        onTextChange={(remarks) => this.setState({ remarks })}
      />
    );
  }

  renderDisclaimer(): ReactNode {
    if (this.disclaimer === 'none') return null;
    return <Disclaimer row={this.request.lists.Disclimer?.at(this.disclaimer === 'last' ? -1 : 0)} />;
  }

  renderButtons(): ReactNode {
    return this.foot(super.renderButtons());
  }

  private foot(content: ReactNode) {
    return this.wizard.footGivesWay ? <HiddenWhileTyping>{content}</HiddenWhileTyping> : content;
  }

  renderContent(): ReactNode {
    return (
      <>
        <Section>
          {this.renderDocuments()}
          {this.renderRemarks()}
        </Section>
        {this.foot(this.renderDisclaimer())}
      </>
    );
  }
}
