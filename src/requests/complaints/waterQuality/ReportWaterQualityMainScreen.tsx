/*
 * Settles which account a water quality complaint is about, as the first step of its wizard. A
 * customer gets the inherited choice of accounts, while a guest types a number that is checked for
 * length and then sent to the inherited service status call. `chooseAccount` and `refuseAccount`
 * extend the inherited handling to decide whether the typed text stays. Guests also fill in
 * `reporter`, and see the customer's details masked.
 */
import { numberOfAccount } from '@/app/helpers/accountNumbers';
import { maskMiddle } from '@/app/helpers/masks';
import type { AccountRow } from '@/app/replies/accounts';
import { Strings } from '@/app/texts/Strings';
import { Details, detailValue, type Detail } from '@/requests/common/blocks/Details';
import { AccountStep, accountStepState, holder } from '@/requests/common/steps/AccountStep';
import { isGuest, type WizardRequest } from '@/requests/common/wizard';
import { hasAccountLength, noReporter, reporterChecks } from '@/requests/complaints/reporter';
import { ReporterFields } from '@/requests/complaints/ReporterFields';
import { civilId } from '@/requests/complaints/supplyReport';
import { RippleButton } from '@/ui/components/buttons/RippleButton';
import { Section } from '@/ui/components/content/Section';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';
import { isBlank, type Check } from '@/ui/forms/checks';

import { waterQuality, type Entries } from './wizard';

const shownToCustomers: Detail[] = [
  ['customer_name_english', 'personName', null],
  holder.arabicName,
  holder.gsmNumber,
  holder.email,
  civilId,
];

/**
 * Derived from the customers' list, so a row added there turns up here masked as well. The source
 * of each row becomes a function that first gets the value a customer would see and then masks its
 * middle.
 */
const shownToGuests = shownToCustomers.map((detail): Detail => {
  const [label, , , box] = detail;
  return [label, (_, request) => maskMiddle(detailValue(request, detail)), null, box];
});

const start = { ...accountStepState, reporter: noReporter };

/** A customer picks an account. A guest has any account looked up, and says who reports. */
export class ReportWaterQualityMainScreen extends AccountStep<Entries, typeof start> {
  state = start;

  readonly wizard = waterQuality;

  /** What a guest types is no search, and stays. */
  protected get namesAnother() {
    // Compares with undefined, not with an empty text: a guest who has emptied the field still
    // counts as having typed. The getter turns false once `typedAccount` is cleared below.
    return isGuest(this.request) ? this.state.typedAccount !== undefined : super.namesAnother;
  }

  /**
   * The blank check comes first, so an empty field gets its own message and not the one about
   * length. The guest supplies a single number, which goes out under both account names.
   */
  _onGetAccountDetails = () => {
    const { accountText: typed } = this;
    const field = this.fields.selectedAccountObj;
    const checks: Check[] = [
      [isBlank(typed), Strings.err_msg_enter_account_number, field],
      [!hasAccountLength(typed), Strings.err_msg_enter_valid_account_number, field],
    ];
    if (this.passes(checks)) this._apiCallCheckServiceStatus({ OldAccountNo: typed, NewAccountNo: typed });
  };

  /** What a guest typed is shown with the account's own number behind it. */
  chooseAccount(row?: AccountRow, customer?: WizardRequest['customer']) {
    // For a guest the found row is rewritten: its `NewAccountNo` moves to `OldAccountNo`, and the
    // customer's `accountId` takes its place. A row with `NewAccountNo` '123' and an `accountId`
    // of 'A9' becomes '123' and 'A9'. Without a row, or for a customer, the arguments pass through
    // unchanged.
    const isFound = row && isGuest(this.request);
    super.chooseAccount(
      isFound ? { OldAccountNo: row.NewAccountNo, NewAccountNo: customer?.accountId } : row,
      customer,
    );
    if (isFound) this.setState({ typedAccount: undefined });
  }

  /** A guest keeps what was typed, to try it again or to correct it. */
  refuseAccount(message: string) {
    super.refuseAccount(message);
    // The reason is told apart by its displayed text, so callers have to pass this very string.
    // Other messages do not clear the typed text here.
    if (message === Strings.err_msg_account_data_null) this.setState({ typedAccount: undefined });
  }

  /**
   * The guest's contact details are checked after the account. A customer is never shown these
   * fields and so must not be held up by them.
   */
  checks(): Check[] {
    const ofGuest = isGuest(this.request) ? reporterChecks(this.state.reporter, 'err_msg_enter_customer_name') : [];
    return [...super.checks(), ...ofGuest];
  }

  /**
   * `accountNumber` is declared as a string, so the fallback enters an empty text when no number
   * can be had. A customer's `reporter` is still the initial one, as its fields are drawn for
   * guests alone.
   */
  entries() {
    const { selectedAccountObj = {}, reporter } = this.state;
    return this.enter({ accountNumber: numberOfAccount(selectedAccountObj) ?? '', reporter });
  }

  /**
   * The input carries the same `field` handle that the checks in `_onGetAccountDetails` name,
   * which ties a failed check to this input.
   */
  private _renderLookUp() {
    return (
      <>
        <LabeledTextInput
          field={this.fields.selectedAccountObj}
          value={this.accountText}
          onTextChange={(text) => this._onAccountTyped(text)}
          placeholder={Strings.enter_account_number}
          keyboardType="ascii-capable"
          isMandatory
          maxLength={30}
        />
        <RippleButton btnText={Strings.get_account_details} btnClickEvent={this._onGetAccountDetails} />
      </>
    );
  }

  renderContent() {
    const { request } = this;
    return (
      <>
        <Section>
          {isGuest(request) ? this._renderLookUp() : this.renderAccount()}
          <Details request={request} details={[['legacy_account_number', 'legacyId', null]]} />
        </Section>
        {isGuest(request) && (
          <Section title={Strings.contact_details}>
            <ReporterFields
              nameLabel={Strings.customer_name}
              value={this.state.reporter}
              onChange={(reporter) => this.setState({ reporter })}
            />
          </Section>
        )}
        <Section title={Strings.customer_details}>
          <Details request={request} details={isGuest(request) ? shownToGuests : shownToCustomers} />
        </Section>
      </>
    );
  }
}
