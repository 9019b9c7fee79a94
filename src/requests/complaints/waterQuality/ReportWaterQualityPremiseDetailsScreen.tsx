import { DetailsStep } from '../../common/DetailsStep';
import { premiseShown } from '../supplyReport';
import { waterQuality, type Entries } from './wizard';

export class ReportWaterQualityPremiseDetailsScreen extends DetailsStep<Entries> {
  readonly wizard = waterQuality;
  readonly details = premiseShown('wilayath');
}
