import { isSameAccount } from '@/app/helpers/accountNumbers';
import { listIn, textOf } from '@/app/helpers/JsonHelpers';
import { isNationalIdValid } from '@/app/helpers/Validators';
import type { AccountRow } from '@/app/replies/accounts';
import type { SavedRequest } from '@/app/replies/savedRequest';
import { Form } from '@/app/server/Form';
import { Strings } from '@/app/texts/Strings';
import { Details, detailValue, type Detail } from '@/requests/common/blocks/Details';
import { AlternateNumberField } from '@/requests/common/fields/ContactFields';
import { ListField } from '@/requests/common/fields/ListField';
import { abovePreviousCheck, figureChecks, noReading } from '@/requests/common/fields/reading';
import { ReadingFields } from '@/requests/common/fields/ReadingFields';
import { noSlots } from '@/requests/common/keepIn';
import { findRow, rowName, type Code } from '@/requests/common/listRows';
import { premise } from '@/requests/common/premise';
import { accountStepState, holder, AccountStep } from '@/requests/common/steps/AccountStep';
import { isPerson, type WizardRequest } from '@/requests/common/wizard';
import { Section } from '@/ui/components/content/Section';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';
import { RadioQuestion } from '@/ui/components/fields/RadioQuestion';
import { isBlank, type Check } from '@/ui/forms/checks';

import { LinkedAccountsDialog } from './LinkedAccountsDialog';
import { dayChecks, meterDetails, previousReading, previousReadingDate, savedReading } from './reading';
import { allTariffs, isCitizensTariff, isResidential, offeredTariffs, tariffKey, tariffList } from './tariffs';
import { changeTariff, changeTariffData, OWNER, TENANT, type Entries } from './wizard';

const noTariff = { newTariff: '' as Code, isNationalIdEditable: false };

const start = {
  ...accountStepState,
  ...noTariff,
  customerType: TENANT,
  nationalId: '',
  reading: noReading,
  /** Those that have the citizens tariff already, while they are shown. */
  linkedAccounts: [] as string[],
};

const accountDetails: Detail[] = [
  ['current_tarrif', 'tariffTypeName', 'CurrentTariff'],
  premise.customerClass,
  ...meterDetails,
];

export class ChangeTarrifRequestMainScreen extends AccountStep<Entries, typeof start> {
  state = start;
  readonly wizard = changeTariff;

  /** What was typed counts only while the tariff asks for it. */
  private get nationalId() {
    const { isNationalIdEditable, nationalId } = this.state;
    return isNationalIdEditable ? nationalId.trim() : detailValue(this.request, holder.nationalId);
  }

  chooseAccount(row?: AccountRow, customer: WizardRequest['customer'] = {}) {
    const { selectedAccountObj: before, newTariff } = this.state;
    // What was read, attached and remarked belongs to the other account.
    if (before && !isSameAccount(before, row ?? {})) {
      this.setState({ reading: noReading });
      Object.assign(changeTariffData, { arrayOfAttachments: noSlots(), remarks: '' });
    }
    super.chooseAccount(row, customer);
    if (!findRow(offeredTariffs({ ...this.request, customer }), newTariff)) this.setState(noTariff);
    this.setState({ nationalId: textOf(customer.civilId), alternateContactNumber: '' });
  }

  _onAccountTyped(typedAccount?: string) {
    super._onAccountTyped(typedAccount);
    if (typedAccount !== undefined) this.setState({ newTariff: '' });
  }

  _setAlreadySavedValuesForEditMode(saved: SavedRequest) {
    super._setAlreadySavedValuesForEditMode(saved);
    this.setState({
      customerType: textOf(saved.CustomerType),
      newTariff: saved[tariffKey(this.request)] ?? '',
      nationalId: textOf(saved.NationalID),
      isNationalIdEditable: isPerson(this.request) && isCitizensTariff(saved.TariffType),
      reading: savedReading(saved),
    });
  }

  _onTariffPicked(newTariff: Code) {
    const { request } = this;
    const isNationalIdEditable = isPerson(request) && isResidential(request) && isCitizensTariff(newTariff);
    this.setState({ newTariff, isNationalIdEditable });
  }

  checks(): Check[] {
    const { request, fields, nationalId } = this;
    const { isNationalIdEditable, newTariff, reading } = this.state;
    const ofNationalId: Check[] = [
      [isBlank(nationalId), Strings.err_msg_enter_national_id, fields.nationalId],
      [!isNationalIdValid(nationalId), Strings.err_msg_national_id_invalid, fields.nationalId],
    ];
    const lockedForPayment: Check[] = [
      ...this.accountChecks(),
      ...this.numberChecks(),
      [!newTariff, Strings.err_msg_select_new_tarrif, fields.newTariff],
      ...figureChecks(reading),
      abovePreviousCheck(reading, detailValue(request, previousReading)),
    ];
    return [
      ...(isNationalIdEditable ? ofNationalId : []),
      ...(this.waitsForPayment ? [] : lockedForPayment),
      ...dayChecks(reading, previousReadingDate(request)),
    ];
  }

  entries() {
    const { customerType, newTariff, reading } = this.state;
    return this.enter({ customerType, newTariff, nationalId: this.nationalId, reading });
  }

  goOn() {
    if (this.state.isNationalIdEditable && !this.waitsForPayment) this._apiCallChangeTariffAccountCheck();
    else super.goOn();
  }

  /** A citizen may have the citizens tariff for two accounts. */
  _apiCallChangeTariffAccountCheck() {
    this.callServer({
      operation: 'CHANGE_TARIFF_ACCOUNT_CHECK',
      form: new Form().text('omanid', this.nationalId),
      repeat: 'after reply',
      offline: 'silent',
      failures: 'plain',
      onSuccess: (rows) => {
        const linkedAccounts = listIn(rows).flatMap(({ accountId }) => textOf(accountId) || []);
        if (linkedAccounts.length < 2) this.openNext();
        else this.setState({ linkedAccounts });
      },
    });
  }

  _renderChoices() {
    const { request, state, fields } = this;
    return (
      <Section>
        <RadioQuestion
          label={Strings.select_customer_type}
          isMandatory
          answers={[
            [TENANT, Strings.tenant],
            [OWNER, Strings.owner],
          ]}
          value={state.customerType}
          onChange={this.waitsForPayment ? undefined : (customerType) => this.setState({ customerType })}
        />
        {this.renderAccount()}
        <ListField
          field={fields.newTariff}
          label={Strings.new_tarrif}
          title={Strings.select_new_tarrif}
          isMandatory
          disabled={this.waitsForPayment}
          rows={offeredTariffs(request)}
          code={state.newTariff}
          value={rowName(findRow(allTariffs(request), state.newTariff))}
          mayOpen={() => this._mayChooseTariff()}
          onChange={(_, { Code }) => this._onTariffPicked(Code)}
        />
      </Section>
    );
  }

  /** Which tariffs there are depends on the account. */
  async _mayChooseTariff() {
    if (!(await this.list(tariffList(this.request)).mayOpen())) return false;
    const { selectedAccountObj: chosen } = this.state;
    return this.passes([[!chosen, Strings.err_msg_select_account_number, this.fields.selectedAccountObj]]);
  }

  renderContent() {
    const { request, state, waitsForPayment } = this;
    return (
      <>
        {this._renderChoices()}
        <Section title={Strings.customer_details}>
          {state.isNationalIdEditable ? (
            <LabeledTextInput
              {...this.input('nationalId')}
              placeholder={Strings.national_id}
              isMandatory
              keyboardType="number-pad"
              maxLength={60}
            />
          ) : (
            <Details request={request} details={[isPerson(request) ? holder.nationalId : holder.crNumber]} />
          )}
          <Details request={request} details={[holder.name, holder.arabicName, holder.email, holder.gsmNumber]} />
          <AlternateNumberField
            value={state.alternateContactNumber}
            onChange={(alternateContactNumber) => this.setState({ alternateContactNumber })}
            locked={waitsForPayment}
          />
          <Details request={request} details={accountDetails} />
          <ReadingFields
            value={state.reading}
            onChange={(reading) => this.setState({ reading })}
            locked={waitsForPayment}
            dateChoice={{ lists: 'always' }}
          />
        </Section>
      </>
    );
  }

  renderDialogs() {
    const [accountOne, accountTwo] = this.state.linkedAccounts;
    const close = () => this.setState({ linkedAccounts: [] });
    return (
      <LinkedAccountsDialog
        isVisible={this.state.linkedAccounts.length > 0}
        errMsg={Strings.change_tariff_holded_account_msg}
        accountOne={accountOne}
        accountTwo={accountTwo}
        onYesClick={close}
        onNoClick={() => {
          close();
          this._endWizard();
        }}
      />
    );
  }
}
