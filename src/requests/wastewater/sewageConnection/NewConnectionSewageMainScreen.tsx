/*
 * Takes the first entries of a sewage request: the type of service, the reason for a
 * disconnection, the contact and the customer's Arabic name. That name comes from the profile and,
 * for a task, from the saved request, and both pass through `takeArabicName`, which also decides
 * whether it can be edited. `allows` opens, shows or checks each part by the status of the
 * request, so one screen serves new requests, edits and payments. Changing the service type can
 * also drop the site kept for the property step.
 */
import { textOf } from '@/app/helpers/JsonHelpers';
import { isArabic } from '@/app/helpers/Validators';
import type { SavedRequest } from '@/app/replies/savedRequest';
import type { UserOtherData } from '@/app/replies/users';
import { FieldCipher } from '@/app/server/FieldCipher';
import { Strings } from '@/app/texts/Strings';
import { Applicant } from '@/requests/common/blocks/Applicant';
import { PayOrContinue } from '@/requests/common/blocks/PayOrContinue';
import { contactChecks, noContact, savedContact } from '@/requests/common/fields/contact';
import { ContactFields } from '@/requests/common/fields/ContactFields';
import { contractorCheck, ContractorSection } from '@/requests/common/fields/ContractorField';
import { ListField } from '@/requests/common/fields/ListField';
import { findRow } from '@/requests/common/listRows';
import { firstStepState, FirstStep } from '@/requests/common/steps/FirstStep';
import { Section } from '@/ui/components/content/Section';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';
import { isBlank, type Check } from '@/ui/forms/checks';

import { DISCONNECTION, NEW_CONNECTION, newConnectionSewageCalculate, type Entries } from './entries';
import { allows } from './statuses';
import { sewageConnection, titleOf } from './wizard';

const start = {
  ...firstStepState,
  serviceTypeCode: '',
  reasonOfDiscussion: '',
  contact: noContact,
  customerNameAr: '',
  isArabicNameEditable: true,
  contractor: undefined as Entries['contractor'] | undefined,
};

/** Whether the property is to be connected or disconnected, and whom to ask about it. */
export class NewConnectionSewageMainScreen extends FirstStep<Entries, typeof start> {
  state = start;

  readonly wizard = sewageConnection;

  /**
   * The name in the profile is enciphered and has to be deciphered before its letters can be
   * judged. For a task, the second `setState` overrides what `takeArabicName` has just decided and
   * keeps the field locked until the saved name arrives.
   */
  _setProfileValues({ FullNameAr }: UserOtherData) {
    this.takeArabicName(FieldCipher.decryptField(FullNameAr));
    // The saved name decides, once it is there.
    if (this.task) this.setState({ isArabicNameEditable: false });
  }

  /**
   * An edit needs its saved service type to be among the rows of the list, or the field would have
   * nothing to show. A payment changes no type and can do without.
   */
  mayReopen({ NCSServiceType }: SavedRequest) {
    return allows(this.request, 'payment') || !!findRow(this.request.lists['Service Type'], NCSServiceType);
  }

  /**
   * Passing the saved name through `takeArabicName` also lifts the lock that the profile put on a
   * task, if the name isn't Arabic. `reasonOfDiscussion` holds the reason for the disconnection.
   */
  _setAlreadySavedValuesForEditMode(saved: SavedRequest) {
    this.takeArabicName(textOf(saved.CustomerNameArabic));
    this.setState({
      serviceTypeCode: textOf(saved.NCSServiceType),
      reasonOfDiscussion: textOf(saved.NCSReasonforDisconnection),
      contact: savedContact(saved),
    });
  }

  /** A name in other letters can be put right. */
  private takeArabicName(customerNameAr: string) {
    // Runs only for names that were loaded, not while one is typed, so the field doesn't lock
    // itself as soon as its text turns Arabic.
    this.setState({ customerNameAr, isArabicNameEditable: !isArabic(customerNameAr) });
  }

  _onServiceTypeChosen(serviceTypeCode: string) {
    // A site that was read from a plan doesn't stand in for one that is typed, nor the other way round.
    const [wasRead, isRead] = [this.state.serviceTypeCode, serviceTypeCode].map((code) => code === NEW_CONNECTION);
    // Only a change to or from NEW_CONNECTION drops the kept site. Going from DISCONNECTION to
    // another type that isn't NEW_CONNECTION leaves it, because the site is typed for both.
    if (wasRead !== isRead) newConnectionSewageCalculate.site = undefined;
    // The reason goes with each choice, so none is left over from an earlier disconnection.
    this.setState({ serviceTypeCode, reasonOfDiscussion: '' });
  }

  checks(): Check[] {
    const { request, state, fields } = this;
    // Demanded only where the status also lets the reason be edited; otherwise the user would face
    // a fault that can't be put right.
    const lacksReason = allows(request, 'reason') && this.isDisconnection() && !state.reasonOfDiscussion;
    return [
      ...(allows(request, 'contractor') ? [contractorCheck(state.contractor)] : []),
      [!this.task && !state.serviceTypeCode, Strings.err_msg_select_service_type, fields.serviceTypeCode],
      [lacksReason, Strings.err_msg_enter_reason_of_disconnection, fields.reasonOfDiscussion],
      ...(allows(request, 'contact') ? this.applicantChecks() : []),
    ];
  }

  /**
   * The two name checks can't fail together. A blank name is a fault unless the request is a
   * disconnection, whereas a name that was entered must be Arabic for each type of service.
   */
  private applicantChecks(): Check[] {
    const { contact, customerNameAr: name } = this.state;
    const field = this.fields.customerNameAr;
    return [
      ...contactChecks(contact, 'contactEmail', { invalid: 'err_msg_email_id_invalid' }),
      [isBlank(name) && !this.isDisconnection(), Strings.err_msg_enter_name_arabic, field],
      [!isBlank(name) && !isArabic(name), Strings.err_msg_enter_customer_name_arabic, field],
    ];
  }

  private isDisconnection() {
    return this.state.serviceTypeCode === DISCONNECTION;
  }

  entries() {
    const { serviceTypeCode, reasonOfDiscussion, contact, customerNameAr, contractor } = this.state;
    return this.enter({ serviceTypeCode, reasonOfDiscussion, contact, customerNameAr, contractor });
  }

  /**
   * Reads the type from the state, so the title follows a choice in the list at once.
   */
  headerTitle() {
    return Strings[titleOf(this.request, this.state.serviceTypeCode)];
  }

  /**
   * Shows nothing until the saved request is there. The contractor appears under the same
   * condition that `checks` uses, so a contractor is never demanded without its field.
   */
  protected renderLead() {
    if (!this.hasSaved) return null;
    return (
      <>
        {super.renderLead()}
        {allows(this.request, 'contractor') && (
          <ContractorSection
            {...this.list('NCS Contractors')}
            keyString="ContractorName"
            value={this.state.contractor}
            onChange={(contractor) => this.setState({ contractor })}
          />
        )}
      </>
    );
  }

  /**
   * The reason is shown for each disconnection, even where it can only be read. The contact number
   * is marked mandatory only if the profile has no mobile number.
   */
  renderContent() {
    const { request, state } = this;
    return (
      <>
        <Section>
          <ListField
            field={this.fields.serviceTypeCode}
            label={Strings.service_type}
            isMandatory
            disabled={!allows(request, 'serviceType')}
            {...this.list('Service Type')}
            code={state.serviceTypeCode}
            onChange={(code) => this._onServiceTypeChosen(code)}
          />
          {this.isDisconnection() && (
            <LabeledTextInput
              placeholder={Strings.reason_for_disconnection}
              isMandatory
              maxLength={60}
              editable={allows(request, 'reason')}
              {...this.input('reasonOfDiscussion')}
            />
          )}
        </Section>
        <Section title={Strings.applicant_details}>
          <Applicant request={request} />
          <ContactFields
            value={state.contact}
            onChange={(contact) => this.setState({ contact })}
            locked={!allows(request, 'contact')}
            mandatory={{ contactNumber: !request.profile.MobileNumber }}
          >
            <LabeledTextInput
              placeholder={Strings.customer_name_arabic}
              isMandatory={!this.isDisconnection()}
              maxLength={60}
              editable={allows(request, 'contact') && state.isArabicNameEditable}
              {...this.input('customerNameAr')}
            />
          </ContactFields>
        </Section>
      </>
    );
  }

  renderButtons() {
    return allows(this.request, 'payment') ? <PayOrContinue step={this} /> : super.renderButtons();
  }

  /**
   * Gives false where comments aren't allowed, which React draws as nothing.
   */
  protected renderPanel() {
    return allows(this.request, 'comments') && this.renderComments(this.request.saved.CSRComments);
  }
}
