import { Form } from '../../app/Form';
import { DocumentsStep } from '../common/DocumentsStep';
import { documentParts, filePart } from '../common/documents';
import type { Texts } from '../common/WizardStep';
import { YES } from './codes';
import { NewConnectionDataStore } from './NewConnectionDataStore';
import { connectionWizard, isPaidByCharity, LETTER } from './wizard';

/** The server knows the membership by this place. */
const MEMBERSHIP = 111;

export class NewConnectionsAttachmentScreen extends DocumentsStep {
  readonly step = 5;
  readonly section = NewConnectionDataStore.newConnectionAttachmentsScreen;
  readonly slotsInSection = 'arrayAttachmentsss';
  readonly texts: Texts = {};

  get wizard() {
    return connectionWizard(this.params);
  }

  /** Those of this step between those of the earlier ones. */
  files() {
    const { entries } = this.request;
    const files = documentParts(
      this.state.arrayAttachments.filter(({ id }) => id !== LETTER || isPaidByCharity(this.request)),
    );
    return this.membership().and(files).and(documentParts(entries.Arrayattachmentsend));
  }

  private membership() {
    const { isCustomerAligibleForSocialSecuPay, socialSecurityMembership } = this.request.entries;
    const newest = socialSecurityMembership?.arrayChildAttachments?.at(-1);
    const isDue = isCustomerAligibleForSocialSecuPay === YES && newest;
    return isDue ? filePart('SocialSecurityMembership', newest, MEMBERSHIP) : new Form();
  }

  deletedTokens() {
    return [super.deletedTokens(), this.request.entries.DeletedtokenSend].filter(Boolean).join();
  }
}
