import type { Detail } from '../../common/Details';
import { DetailsStep } from '../../common/DetailsStep';
import { premise } from '../../common/premise';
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
