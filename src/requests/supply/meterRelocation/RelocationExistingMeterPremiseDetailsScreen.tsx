import type { Detail } from '@/requests/common/blocks/Details';
import { premise } from '@/requests/common/premise';
import { BillHistoryStep } from '@/requests/common/steps/BillHistoryStep';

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
