import { AttachmentsTemps } from '../../../app/AttachmentsTemps';
import { vemoCustomerForm } from '../../../app/erp/customerForms';
import { isNewToVemo, newCustomerNumber } from '../../../app/erp/verdicts';
import { MyNavigation } from '../../../app/MyNavigation';
import { Strings } from '../../../app/Strings';
import { dialogsGone } from '../../../platform/DialogWindow';
import type { Check } from '../../../ui/checks';
import { CheckBoxWithLabel } from '../../../ui/components/fields/CheckBoxWithLabel';
import { Text } from '../../../ui/components/Text';
import { CommonStyles } from '../../../ui/theme/CommonStyles';
import { CustomerCreatedDialog } from '../../common/CustomerCreatedDialog';
import { documentParts } from '../../common/documents';
import { Section } from '../../common/Section';
import { stepState, WizardStep } from '../../common/WizardStep';
import { registration, VemoOrderAttachment, type Entries } from './wizard';

const start = { ...stepState, tNcAccepted: false, ACCOUNTNUMBER: '' };

/** The consent. It creates the customer, who then goes on to the first order. */
export class VemoApplicationStatementScreen extends WizardStep<Entries, typeof start> {
  state = start;
  readonly wizard = registration;

  checks(): Check[] {
    return [[!this.state.tNcAccepted, Strings.err_accept_statement, this.fields.tNcAccepted]];
  }

  /** Who was created, or may have been, is looked for instead. */
  _apiCallSubmitNewDetails() {
    return VemoOrderAttachment.creation ? this._apiCallGetCustomer() : this._apiCallCreateUser();
  }

  private async _apiCallCreateUser() {
    const { profile, entries } = this.request;
    const { applicant, address, papers } = entries;
    if (!applicant || !address || !papers) return;
    const result = await this.callServer({
      operation: 'CREATE_USER',
      form: vemoCustomerForm(profile, { ...applicant, ...address, ...papers }).and(documentParts(papers.slots)),
      offline: 'silent',
      onSuccess: (created) => {
        const ACCOUNTNUMBER = newCustomerNumber(created);
        if (!ACCOUNTNUMBER) return this._showErrorDialog(false, created?.MESSAGE);
        VemoOrderAttachment.creation = 'done';
        this.setState({ ACCOUNTNUMBER });
      },
    });
    if (result === 'unanswered') VemoOrderAttachment.creation = 'unanswered';
  }

  private _onRegistered() {
    AttachmentsTemps.isERPRegisteredUser = true;
    this.setState({ ACCOUNTNUMBER: '' });
    dialogsGone().then(() => this._apiCallGetCustomer());
  }

  private _apiCallGetCustomer() {
    const isCreated = VemoOrderAttachment.creation === 'done';
    const failure = () => (isCreated ? Strings.vemo_record_missing : Strings.err_msg_some_error_occurred);
    return this.callServer({
      operation: 'GET_CUSTOMER',
      call: 'tokenOnly',
      refused: failure,
      failed: failure,
      repeat: 'after reply',
      onSuccess: (record) => {
        if (!isNewToVemo(record)) {
          AttachmentsTemps.isERPRegisteredUser = true;
          MyNavigation.gobacktoMaHome(this.caller, 3);
          MyNavigation.goToVemoOrderFullfillmentRequestDetailsScreen(this.caller, record);
        } else if (isCreated) this._showErrorDialog(false, failure());
        else this._apiCallCreateUser();
      },
    });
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
