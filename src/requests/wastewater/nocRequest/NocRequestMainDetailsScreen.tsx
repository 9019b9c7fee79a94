import { isSame, textOf } from '@/app/helpers/JsonHelpers';
import { isEmailValid, isGsmNumberValid } from '@/app/helpers/Validators';
import { withCountryCode } from '@/app/helpers/withCountryCode';
import type { ParamsOf } from '@/app/navigation/MyNavigation';
import type { Lists } from '@/app/replies/lists';
import type { SavedRequest } from '@/app/replies/savedRequest';
import type { UserOtherData } from '@/app/replies/users';
import { UserManager } from '@/app/session/UserManager';
import { Strings } from '@/app/texts/Strings';
import { alternateNumberChecks } from '@/requests/common/fields/contact';
import { AlternateNumberField } from '@/requests/common/fields/ContactFields';
import { ListField } from '@/requests/common/fields/ListField';
import { savedTicks, tickedRows, TickList } from '@/requests/common/fields/TickList';
import { findRow } from '@/requests/common/listRows';
import { FirstStep, firstStepState } from '@/requests/common/steps/FirstStep';
import { Section } from '@/ui/components/content/Section';
import { GsmNumberInput } from '@/ui/components/fields/GsmNumberInput';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';
import { emptyListCheck, isBlank, type Check } from '@/ui/forms/checks';

import { nocRequest, nocTitle, type Entries } from './wizard';

/** The request type whose NOC type is typed. */
const OTHERS = '484';
const HIDDEN_ENCLOSURE = '429';

const start = {
  ...firstStepState,
  requestType: '',
  /** The code of a row, or what was typed. */
  nocType: '',
  applicant: '',
  gsmNumber: '',
  emailId: '',
  alternateContactNumber: '',
  contactPersonName: '',
  projectName: '',
  referenceLetter: '',
  enclosures: [] as string[],
  remarks: '',
};

const projectTexts = [
  ['contactPersonName', 'contact_person_name', 'err_msg_contact_person_name'],
  ['projectName', 'project_name', 'err_msg_enter_project_name'],
  ['referenceLetter', 'reference_letter', 'err_msg_reference_letter'],
] as const;

/** Who asks for the certificate, for which project, and what comes with the request. */
export class NocRequestMainDetailsScreen extends FirstStep<
  Entries,
  typeof start,
  ParamsOf<'NocRequestMainDetailsScreen'>
> {
  state = start;

  readonly wizard = nocRequest;

  _setProfileValues({ UserName, MobileNumber, EmailID }: UserOtherData) {
    this.setState({
      applicant: textOf(UserName),
      gsmNumber: UserManager.getMobileNumberWithoutCountryCode(textOf(MobileNumber)),
      emailId: textOf(EmailID),
    });
  }

  _setAlreadySavedValuesForEditMode(saved: SavedRequest) {
    const requestType = textOf(saved.RequestType);
    this.setState({
      requestType,
      nocType: textOf(requestType === OTHERS ? saved.OthersNOC : saved.NocType),
      alternateContactNumber: UserManager.getMobileNumberWithoutCountryCode(textOf(saved.SecondContact)),
      contactPersonName: textOf(saved.ContactPersonName),
      projectName: textOf(saved.ProjectName),
      referenceLetter: textOf(saved.ReferenceLetter),
      enclosures: savedTicks(saved.Enclosures),
      remarks: textOf(saved.Remarks),
    });
  }

  /** Nobody gets past this step without an enclosure. */
  areListsWhole({ Enclosures }: Lists) {
    return !!Enclosures?.length;
  }

  /** The lists as this step offers them, and what is chosen of them. */
  private choices() {
    const { 'Request Type': requestTypes = [], NOCType = [], Enclosures = [] } = this.request.lists;
    const { requestType, nocType, enclosures } = this.state;
    const offered = Enclosures.filter(({ Code }) => !isSame(Code, HIDDEN_ENCLOSURE));
    return {
      nocTypes: NOCType.filter(({ RequestCode }) => isSame(RequestCode, requestType)),
      offered,
      isNocTypeUserInput: requestType === OTHERS,
      requestTypeRow: findRow(requestTypes, requestType),
      nocTypeRow: findRow(NOCType, nocType),
      enclosed: tickedRows(offered, enclosures),
    };
  }

  private requestTypeCheck(): Check {
    return [!this.choices().requestTypeRow, Strings.err_msg_select_request_type, this.fields.requestType];
  }

  private async mayChooseRequestType() {
    const { mayOpen } = this.list('Request Type');
    return (await mayOpen()) && this.passes([emptyListCheck(this.request.lists['Request Type'])]);
  }

  private async mayChooseNocType() {
    return (
      (await this.ensureNeeds()) && this.passes([this.requestTypeCheck(), emptyListCheck(this.choices().nocTypes)])
    );
  }

  checks(): Check[] {
    const { state, fields } = this;
    const { isNocTypeUserInput, nocTypeRow, enclosed } = this.choices();
    const { MobileNumber, EmailID } = this.request.profile;
    return [
      this.requestTypeCheck(),
      [isBlank(state.applicant), Strings.err_msg_enter_applicant_name, fields.applicant],
      [isBlank(state.gsmNumber), Strings.err_msg_enter_gsm_number, fields.gsmNumber],
      ...alternateNumberChecks(state.alternateContactNumber),
      [
        !textOf(MobileNumber) && !isGsmNumberValid(state.gsmNumber),
        Strings.err_msg_gsm_number_invalid,
        fields.gsmNumber,
      ],
      [isBlank(state.emailId), Strings.err_msg_enter_email_id, fields.emailId],
      [!textOf(EmailID) && !isEmailValid(state.emailId), Strings.err_msg_email_id_invalid, fields.emailId],
      ...projectTexts.map(([name, , missing]): Check => [isBlank(state[name]), Strings[missing], fields[name]]),
      isNocTypeUserInput
        ? [isBlank(state.nocType), Strings.err_msg_enter_noc_type, fields.nocType]
        : [!nocTypeRow, Strings.err_msg_select_noc_type, fields.nocType],
      [!enclosed.length, Strings.err_msg_select_enclosure, fields.enclosures],
    ];
  }

  entries() {
    const { state } = this;
    const { isNocTypeUserInput, requestTypeRow, nocTypeRow, enclosed } = this.choices();
    return this.enter({
      menuItem: this.params.menuItem,
      AlternateContactNumber: state.alternateContactNumber && withCountryCode(state.alternateContactNumber),
      RequestType: requestTypeRow?.Code,
      NocType: isNocTypeUserInput ? state.nocType : nocTypeRow?.Code,
      GSMNumber: state.gsmNumber,
      EmailID: state.emailId,
      ContactPersonName: state.contactPersonName.trim(),
      ProjectName: state.projectName.trim(),
      ReferenceLetter: state.referenceLetter.trim(),
      Remarks: state.remarks.trim(),
      Enclosures: enclosed.map(({ Code }) => Code).join(),
    });
  }

  headerTitle() {
    return nocTitle(this.params.menuItem);
  }

  renderContent() {
    const { state, fields } = this;
    const { UserName, MobileNumber, EmailID } = this.request.profile;
    const { offered } = this.choices();
    return (
      <Section>
        <ListField
          field={fields.requestType}
          label={Strings.request_type}
          isMandatory
          rows={this.request.lists['Request Type']}
          code={state.requestType}
          mayOpen={() => this.mayChooseRequestType()}
          onChange={(requestType) => this.setState({ requestType, nocType: '' })}
        />
        <LabeledTextInput
          placeholder={Strings.applicant}
          maxLength={60}
          editable={!textOf(UserName)}
          {...this.input('applicant')}
        />
        <GsmNumberInput
          placeholder={Strings.gsm_number}
          isMandatory
          editable={!textOf(MobileNumber)}
          {...this.input('gsmNumber')}
        />
        <AlternateNumberField
          value={state.alternateContactNumber}
          onChange={(alternateContactNumber) => this.setState({ alternateContactNumber })}
        />
        <LabeledTextInput
          placeholder={Strings.email_id}
          isMandatory
          isEmail
          maxLength={60}
          editable={!textOf(EmailID)}
          {...this.input('emailId')}
        />
        {projectTexts.map(([name, label]) => (
          <LabeledTextInput key={name} placeholder={Strings[label]} isMandatory maxLength={60} {...this.input(name)} />
        ))}
        {this.renderNocType()}
        <TickList
          field={fields.enclosures}
          label={Strings.enclosures}
          rows={offered}
          value={state.enclosures}
          onChange={(enclosures) => this.setState({ enclosures })}
        />
        <LabeledTextInput
          placeholder={Strings.remarks}
          isMultiline
          lines={3}
          maxLength={200}
          {...this.input('remarks')}
        />
      </Section>
    );
  }

  private renderNocType() {
    const { isNocTypeUserInput, nocTypes } = this.choices();
    return isNocTypeUserInput ? (
      <LabeledTextInput
        placeholder={Strings.enter_noc_type}
        isMandatory
        isMultiline
        lines={2}
        maxLength={160}
        {...this.input('nocType')}
      />
    ) : (
      <ListField
        field={this.fields.nocType}
        label={Strings.select_noc_type}
        title={Strings.noc_type}
        isMandatory
        rows={nocTypes}
        code={this.state.nocType}
        mayOpen={() => this.mayChooseNocType()}
        onChange={(nocType) => this.setState({ nocType })}
      />
    );
  }
}
