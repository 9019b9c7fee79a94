import { keepIn } from '../../common/keepIn';
import { previousReading, previousReadingDay } from '../../common/meterDetails';
import { premise } from '../../common/premise';
import { ReadingStep } from '../../common/ReadingStep';
import { vacantPremise, vacantPremiseDetails, type Entries } from './wizard';

export class ReportVacantPremisePremiseDetailsScreen extends ReadingStep<Entries> {
  readonly wizard = vacantPremise;
  readonly kept = keepIn(vacantPremiseDetails, {
    texts: { currentReading: ['currentMeterReading', 'CurrentReading'] },
  });

  readonly details = [
    premise.governorate,
    premise.wilayat,
    premise.area,
    premise.plotNumber,
    premise.meterNumber,
    previousReading,
    previousReadingDay('previous_meter_date'),
  ];
}
