import { FieldCipher } from '../../app/FieldCipher';
import { Form } from '../../app/Form';
import { giveEmptyIfNullOrEmpty } from '../../app/JsonHelpers';
import { Strings, type TextKey } from '../../app/Strings';
import { UserManager } from '../../app/UserManager';
import { isGsmNumberValid } from '../../app/Validators';
import { accountLabel, type AccountRow } from '../../ui/accounts';
import { AccountSearchField } from '../../ui/components/AccountSearchField';
import { GsmNumberInput } from '../../ui/components/GsmNumberInput';
import { Details, detailValue, type Detail } from './details';
import { FirstStep, firstStepState } from './FirstStep';
import { Section } from './Section';
import type { Row } from './wizard';

const arabicName: Detail = ['customer_name_arabic', 'personNameArabic', 'CustomerNameArabic'];

/** The signed-in customer under the names of a customer record. */
const asCustomer = ({ FullNameEn, FullNameAr, EmailID, MobileNumber, NationalID }: Row): Row => ({
  personName: FieldCipher.decryptField(FullNameEn),
  personNameArabic: FieldCipher.decryptField(FullNameAr),
  emailId: EmailID,
  gsmNumber: MobileNumber,
  civilId: NationalID,
});

/** The first step of a request about one of the customer's water accounts. */
export abstract class AccountStep extends FirstStep {
  state = {
    ...firstStepState,
    arrayAccounts: [] as AccountRow[],
    accountId: '',
    selectedAccountObj: undefined as AccountRow | undefined,
    customerNameArabic: '',
    alternateContactNumber: '',
  };

  /** What a wrong alternate number is told. */
  readonly invalidNumberMsg: TextKey = 'err_msg_alternate_number_invalid';

  loadLists(): Promise<unknown> {
    return Promise.all([this._apiCallGetUserAccountsInfo(), super.loadLists()]);
  }

  _apiCallGetUserAccountsInfo = () =>
    this.callServer<AccountRow[]>({
      operation: 'GET_ACCOUNTS_SMR',
      form: new Form().text('UserID', this.request.userId),
      offline: 'silent',
      refused: 'some error',
      failed: 'silent',
      onSuccess: (rows) => this.setState({ arrayAccounts: rows[0]?.OldAccountNo ? rows : [] }),
    });

  /** New numbers of up to four characters are placeholders: such an account goes by its old one. */
  numberOf({ OldAccountNo, NewAccountNo }: AccountRow) {
    const isLegacy = String(NewAccountNo ?? '').trim().length <= 4;
    return { number: isLegacy ? OldAccountNo : NewAccountNo, isLegacy };
  }

  _apiCallCheckServiceStatus = (row: AccountRow) =>
    this.callServer<Row>({
      operation: 'CHECK_SERVICE_STATUS',
      form: new Form()
        .text('ServiceCode', this.wizard.serviceCode)
        .text('AccountNumber', this.numberOf(row).number)
        .text('LangCode', UserManager.isLangRTL() ? 'AR' : 'EN'),
      latest: 'account',
      offline: 'silent',
      refused: 'some error',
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
    return this.callServer<Row>({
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
      customerNameArabic: giveEmptyIfNullOrEmpty(customer.personNameArabic),
    });
  }

  _setAlreadySavedValuesForEditMode({ LegacyID, AccountNumber, SecondContact, CustomerNameArabic }: Row) {
    this.setState({
      customerNameArabic: giveEmptyIfNullOrEmpty(CustomerNameArabic),
      accountId: accountLabel({ OldAccountNo: LegacyID, NewAccountNo: AccountNumber }),
      alternateContactNumber: UserManager.getMobileNumberWithoutCountryCode(giveEmptyIfNullOrEmpty(SecondContact)),
    });
  }

  numberFault(): string | undefined {
    const { alternateContactNumber } = this.state;
    if (alternateContactNumber.length === 1) return Strings.err_msg_alternate_number_invalid;
    if (alternateContactNumber && !isGsmNumberValid(alternateContactNumber)) return Strings[this.invalidNumberMsg];
  }

  accountFault(): string | undefined {
    if (!this.task && !this.state.selectedAccountObj) return Strings.err_enter_account_id_valid;
  }

  fault() {
    return this.numberFault() ?? this.accountFault();
  }

  entries(): Row {
    const { alternateContactNumber, customerNameArabic } = this.state;
    return {
      ...super.entries(),
      customerNameArabic,
      alternateContactNumber: alternateContactNumber && `968${alternateContactNumber}`,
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

  render() {
    const { request, arrayAccounts, accountId, selectedAccountObj, customerNameArabic, alternateContactNumber } = this.state;
    const shown = selectedAccountObj ? request : { ...request, customer: this.holderBefore() };
    return this.renderStep(
      <>
        <Section>
          <AccountSearchField
            accounts={arrayAccounts}
            value={accountId}
            isMandatory
            editable={!this.task}
            onTextChange={(text) => this.setState({ accountId: text })}
            onSelect={this._apiCallCheckServiceStatus}
          />
          <Details request={shown} details={this.accountDetails} />
        </Section>
        <Section title={Strings.customer_details}>
          <Details
            request={shown}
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
      </>,
    );
  }
}
