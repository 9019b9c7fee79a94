/*
 * Asks for the permit number, the building area, three classifications and, for multiple
 * connections, how many there are to be. State holds just the codes of the choices; `chosen` looks
 * them up in the current lists, and the checks, the entries and the pickers work from the rows it
 * finds. Which premise types are on offer depends on the customer class, so a change of class has
 * a handler of its own that may also clear the premise type.
 */
import { Strings } from '../../app/Strings';
import { LabeledTextInput } from '../../ui/components/fields/LabeledTextInput';
import { SelectField } from '../../ui/components/fields/SelectField';
import { dialogState } from '../../ui/Screen';
import { findRow, nameField } from '../common/listRows';
import { Section } from '../common/Section';
import type { Row } from '../common/wizard';
import { WizardStep, type Texts } from '../common/WizardStep';
import { customerClasses, premiseTypes, serviceTypes } from './lists';
import { NewConnectionDataStore } from './NewConnectionDataStore';
import { connectionWizard, multipleConnection } from './wizard';

/** What is to be connected. */
export class BuildingPermitDetailsScreen extends WizardStep {
  state = {
    ...dialogState,
    buildingPermitNumber: '',
    buildingArea: '',
    selectedCustomerClassCode: '',
    selectedPremiseTypeCode: '',
    selectedServiceTypeCode: '',
    noOfConnections: '',
  };

  readonly step = 2;
  readonly section = NewConnectionDataStore.buildingPermitDetails;
  /**
   * Each state field comes with two names: its own, and the one under which `entries` sends it.
   * Keep the second in step with `entries` when renaming.
   */
  readonly texts: Texts = {
    buildingPermitNumber: ['buildingPermitNumber', 'BuildingPermitNumber'],
    buildingArea: ['buildingArea', 'BuildingArea'],
    selectedCustomerClassCode: ['selectedCustomerClassCode', 'CustomerClass'],
    selectedPremiseTypeCode: ['selectedPremiseTypeCode', 'PremiseType'],
    selectedServiceTypeCode: ['selectedServiceTypeCode', 'ServiceType'],
    noOfConnections: ['noOfConnections', 'noofconnections'],
  };

  get wizard() {
    return connectionWizard(this.params);
  }

  /** The number of connections is settled once the request has been sent. */
  get asksNumber() {
    // Compares by identity, so `connectionWizard` has to return the shared `multipleConnection`
    // object and not a copy.
    return this.wizard === multipleConnection && !this.request.task;
  }

  private premiseTypesFor = (customerClass: unknown) => premiseTypes(this.wizard, this.request, customerClass);

  /** The chosen rows. A code that its list no longer offers counts as no choice. */
  get chosen() {
    // The customer class is found first because its code selects the list in which the premise
    // type is looked up.
    const { selectedCustomerClassCode, selectedPremiseTypeCode, selectedServiceTypeCode } = this.state;
    const customerClass = findRow(customerClasses(this.request), selectedCustomerClassCode);
    return {
      customerClass,
      premiseType: findRow(this.premiseTypesFor(customerClass?.Code), selectedPremiseTypeCode),
      serviceType: findRow(this.request.lists['Service Type'], selectedServiceTypeCode),
    };
  }

  /**
   * Clears the premise type only when the new class offers fewer types than the old one. Going
   * from six types to four clears it. Going from four to six keeps the code, and `chosen` then
   * finds out whether the new list has it.
   */
  _changePremiseTypeArray = (code: string) => {
    // Worked out before `setState`, while `chosen` still stands for the old class: the first
    // length is for the old class, the second for the new.
    const offered = [this.chosen.customerClass?.Code, code].map(
      (customerClass) => this.premiseTypesFor(customerClass).length,
    );
    this.setState({ selectedCustomerClassCode: code });
    if (offered[1] < offered[0]) this.setState({ selectedPremiseTypeCode: '' });
  };

  /**
   * Returns the first fault in the order of the fields on screen, or undefined when there is none.
   * The choices are tested by row and not by code, so a code that has dropped out of its list is
   * reported as missing.
   */
  fault() {
    const { chosen, asksNumber } = this;
    const area = this.state.buildingArea.trim();
    const number = this.state.noOfConnections.trim();
    if (!this.state.buildingPermitNumber.trim()) return Strings.err_msg_enter_building_permit_number;
    if (!area) return Strings.err_msg_select_building_area;
    // Counts characters and not the value: '99' is refused and '100' passes. This also decides
    // which message a negative area gets: '-5' stops here, while '-50' is long enough to reach the
    // next line.
    if (area.length < 3) return Strings.err_msg_enter_valid_building_area;
    if (area.includes('-')) return Strings.err_msg_not_to_use_negative_values_in_building_area;
    if (!chosen.customerClass) return Strings.err_msg_select_customer_class;
    if (!chosen.premiseType) return Strings.err_msg_select_premise_type;
    if (!chosen.serviceType) return Strings.err_msg_select_service_type;
    // Nothing below applies when the number is not asked for; going on would report a field that
    // isn't on screen.
    if (!asksNumber) return undefined;
    if (!number) return Strings.err_msg_number_of_connections;
    // Converting first catches '0', '00' and '000' alike. '-2' is not zero and goes on to the
    // check for a minus sign.
    if (Number(number) === 0) return Strings.err_msg_no_of_connection_should_be_minimum_one;
    if (number.includes('-')) return Strings.err_msg_not_to_use_negative_values_in_no_of_connections;
  }

  /**
   * `noofconnections` goes along even when its field is hidden, with whatever state holds for it,
   * which is an empty text to begin with.
   */
  entries() {
    const { chosen, state } = this;
    return {
      PremiseType: chosen.premiseType?.Code,
      BuildingArea: state.buildingArea,
      BuildingPermitNumber: state.buildingPermitNumber,
      noofconnections: state.noOfConnections,
      CustomerClass: chosen.customerClass?.Code,
      ServiceType: chosen.serviceType?.Code,
    };
  }

  render() {
    const { state, chosen, request } = this;
    // The same key names the column that the pickers list and the one read for the chosen value,
    // so both show the same wording.
    const keyString = nameField();
    // Builds the three pickers alike. The value shown comes from the found row, so a stale code
    // leaves the picker empty, and a selection passes on nothing but the row's `Code`.
    const select = (label: string, items: Row[], row: Row | undefined, onSelect: (code: string) => void) => (
      <SelectField
        label={label}
        isMandatory
        items={items}
        keyString={keyString}
        value={row?.[keyString]}
        onSelect={({ Code }) => onSelect(Code)}
      />
    );
    return this.renderStep(
      <Section>
        <LabeledTextInput
          placeholder={Strings.building_permit_number}
          isMandatory
          value={state.buildingPermitNumber}
          maxLength={50}
          onTextChange={(buildingPermitNumber) => this.setState({ buildingPermitNumber })}
        />
        <LabeledTextInput
          placeholder={Strings.building_area}
          isMandatory
          value={state.buildingArea}
          keyboardType="numeric"
          maxLength={100}
          onTextChange={(buildingArea) => this.setState({ buildingArea })}
        />
        {select(Strings.customer_class, customerClasses(request), chosen.customerClass, this._changePremiseTypeArray)}
        {select(Strings.premise_type, this.premiseTypesFor(chosen.customerClass?.Code), chosen.premiseType, (code) =>
          this.setState({ selectedPremiseTypeCode: code }),
        )}
        {select(Strings.service_type, serviceTypes(request), chosen.serviceType, (code) =>
          this.setState({ selectedServiceTypeCode: code }),
        )}
        {this.asksNumber && (
          <LabeledTextInput
            placeholder={Strings.no_of_connections}
            isMandatory
            value={state.noOfConnections}
            keyboardType="numeric"
            maxLength={3}
            onTextChange={(noOfConnections) => this.setState({ noOfConnections })}
          />
        )}
      </Section>,
    );
  }
}
