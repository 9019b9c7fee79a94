import { textOf } from '@/app/helpers/JsonHelpers';
import { MyNavigation } from '@/app/navigation/MyNavigation';
import type { ErpCustomerRecord } from '@/app/replies/erp';
import type { SavedRequest } from '@/app/replies/savedRequest';
import { AttachmentsTemps } from '@/app/session/AttachmentsTemps';
import { UserManager } from '@/app/session/UserManager';
import { Strings } from '@/app/texts/Strings';
import { Applicant } from '@/requests/common/blocks/Applicant';
import { CustomerCreatedDialog } from '@/requests/common/blocks/CustomerCreatedDialog';
import { NoCustomerDialogs } from '@/requests/common/blocks/NoCustomerDialogs';
import {
  applicantLookupCall,
  createCustomer,
  createdCustomerNumber,
  findCustomer,
} from '@/requests/common/erpCustomer';
import { savedContact } from '@/requests/common/fields/contact';
import { ContactFields } from '@/requests/common/fields/ContactFields';
import { coordinatesOf, savedPlace } from '@/requests/common/fields/place';
import { PlaceField } from '@/requests/common/fields/PlaceField';
import { FirstStep, firstStepState } from '@/requests/common/steps/FirstStep';
import { isPerson } from '@/requests/common/wizard';
import { applicantLookupForm, laboratoryCustomerForm } from '@/shared/erp/customerForms';
import { customerOf, isRefusedByStatus } from '@/shared/erp/verdicts';
import { AppButton } from '@/ui/components/buttons/AppButton';
import { Section } from '@/ui/components/content/Section';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';
import { Needed } from '@/ui/screen/Needed';

import { applicantChecks, mayTypeVatNumber, noApplicant } from './applicant';
import type { Entries } from './entries';
import { payNow } from './payNow';
import { stateOf } from './states';
import { laboratory } from './wizard';

const start = {
  ...firstStepState,
  ...noApplicant,
  dialog: undefined as 'no customer' | 'customer created' | undefined,
};

/** Who applies, whom to contact and where. A new request goes on only for a customer of the ERP. */
export class CentralLabApplicationDetails extends FirstStep<Entries, typeof start> {
  state = start;
  readonly wizard = laboratory;

  private readonly customer = new Needed(this, () =>
    applicantLookupCall(this.request.profile, (record) => this._onRecord(record)),
  );

  panelForm() {
    return super.panelForm().text('langCode', UserManager.languageCode);
  }

  _setAlreadySavedValuesForEditMode(saved: SavedRequest) {
    this.setState({
      contact: savedContact(saved),
      postalCode: textOf(saved.PostalCode),
      place: savedPlace(saved),
    });
  }

  _setProfileValues() {
    if (!this.task) this.customer.load();
  }

  needs() {
    return this.task ? super.needs() : [...super.needs(), this.customer];
  }

  private _onRecord(record: ErpCustomerRecord) {
    const customer = customerOf(record);
    if (!customer) return;
    AttachmentsTemps.isERPRegisteredUser = true;
    this.setState(({ postalCode }) => ({
      registeredUserID: textOf(customer.RegistrationId),
      postalCode: postalCode || textOf(customer.PostalCode),
      customerVatNumber: textOf(customer.CustomerVATNumber),
    }));
  }

  private welcome = (registeredUserID: string) => this.setState({ registeredUserID, dialog: 'customer created' });

  private findCustomer(onNobody: () => void) {
    findCustomer(this, {
      form: applicantLookupForm(this.request.profile),
      isNobody: (record) => !customerOf(record),
      onFound: this.welcome,
      onNobody,
    });
  }

  _apiCallCreateUser = () => {
    const { place, contact, postalCode, customerVatNumber: vatNumber } = this.state;
    const { contactNumber } = contact;
    createCustomer(this, {
      form: laboratoryCustomerForm(this.request.profile, { place, contactNumber, postalCode, vatNumber }),
      onCreated: this.welcome,
      isRefused: isRefusedByStatus,
      onNoNumber: () => this.findCustomer(() => {}),
    });
  };

  checks() {
    return applicantChecks(this.request, this.state);
  }

  entries() {
    const { contact, postalCode, place } = this.state;
    const { Longitude, Latitude } = coordinatesOf(place, this.request.saved);
    return this.enter({ contact, postalCode, point: { Longitude, Latitude } });
  }

  goOn() {
    const isKnown = this.state.registeredUserID !== undefined || !!createdCustomerNumber(this);
    if (this.task || isKnown) this.openNext();
    else this.setState({ dialog: 'no customer' });
  }

  _onPayNow = async () => {
    if (await this.ensureNeeds()) payNow(this, this.completed);
  };

  renderContent() {
    const { request, task } = this;
    return (
      <Section>
        <Applicant request={request} order={['name', 'id', 'localGsm', 'email']} />
        <ContactFields value={this.state.contact} onChange={(contact) => this.setState({ contact })} />
        {!task && (
          <LabeledTextInput
            {...this.input('postalCode')}
            placeholder={Strings.postal_code}
            keyboardType="numeric"
            maxLength={60}
            isMandatory
          />
        )}
        {!task && !isPerson(request) && (
          <LabeledTextInput
            {...this.input('customerVatNumber')}
            placeholder={Strings.customer_VAT_Number}
            maxLength={60}
            editable={mayTypeVatNumber(request, this.state)}
          />
        )}
        <PlaceField
          screen={this}
          label={Strings.map_location}
          value={this.state.place}
          onChange={(place) => this.setState({ place })}
          locked={!!task}
          startsAtDevice
        />
      </Section>
    );
  }

  renderButtons() {
    if (!stateOf(this.request).isPayment) return super.renderButtons();
    return (
      <>
        <AppButton isOutlineButton btnText={Strings.pay_now} btnClickEvent={this._onPayNow} />
        <AppButton btnText={Strings.continue} btnClickEvent={() => this._onSubmit()} />
      </>
    );
  }

  renderDialogs() {
    const { dialog, registeredUserID } = this.state;
    const close = () => this.setState({ dialog: undefined });
    return (
      <>
        <NoCustomerDialogs
          isVisible={dialog === 'no customer'}
          onClose={close}
          onNewCustomer={() => this.findCustomer(this._apiCallCreateUser)}
          onLeave={() => MyNavigation.gobacktoMaHome(this.caller, 3)}
        />
        <CustomerCreatedDialog
          isVisible={dialog === 'customer created'}
          registrationId={textOf(registeredUserID)}
          onOkClick={() => {
            close();
            this.openNext();
          }}
        />
      </>
    );
  }
}
