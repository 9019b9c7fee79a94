import { BillHistoryStep } from '../../common/BillHistoryStep';
import { premise } from '../../common/premise';
import { stolenMeter, type Entries } from './wizard';

export class StolenOrMissingMeterPremiseDetailsScreen extends BillHistoryStep<Entries> {
  readonly wizard = stolenMeter;
  readonly details = [premise.governorate, premise.wilayat, premise.area, premise.plotNumber, premise.meterNumber];
}
