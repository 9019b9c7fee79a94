import { createRef, type ReactNode } from 'react';

import { accountLabel, namesAnother } from '@/app/helpers/accountNumbers';
import { isSet, textOf } from '@/app/helpers/JsonHelpers';
import { isArabic } from '@/app/helpers/Validators';
import { withCountryCode } from '@/app/helpers/withCountryCode';
import type { AccountRow } from '@/app/replies/accounts';
import type { SavedRequest } from '@/app/replies/savedRequest';
import { FieldCipher } from '@/app/server/FieldCipher';
import { UserManager } from '@/app/session/UserManager';
import { Strings } from '@/app/texts/Strings';
import { accountOf, ownAccountOf } from '@/requests/common/accountValues';
import { Details, detailValue, type Detail } from '@/requests/common/blocks/Details';
import { alternateNumberChecks } from '@/requests/common/fields/contact';
import { AlternateNumberField } from '@/requests/common/fields/ContactFields';
import { isGuest, isPerson, type Values, type WizardRequest } from '@/requests/common/wizard';
import { customerForm, ownAccountsCall, serviceStatusForm } from '@/shared/accounts/accountCalls';
import { AccountSearchField } from '@/shared/accounts/AccountSearchField';
import { Section } from '@/ui/components/content/Section';
import type { SuggestionList } from '@/ui/components/fields/SuggestionField';
import { isBlank, type Check } from '@/ui/forms/checks';
import { Needed } from '@/ui/screen/Needed';

import { FirstStep, firstStepState, type FirstEntries } from './FirstStep';

type Customer = WizardRequest['customer'];

/** What can be shown of an account's holder. */
export const holder = {
  nationalId: ['national_id', 'civilId', 'NationalID'],
  crNumber: ['cr_number', 'crNumber', 'CRNumber'],
  name: ['customer_name', 'personName', 'CustomerName'],
  arabicName: ['customer_name_arabic', 'personNameArabic', 'CustomerNameArabic'],
  email: ['email_id', 'emailId', 'EmailID'],
  gsmNumber: ['gsm_number', 'gsmNumber', 'GSMNumber', 'gsm'],
} satisfies Record<string, Detail>;

export const accountStepState = {
  ...firstStepState,
  arrayAccounts: [] as AccountRow[],
  /** Stands in the account's field in place of the chosen one, while it is searched. */
  typedAccount: undefined as string | undefined,
  selectedAccountObj: undefined as AccountRow | undefined,
  customerNameArabic: '',
  alternateContactNumber: '',
};

type AccountStepState = typeof accountStepState;

export type AccountEntries = FirstEntries & {
  /** Only when the customer has typed another than the one that is known. */
  typedArabicName?: string;
  /** It has its country code, or is empty. */
  alternateContactNumber: string;
};

/** The first step of a request about one of the customer's water accounts. */
export abstract class AccountStep<
  Entries extends AccountEntries,
  State extends AccountStepState = AccountStepState,
> extends FirstStep<Entries, State> {
  state = accountStepState as State;

  readonly accounts = new Needed(
    this,
    () => isGuest(this.request) || ownAccountsCall(this.request.userId, (rows) => this._onAccounts(rows)),
  );

  readonly accountList = createRef<SuggestionList>();

  private isAccountGone = false;

  private get rules() {
    return this.wizard.account ?? {};
  }

  private get areListsDue() {
    return !this.rules.listsFollow || !!this.state.selectedAccountObj;
  }

  loadLists(): Promise<unknown> {
    return Promise.all([this.accounts.load(), this.areListsDue && super.loadLists()]);
  }

  /** A request that was sent back brings its account, which at most decides whether it reopens. */
  needs() {
    const lists = this.areListsDue ? super.needs() : [];
    const needsAccounts = this.task ? this.rules.reopensOnlyOwn && !this.hasSaved : true;
    return needsAccounts ? [this.accounts, ...lists] : lists;
  }

  private _onAccounts(arrayAccounts: AccountRow[]) {
    this.setState({ arrayAccounts });
    if (this.rules.offersAtOnce && !this.state.selectedAccountObj) this.accountList.current?.open();
  }

  /** The customer has picked a row. A wizard without this check goes straight to `acceptAccount`. */
  _apiCallCheckServiceStatus(row: AccountRow) {
    this.callServer({
      operation: 'CHECK_SERVICE_STATUS',
      form: serviceStatusForm(this.wizard.serviceCode, row),
      latest: 'account',
      offline: 'silent',
      failures: 'plain',
      onSuccess: ({ status, ErrorMsg }) => {
        if (isSet(status)) return this.acceptAccount(row);
        this.accountList.current?.open();
        this._showErrorDialog(false, ErrorMsg);
      },
    });
  }

  /**
   * The account may take the service, and its record is asked for. A wizard makes its own checks before that, and
   * `onFailure` says what becomes of an account whose record can't be had.
   */
  acceptAccount(row: AccountRow, onFailure = () => this.refuseAccount(Strings.err_msg_some_error_occurred)): unknown {
    return this.callServer({
      operation: 'GET_CUSTOMER_INFO_SERVICE',
      form: customerForm(row),
      latest: 'account',
      offline: 'silent',
      refused: onFailure,
      failed: onFailure,
      onSuccess: (customer) => {
        if (!customer) onFailure();
        else if (customer.meterNumber == null) this.refuseAccount(Strings.err_msg_account_data_null);
        else this.chooseAccount(row, customer);
      },
    });
  }

  /** Leaves the step without an account, and says why. */
  refuseAccount(message: string) {
    this.chooseAccount();
    this.accountList.current?.open();
    this._showErrorDialog(false, message);
  }

  /** An account and its customer record come and go together. */
  chooseAccount(row?: AccountRow, customer: Customer = {}) {
    this.updateRequest({ customer });
    this.setState({
      selectedAccountObj: row,
      customerNameArabic: textOf(customer.personNameArabic),
    });
    if (row && this.rules.listsFollow) this.lists.load();
  }

  mayReopen(saved: SavedRequest) {
    const mayReopen = !this.rules.reopensOnlyOwn || !!ownAccountOf(saved, this.state.arrayAccounts);
    this.isAccountGone = !mayReopen && this.accounts.hasCome;
    return mayReopen;
  }

  /** A request that can't be reopened for its account says so at each tap. */
  async ensureNeeds() {
    return this.isAccountGone ? this.passes(this.accountChecks()) : super.ensureNeeds();
  }

  _setAlreadySavedValuesForEditMode(saved: SavedRequest) {
    const { SecondContact, CustomerNameArabic } = saved;
    this.setState({
      customerNameArabic: textOf(CustomerNameArabic),
      selectedAccountObj: accountOf(saved, this.state.arrayAccounts),
      alternateContactNumber: UserManager.getMobileNumberWithoutCountryCode(textOf(SecondContact)),
    });
  }

  numberChecks(): Check[] {
    const invalid = this.rules.comesFirst ? 'err_msg_alternate_number_invalid' : 'err_msg_gsm_number_invalid';
    return alternateNumberChecks(this.state.alternateContactNumber, invalid);
  }

  /** What stands in the account's field. */
  protected get accountText() {
    const { typedAccount, selectedAccountObj } = this.state;
    return typedAccount ?? accountLabel(selectedAccountObj ?? {});
  }

  /** Any other text over the chosen account is forgotten. */
  protected get namesAnother() {
    const { arrayAccounts, selectedAccountObj, typedAccount } = this.state;
    return namesAnother(arrayAccounts, selectedAccountObj, typedAccount);
  }

  accountChecks(): Check[] {
    if (this.hasSaved) return [];
    const field = this.fields.selectedAccountObj;
    return [
      [!!this.rules.tellsEmpty && isBlank(this.accountText), Strings.err_enter_account_id, field],
      [!this.state.selectedAccountObj || this.namesAnother, Strings.err_enter_account_id_valid, field],
    ];
  }

  /** Comes last, unless a wizard names it among its own checks. */
  protected arabicNameCheck(): Check {
    const { customerNameArabic: name } = this.state;
    const isWrong = this.asksArabicName && !!name && !isArabic(name);
    return [isWrong, Strings.err_msg_enter_name_arabic, this.fields.customerNameArabic];
  }

  protected kitChecks(): Check[] {
    return [this.arabicNameCheck()];
  }

  checks(): Check[] {
    const [account, number] = [this.accountChecks(), this.numberChecks()];
    return this.rules.comesFirst ? [...account, ...number] : [...number, ...account];
  }

  protected kitEntries(): Values {
    const { alternateContactNumber, customerNameArabic } = this.state;
    const isTyped = this.asksArabicName && customerNameArabic !== detailValue(this.request, holder.arabicName);
    return {
      ...super.kitEntries(),
      typedArabicName: isTyped ? customerNameArabic : undefined,
      alternateContactNumber: alternateContactNumber && withCountryCode(alternateContactNumber),
    };
  }

  private get asksArabicName() {
    const isKnown = this.task ? this.hasSaved && !this.rules.locksArabicName : !!this.state.selectedAccountObj;
    return isKnown && !this.isArabicNameSettled(detailValue(this.request, holder.arabicName));
  }

  /** The utility may lack the Arabic name of an account's holder, and then it can be typed. */
  isArabicNameSettled(known: string): boolean {
    return !!known;
  }

  /** Whose details stand there until an account is chosen. */
  private get holderBefore(): Customer {
    if (this.rules.comesFirst) return {};
    const { FullNameEn, FullNameAr, EmailID, MobileNumber, NationalID } = this.request.profile;
    return {
      personName: FieldCipher.decryptField(FullNameEn),
      personNameArabic: FieldCipher.decryptField(FullNameAr),
      emailId: EmailID,
      gsmNumber: MobileNumber,
      civilId: NationalID,
    };
  }

  holderDetails(): Detail[] {
    const { nationalId, crNumber, name, arabicName, email, gsmNumber } = holder;
    return [isPerson(this.request) ? nationalId : crNumber, name, arabicName, email, gsmNumber];
  }

  _onAccountTyped(typedAccount?: string) {
    this.setState({ typedAccount });
  }

  /** The choice of the account. A wizard puts its own inputs around it. */
  renderAccount(): ReactNode {
    const { arrayAccounts, selectedAccountObj } = this.state;
    return (
      <AccountSearchField
        field={this.fields.selectedAccountObj}
        accounts={arrayAccounts}
        chosen={selectedAccountObj}
        list={this.accountList}
        isMandatory
        editable={!this.task}
        needs={this.accounts}
        onSearch={(text) => this._onAccountTyped(text)}
        onSelect={(row) => this._apiCallCheckServiceStatus(row)}
      />
    );
  }

  /** Who holds the account. */
  renderHolder(): ReactNode {
    const { request, state } = this;
    const arabicName = {
      detail: holder.arabicName,
      field: this.fields.customerNameArabic,
      value: state.customerNameArabic,
      onTextChange: (text: string) => this.setState({ customerNameArabic: text }),
    };
    return (
      <Details
        request={state.selectedAccountObj ? request : { ...request, customer: this.holderBefore }}
        details={this.holderDetails()}
        typed={this.asksArabicName ? arabicName : undefined}
      />
    );
  }

  renderAlternateNumber(): ReactNode {
    return (
      <AlternateNumberField
        value={this.state.alternateContactNumber}
        onChange={(text) => this.setState({ alternateContactNumber: text })}
      />
    );
  }

  renderContent(): ReactNode {
    return (
      <>
        <Section>{this.renderAccount()}</Section>
        <Section title={Strings.customer_details}>
          {this.renderHolder()}
          {this.renderAlternateNumber()}
        </Section>
      </>
    );
  }
}
