import { BillHistoryStep } from '../../common/BillHistoryStep';
import type { Detail } from '../../common/Details';
import { premise } from '../../common/premise';
import { meterRelocation, type Entries } from './wizard';

export class RelocationExistingMeterPremiseDetailsScreen extends BillHistoryStep<Entries> {
  readonly wizard = meterRelocation;

  readonly details: Detail[] = [
    premise.governorate,
    premise.wilayat,
    premise.area,
    premise.plotNumber,
    premise.meterNumber,
    ['plot_area', 'plotArea', null],
    premise.premiseType,
    premise.customerClass,
  ];
}
