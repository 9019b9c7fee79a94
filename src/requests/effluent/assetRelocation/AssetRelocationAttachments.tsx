import { keepIn } from '@/requests/common/keepIn';
import { DocumentsStep } from '@/requests/common/steps/DocumentsStep';

import { allows } from './statuses';
import { assetRelocation, relocation, type Entries } from './wizard';

export class AssetRelocationAttachments extends DocumentsStep<Entries> {
  readonly wizard = relocation;
  readonly disclaimer = 'none';
  readonly fileRules = { isAllowFourMbDoc: true, isComingFromGC: true };
  readonly remarks = 'none';
  readonly kept = keepIn(assetRelocation, { slots: 'arrayAttachments' });

  isReadOnly() {
    return !allows(this.request, 'documents');
  }

  /** Here the question comes first, and the checks follow its Yes. */
  _onSubmit() {
    this.send();
  }

  async _apiCallSubmitNewDetails() {
    if (this.passes(this.checks())) await super._apiCallSubmitNewDetails();
  }
}
