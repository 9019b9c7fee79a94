import type { AttachmentSlot } from '../../app/attachments';
import { hasFile, withToken } from '../../ui/attachments/slots';
import { dialogState } from '../../ui/Screen';
import { restoreDocuments, slotsFor } from './documents';
import type { DocumentKind } from './wizard';
import { WizardStep } from './WizardStep';

export const slotsStepState = { ...dialogState, arrayAttachments: [] as AttachmentSlot[] };

/** A step that takes documents. They outlive it, like its texts. */
export abstract class SlotsStep extends WizardStep {
  state = slotsStepState;

  /** The names that the section has for the slots and for the tokens of removed documents. */
  readonly slotsInSection: string = 'arrayAttachments';
  readonly tokensInSection: string = 'deletedToken';

  get documents(): DocumentKind[] {
    return this.wizard.documents;
  }

  componentDidMount() {
    super.componentDidMount();
    const { request, documents, section } = this;
    const kept: AttachmentSlot[] = section[this.slotsInSection] ?? [];
    const slots = slotsFor(documents, request, kept);
    this.setState({ arrayAttachments: slots });
    if (!request.task || kept.length) return;
    restoreDocuments(slots, documents, request.storedDocuments);
    this.keepSlots(slots);
  }

  keepSlots = (arrayAttachments: AttachmentSlot[]) => {
    this.section[this.slotsInSection] = arrayAttachments;
    this.setState({ arrayAttachments });
  };

  _onChildItemDeleted = (slots: AttachmentSlot[], token?: string) => {
    this.keepSlots(slots);
    this.section[this.tokensInSection] = withToken(this.section[this.tokensInSection], token);
  };

  get lacksDocument() {
    return this.state.arrayAttachments.some((slot) => slot.isMandatory && !hasFile(slot));
  }
}
