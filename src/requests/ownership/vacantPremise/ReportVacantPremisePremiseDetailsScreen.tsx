import { keepIn } from '@/requests/common/keepIn';
import { previousReading, previousReadingDay } from '@/requests/common/meterDetails';
import { premise } from '@/requests/common/premise';
import { ReadingStep } from '@/requests/common/steps/ReadingStep';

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
