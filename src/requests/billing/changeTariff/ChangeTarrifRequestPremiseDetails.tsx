import { premise } from '@/requests/common/premise';
import { DetailsStep } from '@/requests/common/steps/DetailsStep';

import { changeTariff, type Entries } from './wizard';

export class ChangeTarrifRequestPremiseDetails extends DetailsStep<Entries> {
  readonly wizard = changeTariff;
  readonly details = [
    premise.governorate,
    premise.wilayat,
    premise.area,
    premise.savedPlotNumber,
    premise.savedPlotArea,
    premise.premiseType,
  ];
}
