import { textOf } from '@/app/helpers/JsonHelpers';
import { isItArabic, isVatNumberValid } from '@/app/helpers/Validators';
import type { ErpCustomerRecord } from '@/app/replies/erp';
import type { SavedRequest } from '@/app/replies/savedRequest';
import type { UserOtherData } from '@/app/replies/users';
import { AttachmentsTemps } from '@/app/session/AttachmentsTemps';
import { Strings, type TextKey } from '@/app/texts/Strings';
import { Details, type Detail } from '@/requests/common/blocks/Details';
import { applicantLookupCall, createdCustomerNumber } from '@/requests/common/erpCustomer';
import { contactChecks, noContact, savedContact } from '@/requests/common/fields/contact';
import { ContactFields } from '@/requests/common/fields/ContactFields';
import { keepIn } from '@/requests/common/keepIn';
import { stepState, WizardStep } from '@/requests/common/steps/WizardStep';
import { isPerson } from '@/requests/common/wizard';
import { customerOf, namesNoCustomer } from '@/shared/erp/verdicts';
import { Section } from '@/ui/components/content/Section';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';
import type { Check } from '@/ui/forms/checks';
import { Needed } from '@/ui/screen/Needed';

import { isAboutSite, isContractorSendBack, NEW_SUPPLY, treatedAttachment, type Entries } from './entries';
import { treatedEffluent } from './wizard';

/** As the profile has it, unless the request was saved with another. */
const detail = (label: TextKey, inProfile: keyof UserOtherData, inSaved: keyof SavedRequest, box?: 'gsm'): Detail => [
  label,
  (_, { profile }) => profile[inProfile],
  (saved, { profile }) => saved[inSaved] || profile[inProfile],
  box,
];

const applicant = (isIndividual: boolean) => [
  detail('customer_name', 'UserName', 'CustomerName'),
  isIndividual ? detail('national_id', 'NationalID', 'Newcrnumber') : detail('cr_number', 'CRNumber', 'Newcrnumber'),
  detail('gsm_number', 'MobileNumber', 'Newgsmnumber', 'gsm'),
  detail('email_id', 'EmailID', 'newemailid'),
];

const start = {
  ...stepState,
  contact: noContact,
  contactNameAr: '',
  postalCode: '',
  customerVatNumber: '',
  registeredUserID: '' as Entries['registeredUserID'],
  /** As the ERP has it. */
  nationalId: '',
};

/** Who applies, and whom to contact. For a new request the ERP is asked whether it knows them. */
export class TreatedApplicatDetailsScreen extends WizardStep<Entries, typeof start> {
  state = start;
  readonly wizard = treatedEffluent;
  readonly kept = keepIn(treatedAttachment, {
    texts: {
      contactNameAr: ['contactNameAr', 'CustomerNameArabic'],
      postalCode: ['postalCode', 'PostalCode'],
      customerVatNumber: ['customerVatNumber', 'CustomerVATNumber'],
    },
    values: ['contact'],
  });

  private readonly customer = new Needed(this, () =>
    applicantLookupCall(this.request.profile, (record) => this._onRecord(record)),
  );

  componentDidMount() {
    super.componentDidMount();
    if (!this.request.task) this.customer.load();
  }

  _setAlreadySavedValuesForEditMode(saved: SavedRequest) {
    this.setState({ contact: savedContact(saved) });
  }

  /** A new request names its customer by their number in the ERP. */
  needs() {
    return this.request.task ? [] : [this.customer];
  }

  /** What was typed stays, unless the field is locked now. */
  private _onRecord(record: ErpCustomerRecord) {
    if (!namesNoCustomer(record)) AttachmentsTemps.isERPRegisteredUser = true;
    const { RegistrationId, NationalID, PostalCode, CustomerVATNumber } = customerOf(record) ?? {};
    this.setState(({ postalCode, customerVatNumber }) => ({
      registeredUserID: RegistrationId || null,
      nationalId: textOf(NationalID),
      postalCode: (!isAboutSite(this.request) && postalCode) || textOf(PostalCode),
      customerVatNumber: (!RegistrationId && customerVatNumber) || textOf(CustomerVATNumber),
    }));
  }

  private get needsArabicName() {
    return this.request.entries.requestType === NEW_SUPPLY;
  }

  private get needsNumber() {
    return !textOf(this.request.profile.MobileNumber);
  }

  private get mayTypeVatNumber() {
    return !isPerson(this.request) && this.state.registeredUserID === null;
  }

  private get contactChecks(): Check[] {
    const { contact } = this.state;
    return [
      ...contactChecks(contact, 'contactNumber', {
        missing: this.needsNumber ? 'err_msg_enter_contact_number' : undefined,
      }),
      ...contactChecks(contact, 'contactEmail', { invalid: 'err_msg_email_id_invalid' }),
    ];
  }

  checks(): Check[] {
    const { request, fields } = this;
    const { contactNameAr, postalCode, customerVatNumber } = this.state;
    const isSupply = !isAboutSite(request);
    if (request.task) {
      return [
        ...(isContractorSendBack(request) ? [] : this.contactChecks),
        [isSupply && !postalCode, Strings.err_Correct_Postal_Code, fields.postalCode],
      ];
    }
    const isNameWrong = contactNameAr ? !isItArabic(contactNameAr) : this.needsArabicName;
    const isVatWrong = isSupply && this.mayTypeVatNumber && !isVatNumberValid(customerVatNumber);
    return [
      [isNameWrong, Strings.err_msg_contact_name_in_arabic, fields.contactNameAr],
      ...this.contactChecks,
      [isSupply && !postalCode, Strings.err_Postal_Code, fields.postalCode],
      [isSupply && postalCode.length < 3, Strings.err_Correct_Postal_Code, fields.postalCode],
      [isVatWrong, Strings.err_Correct_Customer_VAT_Number, fields.customerVatNumber],
    ];
  }

  entries() {
    const { contact, contactNameAr, postalCode } = this.state;
    const registeredUserID = createdCustomerNumber(this) || this.state.registeredUserID;
    const customerVatNumber = isPerson(this.request) ? undefined : this.state.customerVatNumber;
    return this.enter({ contact, contactNameAr, registeredUserID, postalCode, customerVatNumber });
  }

  renderContent() {
    const { request } = this;
    const { profile } = request;
    const NationalID = this.state.nationalId || profile.NationalID;
    const locked = isContractorSendBack(request);
    const isSupply = !isAboutSite(request);
    return (
      <Section>
        <Details request={{ ...request, profile: { ...profile, NationalID } }} details={applicant(isPerson(request))} />
        <ContactFields
          value={this.state.contact}
          onChange={(contact) => this.setState({ contact })}
          locked={locked}
          mandatory={{ contactNumber: this.needsNumber }}
        >
          <LabeledTextInput
            {...this.input('contactNameAr')}
            placeholder={Strings.contact_name_arabic}
            keyboardType="default"
            maxLength={60}
            isMandatory={this.needsArabicName}
            editable={!locked}
          />
        </ContactFields>
        <LabeledTextInput
          {...this.input('postalCode')}
          placeholder={Strings.postal_code}
          keyboardType="numeric"
          maxLength={10}
          isMandatory={isSupply}
          editable={isSupply}
        />
        {!isPerson(request) && (
          <LabeledTextInput
            {...this.input('customerVatNumber')}
            placeholder={Strings.customer_VAT_Number}
            maxLength={60}
            editable={this.mayTypeVatNumber}
          />
        )}
      </Section>
    );
  }
}
