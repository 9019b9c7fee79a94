/*
 * Runs the first step of an order: quantity, price and payment method. A new order starts from the
 * customer record passed in params, and if documents are missing there, loading stops at a dialog
 * that leads to the profile. On return the record is fetched again, and the lists and price load
 * once it is complete. Amounts are not kept in state but derived from quantity, price, VAT and
 * saved order whenever they are read. ensureNeeds guards the way forward, and entries passes the
 * result to the later steps.
 */
import { textOf } from '@/app/helpers/JsonHelpers';
import { MyNavigation } from '@/app/navigation/MyNavigation';
import type { ErpCustomerRecord } from '@/app/replies/erp';
import type { Numeric } from '@/app/replies/Replies';
import type { SavedRequest } from '@/app/replies/savedRequest';
import { Strings } from '@/app/texts/Strings';
import { unset } from '@/requests/common/keepIn';
import { rowName } from '@/requests/common/listRows';
import { FirstStep, firstStepState } from '@/requests/common/steps/FirstStep';
import { hasStatus, isPerson } from '@/requests/common/wizard';
import { isIncomplete } from '@/requests/vemo/documents/papers';
import { bagPriceForm } from '@/shared/erp/customerForms';
import { Note } from '@/ui/components/content/Note';
import { Section } from '@/ui/components/content/Section';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';
import { RadioQuestion } from '@/ui/components/fields/RadioQuestion';
import type { Check } from '@/ui/forms/checks';
import { ensureSeen, Needed } from '@/ui/screen/Needed';
import { onlyRefusals } from '@/ui/screen/serverCall';
import { colorErrorRed } from '@/ui/theme/Colors';

import { isSettled, NEW_PRICE, PAYMENT_DUE, PROOF_WANTED, type Entries } from './entries';
import { EDIT_VAT_PERCENT, figuresOf, isNumberOfBags, isPrice, MINIMUM_BAGS } from './figures';
import { NewPrice, Prices } from './Prices';
import { order, VemoProofOfPaymentAttachment } from './wizard';

/**
 * wasQuantityTyped and wasPriceAsked hold back the red notes, so that no fault is shown before the
 * customer has typed or the price has been requested.
 */
const start = {
  ...firstStepState,
  quantity: '',
  wasQuantityTyped: false,
  paymentCode: '' as Numeric,
  /** What the ERP asks for a bag today. */
  itemPrice: '' as Numeric,
  wasPriceAsked: false,
  /** As it is after a visit to the profile. */
  renewedRecord: unset<ErpCustomerRecord>(),
};

/** How many bags, at what price, and how they are paid. */
export class VemoOrderFullfillmentRequestDetailsScreen extends FirstStep<
  Entries,
  typeof start,
  { item?: object; task: unknown }
> {
  state = start;
  readonly wizard = order;

  private readonly price = new Needed(this, () => ({
    operation: 'GET_PRICE_OF_BAG',
    form: bagPriceForm(),
    ...onlyRefusals,
    // A reply without a usable price does not count as whole, so it is not taken for a loaded one.
    isWhole: ({ ItemPrice }) => isPrice(ItemPrice),
    onSuccess: ({ ItemPrice }) => this.setState({ itemPrice: ItemPrice }),
  }));

  private get customerRecord(): ErpCustomerRecord {
    // A record fetched after a visit to the profile comes before the one in params. With a task
    // the params are not read as a customer, and the record stays empty unless one was fetched.
    // isIncomplete answers false for an empty record, so editing a saved order is not held up over
    // documents.
    return this.state.renewedRecord ?? ((!this.task && (this.params.item as ErpCustomerRecord | undefined)) || {});
  }

  private get vatPercent() {
    // An order being edited uses a fixed percentage, as there is no customer record to take the
    // tax code from.
    return this.task ? EDIT_VAT_PERCENT : this.customerRecord.TaxCode;
  }

  componentDidMount() {
    super.componentDidMount();
    // Each return to this screen fetches the customer again for as long as documents are missing.
    // Once the record is complete, focus triggers no further call.
    this._onFocus(() => this.lacksDocuments && this._apiCallGetCustomer());
  }

  /** Back from the profile, where what was missing may have been added. */
  private _apiCallGetCustomer() {
    this.callServer({
      operation: 'GET_CUSTOMER',
      call: 'tokenOnly',
      failures: 'quiet',
      offline: 'silent',
      // The check sits in the setState callback because lacksDocuments reads the record from
      // state. If something is still missing, the lists are not loaded, and no second dialog opens
      // at this point.
      onSuccess: (renewedRecord) => this.setState({ renewedRecord }, () => this.lacksDocuments || this.loadLists()),
    });
  }

  /** A registration may lie below this step, and keeps what it knows. */
  protected beginRun() {
    // The picked receipts are kept on this shared object and not in the state of a screen, so
    // without the reset a new run would begin with those of the previous one.
    VemoProofOfPaymentAttachment.arrayAttachments = [];
  }

  private get lacksDocuments() {
    return isIncomplete(this.request.profile, this.customerRecord);
  }

  async loadLists() {
    // Nothing is requested while documents are missing. Closing this dialog leads to the profile
    // through _onErrorDialogClosed.
    if (this.lacksDocuments) return this._showErrorDialog(false, Strings.vemo_missing_documents);
    // Price and lists load side by side, and wasPriceAsked is set after both. Set earlier, it
    // would show the note about a missing price while the request is still running.
    await Promise.all([this.price.load(), super.loadLists()]);
    this.setState({ wasPriceAsked: true });
  }

  /** The saved order may bring its price. A new one is shown only here, so the tap that fetched it goes no further. */
  async ensureNeeds() {
    // With documents missing, loadLists does no more than show the dialog again, and false keeps
    // the customer on this step.
    if (this.lacksDocuments) return this.loadLists().then(() => false);
    // Must be read before super.ensureNeeds(), which may load the saved order. Read afterwards,
    // hasSaved could already be true, and the tap would carry the customer past a price they have
    // not seen.
    const isPriceUnseen = !this.hasSaved && hasStatus(this.request, NEW_PRICE);
    if (!(await super.ensureNeeds()) || isPriceUnseen) return false;
    return !this.lacksPrice || ensureSeen([this.price]);
  }

  _onErrorDialogClosed() {
    // The dialog can also open for other errors, so the way to the profile is taken only if
    // documents are missing.
    if (this.lacksDocuments) MyNavigation.goToVemoUserProfile(this.caller);
  }

  _setAlreadySavedValuesForEditMode({ QuantityofBags, PayMethod }: SavedRequest) {
    this.setState({ quantity: textOf(QuantityofBags), paymentCode: PayMethod ?? '' });
  }

  private get figures() {
    const { quantity, itemPrice } = this.state;
    // Derived on each read, so a changed quantity or a newly arrived price shows at once without a
    // second state to keep in step.
    return figuresOf({ quantity, itemPrice, vatPercent: this.vatPercent, saved: this.request.saved });
  }

  /** Neither the proof of a payment nor the payment itself needs that of a bag. */
  private get lacksPrice() {
    // Applies to a new order and to a new price alike: without a valid bag price the step asks for
    // it again before it goes on.
    return !isPrice(this.figures.netprice) && !hasStatus(this.request, PROOF_WANTED, PAYMENT_DUE);
  }

  /** What is wrong with the quantity, or nothing. */
  private get quantityFault() {
    const { quantity } = this.state;
    // A settled order has its quantity field locked, so a fault there could not be corrected and
    // would block the step.
    if (isSettled(this.request)) return '';
    if (quantity && !isNumberOfBags(quantity)) return Strings.err_valid_quantity_of_bags;
    // An empty quantity skips the test above and counts as 0 here, so it is reported as too few
    // bags.
    return Number(quantity) < MINIMUM_BAGS ? Strings.min_200_bags_are_required : '';
  }

  private get mayChooseMethod() {
    // Individuals may choose on any task. Others may not while a new price is to be answered or a
    // proof is wanted, and then neither the radio buttons nor the check ask for a method.
    return isPerson(this.request) || !hasStatus(this.request, NEW_PRICE, PROOF_WANTED);
  }

  checks(): Check[] {
    // The comparison with '' is strict, so a payment code of 0 would count as chosen.
    return [
      [this.mayChooseMethod && this.state.paymentCode === '', Strings.err_msg_enter_mandatory, this.fields.paymentCode],
      [!!this.quantityFault, this.quantityFault, this.fields.quantity],
    ];
  }

  entries() {
    const { quantity, paymentCode } = this.state;
    // The figures go along as they stand now, so later steps work with the amounts that the
    // customer saw here.
    return this.enter({ ...this.figures, quantityOfBags: quantity, paymentCode, customerRecord: this.customerRecord });
  }

  renderContent() {
    const { request, figures, vatPercent, quantityFault } = this;
    const { wasQuantityTyped, paymentCode, wasPriceAsked } = this.state;
    const methods = request.lists['Payment Method'] ?? [];
    // Individuals are offered just the method whose DisplayName is exactly 'Online Payment'.
    // Should the list name it differently, they would have nothing to choose.
    const offered = methods.filter(({ DisplayName }) => !isPerson(request) || DisplayName === 'Online Payment');
    return (
      <>
        {this.hasSaved && hasStatus(request, NEW_PRICE) && <NewPrice {...figures} vatPercent={vatPercent} />}
        <Section>
          <LabeledTextInput
            {...this.input('quantity')}
            onTextChange={(text) => this.setState({ quantity: text.trim(), wasQuantityTyped: true })}
            placeholder={Strings.quantity_of_bags}
            isMandatory
            keyboardType="number-pad"
            maxLength={60}
            editable={!isSettled(request)}
          />
          {wasQuantityTyped && !!quantityFault && <Note text={quantityFault} color={colorErrorRed} />}
          <Prices {...figures} vatPercent={vatPercent} showsBag={!request.task} />
          {wasPriceAsked && this.lacksPrice && <Note text={Strings.vemo_price_missing} color={colorErrorRed} />}
          <Note text={Strings.team_approval} />
          <RadioQuestion
            field={this.fields.paymentCode}
            label={Strings.payment_method}
            isStacked
            isMandatory
            answers={offered.map((row): [Numeric, string] => [row.Code, textOf(rowName(row))])}
            value={paymentCode}
            onChange={this.mayChooseMethod ? (code) => this.setState({ paymentCode: code }) : undefined}
          />
        </Section>
      </>
    );
  }
}
