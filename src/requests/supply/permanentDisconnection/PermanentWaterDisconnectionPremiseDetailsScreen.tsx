import type { Detail } from '@/requests/common/blocks/Details';
import { premise } from '@/requests/common/premise';
import { DetailsStep } from '@/requests/common/steps/DetailsStep';

import { permanentDisconnection, type Entries } from './wizard';

export class PermanentWaterDisconnectionPremiseDetailsScreen extends DetailsStep<Entries> {
  readonly wizard = permanentDisconnection;

  readonly details: Detail[] = [
    premise.governorate,
    premise.wilayat,
    premise.area,
    premise.plotNumber,
    premise.wayNumber,
    ['plot_area', 'plotArea', null],
  ];
}
