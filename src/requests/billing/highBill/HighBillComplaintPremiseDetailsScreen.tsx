import { textOf } from '@/app/helpers/JsonHelpers';
import type { Lists } from '@/app/replies/lists';
import type { SavedRequest } from '@/app/replies/savedRequest';
import { Strings } from '@/app/texts/Strings';
import { Details, type Detail } from '@/requests/common/blocks/Details';
import { BillHistory } from '@/requests/common/fields/BillHistory';
import { billChecks, neededBills } from '@/requests/common/fields/bills';
import { ListField } from '@/requests/common/fields/ListField';
import { keepIn } from '@/requests/common/keepIn';
import type { Code } from '@/requests/common/listRows';
import { premise } from '@/requests/common/premise';
import { stepState, WizardStep } from '@/requests/common/steps/WizardStep';
import type { WizardRequest } from '@/requests/common/wizard';
import type { BillHistoryRow } from '@/shared/bills/bill';
import { Section } from '@/ui/components/content/Section';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';
import type { Check } from '@/ui/forms/checks';

import { isAboutWater, isHighBill, isLeakFollowUp, isNewRequest, savedTypes, tariffName } from './complaint';
import { FollowUpButtons } from './FollowUpButtons';
import { highBill, highBillAttachmentsScreen, highBillComplaintPremiseDetails, type Entries } from './wizard';

const MONTHS = 3;

const start = {
  ...stepState,
  arrayBills: [] as BillHistoryRow[],
  selectedArrayBills: [] as string[],
  serviceType: undefined as Code | undefined,
  complaintType: undefined as Code | undefined,
  comments: '',
};

const tariff = (_: object, request: WizardRequest) => tariffName(request);
const details: Detail[] = [premise.meterNumber, ['tarrif_type', tariff, tariff]];

/** The lists of this service spell their names otherwise. */
const withUsualNames = (rows: Lists['Highbillservicetype'] = []) =>
  rows.map(({ Code, DisplaynameEn, DisplaynameAr }) => ({
    Code,
    DisplayName: DisplaynameEn,
    DisplayNameAr: DisplaynameAr,
  }));

export class HighBillComplaintPremiseDetailsScreen extends WizardStep<Entries, typeof start> {
  state = start;
  readonly wizard = highBill;
  readonly kept = keepIn(highBillComplaintPremiseDetails, { values: ['arrayBills', 'selectedArrayBills'] });

  private readonly bills = neededBills(this, MONTHS, (arrayBills) => this.setState({ arrayBills }));

  componentDidMount() {
    super.componentDidMount();
    if (!highBillComplaintPremiseDetails.arrayBills?.length) this.bills.load();
  }

  /** A new complaint names at least one of them. */
  needs() {
    return this.request.task || this.state.arrayBills.length ? [] : [this.bills];
  }

  /** The saved bills stay with the complaint, also those that are too old for the table. */
  _setAlreadySavedValuesForEditMode(saved: SavedRequest) {
    const { serviceType, complaintType } = isNewRequest(this.request) ? savedTypes(saved) : start;
    const selectedArrayBills = textOf(saved.BillId).split(',').filter(Boolean);
    this.setState({ serviceType, complaintType, selectedArrayBills, comments: textOf(saved.Remarks) });
  }

  /** Which documents are asked for depends on it. */
  _onServiceTypePicked(serviceType: Code) {
    highBillAttachmentsScreen.arrayAttachments = [];
    this.setState({ serviceType, complaintType: undefined });
  }

  private get serviceTypeCheck(): Check {
    return [!this.state.serviceType, Strings.err_msg_select_service_type, this.fields.serviceType];
  }

  checks(): Check[] {
    if (this.request.task) return [];
    return [
      this.serviceTypeCheck,
      [!this.state.complaintType, Strings.err_msg_select_complaint_type, this.fields.complaintType],
      ...billChecks(this.state.selectedArrayBills),
    ];
  }

  entries() {
    const { serviceType, complaintType, selectedArrayBills, comments } = this.state;
    return this.enter({ serviceType, complaintType, billIds: selectedArrayBills, comments });
  }

  _renderTypes() {
    const { task, lists } = this.request;
    const { serviceType, complaintType } = this.state;
    const ofWater = withUsualNames(lists.HighbillcomplianttypeforWater);
    const ofOthers = withUsualNames(lists.Highbillcomplianttype);
    const offered = isAboutWater(serviceType) ? ofWater : ofOthers;
    return (
      <>
        <ListField
          field={this.fields.serviceType}
          label={Strings.service_type}
          isMandatory
          disabled={!!task}
          rows={withUsualNames(lists.Highbillservicetype)}
          code={serviceType}
          onChange={(_, { Code }) => this._onServiceTypePicked(Code)}
        />
        <ListField
          field={this.fields.complaintType}
          label={Strings.complaint_type}
          isMandatory
          disabled={!!task}
          rows={task ? [...ofOthers, ...ofWater] : offered}
          code={complaintType}
          {...(task && isHighBill(complaintType) && { value: Strings.high_bill })}
          mayOpen={() => this.passes([this.serviceTypeCheck])}
          onChange={(_, { Code }) => this.setState({ complaintType: Code })}
        />
      </>
    );
  }

  renderContent() {
    const { request, state } = this;
    return (
      <Section>
        {isNewRequest(request) && this._renderTypes()}
        <Details request={request} details={details} />
        <LabeledTextInput
          {...this.input('comments')}
          placeholder={Strings.remarks}
          isMultiline
          lines={4}
          maxLength={20000}
        />
        <BillHistory
          caller={this.caller}
          bills={state.arrayBills}
          value={state.selectedArrayBills}
          onChange={(selectedArrayBills) => this.setState({ selectedArrayBills })}
          months={MONTHS}
          locked={!!request.task}
        />
      </Section>
    );
  }

  renderButtons() {
    return isLeakFollowUp(this.request) ? <FollowUpButtons step={this} /> : super.renderButtons();
  }
}
