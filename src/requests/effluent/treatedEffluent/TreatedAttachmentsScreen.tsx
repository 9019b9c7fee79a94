import { isSameAccount } from '@/app/helpers/accountNumbers';
import type { Numeric } from '@/app/replies/Replies';
import { keepIn } from '@/requests/common/keepIn';
import { DocumentsStep, documentsStepState } from '@/requests/common/steps/DocumentsStep';
import { waterAccountsCall } from '@/shared/accounts/accountCalls';
import { Needed } from '@/ui/screen/Needed';

import { isContractorSendBack, treatedAttachment, type Entries } from './entries';
import { treatedEffluent } from './wizard';

const start = { ...documentsStepState, waterAccountId: undefined as Numeric | undefined };

export class TreatedAttachmentsScreen extends DocumentsStep<Entries, typeof start> {
  state = start;
  readonly wizard = treatedEffluent;
  readonly kept = keepIn(treatedAttachment, { slots: 'arrayAttachments' });
  readonly fileRules = { isComingFromGC: true };
  readonly remarks = 'none';

  private readonly waterAccounts = new Needed(this, () => {
    const { userId, profile, entries } = this.request;
    return waterAccountsCall(userId, profile.UserGuid, (rows) => {
      const { account = {} } = entries;
      const row = rows.find(({ LegacyID: OldAccountNo, CCBAccountNumber: NewAccountNo }) =>
        isSameAccount({ OldAccountNo, NewAccountNo }, account),
      );
      this.setState({ waterAccountId: row?.ID });
    });
  });

  componentDidMount() {
    super.componentDidMount();
    if (this.request.task) this.waterAccounts.load();
  }

  /** An edit that went out without the id would lose its water account. */
  needs() {
    return this.request.task ? [this.waterAccounts] : [];
  }

  isReadOnly() {
    return isContractorSendBack(this.request);
  }

  entries() {
    return this.enter({ waterAccountId: this.state.waterAccountId });
  }

  renderDisclaimer() {
    return null;
  }
}
