import { accountLabel, isSameAccount, namesAnother } from '@/app/helpers/accountNumbers';
import { isSame, textOf } from '@/app/helpers/JsonHelpers';
import type { AccountRow, WaterAccountRow } from '@/app/replies/accounts';
import type { ShipToSiteRecord } from '@/app/replies/erp';
import type { SavedRequest } from '@/app/replies/savedRequest';
import { Form } from '@/app/server/Form';
import { Strings } from '@/app/texts/Strings';
import { accountOf, ownAccountOf } from '@/requests/common/accountValues';
import { contractorCheck, ContractorSection } from '@/requests/common/fields/ContractorField';
import { ListField } from '@/requests/common/fields/ListField';
import { findRow } from '@/requests/common/listRows';
import { FirstStep, firstStepState } from '@/requests/common/steps/FirstStep';
import { ownAccountsCall, waterAccountsCall } from '@/shared/accounts/accountCalls';
import { AccountSearchField } from '@/shared/accounts/AccountSearchField';
import { effluentSitesForm } from '@/shared/erp/siteForms';
import { Section } from '@/ui/components/content/Section';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';
import { figureCheck, type Check } from '@/ui/forms/checks';
import { Needed } from '@/ui/screen/Needed';

import { isContractorSendBack, NEW_SUPPLY, siteStatusFor, type Entries } from './entries';
import { isAnotherSite } from './property';
import { treatedEffluent } from './wizard';

/** A water account, or a site that stands in the list under its id. */
type Choice = AccountRow & { site?: ShipToSiteRecord };

const choiceOf = (site: ShipToSiteRecord): Choice => ({ OldAccountNo: site.Location, NewAccountNo: '', site });

const start = {
  ...firstStepState,
  requestType: '',
  arrayAccounts: [] as AccountRow[],
  waterAccounts: [] as WaterAccountRow[],
  arrayTeAccounts: [] as Choice[],
  /** Null when the customer took it back. Until they choose, the saved account holds, whenever it comes to light. */
  selectedAccountObj: undefined as Choice | null | undefined,
  typedAccount: undefined as string | undefined,
  requiredQuantity: '',
  /** As it was saved, or as a site had it. */
  givenQuantity: '',
  contractor: undefined as Entries['contractor'],
};

/** The type of the request, and the water account or the site that it is about. */
export class TreatedRequestDetailsScreen extends FirstStep<Entries, typeof start> {
  state = start;
  readonly wizard = treatedEffluent;

  private readonly accounts = new Needed(this, () => ({
    ...ownAccountsCall(this.request.userId, (arrayAccounts) => this.setState({ arrayAccounts })),
    failures: 'explained',
  }));

  /** An edit names its account by the id that it has here. One that was left alone goes out as it was saved. */
  private readonly waterAccounts = new Needed(this, () => {
    const { userId, profile } = this.request;
    return {
      ...waterAccountsCall(userId, profile.UserGuid, (waterAccounts) => this.setState({ waterAccounts })),
      isHelpful: !this.chosen || this.keepsAccount,
    };
  });

  private readonly sites = new Needed(this, () => {
    const status = siteStatusFor[this.state.requestType];
    if (!status) return true;
    const none = status === 'I' ? Strings.err_no_account_reactivation : Strings.err_no_account_disconnection;
    return {
      operation: 'GET_SHIP_TO_SITE',
      form: effluentSitesForm(status),
      refused: () => none,
      isHelpful: !!this.task,
      isWhole: ({ CustomerDetails }) => Array.isArray(CustomerDetails),
      onSuccess: ({ CustomerDetails: sites }) => {
        this.setState({ arrayTeAccounts: sites.map(choiceOf) });
        if (!sites.length) this._showErrorDialog(false, none);
        else if (this.task) this.findSavedSite(sites);
        else this.setState({ requiredQuantity: '' });
      },
    };
  });

  loadLists() {
    return Promise.all([super.loadLists(), this.accounts.load(), this.task && this.waterAccounts.load()]);
  }

  needs() {
    return [...super.needs(), ...(this.task && !this.isAboutSite ? [this.waterAccounts] : [])];
  }

  /** Which sites there are depends on the type, which an edit learns from the saved request. */
  async ensureNeeds() {
    return (await super.ensureNeeds()) && (!this.isAboutSite || this.sites.ensure());
  }

  _setAlreadySavedValuesForEditMode({ TERequestType, TEQuantity }: SavedRequest) {
    const requestType = textOf(TERequestType);
    this.setState({ requestType, requiredQuantity: textOf(TEQuantity), givenQuantity: textOf(TEQuantity) });
    if (siteStatusFor[requestType]) this.drawn().then(() => this.sites.load());
  }

  private get savedChoice(): Choice | undefined {
    const { AccountNumber, AccountNumberSearch: name, TEAccountNo } = this.request.saved;
    const { arrayAccounts, waterAccounts, arrayTeAccounts } = this.state;
    if (this.isAboutSite) {
      const site = arrayTeAccounts.find(({ OldAccountNo }) => OldAccountNo === TEAccountNo);
      return site ?? accountOf({ LegacyID: TEAccountNo }, []);
    }
    // A new request has sent the old number by this name, but an edit the id.
    const LegacyID = waterAccounts.find(({ ID }) => isSame(ID, name))?.LegacyID ?? name;
    return ownAccountOf({ AccountNumber, LegacyID }, arrayAccounts) ?? accountOf({ AccountNumber }, arrayAccounts);
  }

  _onRequestTypePicked = (requestType: string) => {
    if (!siteStatusFor[requestType] && !this.isAboutSite) return this.setState({ requestType });
    const { quantity } = this;
    const givenQuantity = textOf(this.chosen?.site?.RequiredQuantity) || this.state.givenQuantity;
    this.setState({ requestType, arrayTeAccounts: [], requiredQuantity: quantity, givenQuantity }, () =>
      this.sites.load(),
    );
    this.choose();
  };

  private get chosen() {
    const { selectedAccountObj: chosen } = this.state;
    return chosen === undefined ? this.savedChoice : (chosen ?? undefined);
  }

  private get keepsAccount() {
    return accountLabel(this.chosen ?? {}) === accountLabel(this.savedChoice ?? {});
  }

  /** A new request has named its site by one id, and an edit by the other. */
  private findSavedSite(sites: ShipToSiteRecord[]) {
    const { saved } = this.request;
    const site = sites.find((one) => [one.ElementId, one.Location].some((id) => isSame(id, saved.TEAccountNo)));
    if (site) this.updateRequest({ saved: { ...saved, TEAccountNo: site.Location } });
    else this._showErrorDialog(false);
  }

  _apiCallValidateSite(site: ShipToSiteRecord) {
    this.callServer({
      operation: 'VALIDATE_SITE',
      form: new Form()
        .text('ServiceCode', this.wizard.serviceCode)
        .text('ProcessData', JSON.stringify({ SiteID: site.Location })),
      latest: 'site',
      failures: 'sessionless',
      onSuccess: () => this.choose(choiceOf(site)),
    });
  }

  private choose(selectedAccountObj?: Choice | null) {
    this.setState({ selectedAccountObj });
  }

  /** The saved account can do without its id, but another one can't. */
  private _onAccountPicked(account: Choice) {
    this.setState({ selectedAccountObj: account }, () => {
      if (this.task && !this.state.waterAccounts.length) this.waterAccounts.load();
    });
  }

  private get isAboutSite() {
    return !!siteStatusFor[this.state.requestType];
  }

  private get offered() {
    return this.isAboutSite ? this.state.arrayTeAccounts : this.state.arrayAccounts;
  }

  /** A site brings its own, and another than the saved one brings that or none. */
  private get quantity() {
    const site = this.chosen?.site;
    const known = isAnotherSite(this.request.saved, site) ? '' : this.state.requiredQuantity;
    return textOf(site?.RequiredQuantity) || known;
  }

  private get mayTypeQuantity() {
    if (!this.task) return !this.isAboutSite;
    const hasNoAccount = this.accounts.hasCome && !this.state.arrayAccounts.length;
    return this.state.requestType === NEW_SUPPLY && !hasNoAccount;
  }

  checks(): Check[] {
    const { request, state, fields } = this;
    const lacksSite = !this.task && this.isAboutSite && !this.chosen;
    const isOther = namesAnother(this.offered, this.chosen, state.typedAccount);
    const hasType = !!findRow(request.lists['Request Type'], state.requestType);
    return [
      ...(isContractorSendBack(request) ? [contractorCheck(state.contractor)] : []),
      [lacksSite || isOther, Strings.err_msg_select_account_number, fields.selectedAccountObj],
      [!hasType, Strings.err_msg_select_request_sub_type, fields.requestType],
      ...(this.mayTypeQuantity ? [figureCheck(this.quantity, fields.requiredQuantity, state.givenQuantity)] : []),
    ];
  }

  entries() {
    const { chosen, keepsAccount } = this;
    const { requestType, contractor } = this.state;
    const account = this.isAboutSite ? undefined : chosen;
    const waterAccount = this.state.waterAccounts.find(({ LegacyID: OldAccountNo, CCBAccountNumber: NewAccountNo }) =>
      isSameAccount({ OldAccountNo, NewAccountNo }, account ?? {}),
    );
    return this.enter({
      requestType,
      contractor,
      account,
      waterAccountId: waterAccount?.ID,
      keepsAccount,
      site: chosen?.site,
      requiredQuantity: this.quantity,
    });
  }

  renderContent() {
    const { request, state, isAboutSite, chosen } = this;
    return (
      <>
        {isContractorSendBack(request) && (
          <ContractorSection
            {...this.list('Contractor')}
            keyString="ContractorCode"
            value={state.contractor}
            onChange={(contractor) => this.setState({ contractor })}
          />
        )}
        <Section>
          <ListField
            field={this.fields.requestType}
            label={Strings.request_type}
            hint={Strings.select_type_of_request}
            title={Strings.service_type}
            isMandatory
            disabled={!!this.task}
            {...this.list('Request Type')}
            code={state.requestType}
            onChange={this._onRequestTypePicked}
          />
          <AccountSearchField<Choice>
            field={this.fields.selectedAccountObj}
            chosen={chosen}
            label={isAboutSite ? Strings.te_acc_no : Strings.select_account_number_water_or_wasteWater}
            accounts={this.offered}
            needs={isAboutSite ? this.sites : this.accounts}
            isMandatory={isAboutSite && !this.task}
            editable={!isContractorSendBack(request)}
            onSearch={(typedAccount) => this.setState({ typedAccount })}
            onClear={isAboutSite ? undefined : () => chosen && this.choose(null)}
            onSelect={(choice) =>
              choice.site ? this._apiCallValidateSite(choice.site) : this._onAccountPicked(choice)
            }
          />
          <LabeledTextInput
            {...this.input('requiredQuantity')}
            value={this.quantity}
            placeholder={Strings.required_quantity_m3_Day}
            keyboardType="numeric"
            maxLength={60}
            editable={this.mayTypeQuantity}
          />
        </Section>
      </>
    );
  }
}
