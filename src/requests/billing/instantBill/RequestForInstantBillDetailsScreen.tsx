/*
 * Takes a meter reading and one photo and submits them as a request for an instant bill. The
 * account arrives with the navigation parameters, and its record is fetched first, since the
 * details shown and the checks against the previous reading depend on it. A refused account never
 * reaches the request. After submission the server's own message is shown if there is one, and
 * closing it ends the wizard; otherwise the base class handles the answer.
 */
import { View } from 'react-native';

import { readDate } from '@/app/helpers/DateFormatter';
import { isJsonEmpty, textOf } from '@/app/helpers/JsonHelpers';
import { isNumeric } from '@/app/helpers/Validators';
import { MyNavigation, type ParamsOf } from '@/app/navigation/MyNavigation';
import type { Replies } from '@/app/replies/Replies';
import { Strings } from '@/app/texts/Strings';
import { Details, type Detail } from '@/requests/common/blocks/Details';
import { abovePreviousCheck, figureChecks, readingDayCheck, noReading } from '@/requests/common/fields/reading';
import { ReadingFields } from '@/requests/common/fields/ReadingFields';
import { previousReadingDay } from '@/requests/common/meterDetails';
import { holder } from '@/requests/common/steps/AccountStep';
import { FirstStep, firstStepState } from '@/requests/common/steps/FirstStep';
import { customerForm } from '@/shared/accounts/accountCalls';
import { Section } from '@/ui/components/content/Section';
import { SuccessDialog } from '@/ui/components/dialogs/SuccessDialog';
import { PhotoStrip, type ReportPhoto } from '@/ui/components/documents/PhotoStrip';
import { FieldGroup } from '@/ui/components/fields/FieldGroup';
import { FieldLabel } from '@/ui/components/fields/FieldLabel';
import type { Check } from '@/ui/forms/checks';
import { Needed } from '@/ui/screen/Needed';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { instantBill, refusalOf, type Entries } from './wizard';

const start = {
  ...firstStepState,
  reading: noReading,
  arrayImages: [] as ReportPhoto[],
  /** What the server has answered, while it is shown. */
  responseMessage: '',
};

/**
 * Each inner array is one row on screen, with its two details side by side.
 */
const meter: Detail[][] = [
  [
    ['water_meter_number', 'meterNumber', null],
    ['previous_reading', 'latestMeterRead', null],
  ],
  [previousReadingDay('previous_reading_date'), ['previous_reading_type', 'readType', null]],
];

/** Takes the reading for an instant bill, with a photo of the meter. */
export class RequestForInstantBillDetailsScreen extends FirstStep<
  Entries,
  typeof start,
  ParamsOf<'RequestForInstantBillDetailsScreen'>
> {
  /**
   * The date is made anew for each instance. Placed in start, it would be fixed when the module
   * loads and could be out of date by the time the screen opens.
   */
  state: typeof start = { ...start, reading: { figure: '', date: new Date() } };
  readonly wizard = instantBill;

  private readonly account = this.params.selectedAccountObj;

  /**
   * Serves both as the earliest date offered and as the bound for the check, so the picker and the
   * check agree.
   */
  private get lastReadAt() {
    return readDate(this.request.customer.latestReadDateTime);
  }

  /**
   * Kept as one object because loadLists starts it, needs() reports it and the closing of an error
   * dialog asks whether it has come.
   */
  private readonly record = new Needed(this, () => ({
    operation: 'GET_CUSTOMER_INFO_SERVICE',
    form: customerForm(this.account),
    offline: 'silent',
    failures: 'plain',
    onSuccess: (customer) => {
      // A refusal is a key into Strings. The customer is then not stored, so closing the error
      // dialog finds no record and can leave the screen.
      const refusal = refusalOf(customer);
      if (refusal) this._showErrorDialog(false, Strings[refusal]);
      else this.updateRequest({ customer });
    },
  }));

  /** This service has no lists: all it needs is the account's record. */
  loadLists() {
    return this.record.load();
  }

  needs() {
    return [this.record];
  }

  /** Without the record nothing can be done here, but what was entered waits for one that may still come. */
  _onErrorDialogClosed() {
    // With no record, a typed figure of '120' or a photo keeps the user here while the record has
    // not come. With neither, or once a refused record has come, closing the dialog goes back. The
    // preset date does not count as something entered. When the customer is known, closing an
    // error dialog leaves the user on the screen.
    const { reading, arrayImages } = this.state;
    const waits = !this.record.hasCome && (!!reading.figure || arrayImages.length > 0);
    if (isJsonEmpty(this.request.customer) && !waits) MyNavigation.goBack(this.caller);
  }

  /**
   * The reading is held against the last one in both day and figure, which is why the record must
   * be there first. The photo is tested by hand, as it is not part of the reading.
   */
  checks(): Check[] {
    const { reading, arrayImages } = this.state;
    return [
      ...figureChecks(reading, { isValid: isNumeric }),
      readingDayCheck(reading, this.lastReadAt),
      abovePreviousCheck(reading, textOf(this.request.customer.latestMeterRead)),
      [arrayImages.length === 0, Strings.err_msg_upload_image, this.fields.arrayImages],
    ];
  }

  /**
   * The strip allows one image, so the first is the whole list. With no image photo would be
   * undefined, which the check on arrayImages prevents.
   */
  entries() {
    return this.enter({ account: this.account, reading: this.state.reading, photo: this.state.arrayImages[0] });
  }

  /** The server answers in words of its own. */
  _onAccepted(data: Replies['NC_SINGLE_SUBMISSION']) {
    // The answer may be something other than an object, which gives an empty message. The optional
    // chaining is needed because typeof null is 'object' too. With a message, the base handling is
    // skipped and the dialog below takes over.
    const responseMessage = typeof data === 'object' ? textOf(data?.responseMessage) : '';
    if (responseMessage) this.setState({ responseMessage });
    else super._onAccepted(data);
  }

  /**
   * The message must be cleared first: the success dialog is visible for as long as it has text,
   * and would otherwise still be up when the wizard ends.
   */
  _endWizard() {
    this.setState({ responseMessage: '' });
    super._endWizard();
  }

  stepHeader() {
    return {};
  }

  renderContent() {
    const { request, state } = this;
    return (
      <>
        <Section>
          <Details request={request} details={[holder.name, holder.arabicName]} />
        </Section>
        <Section>
          {meter.map((pair, line) => (
            <View key={line} style={styles.pair}>
              {pair.map((detail) => (
                <View key={detail[0]} style={CommonStyles.container}>
                  <Details request={request} details={[detail]} />
                </View>
              ))}
            </View>
          ))}
          <ReadingFields
            value={state.reading}
            onChange={(reading) => this.setState({ reading })}
            figureLabel={Strings.current_water_meter_reading}
            dateChoice={{ lists: 'on iOS', minimumDate: this.lastReadAt, maximumDate: new Date() }}
          />
        </Section>
        <Section>
          <FieldGroup field={this.fields.arrayImages} value={state.arrayImages.length}>
            <FieldLabel text={Strings.photo_of_the_meter.toUpperCase()} isMandatory />
            <PhotoStrip
              screen={this}
              maxImageCount={1}
              value={state.arrayImages}
              onChange={(arrayImages) => this.setState({ arrayImages })}
            />
          </FieldGroup>
        </Section>
      </>
    );
  }

  /**
   * The dialog has no flag of its own; a non-empty message is what opens it. OK leads to
   * _endWizard, which both clears the message and finishes.
   */
  renderDialogs() {
    const { responseMessage } = this.state;
    return (
      <SuccessDialog
        isVisible={!!responseMessage}
        topTitle={Strings.thank_you.toUpperCase()}
        successMsg={responseMessage}
        onOkClick={() => this._endWizard()}
      />
    );
  }
}

const styles = createStyles(() => ({ pair: { flexDirection: 'row', alignItems: 'flex-end', gap: rem(10) } }));
