import type { Detail } from './Details';

/** What can be shown of an account's premise. */
export const premise = {
  governorate: ['governorate', 'governorate', 'Governorate'],
  wilayat: ['willayat', 'willayat', 'Villayath'],
  area: ['area', 'area', 'area'],
  wayNumber: ['way_number', 'wayNumber', 'WayNumber'],
  plotNumber: ['plot_number', 'plotNumber', 'PlotNumber'],
  // For the wizards that leave the plot out of a new request.
  savedPlotNumber: ['plot_number', null, 'PlotNumber'],
  savedPlotArea: ['plot_area', null, 'PlotArea'],
  meterNumber: ['meter_number', 'meterNumber', 'MeterNumber'],
} satisfies Record<string, Detail>;
