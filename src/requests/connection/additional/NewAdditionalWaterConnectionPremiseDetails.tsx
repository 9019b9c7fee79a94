import { isNumeric } from '@/app/helpers/Validators';
import { serviceTypeName } from '@/app/tables/accountCodes';
import { Strings } from '@/app/texts/Strings';
import { Details, detailValue, type Detail } from '@/requests/common/blocks/Details';
import { keepIn } from '@/requests/common/keepIn';
import { nameIn } from '@/requests/common/premise';
import { stepState, WizardStep } from '@/requests/common/steps/WizardStep';
import { Section } from '@/ui/components/content/Section';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';
import type { Check } from '@/ui/forms/checks';

import { additionalConnection, isChildFeeDue, newAddtionalWaterConnectionPremise, type Entries } from './wizard';

const serviceType: Detail = ['service_type', 'serviceTypeFlg', ({ ServiceType }) => serviceTypeName(ServiceType)];

const premise: Detail[] = [
  ['governorate', 'governorate', 'Governorate'],
  ['villayath', 'willayat', 'Villayath'],
  ['area', 'area', null],
  ['customer_class', nameIn('Customer Class', 'customerClass'), null],
  ['premise_type', nameIn('Premise Type', 'premiseType'), null],
  ['plot_number', 'plotNumber', 'PlotNumber'],
  serviceType,
  ['krooky_number', 'krookiNumber', 'KrookyNumber'],
];

const start = { ...stepState, noOfConnections: '', caseId: '', nearestElectricityAccount: '', remarks: '' };

/** How many connections the premise of the account is to have more. */
export class NewAdditionalWaterConnectionPremiseDetails extends WizardStep<Entries, typeof start> {
  state = start;

  readonly wizard = additionalConnection;
  readonly kept = keepIn(newAddtionalWaterConnectionPremise, {
    texts: {
      noOfConnections: ['noOfConnections', 'NoOfConnection'],
      caseId: ['caseId', 'CaseId'],
      nearestElectricityAccount: ['nearestElectricityAccount', 'NearestElectricityConnection'],
      remarks: ['remarks', 'Remarks'],
    },
  });

  checks(): Check[] {
    const { state, fields } = this;
    if (isChildFeeDue(this.request)) return [];
    const number = Number(state.noOfConnections);
    return [
      [
        number < 1 || number > 999,
        Strings.err_msg_no_of_connection_should_be_minimum_one_and_max_999,
        fields.noOfConnections,
      ],
      [!state.remarks, Strings.err_msg_enter_remark, fields.remarks],
    ];
  }

  entries() {
    const { noOfConnections, caseId, nearestElectricityAccount, remarks } = this.state;
    return this.enter({ noOfConnections, caseId, nearestElectricityAccount, remarks });
  }

  renderContent() {
    const { request } = this;
    const details = premise.filter((detail) => detail !== serviceType || detailValue(request, detail));
    const input = { editable: !isChildFeeDue(request), maxLength: 60 };
    return (
      <>
        <Section>
          <Details request={request} details={details} />
        </Section>
        <Section title={Strings.standard_details}>
          <LabeledTextInput
            {...input}
            placeholder={Strings.no_of_connections}
            isMandatory
            {...this.input('noOfConnections')}
            keyboardType="numeric"
            onTextChange={(text) => this.setState({ noOfConnections: isNumeric(text) ? text : '' })}
          />
          <LabeledTextInput {...input} placeholder={Strings.case_id} {...this.input('caseId')} />
          <LabeledTextInput
            {...input}
            placeholder={Strings.nearest_electricity_account}
            {...this.input('nearestElectricityAccount')}
          />
          <LabeledTextInput
            {...input}
            placeholder={Strings.remarks}
            isMandatory
            isMultiline
            lines={4}
            maxLength={200}
            {...this.input('remarks')}
          />
        </Section>
      </>
    );
  }
}
