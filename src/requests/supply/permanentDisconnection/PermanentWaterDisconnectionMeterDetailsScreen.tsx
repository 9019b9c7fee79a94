import formatDate, { SERVER_DATE_FORMAT } from '../../../app/DateFormatter';
import { Strings } from '../../../app/Strings';
import type { Check } from '../../../ui/checks';
import { detailValue } from '../../common/Details';
import { DetailsStep } from '../../common/DetailsStep';
import { abovePreviousCheck, figureChecks, type Reading } from '../../common/fields/reading';
import { ReadingFields } from '../../common/fields/ReadingFields';
import { keepIn } from '../../common/keepIn';
import { fixedReadingDay, meterDetails, previousReading } from '../../common/meterDetails';
import { stepState } from '../../common/WizardStep';
import { permanentDisconnection, permanentWaterDisconnectionData, type Entries } from './wizard';

const start = { ...stepState, currentReading: '' };

export class PermanentWaterDisconnectionMeterDetailsScreen extends DetailsStep<Entries, typeof start> {
  state = start;

  readonly wizard = permanentDisconnection;
  readonly details = meterDetails;
  readonly kept = keepIn(permanentWaterDisconnectionData, {
    texts: { currentReading: ['currentMeterRead', 'CurrentReading'] },
  });

  get reading(): Reading {
    return { figure: this.state.currentReading, date: fixedReadingDay(this.request) };
  }

  checks(): Check[] {
    return [
      ...figureChecks(this.reading, { missing: 'err_msg_enter_current_reading' }),
      abovePreviousCheck(this.reading, detailValue(this.request, previousReading)),
    ];
  }

  entries() {
    const { figure, date } = this.reading;
    return this.enter({ CurrentReading: figure, CurrentReadingDate: formatDate(date, SERVER_DATE_FORMAT) });
  }

  renderInputs() {
    return (
      <ReadingFields
        value={this.reading}
        dateLabel={Strings.current_reading_date}
        onChange={({ figure }) => this.setState({ currentReading: figure })}
      />
    );
  }
}
