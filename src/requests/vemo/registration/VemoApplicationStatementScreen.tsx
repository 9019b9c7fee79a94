import { isJsonEmpty } from '@/app/helpers/JsonHelpers';
import { MyNavigation } from '@/app/navigation/MyNavigation';
import { Strings } from '@/app/texts/Strings';
import { CustomerCreatedDialog } from '@/requests/common/blocks/CustomerCreatedDialog';
import { createCustomer, createdCustomerNumber, findPossibleCustomer } from '@/requests/common/erpCustomer';
import { stepState, WizardStep } from '@/requests/common/steps/WizardStep';
import { isNewToVemo } from '@/shared/erp/verdicts';
import { Section } from '@/ui/components/content/Section';
import { CheckBoxWithLabel } from '@/ui/components/fields/CheckBoxWithLabel';
import { Text } from '@/ui/components/Text';
import type { Check } from '@/ui/forms/checks';
import { CommonStyles } from '@/ui/theme/CommonStyles';

import { registration, type Entries } from './wizard';

const start = { ...stepState, tNcAccepted: false, ACCOUNTNUMBER: '' };

/** The consent. It creates the customer, who then goes on to the first order. */
export class VemoApplicationStatementScreen extends WizardStep<Entries, typeof start> {
  state = start;
  readonly wizard = registration;

  checks(): Check[] {
    return [[!this.state.tNcAccepted, Strings.err_accept_statement, this.fields.tNcAccepted]];
  }

  _apiCallSubmitNewDetails() {
    return findPossibleCustomer(this, {
      call: 'tokenOnly',
      // Until they are created, a record without a customer leads here.
      isNobody: (record) => isNewToVemo(record) || (!createdCustomerNumber(this) && isJsonEmpty(record.OwnFamilyData)),
      onFound: (_, record) => {
        MyNavigation.gobacktoMaHome(this.caller, 3);
        MyNavigation.goToVemoOrderFullfillmentRequestDetailsScreen(this.caller, record);
      },
      onNobody: () => this._apiCallCreateUser(),
    });
  }

  private _apiCallCreateUser() {
    createCustomer(this, { form: this.form, onCreated: (ACCOUNTNUMBER) => this.setState({ ACCOUNTNUMBER }) });
  }

  /** The order begins with the record, which is now looked for. */
  private _onRegistered() {
    this.closeThen({ ACCOUNTNUMBER: '' }, () => this._apiCallSubmitNewDetails());
  }

  renderContent() {
    const { tNcAccepted } = this.state;
    return (
      <Section>
        <Text style={CommonStyles.semiBoldText}>{Strings.vemo_statement}</Text>
        <CheckBoxWithLabel
          field={this.fields.tNcAccepted}
          labelText={`${Strings.i_have_read_and_agree_the_statement_vemo} *`}
          accessibilityLabel={Strings.i_have_read_and_agree_the_statement_vemo}
          isOn={tNcAccepted}
          onCheckChange={() => this.setState({ tNcAccepted: !tNcAccepted })}
        />
      </Section>
    );
  }

  renderDialogs() {
    return (
      <CustomerCreatedDialog
        isVisible={!!this.state.ACCOUNTNUMBER}
        topTitle={Strings.success_with_lines}
        registrationId={this.state.ACCOUNTNUMBER}
        onOkClick={() => this._onRegistered()}
      />
    );
  }
}
