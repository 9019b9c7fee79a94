import type { ReactNode } from 'react';

import { FieldCipher } from '../../app/FieldCipher';
import { Form } from '../../app/Form';
import { textOf } from '../../app/JsonHelpers';
import type { AccountRow } from '../../app/replies/accounts';
import { Strings, type TextKey } from '../../app/Strings';
import { COUNTRY_CODE, UserManager } from '../../app/UserManager';
import { isGsmNumberValid } from '../../app/Validators';
import { accountLabel } from '../../ui/accounts';
import { AccountSearchField } from '../../ui/components/fields/AccountSearchField';
import { GsmNumberInput } from '../../ui/components/fields/GsmNumberInput';
import { Details, detailValue, type Detail } from './Details';
import { FirstStep, firstStepState } from './FirstStep';
import { Section } from './Section';
import type { Row, WizardRequest } from './wizard';

const arabicName: Detail = ['customer_name_arabic', 'personNameArabic', 'CustomerNameArabic'];

/** The signed-in customer under the names of a customer record. */
const asCustomer = ({ FullNameEn, FullNameAr, EmailID, MobileNumber, NationalID }: Row): Row => ({
  personName: FieldCipher.decryptField(FullNameEn),
  personNameArabic: FieldCipher.decryptField(FullNameAr),
  emailId: EmailID,
  gsmNumber: MobileNumber,
  civilId: NationalID,
});

export const accountStepState = {
  ...firstStepState,
  arrayAccounts: [] as AccountRow[],
  accountId: '',
  selectedAccountObj: undefined as AccountRow | undefined,
  customerNameArabic: '',
  alternateContactNumber: '',
};

/** The first step of a request about one of the customer's water accounts. */
export abstract class AccountStep extends FirstStep {
  state = accountStepState;

  /** What a wrong alternate number is told. */
  readonly invalidNumberMsg: TextKey = 'err_msg_alternate_number_invalid';

  loadLists(): Promise<unknown> {
    return Promise.all([this._apiCallGetUserAccountsInfo(), super.loadLists()]);
  }

  _apiCallGetUserAccountsInfo = () =>
    this.callServer({
      operation: 'GET_ACCOUNTS_SMR',
      form: new Form().text('UserID', this.request.userId),
      offline: 'silent',
      failures: 'plain',
      failed: 'silent',
      onSuccess: (rows) => this.setState({ arrayAccounts: rows[0]?.OldAccountNo ? rows : [] }),
    });

  /** New numbers of up to four characters are placeholders: such an account goes by its old one. */
  numberOf({ OldAccountNo, NewAccountNo }: AccountRow) {
    const isLegacy = String(NewAccountNo ?? '').trim().length <= 4;
    return { number: isLegacy ? OldAccountNo : NewAccountNo, isLegacy };
  }

  _apiCallCheckServiceStatus = (row: AccountRow) =>
    this.callServer({
      operation: 'CHECK_SERVICE_STATUS',
      form: new Form()
        .text('ServiceCode', this.wizard.serviceCode)
        .text('AccountNumber', this.numberOf(row).number)
        .text('LangCode', UserManager.languageCode),
      latest: 'account',
      offline: 'silent',
      failures: 'plain',
      onSuccess: ({ status, ErrorMsg }) => {
        if (Number(status) === 1) this.acceptAccount(row);
        else this._showErrorDialog(false, ErrorMsg);
      },
    });

  /** The account may take the service: a wizard with checks of its own makes them here. */
  acceptAccount(row: AccountRow) {
    this._apiCallGetCustomerInfoService(row);
  }

  _apiCallGetCustomerInfoService = (row: AccountRow) => {
    const { number, isLegacy } = this.numberOf(row);
    const refuse = (message: string) => {
      this.chooseAccount();
      return message;
    };
    return this.callServer({
      operation: 'GET_CUSTOMER_INFO_SERVICE',
      form: new Form().text('accountNumber', number).text('islegacy', isLegacy ? 1 : 0),
      latest: 'account',
      offline: 'silent',
      refused: () => refuse(Strings.err_msg_some_error_occurred),
      failed: () => refuse(Strings.err_msg_some_error_occurred),
      onSuccess: (customer) => {
        if (customer.meterNumber == null) this._showErrorDialog(false, refuse(Strings.err_msg_account_data_null));
        else this.chooseAccount(row, customer);
      },
    });
  };

  /** An account and its customer record come and go together. */
  chooseAccount(row?: AccountRow, customer: Row = {}) {
    this.updateRequest({ customer });
    this.setState({
      selectedAccountObj: row,
      accountId: row ? accountLabel(row) : '',
      customerNameArabic: textOf(customer.personNameArabic),
    });
  }

  _setAlreadySavedValuesForEditMode({ LegacyID, AccountNumber, SecondContact, CustomerNameArabic }: Row) {
    this.setState({
      customerNameArabic: textOf(CustomerNameArabic),
      accountId: accountLabel({ OldAccountNo: LegacyID, NewAccountNo: AccountNumber }),
      alternateContactNumber: UserManager.getMobileNumberWithoutCountryCode(textOf(SecondContact)),
    });
  }

  numberFault(): string | undefined {
    const { alternateContactNumber } = this.state;
    if (alternateContactNumber.length === 1) return Strings.err_msg_alternate_number_invalid;
    if (alternateContactNumber && !isGsmNumberValid(alternateContactNumber)) return Strings[this.invalidNumberMsg];
  }

  accountFault(): string | undefined {
    const { selectedAccountObj: chosen, accountId } = this.state;
    // Who has typed over the chosen account means another one.
    if (!this.task && !(chosen && accountLabel(chosen) === accountId)) return Strings.err_enter_account_id_valid;
  }

  fault() {
    return this.numberFault() ?? this.accountFault();
  }

  entries(): Row {
    const { alternateContactNumber, customerNameArabic } = this.state;
    return {
      ...super.entries(),
      customerNameArabic,
      alternateContactNumber: alternateContactNumber && COUNTRY_CODE + alternateContactNumber,
    };
  }

  /** The utility may lack the Arabic name of an account's holder. */
  get lacksArabicName() {
    const isKnown = this.task ? this.isLoaded : !!this.state.selectedAccountObj;
    return isKnown && !this.isArabicName(detailValue(this.request, arabicName));
  }

  isArabicName(known: string): boolean {
    return !!known;
  }

  /** Whose details stand there until an account is chosen. */
  holderBefore(): Row {
    return asCustomer(this.request.profile);
  }

  /** What is shown of the account itself. */
  readonly accountDetails: Detail[] = [];

  /** Who holds the account. */
  get details(): Detail[] {
    return [
      this.isPerson ? ['national_id', 'civilId', 'NationalID'] : ['cr_number', 'crNumber', 'CRNumber'],
      ['customer_name', 'personName', 'CustomerName'],
      arabicName,
      ['email_id', 'emailId', 'EmailID'],
      ['gsm_number', 'gsmNumber', 'GSMNumber'],
    ];
  }

  /** The request as it is shown: with `holderBefore` until an account is chosen. */
  get shown(): WizardRequest {
    const { request, selectedAccountObj } = this.state;
    return selectedAccountObj ? request : { ...request, customer: this.holderBefore() };
  }

  /** The choice of the account. A wizard puts its own inputs around it. */
  renderAccount(): ReactNode {
    const { arrayAccounts, accountId } = this.state;
    return (
      <>
        <AccountSearchField
          accounts={arrayAccounts}
          value={accountId}
          isMandatory
          editable={!this.task}
          onTextChange={(text) => this.setState({ accountId: text })}
          onSelect={this._apiCallCheckServiceStatus}
        />
        <Details request={this.shown} details={this.accountDetails} />
      </>
    );
  }

  /** Who holds the account, and another number to call. */
  renderHolder(): ReactNode {
    const { customerNameArabic, alternateContactNumber } = this.state;
    return (
      <Section title={Strings.customer_details}>
        <Details
          request={this.shown}
          details={this.details}
          typed={{
            customer_name_arabic: this.lacksArabicName && {
              value: customerNameArabic,
              onTextChange: (text) => this.setState({ customerNameArabic: text }),
            },
          }}
        />
        <GsmNumberInput
          placeholder={Strings.alternate_contact_number}
          value={alternateContactNumber}
          onTextChange={(text) => this.setState({ alternateContactNumber: text })}
        />
      </Section>
    );
  }

  render() {
    return this.renderStep(
      <>
        <Section>{this.renderAccount()}</Section>
        {this.renderHolder()}
      </>,
    );
  }
}
