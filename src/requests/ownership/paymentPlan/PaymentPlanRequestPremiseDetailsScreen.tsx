import type { Detail } from '../../common/Details';
import { DetailsStep } from '../../common/DetailsStep';
import { premise } from '../../common/premise';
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
