/*
 * Draws and checks the first step of the NOC request: a request type, a sub-type that belongs to
 * it, a project name and, in the statuses that ask for it, a bank guarantee. A saved request is
 * matched against the lists and copied into the state, the fields and checks work on that state,
 * and the entries carry it to the wizard, whose processData names it for the server. What may be
 * edited, and so what is checked, follows from the request's status through allows.
 */
import { textOf } from '@/app/helpers/JsonHelpers';
import type { SavedRequest } from '@/app/replies/savedRequest';
import { byLanguage } from '@/app/texts/byLanguage';
import { Strings } from '@/app/texts/Strings';
import { ListField } from '@/requests/common/fields/ListField';
import { findRow, type Code } from '@/requests/common/listRows';
import { firstStepState, FirstStep } from '@/requests/common/steps/FirstStep';
import { Section } from '@/ui/components/content/Section';
import { DocumentSlots } from '@/ui/components/documents/DocumentSlots';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';
import { Text } from '@/ui/components/Text';
import type { Check } from '@/ui/forms/checks';
import { sizeNote } from '@/ui/forms/fileRules';
import { CommonStyles } from '@/ui/theme/CommonStyles';

import { requestTypes, requiredAttachmentsOf, subTypesOf } from './lists';
import { allows } from './statuses';
import { wastewaterNoc, type Entries } from './wizard';

/**
 * Both codes start as '' because the checks compare them with '' strictly: an undefined or null
 * code would pass as chosen.
 */
const start = {
  ...firstStepState,
  selectedTypeOfRequestCode: '' as Code,
  selectedSubTypeOfRequestCode: '' as Code,
  projectName: '',
  bankGuaranteeComment: '',
};

/** What kind of certificate is asked for which project, and the bank guarantee when the utility wants one. */
export class NocWasteWaterMainScreen extends FirstStep<Entries, typeof start> {
  state = start;

  readonly wizard = wastewaterNoc;
  readonly fileRules = { isComingFromNocRequest: true };

  /**
   * The order is type, then sub-type, and the callers rely on it. The saved names mislead easily:
   * NOCRequestType holds the type and NocType the sub-type. The sub-type is sought in the whole
   * list, not just among those of the saved type.
   */
  private savedRows({ NOCRequestType, NocType }: SavedRequest) {
    return [findRow(requestTypes(this.request), NOCRequestType), findRow(this.request.lists.RequestSubType, NocType)];
  }

  /**
   * While the project can be edited, as in status 247, both saved codes must still be found in the
   * lists. Where it is locked, as in 820, a code without a row does no harm, since nobody has to
   * choose again.
   */
  mayReopen(saved: SavedRequest) {
    return !allows(this.request, 'project') || this.savedRows(saved).every(Boolean);
  }

  _setAlreadySavedValuesForEditMode(saved: SavedRequest) {
    const [type, subType] = this.savedRows(saved);
    // A code without a row is kept as it was saved, and '' is left only when nothing was saved
    // either. ComplaintDescription is where processData puts the bank guarantee comment, so it is
    // read back from there.
    this.setState({
      selectedTypeOfRequestCode: type?.Code ?? saved.NOCRequestType ?? '',
      selectedSubTypeOfRequestCode: subType?.Code ?? saved.NocType ?? '',
      projectName: textOf(saved.ProjectName),
      bankGuaranteeComment: textOf(saved.ComplaintDescription),
    });
  }

  /**
   * The tuple holds the failing condition, its message and the field concerned. It stands apart
   * from checks() because the sub-type list runs it too, before it opens.
   */
  private typeCheck(): Check {
    const { state, fields } = this;
    return [
      state.selectedTypeOfRequestCode === '',
      Strings.err_msg_select_request_type,
      fields.selectedTypeOfRequestCode,
    ];
  }

  checks(): Check[] {
    const { state, fields } = this;
    // With the project locked, as in 820, the user can't correct type, sub-type or name, so the
    // documents alone are checked.
    if (!allows(this.request, 'project')) return this.documentChecks();
    return [
      this.typeCheck(),
      [
        state.selectedSubTypeOfRequestCode === '',
        Strings.err_msg_select_request_sub_type,
        fields.selectedSubTypeOfRequestCode,
      ],
      [!state.projectName, Strings.err_msg_enter_project_name, fields.projectName],
    ];
  }

  entries() {
    const { selectedTypeOfRequestCode, selectedSubTypeOfRequestCode, projectName, bankGuaranteeComment } = this.state;
    // The slots are plain arrayAttachments on the screen but need a name of their own among the
    // entries, where the special request has slots too. The wizard's edit reads them as
    // bankGuaranteeAttachment.
    return this.enter({
      selectedTypeOfRequestCode,
      selectedSubTypeOfRequestCode,
      projectName,
      bankGuaranteeComment,
      bankGuaranteeAttachment: this.state.arrayAttachments,
    });
  }

  protected renderLead() {
    // A request that was not saved before gets no lead at all, not even the one of the base class.
    // The guarantee is added below that lead in the statuses 820, 1157 and 1159.
    if (!this.hasSaved) return null;
    return (
      <>
        {super.renderLead()}
        {allows(this.request, 'bankGuarantee') && this.renderBankGuarantee()}
      </>
    );
  }

  /**
   * Choosing a type empties the sub-type, since the old one need not belong to the new type and
   * would otherwise be sent with it. The sub-type list opens only after ensureNeeds has succeeded
   * and a type is chosen, in that order.
   */
  renderContent() {
    const { request, state, fields } = this;
    const isOpen = allows(request, 'project');
    // Undefined until a sub-type with a row in RequiredAttachments is chosen. The read-only text
    // below is then left out.
    const required = requiredAttachmentsOf(request, state.selectedSubTypeOfRequestCode);
    return (
      <Section>
        <ListField
          field={fields.selectedTypeOfRequestCode}
          label={Strings.request_type}
          isMandatory
          disabled={!isOpen}
          rows={requestTypes(request)}
          code={state.selectedTypeOfRequestCode}
          mayOpen={this.list('RequestType').mayOpen}
          onChange={(_, { Code }) =>
            this.setState({ selectedTypeOfRequestCode: Code, selectedSubTypeOfRequestCode: '' })
          }
        />
        <ListField
          field={fields.selectedSubTypeOfRequestCode}
          label={Strings.request_sub_type}
          isMandatory
          disabled={!isOpen}
          rows={subTypesOf(request, state.selectedTypeOfRequestCode)}
          code={state.selectedSubTypeOfRequestCode}
          mayOpen={async () => (await this.ensureNeeds()) && this.passes([this.typeCheck()])}
          onChange={(_, { Code }) => this.setState({ selectedSubTypeOfRequestCode: Code })}
        />
        <LabeledTextInput
          placeholder={Strings.project_name}
          isMandatory
          maxLength={60}
          editable={isOpen}
          {...this.input('projectName')}
        />
        {required && (
          <LabeledTextInput
            placeholder={Strings.noc_required_attachments}
            editable={false}
            value={byLanguage(required.AttachmentListEn, required.AttachmentListAr)}
          />
        )}
      </Section>
    );
  }

  /**
   * The size note and the picking of files both go by this screen's fileRules, and the slots drawn
   * here are those that entries() hands on as the guarantee.
   */
  private renderBankGuarantee() {
    return (
      <Section title={Strings.attach_bank_guarantee}>
        <Text style={CommonStyles.normalText}>({sizeNote(this.fileRules)})</Text>
        <DocumentSlots {...this.slots} />
        <LabeledTextInput placeholder={Strings.comments} maxLength={200} {...this.input('bankGuaranteeComment')} />
      </Section>
    );
  }
}
