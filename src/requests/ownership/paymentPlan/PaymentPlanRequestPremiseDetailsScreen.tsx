import type { Detail } from '@/requests/common/blocks/Details';
import { premise } from '@/requests/common/premise';
import { DetailsStep } from '@/requests/common/steps/DetailsStep';

import { paymentPlan, type Entries } from './wizard';

export class PaymentPlanRequestPremiseDetailsScreen extends DetailsStep<Entries> {
  readonly wizard = paymentPlan;

  readonly details: Detail[] = [
    premise.governorate,
    premise.wilayat,
    premise.savedPlotArea,
    premise.savedPlotNumber,
    premise.wayNumber,
    ['building_number', null, null],
    premise.meterNumber,
  ];
}
