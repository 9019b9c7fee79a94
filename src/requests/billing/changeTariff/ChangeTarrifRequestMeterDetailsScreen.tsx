import { MyNavigation } from '@/app/navigation/MyNavigation';
import type { SavedRequest } from '@/app/replies/savedRequest';
import { Strings } from '@/app/texts/Strings';
import { abovePreviousCheck, readingFields, noReading } from '@/requests/common/fields/reading';
import { ReadingFields } from '@/requests/common/fields/ReadingFields';
import { keepIn } from '@/requests/common/keepIn';
import { DetailsStep } from '@/requests/common/steps/DetailsStep';
import { stepState } from '@/requests/common/steps/WizardStep';
import { emptyRequest, type WizardRequest } from '@/requests/common/wizard';
import { isBlank, type Check } from '@/ui/forms/checks';

import { meterDetails, previousReadingDate, savedReading } from './reading';
import { changeTariff, changeTariffData, type Entries } from './wizard';

const start = { ...stepState, reading: noReading };

/** The reading as a step of its own, before the premise. Nothing opens it: the first step takes the reading. */
export class ChangeTarrifRequestMeterDetailsScreen extends DetailsStep<Entries, typeof start> {
  state: typeof start = { ...start, reading: { figure: '', date: new Date() } };
  readonly wizard = changeTariff;
  readonly details = meterDetails;
  readonly kept = keepIn(changeTariffData, { values: ['reading'] });

  private readonly handed = {
    ...emptyRequest<Entries>(),
    ...(this.params.request as Partial<WizardRequest<Entries>>),
    step: 2,
  };

  get request() {
    return this.handed;
  }

  _setAlreadySavedValuesForEditMode(saved: SavedRequest) {
    this.setState({ reading: savedReading(saved) });
  }

  checks(): Check[] {
    const { reading } = this.state;
    const { latestMeterRead } = this.request.customer;
    return [
      [isBlank(reading.figure), Strings.enter_current_meter_reading, readingFields.figure],
      ...(latestMeterRead === undefined ? [] : [abovePreviousCheck(reading, latestMeterRead)]),
    ];
  }

  /** A reading that was handed in goes before the one of this step. */
  entries() {
    return this.enter({ reading: this.request.entries.reading ?? this.state.reading });
  }

  goOn() {
    MyNavigation.goToChangeTarrifRequestPremiseDetails(this.caller, this.completed);
  }

  stepHeader() {
    return { stepTitle: Strings.meter_details.toUpperCase(), step: 2, of: 4 };
  }

  renderInputs() {
    const today = new Date();
    return (
      <ReadingFields
        value={this.state.reading}
        onChange={(reading) => this.setState({ reading })}
        maxLength={60}
        dateChoice={{ lists: 'on iOS', minimumDate: previousReadingDate(this.request) ?? today, maximumDate: today }}
      />
    );
  }
}
