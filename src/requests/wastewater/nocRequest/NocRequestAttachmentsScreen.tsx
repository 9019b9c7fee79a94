import { textOf } from '@/app/helpers/JsonHelpers';
import type { SavedRequest } from '@/app/replies/savedRequest';
import { Strings } from '@/app/texts/Strings';
import { keepIn } from '@/requests/common/keepIn';
import { DocumentsStep, documentsStepState } from '@/requests/common/steps/DocumentsStep';
import { AttachmentUrlField } from '@/ui/components/documents/AttachmentUrlField';
import { DocumentSlots } from '@/ui/components/documents/DocumentSlots';
import { Text } from '@/ui/components/Text';
import { isBlank, type Check } from '@/ui/forms/checks';
import { hasFile } from '@/ui/forms/slots';
import { CommonStyles } from '@/ui/theme/CommonStyles';

import { nocAttachments, nocRequest, nocTitle, type Entries } from './wizard';

const start = { ...documentsStepState, attachmentUrlInput: '' };

/** The documents of the project: files, or a link to them. */
export class NocRequestAttachmentsScreen extends DocumentsStep<Entries, typeof start> {
  state = start;

  readonly wizard = nocRequest;
  readonly fileRules = { isComingFromNocRequest: true };
  readonly remarks = 'none';
  readonly kept = keepIn(nocAttachments, { values: ['attachmentUrlInput'], slots: 'arrayAttachments' });

  _setAlreadySavedValuesForEditMode({ AttachmentURL }: SavedRequest) {
    this.setState({ attachmentUrlInput: textOf(AttachmentURL) });
  }

  checks(): Check[] {
    if (!isBlank(this.state.attachmentUrlInput)) return [];
    return this.documentChecks(undefined, this.markedSlots());
  }

  entries() {
    return this.enter({ AttachmentURL: this.state.attachmentUrlInput.trim() });
  }

  /** Once there is a file or a link, the other loses its star. */
  private markedSlots() {
    const { arrayAttachments, attachmentUrlInput } = this.state;
    return arrayAttachments.map((slot) => ({ ...slot, isMandatory: hasFile(slot) || isBlank(attachmentUrlInput) }));
  }

  headerTitle() {
    return nocTitle(this.request.entries.menuItem);
  }

  renderDocuments() {
    return (
      <>
        <Text style={CommonStyles.normalText}>{Strings.noc_allowed_attachment_size}</Text>
        <DocumentSlots {...this.slots} arrayAttachments={this.markedSlots()} />
        <AttachmentUrlField
          isMandatory={!this.state.arrayAttachments.some(hasFile)}
          {...this.input('attachmentUrlInput')}
        />
      </>
    );
  }
}
