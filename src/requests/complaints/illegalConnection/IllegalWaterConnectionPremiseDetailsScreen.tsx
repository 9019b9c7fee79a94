import type { Detail } from '../../common/Details';
import { DetailsStep } from '../../common/DetailsStep';
import { premise } from '../../common/premise';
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
