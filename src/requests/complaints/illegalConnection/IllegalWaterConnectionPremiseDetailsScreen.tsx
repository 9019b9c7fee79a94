import type { Detail } from '@/requests/common/blocks/Details';
import { premise } from '@/requests/common/premise';
import { DetailsStep } from '@/requests/common/steps/DetailsStep';

import { illegalConnection, type Entries } from './wizard';

export class IllegalWaterConnectionPremiseDetailsScreen extends DetailsStep<Entries> {
  readonly wizard = illegalConnection;

  readonly details: Detail[] = [
    premise.governorate,
    premise.wilayat,
    premise.plotArea,
    ['building_number', null, null],
    premise.wayNumber,
    premise.plotNumber,
    premise.meterNumber,
  ];
}
