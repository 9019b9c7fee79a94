import type { Numeric } from '../../../app/replies/Replies';
import { waterAccountsCall } from '../../../ui/accountCalls';
import { DocumentsStep, documentsStepState } from '../../common/DocumentsStep';
import { keepIn } from '../../common/keepIn';
import { isContractorSendBack, treatedAttachment, type Entries } from './entries';
import { treatedEffluent } from './wizard';

const start = { ...documentsStepState, waterAccountId: undefined as Numeric | null | undefined };

export class TreatedAttachmentsScreen extends DocumentsStep<Entries, typeof start> {
  state = start;
  readonly wizard = treatedEffluent;
  readonly kept = keepIn(treatedAttachment, { slots: 'arrayAttachments' });
  readonly fileRules = { isComingFromGC: true };
  readonly remarks = 'none';

  componentDidMount() {
    super.componentDidMount();
    if (this.request.task) this._apiCallGetWaterAccounts('silent');
  }

  _apiCallGetWaterAccounts(offline: 'silent' | 'dialog', goOn?: () => void) {
    const { userId, profile, entries } = this.request;
    this.callServer({
      ...waterAccountsCall(userId, profile.UserGuid),
      offline,
      onSuccess: (rows) => {
        const row = entries.account && rows.find(({ LegacyID }) => LegacyID === entries.account?.OldAccountNo);
        this.setState({ waterAccountId: row?.ID ?? null }, goOn);
      },
    });
  }

  isReadOnly() {
    return isContractorSendBack(this.request);
  }

  entries() {
    return this.enter({ waterAccountId: this.state.waterAccountId });
  }

  /** An edit that went out without the id would lose its water account. */
  goOn() {
    if (this.request.task && this.state.waterAccountId === undefined)
      this._apiCallGetWaterAccounts('dialog', () => this.send());
    else this.send();
  }

  renderDisclaimer() {
    return null;
  }
}
