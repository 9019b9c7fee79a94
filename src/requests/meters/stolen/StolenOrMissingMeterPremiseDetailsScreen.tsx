import { premise } from '@/requests/common/premise';
import { BillHistoryStep } from '@/requests/common/steps/BillHistoryStep';

import { stolenMeter, type Entries } from './wizard';

export class StolenOrMissingMeterPremiseDetailsScreen extends BillHistoryStep<Entries> {
  readonly wizard = stolenMeter;
  readonly details = [premise.governorate, premise.wilayat, premise.area, premise.plotNumber, premise.meterNumber];
}
