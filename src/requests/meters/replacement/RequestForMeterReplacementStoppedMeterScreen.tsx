import { isAmount } from '@/app/helpers/CommonUtils';
import {
  convertDateFromSpecificFormat,
  DATE_TIME_FORMAT_DISPLAY_ABOVE_BAR_CHART,
  DATE_TIME_FORMAT_With_T,
} from '@/app/helpers/DateFormatter';
import { isSame, isSet } from '@/app/helpers/JsonHelpers';
import type { AccountRow } from '@/app/replies/accounts';
import type { ListTitle } from '@/app/replies/lists';
import type { Numeric } from '@/app/replies/Replies';
import type { SavedRequest } from '@/app/replies/savedRequest';
import { AttachmentsTemps } from '@/app/session/AttachmentsTemps';
import { POSTPAID, PREPAID, serviceTypeName } from '@/app/tables/accountCodes';
import { fillIn, Strings } from '@/app/texts/Strings';
import { dialogsGone } from '@/platform/DialogWindow';
import { ownAccountOf } from '@/requests/common/accountValues';
import { Details, detailValue, type Detail } from '@/requests/common/blocks/Details';
import { AlternateNumberField } from '@/requests/common/fields/ContactFields';
import { ListField } from '@/requests/common/fields/ListField';
import { findRow } from '@/requests/common/listRows';
import { premise } from '@/requests/common/premise';
import { AccountStep, accountStepState, holder } from '@/requests/common/steps/AccountStep';
import type { WizardRequest } from '@/requests/common/wizard';
import { prepaidRegionCall } from '@/shared/accounts/accountCalls';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';
import { SelectField } from '@/ui/components/fields/SelectField';
import type { Check } from '@/ui/forms/checks';

import { isChangeOfService, isPaymentMode, otherServiceType, type Entries } from './entries';
import { savedRecord } from './processData';
import { meterReplacement } from './wizard';

const CUSTOMER_TYPES = 'Select Customer Type';
const REASONS = 'Select Reason Type';

const email: Detail = ['email_id', 'emailId', (_, request) => savedRecord(request).emailId];
const gsmNumber: Detail = ['gsm_number', 'gsmNumber', (_, request) => savedRecord(request).gsmNumber, 'gsm'];

const meter: Detail[] = [
  premise.meterNumber,
  ['meter_type', 'meterType', 'MeterType'],
  ['krooky_number', 'krookiNumber', 'KrookyNumber'],
  premise.customerClass,
];

const prepaidSince: Detail = [
  'prepaid_activation_date',
  ({ serviceTypeFlg, prepaidEffectiveDate: date }) =>
    serviceTypeFlg !== 'POSTPAID' && date
      ? convertDateFromSpecificFormat(date, DATE_TIME_FORMAT_With_T, DATE_TIME_FORMAT_DISPLAY_ABOVE_BAR_CHART)
      : '',
  null,
];

const start = {
  ...accountStepState,
  customerType: '' as Numeric,
  reason: '' as Numeric,
  currentServiceType: '' as Numeric,
  requestedServiceType: '' as Numeric,
};

/** The account and the reason: its meter is to be replaced, or it changes between prepaid and postpaid. */
export class RequestForMeterReplacementStoppedMeterScreen extends AccountStep<Entries, typeof start> {
  state = start;

  readonly wizard = meterReplacement;

  chooseAccount(row?: AccountRow, customer: WizardRequest['customer'] = {}) {
    super.chooseAccount(row, customer);
    this.setState(({ reason }) => ({
      reason: row ? '' : reason,
      currentServiceType: customer.serviceTypeId ?? '',
      requestedServiceType: '',
    }));
    if (isSet(this.request.profile.IsPrepaidActive) && isSame(customer.serviceTypeId, POSTPAID))
      this._apiCallIsPrepaidEnabled(customer);
  }

  /** Only warns. */
  _apiCallIsPrepaidEnabled({ xCoordinate, yCoordinate }: WizardRequest['customer']) {
    this.callServer({
      ...prepaidRegionCall(xCoordinate, yCoordinate),
      latest: 'account',
      onSuccess: ({ status, ErrorMsg }) => !isSet(status) && this._showErrorDialog(false, ErrorMsg),
    });
  }

  /** Without the customer's accounts nobody can tell whether the saved one is among them. */
  mayReopen() {
    return this.accounts.hasCome;
  }

  async ensureNeeds() {
    return (await this.accounts.ensure()) && super.ensureNeeds();
  }

  _setAlreadySavedValuesForEditMode(saved: SavedRequest) {
    super._setAlreadySavedValuesForEditMode(saved);
    this.setState({
      selectedAccountObj: ownAccountOf(saved, this.state.arrayAccounts),
      customerType: saved.CustomerType ?? '',
      reason: saved.ReasonType ?? '',
      currentServiceType: saved.CurrentServiceType === 'PREPAID' ? PREPAID : POSTPAID,
      requestedServiceType: Number(saved.ServiceType) || '',
    });
  }

  checks(): Check[] {
    const { selectedAccountObj, customerType, reason, requestedServiceType } = this.state;
    if (this.task)
      return [
        [!selectedAccountObj, Strings.err_enter_account_id_valid],
        ...(isPaymentMode(this.request) ? [] : this.numberChecks()),
      ];
    const lacksServiceType = isChangeOfService(reason) && !requestedServiceType;
    return [
      ...this.accountChecks(),
      ...this.numberChecks(),
      [customerType === '', Strings.err_msg_select_custmer_type, this.fields.customerType],
      [reason === '', Strings.err_msg_select_reason, this.fields.reason],
      [lacksServiceType, Strings.err_select_service_type, this.fields.requestedServiceType],
    ];
  }

  /** An account stays prepaid for a time that the server sets. */
  isTooEarlyFor(requested: Numeric) {
    const { serviceTypeFlg, prepaidEffectiveDays: days } = this.request.customer;
    const period = Number(AttachmentsTemps.preToPostEligibilityPeriod);
    return requested === POSTPAID && serviceTypeFlg !== 'POSTPAID' && isAmount(days) && Number(days) < period;
  }

  _showNonEligiblePeriod = () =>
    this._showErrorDialog(
      false,
      fillIn(Strings.meter_replacement_too_early, { days: AttachmentsTemps.preToPostEligibilityPeriod }),
    );

  goOn() {
    if (this.isTooEarlyFor(this.state.requestedServiceType)) this._showNonEligiblePeriod();
    else super.goOn();
  }

  entries() {
    const { customerType, reason, currentServiceType, requestedServiceType } = this.state;
    const asListed = (list: ListTitle, code: Numeric) => findRow(this.request.lists[list], code)?.Code ?? code;
    return this.enter({
      CustomerType: asListed(CUSTOMER_TYPES, customerType),
      ReasonType: asListed(REASONS, reason),
      currentServiceType,
      requestedServiceType,
    });
  }

  _renderRequestedServiceType() {
    const { selectedAccountObj, currentServiceType, requestedServiceType } = this.state;
    const other = otherServiceType(currentServiceType);
    return (
      <SelectField
        field={this.fields.requestedServiceType}
        label={Strings.req_service_type}
        title={Strings.select_req_service_type}
        isMandatory
        disabled={!!this.task}
        items={[{ title: serviceTypeName(other) }]}
        keyString="title"
        value={requestedServiceType ? serviceTypeName(requestedServiceType) : ''}
        mayOpen={() =>
          this.passes([[!selectedAccountObj, Strings.err_msg_select_account_number, this.fields.selectedAccountObj]])
        }
        onSelect={() => {
          this.setState({ requestedServiceType: other });
          if (this.isTooEarlyFor(other)) dialogsGone().then(this._showNonEligiblePeriod);
        }}
      />
    );
  }

  renderAccount() {
    const { customerType, reason, currentServiceType } = this.state;
    return (
      <>
        {super.renderAccount()}
        <ListField
          field={this.fields.customerType}
          label={Strings.select_customer_type}
          isMandatory
          disabled={!!this.task}
          {...this.list(CUSTOMER_TYPES)}
          code={customerType}
          onChange={(_, { Code }) => this.setState({ customerType: Code })}
        />
        <ListField
          field={this.fields.reason}
          label={Strings.select_reason}
          title={Strings.select_reason_type}
          isMandatory
          disabled={!!this.task}
          {...this.list(REASONS)}
          code={reason}
          onChange={(_, { Code }) => this.setState({ reason: Code, requestedServiceType: '' })}
        />
        {!!currentServiceType && (
          <LabeledTextInput
            placeholder={Strings.current_service_type}
            value={serviceTypeName(currentServiceType)}
            editable={false}
          />
        )}
        {isChangeOfService(reason) && this._renderRequestedServiceType()}
      </>
    );
  }

  holderDetails() {
    const others = super.holderDetails().filter((detail) => detail !== holder.email && detail !== holder.gsmNumber);
    return [...others, email, gsmNumber];
  }

  renderAlternateNumber() {
    const { request } = this;
    return (
      <>
        <AlternateNumberField
          value={this.state.alternateContactNumber}
          locked={isPaymentMode(request)}
          onChange={(alternateContactNumber) => this.setState({ alternateContactNumber })}
        />
        <Details request={request} details={detailValue(request, prepaidSince) ? [...meter, prepaidSince] : meter} />
      </>
    );
  }
}
