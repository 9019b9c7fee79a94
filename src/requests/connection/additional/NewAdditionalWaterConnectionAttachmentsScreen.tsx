import { AttachmentsTemps } from '../../../app/AttachmentsTemps';
import { Strings } from '../../../app/Strings';
import { DocumentsStep } from '../../common/DocumentsStep';
import { RequestSummary } from '../../common/RequestSummary';
import type { Texts } from '../../common/WizardStep';
import { additionalConnection, isChildFeeDue } from './wizard';

export class NewAdditionalWaterConnectionAttachmentsScreen extends DocumentsStep {
  readonly wizard = additionalConnection;
  readonly step = 3;
  readonly section = AttachmentsTemps.newAdditionalWaterConnectionsAttachment;
  readonly tokensInSection = 'deletedTokens';
  readonly texts: Texts = {};

  get isReadOnly() {
    return isChildFeeDue(this.request);
  }

  get submitText() {
    if (this.isReadOnly) return Strings.pay_now;
    return this.request.task ? Strings.update : Strings.submit;
  }

  _onSubmit() {
    if (this.isReadOnly) this.pay();
    else super._onSubmit();
  }

  renderSummary() {
    return <RequestSummary request={this.request} />;
  }

  renderDisclaimer() {
    return null;
  }
}
