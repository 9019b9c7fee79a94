import { DISPLAY_DATE_FORMAT, getTodayDate } from '@/app/helpers/DateFormatter';
import { isSame, textOf } from '@/app/helpers/JsonHelpers';
import { isEmailValid, isVatNumberValid } from '@/app/helpers/Validators';
import { MyNavigation, type ParamsOf } from '@/app/navigation/MyNavigation';
import { UserManager } from '@/app/session/UserManager';
import { Strings } from '@/app/texts/Strings';
import { Applicant } from '@/requests/common/blocks/Applicant';
import { NoCustomerDialogs } from '@/requests/common/blocks/NoCustomerDialogs';
import { FirstStep, firstStepState } from '@/requests/common/steps/FirstStep';
import { isPerson } from '@/requests/common/wizard';
import { savedRegistrationForm } from '@/shared/erp/customerForms';
import { Section } from '@/ui/components/content/Section';
import { GsmNumberInput } from '@/ui/components/fields/GsmNumberInput';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';
import type { Check } from '@/ui/forms/checks';

import { registration, type Entries } from './wizard';

const start = {
  ...firstStepState,
  requestingPerson: '',
  company: '',
  email: '',
  vatNumber: '',
  contactNumber: '',
  deliveryContactNumber: '',
  showVemoRegistration: false,
};

/** Who becomes a customer, and how they are reached. */
export class VemoApplicationDetailsScreen extends FirstStep<
  Entries,
  typeof start,
  ParamsOf<'VemoApplicationDetailsScreen'>
> {
  state = start;
  readonly wizard = registration;

  loadLists() {
    return this.callServer({
      operation: 'GET_ELEMENT',
      form: savedRegistrationForm(),
      offline: 'silent',
      onSuccess: (saved) => {
        this.setState({ showVemoRegistration: isSame(this.params.statusOfVemoUser, 3) });
        if (!saved || (Array.isArray(saved) && !saved.length)) this.prefill();
      },
    });
  }

  private prefill() {
    const { UserName, EmailID, MobileNumber } = this.request.profile;
    this.setState({
      requestingPerson: textOf(UserName),
      company: textOf(UserName),
      email: textOf(EmailID),
      contactNumber: UserManager.getMobileNumberWithoutCountryCode(textOf(MobileNumber)),
    });
  }

  checks(): Check[] {
    const { fields } = this;
    const { requestingPerson, email, deliveryContactNumber, vatNumber } = this.state;
    return [
      [!requestingPerson, Strings.err_requestingperson_name, fields.requestingPerson],
      [!email, Strings.err_msg_enter_contact_email, fields.email],
      [!isEmailValid(email), Strings.err_msg_invalid_contact_email, fields.email],
      [!deliveryContactNumber, Strings.err_delivery_contact_number, fields.deliveryContactNumber],
      [!isVatNumberValid(vatNumber), Strings.err_Correct_Customer_VAT_Number, fields.vatNumber],
    ];
  }

  entries() {
    const { requestingPerson, company, email, vatNumber, deliveryContactNumber } = this.state;
    return this.enter({ applicant: { requestingPerson, company, email, vatNumber, deliveryContactNumber } });
  }

  renderContent() {
    const isCompany = !isPerson(this.request);
    return (
      <Section>
        <LabeledTextInput
          placeholder={Strings.request_date}
          value={getTodayDate(DISPLAY_DATE_FORMAT)}
          editable={false}
        />
        <Applicant request={this.request} order={['name', 'localGsm', 'id', 'email']} />
        <LabeledTextInput
          {...this.input('requestingPerson')}
          placeholder={Strings.requestin_person}
          isMandatory
          maxLength={60}
        />
        {isCompany && <LabeledTextInput {...this.input('company')} placeholder={Strings.company} maxLength={60} />}
        <LabeledTextInput {...this.input('email')} placeholder={Strings.email_id} isMandatory isEmail />
        {isCompany && (
          <LabeledTextInput {...this.input('vatNumber')} placeholder={Strings.customer_VAT_Number} maxLength={60} />
        )}
        <GsmNumberInput {...this.input('contactNumber')} placeholder={Strings.contact_number} />
        <GsmNumberInput
          {...this.input('deliveryContactNumber')}
          placeholder={Strings.delivery_contact_number}
          isMandatory
        />
      </Section>
    );
  }

  renderDialogs() {
    return (
      <NoCustomerDialogs
        isVisible={this.state.showVemoRegistration}
        onClose={() => this.setState({ showVemoRegistration: false })}
        onLeave={() => MyNavigation.gobacktoMaHome(this.caller, 3)}
      />
    );
  }
}
