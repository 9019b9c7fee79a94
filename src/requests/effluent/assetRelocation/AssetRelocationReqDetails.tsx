import { namesAnother } from '@/app/helpers/accountNumbers';
import { textOf } from '@/app/helpers/JsonHelpers';
import type { AccountRow } from '@/app/replies/accounts';
import type { SavedRequest } from '@/app/replies/savedRequest';
import type { ContractorRow } from '@/app/replies/wastewater';
import { Form } from '@/app/server/Form';
import { Strings } from '@/app/texts/Strings';
import { accountOf, searchIdOf } from '@/requests/common/accountValues';
import { contractorCheck, ContractorField } from '@/requests/common/fields/ContractorField';
import { ListField } from '@/requests/common/fields/ListField';
import { YesNoQuestion } from '@/requests/common/fields/YesNoQuestion';
import { findRow, rowName, type Code } from '@/requests/common/listRows';
import { FirstStep, firstStepState } from '@/requests/common/steps/FirstStep';
import { ownAccountsCall } from '@/shared/accounts/accountCalls';
import { AccountSearchField } from '@/shared/accounts/AccountSearchField';
import { Note } from '@/ui/components/content/Note';
import { Section } from '@/ui/components/content/Section';
import { DocumentSlots } from '@/ui/components/documents/DocumentSlots';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';
import { RadioQuestion } from '@/ui/components/fields/RadioQuestion';
import { isBlank, type Check } from '@/ui/forms/checks';
import { Needed } from '@/ui/screen/Needed';
import { colorErrorRed } from '@/ui/theme/Colors';

import { allows } from './statuses';
import { relocation, type Entries } from './wizard';

const start = {
  ...firstStepState,
  reasonCode: '' as Code,
  propertyTypeCode: '' as Code,
  relocationReason: '',
  arrayAccounts: [] as AccountRow[],
  typedAccount: undefined as string | undefined,
  selectedAccountObj: undefined as AccountRow | undefined,
  acceptsPayment: true,
  arrayofContractor: [] as ContractorRow[],
  contractor: undefined as ContractorRow | undefined,
};

/** Why an asset is to be moved and, once the utility has named the cost, whether the customer bears it. */
export class AssetRelocationReqDetails extends FirstStep<Entries, typeof start> {
  state = start;

  readonly wizard = relocation;

  private readonly accounts = new Needed(this, () => ({
    ...ownAccountsCall(this.request.userId, (arrayAccounts) => this.setState({ arrayAccounts })),
    refused: () => Strings.err_msg_some_error_occurred_user,
  }));

  private readonly contractors = new Needed(this, () => ({
    operation: 'AR_GET_CONTRACTOR_LIST',
    form: new Form()
      .text('ServiceCode', this.wizard.serviceCode)
      .text('ServiceRequestNo', this.task?.ServiceReferenceNumber),
    offline: 'silent',
    needsRows: true,
    onSuccess: (rows) => this.setState({ arrayofContractor: [...rows] }),
  }));

  loadLists() {
    return Promise.all([super.loadLists(), this.accounts.load()]);
  }

  _setAlreadySavedValuesForEditMode(saved: SavedRequest) {
    // By this name it was last sent, and an empty one takes it back.
    const LegacyID = saved.AccountNumberSearch ?? saved.AccountSearchID ?? saved.LegacyID;
    this.setState({
      selectedAccountObj: accountOf({ ...saved, LegacyID }, this.state.arrayAccounts),
      reasonCode: saved.AssetRelocationReason ?? '',
      propertyTypeCode: saved.Whereistheassetlocated ?? '',
      relocationReason: textOf(saved.EnvironmentalCondition),
    });
    this.contractors.load();
  }

  checks(): Check[] {
    const { state, fields } = this;
    if (allows(this.request, 'paymentDecision')) return state.acceptsPayment ? [contractorCheck(state.contractor)] : [];
    const { arrayAccounts, selectedAccountObj, typedAccount } = state;
    return [
      [
        namesAnother(arrayAccounts, selectedAccountObj, typedAccount),
        Strings.err_enter_account_id_valid,
        fields.selectedAccountObj,
      ],
      ...(['reasonCode', 'propertyTypeCode', 'relocationReason'] as const).map((name): Check => [
        isBlank(String(state[name])),
        Strings.err_msg_enter_mandatory,
        fields[name],
      ]),
    ];
  }

  entries() {
    const { state } = this;
    return this.enter({
      reason: state.reasonCode,
      propertyCode: state.propertyTypeCode,
      relocationReasonDescription: state.relocationReason,
      accountId: searchIdOf(state.selectedAccountObj),
      acceptsPayment: state.acceptsPayment,
      contractorCode: state.contractor?.ContractorId ?? '',
    });
  }

  protected renderLead() {
    if (!this.hasSaved) return null;
    return (
      <>
        {super.renderLead()}
        {this.state.arrayAttachments.length > 0 && (
          <Section>
            <DocumentSlots {...this.slots} showCamera={false} showDeleteBtn={false} />
          </Section>
        )}
        {allows(this.request, 'paymentDecision') && this._renderPaymentDecision()}
      </>
    );
  }

  renderContent() {
    const { request, state, fields } = this;
    const { 'Asset Relocation Reason': reasons, 'Where is the asset located?': locations = [] } = request.lists;
    const isOpen = allows(request, 'reason');
    return (
      <>
        <Section>
          <ListField
            field={fields.reasonCode}
            label={Strings.asset_relocation_reason}
            isMandatory
            disabled={!isOpen}
            {...this.list('Asset Relocation Reason')}
            code={state.reasonCode}
            value={
              rowName(findRow(reasons, state.reasonCode)) ?? (this.hasSaved ? Strings.asset_relocation_no_match : '')
            }
            onChange={(_, { Code }) => this.setState({ reasonCode: Code })}
          />
          <AccountSearchField
            label={Strings.account_number}
            editable={isOpen}
            accounts={state.arrayAccounts}
            needs={this.accounts}
            field={fields.selectedAccountObj}
            chosen={state.selectedAccountObj}
            onSearch={(typedAccount) => this.setState({ typedAccount })}
            onClear={() => this.setState({ selectedAccountObj: undefined })}
            onSelect={(selectedAccountObj) => this.setState({ selectedAccountObj })}
          />
          <RadioQuestion
            field={fields.propertyTypeCode}
            label={Strings.asset_relocation_where_relocated}
            isMandatory
            answers={locations.map((row) => [row.Code, rowName(row) ?? ''])}
            value={state.propertyTypeCode}
            onChange={isOpen ? (propertyTypeCode) => this.setState({ propertyTypeCode }) : undefined}
          />
          <LabeledTextInput
            placeholder={Strings.asset_relocation_description}
            isMandatory
            isMultiline
            lines={4}
            maxLength={20_000_000}
            editable={isOpen}
            {...this.input('relocationReason')}
          />
        </Section>
      </>
    );
  }

  _renderPaymentDecision() {
    const { acceptsPayment, arrayofContractor, contractor } = this.state;
    return (
      <Section>
        <YesNoQuestion
          label={Strings.asset_relocation_bare_payment.trim()}
          value={acceptsPayment}
          onChange={(isYes) => this.setState({ acceptsPayment: isYes, contractor: isYes ? contractor : undefined })}
        />
        <Note text={Strings.asset_relocation_payment_note} color={colorErrorRed} />
        {acceptsPayment && (
          <ContractorField
            title={Strings.asset_relocation_contractor_type}
            rows={arrayofContractor}
            keyString="Contractor"
            lines={[
              ['phone_number', 'PhoneNumber'],
              ['email_id', 'ContactEmailID'],
            ]}
            mayOpen={() => this.contractors.ensure()}
            value={contractor}
            onChange={(chosen) => this.setState({ contractor: chosen })}
          />
        )}
      </Section>
    );
  }
}
