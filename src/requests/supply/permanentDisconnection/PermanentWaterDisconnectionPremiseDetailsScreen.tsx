import type { Detail } from '../../common/Details';
import { DetailsStep } from '../../common/DetailsStep';
import { permanentDisconnection, type Entries } from './wizard';

export class PermanentWaterDisconnectionPremiseDetailsScreen extends DetailsStep<Entries> {
  readonly wizard = permanentDisconnection;

  readonly details: Detail[] = [
    ['governorate', 'governorate', 'Governorate'],
    ['willayat', 'willayat', 'Villayath'],
    ['area', 'area', 'area'],
    ['plot_number', 'plotNumber', 'PlotNumber'],
    ['way_number', 'wayNumber', 'WayNumber'],
    ['plot_area', 'plotArea', null],
  ];
}
