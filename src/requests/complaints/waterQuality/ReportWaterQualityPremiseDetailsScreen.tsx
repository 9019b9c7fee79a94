/*
 * Gives the premise step of the water quality wizard its wizard and the rows built by
 * `premiseShown`.
 */
import { DetailsStep } from '@/requests/common/steps/DetailsStep';
import { premiseShown } from '@/requests/complaints/supplyReport';

import { waterQuality, type Entries } from './wizard';

export class ReportWaterQualityPremiseDetailsScreen extends DetailsStep<Entries> {
  readonly wizard = waterQuality;
  readonly details = premiseShown('wilayath');
}
