import type { Detail } from '../../common/Details';
import { DetailsStep } from '../../common/DetailsStep';
import { permanentDisconnection } from './wizard';

export class PermanentWaterDisconnectionPremiseDetailsScreen extends DetailsStep {
  readonly wizard = permanentDisconnection;
  readonly step = 2;

  readonly details: Detail[] = [
    ['governorate', 'governorate', 'Governorate'],
    ['willayat', 'willayat', 'Villayath'],
    ['area', 'area', 'area'],
    ['plot_number', 'plotNumber', 'PlotNumber'],
    ['way_number', 'wayNumber', 'WayNumber'],
    ['plot_area', 'plotArea', null],
  ];
}
