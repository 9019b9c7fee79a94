import { AttachmentsTemps } from '../../../app/AttachmentsTemps';
import { Strings } from '../../../app/Strings';
import { isNumeric } from '../../../app/Validators';
import { LabeledTextInput } from '../../../ui/components/fields/LabeledTextInput';
import { dialogState } from '../../../ui/Screen';
import { Details, detailValue, type Detail } from '../../common/Details';
import { findRow, nameField } from '../../common/listRows';
import { RequestSummary } from '../../common/RequestSummary';
import { Section } from '../../common/Section';
import type { Row } from '../../common/wizard';
import { WizardStep, type Texts } from '../../common/WizardStep';
import { PREPAID } from '../codes';
import { additionalConnection, isChildFeeDue } from './wizard';

const nameIn = (rows: Row[] | undefined, code: unknown) => findRow(rows, code)?.[nameField()];

const premise: Detail[] = [
  ['governorate', 'governorate', 'Governorate'],
  ['villayath', 'willayat', 'Villayath'],
  ['area', 'area', null],
  ['customer_class', ({ customerClass }, { lists }) => nameIn(lists['Customer Class'], customerClass), null],
  ['premise_type', ({ premiseType }, { lists }) => nameIn(lists['Premise Type'], premiseType), null],
  ['plot_number', 'plotNumber', 'PlotNumber'],
  ['service_type', 'serviceTypeFlg', ({ ServiceType }) => (ServiceType == PREPAID ? 'PREPAID' : 'POSTPAID')],
  ['krooky_number', 'krookiNumber', 'KrookyNumber'],
];

/** How many connections the premise of the account is to have more. */
export class NewAdditionalWaterConnectionPremiseDetails extends WizardStep {
  state = { ...dialogState, noOfConnections: '', caseId: '', nearestElectricityAccount: '', remarks: '' };

  readonly wizard = additionalConnection;
  readonly step = 2;
  readonly section = AttachmentsTemps.newAddtionalWaterConnectionPremise;
  readonly texts: Texts = {
    noOfConnections: ['noOfConnections', 'NoOfConnection'],
    caseId: ['caseId', 'CaseId'],
    nearestElectricityAccount: ['nearestElectricityAccount', 'NearestElectricityConnection'],
    remarks: ['remarks', 'Remarks'],
  };

  fault() {
    if (isChildFeeDue(this.request)) return undefined;
    const number = Number(this.state.noOfConnections);
    if (number < 1 || number > 999) return Strings.err_msg_no_of_connection_should_be_minimum_one_and_max_999;
    if (!this.state.remarks) return Strings.err_msg_enter_remark;
  }

  entries() {
    const { noOfConnections, caseId, nearestElectricityAccount, remarks } = this.state;
    return { noOfConnections, caseId, nearestElectricityAccount, remarks };
  }

  renderSummary() {
    return <RequestSummary request={this.request} />;
  }

  render() {
    const { request, state } = this;
    const input = { editable: !isChildFeeDue(request), maxLength: 60 };
    return this.renderStep(
      <>
        <Section>
          <Details request={request} details={premise.filter((detail) => detailValue(request, detail))} />
        </Section>
        <Section title={Strings.standard_details}>
          <LabeledTextInput
            {...input}
            placeholder={Strings.no_of_connections}
            isMandatory
            value={state.noOfConnections}
            keyboardType="numeric"
            onTextChange={(text) => this.setState({ noOfConnections: isNumeric(text) ? text : '' })}
          />
          <LabeledTextInput
            {...input}
            placeholder={Strings.case_id}
            value={state.caseId}
            onTextChange={(caseId) => this.setState({ caseId })}
          />
          <LabeledTextInput
            {...input}
            placeholder={Strings.nearest_electricity_account}
            value={state.nearestElectricityAccount}
            onTextChange={(nearestElectricityAccount) => this.setState({ nearestElectricityAccount })}
          />
          <LabeledTextInput
            {...input}
            placeholder={Strings.remarks}
            isMandatory
            isMultiline
            lines={4}
            maxLength={200}
            value={state.remarks}
            onTextChange={(remarks) => this.setState({ remarks })}
          />
        </Section>
      </>,
    );
  }
}
