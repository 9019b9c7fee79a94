/*
 * Gathers the account, the applicant and the contact person for a wastewater complaint. Guests and
 * signed-in customers take separate branches in the checks, the entries and the rendering: a guest
 * types an account number and personal details, while a customer picks an account from a list and
 * sees details filled in from the profile. The inherited step looks after choosing and refusing
 * accounts, and the overrides here soften it, so that trouble with an account need not stop the
 * complaint. What entries() returns is what the wizard later turns into the data for the server.
 */
import { textOf } from '@/app/helpers/JsonHelpers';
import { withCountryCode } from '@/app/helpers/withCountryCode';
import type { AccountRow } from '@/app/replies/accounts';
import type { SavedRequest } from '@/app/replies/savedRequest';
import type { UserOtherData } from '@/app/replies/users';
import { UserManager } from '@/app/session/UserManager';
import { Strings } from '@/app/texts/Strings';
import { accountOf, searchIdOf } from '@/requests/common/accountValues';
import { contactChecks, noContact, savedContact } from '@/requests/common/fields/contact';
import { ContactFields } from '@/requests/common/fields/ContactFields';
import { AccountStep, accountStepState } from '@/requests/common/steps/AccountStep';
import { isGuest, isPerson } from '@/requests/common/wizard';
import { hasAccountLength, noReporter, reporterChecks } from '@/requests/complaints/reporter';
import { ReporterFields } from '@/requests/complaints/ReporterFields';
import { AccountSearchField } from '@/shared/accounts/AccountSearchField';
import { Section } from '@/ui/components/content/Section';
import { GsmNumberInput } from '@/ui/components/fields/GsmNumberInput';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';
import type { Check } from '@/ui/forms/checks';

import { wastewaterComplaint, type Entries } from './wizard';

const start = { ...accountStepState, applicant: noReporter, contact: noContact };

/** Who complains. An account may be named, but nobody needs one. */
export class GenericComplaintsMainScreen extends AccountStep<Entries, typeof start> {
  state = start;

  readonly wizard = wastewaterComplaint;

  loadLists() {
    return this.accounts.load();
  }

  /**
   * The accounts are loaded, yet not named as needed here. The search field gets them as its own
   * need instead, so the rest of the form doesn't hang on them.
   */
  needs() {
    return [];
  }

  _setProfileValues({ UserName, MobileNumber, EmailID }: UserOtherData) {
    this.setState({ applicant: { name: textOf(UserName), gsmNumber: textOf(MobileNumber), email: textOf(EmailID) } });
  }

  _setAlreadySavedValuesForEditMode(saved: SavedRequest) {
    this.chooseAccount(accountOf(saved, this.state.arrayAccounts));
    this.setState({ contact: savedContact(saved) });
  }

  /** Nothing of its record goes out, so an account stays when that can't be had. */
  async acceptAccount(row: AccountRow) {
    // There are two ways to keep the row. The inherited method is handed the one that also shows
    // an error; when it reports 'offline', the row is kept without a further dialog from here.
    const keep = () => this.chooseAccount(row);
    const keepAndTell = () => {
      keep();
      this._showErrorDialog(false);
    };
    if ((await super.acceptAccount(row, keepAndTell)) === 'offline') keep();
  }

  /** An edit keeps the account that it had when another one is refused. */
  refuseAccount(message: string) {
    // Both are read before the inherited refusal runs, so that they are the account and the
    // customer from before it, whatever it changes. For a new complaint the refusal stands as the
    // inherited step leaves it.
    const { selectedAccountObj: before } = this.state;
    const { customer } = this.request;
    super.refuseAccount(message);
    if (this.task) this.chooseAccount(before, customer);
  }

  checks(): Check[] {
    const { typedAccount, applicant, contact } = this.state;
    const number = contactChecks(contact, 'contactNumber');
    // The address may be left out, but blanks are none.
    const missing = contact.contactEmail ? 'err_msg_invalid_contact_email' : undefined;
    // An empty address leaves the message undefined, which makes the field optional. Two blanks
    // are a non-empty string, so they get the message about an invalid address.
    const email = contactChecks(contact, 'contactEmail', { missing });
    const { selectedAccountObj: account } = this.fields;
    if (!isGuest(this.request))
      return [[this.namesAnother, Strings.err_enter_account_id_valid, account], ...number, ...email];
    // A guest may leave the account out: an empty text makes the first check false before its
    // length is looked at. Once something is typed, its length has to be right.
    return [
      [!!typedAccount && !hasAccountLength(typedAccount), Strings.err_msg_enter_valid_account_number, account],
      ...reporterChecks(applicant, 'err_msg_enter_customer_name'),
      ...email,
      ...number,
    ];
  }

  entries() {
    const { typedAccount = '', selectedAccountObj, applicant, contact } = this.state;
    if (isGuest(this.request)) {
      // The country code goes into a copy of the applicant. The state keeps the number as it was
      // typed, so coming back to this step and leaving it again starts from the bare number and
      // doesn't build on an already extended one.
      const gsmNumber = withCountryCode(applicant.gsmNumber);
      return this.enter({ accountSearchId: typedAccount, applicant: { ...applicant, gsmNumber }, contact });
    }
    // Without a search id, an edit enters an empty string as the account. A new complaint takes
    // over the falsy this.task instead, so it enters no text at all.
    const accountSearchId = searchIdOf(selectedAccountObj) || (this.task && '');
    return this.enter({ accountSearchId, applicant, contact });
  }

  renderAccount() {
    const { arrayAccounts, typedAccount, selectedAccountObj } = this.state;
    const field = this.fields.selectedAccountObj;
    // Both kinds of field hand what is typed to the inherited step. The guest's field shows it
    // back from typedAccount, which is also what checks() and entries() read for a guest.
    const onSearch = (text?: string) => this._onAccountTyped(text);
    if (isGuest(this.request))
      return (
        <LabeledTextInput
          field={field}
          value={typedAccount}
          onTextChange={onSearch}
          placeholder={Strings.enter_account_number}
          keyboardType="ascii-capable"
          maxLength={12}
        />
      );
    // A chosen row goes through acceptAccount(), so it can still be refused; clearing calls
    // chooseAccount() without a row and needs no such step.
    return (
      <AccountSearchField
        field={field}
        accounts={arrayAccounts}
        chosen={selectedAccountObj}
        list={this.accountList}
        needs={this.accounts}
        onSearch={onSearch}
        onClear={() => this.chooseAccount()}
        onSelect={(row) => this.acceptAccount(row)}
      />
    );
  }

  private _renderCustomer() {
    const { applicant } = this.state;
    const { profile, customer } = this.request;
    // The customer record comes first, and the profile steps in only where the record's field is
    // undefined; a null or an empty string in the record is not replaced. The id is for display
    // and isn't among the entries.
    const { Newnationalid = profile.NationalID, Newcrnumber = profile.CRNumber } = customer;
    const [idLabel, id] = isPerson(this.request)
      ? [Strings.national_id, Newnationalid]
      : [Strings.cr_number, Newcrnumber];
    // Of these fields only the mobile number can be edited. It is shown without its country code,
    // though the state may hold it with one, as the profile gave it.
    return (
      <>
        <LabeledTextInput placeholder={Strings.customer_name_english} value={applicant.name} editable={false} />
        <GsmNumberInput
          placeholder={Strings.gsm_number}
          value={UserManager.getMobileNumberWithoutCountryCode(applicant.gsmNumber)}
          onTextChange={(gsmNumber) => this.setState({ applicant: { ...applicant, gsmNumber } })}
        />
        <LabeledTextInput placeholder={idLabel} value={textOf(id)} editable={false} />
        <LabeledTextInput placeholder={Strings.email_id} value={applicant.email} editable={false} />
      </>
    );
  }

  renderContent() {
    return (
      <>
        <Section>{this.renderAccount()}</Section>
        <Section title={Strings.applicant_details}>
          {isGuest(this.request) ? (
            <ReporterFields
              nameLabel={Strings.customer_name_english}
              value={this.state.applicant}
              onChange={(applicant) => this.setState({ applicant })}
            />
          ) : (
            this._renderCustomer()
          )}
          <ContactFields value={this.state.contact} onChange={(contact) => this.setState({ contact })} />
        </Section>
      </>
    );
  }
}
