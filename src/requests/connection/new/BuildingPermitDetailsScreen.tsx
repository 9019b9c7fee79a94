/*
 * Collects what is to be connected as one step of the new-connection wizard: permit number, area,
 * customer class, premise type, service type and sometimes a count. State holds typed text and
 * bare list codes; chosen resolves the codes to rows, and checks() and entries() work from those
 * rows, so a code that has dropped out of its list neither passes nor goes on. Premise types
 * depend on the customer class, so a change of class goes through a handler of its own. keepIn
 * ties the state fields to a section of the shared data store.
 */
import { isAmount } from '@/app/helpers/CommonUtils';
import { isNumeric } from '@/app/helpers/Validators';
import { Strings } from '@/app/texts/Strings';
import { ListField } from '@/requests/common/fields/ListField';
import { keepIn } from '@/requests/common/keepIn';
import { findRow, rowName } from '@/requests/common/listRows';
import { stepState, WizardStep } from '@/requests/common/steps/WizardStep';
import { Section } from '@/ui/components/content/Section';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';
import { isBlank, type Check } from '@/ui/forms/checks';

import type { Entries } from './entries';
import { customerClasses, premiseTypes, serviceTypes } from './lists';
import { NewConnectionDataStore } from './NewConnectionDataStore';
import { connectionWizard, multipleConnection, type StepParams } from './wizard';

/**
 * Codes and numbers are held as text too; an empty string means that nothing has been typed or
 * chosen yet.
 */
const start = {
  ...stepState,
  buildingPermitNumber: '',
  buildingArea: '',
  selectedCustomerClassCode: '',
  selectedPremiseTypeCode: '',
  selectedServiceTypeCode: '',
  noOfConnections: '',
};

/** What is to be connected. */
export class BuildingPermitDetailsScreen extends WizardStep<Entries, typeof start, StepParams> {
  state = start;

  /**
   * Set while the object is being built, so this.params must be readable as soon as the base
   * constructor returns.
   */
  readonly wizard = connectionWizard(this.params);
  /**
   * The second name in each pair is also the key under which entries() passes that value on, so a
   * rename in one place needs matching in the other.
   */
  readonly kept = keepIn(NewConnectionDataStore.buildingPermitDetails, {
    texts: {
      buildingPermitNumber: ['buildingPermitNumber', 'BuildingPermitNumber'],
      buildingArea: ['buildingArea', 'BuildingArea'],
      selectedCustomerClassCode: ['selectedCustomerClassCode', 'CustomerClass'],
      selectedPremiseTypeCode: ['selectedPremiseTypeCode', 'PremiseType'],
      selectedServiceTypeCode: ['selectedServiceTypeCode', 'ServiceType'],
      noOfConnections: ['noOfConnections', 'noofconnections'],
    },
  });

  /** The number of connections is settled once the request has been sent. */
  get asksNumber() {
    // Governs both the drawing of the field and its checks, so a number that isn't asked for can't
    // hold up the step.
    return this.wizard === multipleConnection && !this.request.task;
  }

  /**
   * Shared by the lookup, the class handler and the drawn list, so that a code is judged by the
   * same rows the customer sees.
   */
  private premiseTypesFor = (customerClass: unknown) => premiseTypes(this.wizard, this.request, customerClass);

  /** The chosen rows. A code that its list no longer offers counts as no choice. */
  get chosen() {
    const { selectedCustomerClassCode, selectedPremiseTypeCode, selectedServiceTypeCode } = this.state;
    // The class has to be resolved first, since its Code selects the premise types among which the
    // second code is looked up.
    const customerClass = findRow(customerClasses(this.request), selectedCustomerClassCode);
    return {
      customerClass,
      premiseType: findRow(this.premiseTypesFor(customerClass?.Code), selectedPremiseTypeCode),
      serviceType: findRow(this.request.lists['Service Type'], selectedServiceTypeCode),
    };
  }

  _changePremiseTypeArray(code: string) {
    // Counts the premise types of the present class, then of the new one, before setState changes
    // the class. With 6 before and 4 after, the premise type is cleared; with 4 before and 6
    // after, or with equal counts, it stays. A code that stays but isn't in the new list finds no
    // row in chosen, so checks() asks for it again.
    const offered = [this.chosen.customerClass?.Code, code].map(
      (customerClass) => this.premiseTypesFor(customerClass).length,
    );
    this.setState({ selectedCustomerClassCode: code });
    if (offered[1] < offered[0]) this.setState({ selectedPremiseTypeCode: '' });
  }

  checks(): Check[] {
    const { chosen, asksNumber, state, fields } = this;
    const area = state.buildingArea.trim();
    const number = state.noOfConnections.trim();
    // An empty number fails the first two checks together, as Number('') is 0, so the one that
    // asks for a number stands ahead of the one about the minimum.
    const numberChecks: Check[] = [
      [!number, Strings.err_msg_number_of_connections, fields.noOfConnections],
      [Number(number) === 0, Strings.err_msg_no_of_connection_should_be_minimum_one, fields.noOfConnections],
      [!isNumeric(number), Strings.err_msg_not_to_use_negative_values_in_no_of_connections, fields.noOfConnections],
    ];
    // True marks an entry as wrong. The area is measured in characters once trimmed: '99' is too
    // short, '100' is long enough. A hyphen anywhere in it is refused, whatever isAmount() says.
    return [
      [isBlank(state.buildingPermitNumber), Strings.err_msg_enter_building_permit_number, fields.buildingPermitNumber],
      [!area, Strings.err_msg_select_building_area, fields.buildingArea],
      [area.length < 3, Strings.err_msg_enter_valid_building_area, fields.buildingArea],
      [
        !isAmount(area) || area.includes('-'),
        Strings.err_msg_not_to_use_negative_values_in_building_area,
        fields.buildingArea,
      ],
      [!chosen.customerClass, Strings.err_msg_select_customer_class, fields.selectedCustomerClassCode],
      [!chosen.premiseType, Strings.err_msg_select_premise_type, fields.selectedPremiseTypeCode],
      [!chosen.serviceType, Strings.err_msg_select_service_type, fields.selectedServiceTypeCode],
      ...(asksNumber ? numberChecks : []),
    ];
  }

  /**
   * Codes come from the chosen rows, so a stale one is passed on as undefined instead of its old
   * text.
   */
  entries() {
    const { chosen, state } = this;
    return this.enter({
      PremiseType: chosen.premiseType?.Code,
      BuildingArea: state.buildingArea,
      BuildingPermitNumber: state.buildingPermitNumber,
      noofconnections: state.noOfConnections,
      CustomerClass: chosen.customerClass?.Code,
      ServiceType: chosen.serviceType?.Code,
    });
  }

  /**
   * The premise types are drawn for the resolved class, so they follow a change of class on the
   * next render. The count takes three characters at most, which caps it at 999.
   */
  renderContent() {
    const { state, chosen, request, fields } = this;
    return (
      <Section>
        <LabeledTextInput
          placeholder={Strings.building_permit_number}
          isMandatory
          {...this.input('buildingPermitNumber')}
          maxLength={50}
        />
        <LabeledTextInput
          placeholder={Strings.building_area}
          isMandatory
          {...this.input('buildingArea')}
          keyboardType="numeric"
          maxLength={100}
        />
        <ListField
          field={fields.selectedCustomerClassCode}
          label={Strings.customer_class}
          isMandatory
          rows={customerClasses(request)}
          code={state.selectedCustomerClassCode}
          onChange={(code) => this._changePremiseTypeArray(code)}
        />
        <ListField
          field={fields.selectedPremiseTypeCode}
          label={Strings.premise_type}
          isMandatory
          rows={this.premiseTypesFor(chosen.customerClass?.Code)}
          code={state.selectedPremiseTypeCode}
          onChange={(code) => this.setState({ selectedPremiseTypeCode: code })}
        />
        <ListField
          field={fields.selectedServiceTypeCode}
          label={Strings.service_type}
          isMandatory
          rows={serviceTypes(request)}
          code={state.selectedServiceTypeCode}
          value={rowName(chosen.serviceType)}
          onChange={(code) => this.setState({ selectedServiceTypeCode: code })}
        />
        {this.asksNumber && (
          <LabeledTextInput
            placeholder={Strings.no_of_connections}
            isMandatory
            {...this.input('noOfConnections')}
            keyboardType="numeric"
            maxLength={3}
          />
        )}
      </Section>
    );
  }
}
