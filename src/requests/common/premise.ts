import type { ListTitle } from '@/app/replies/lists';

import type { Detail } from './blocks/Details';
import { findRow, rowName } from './listRows';
import type { WizardRequest } from './wizard';

/** The source of a detail whose field holds a code: it is shown by its name in one of the service's lists. */
export const nameIn =
  <Field extends string>(list: ListTitle, field: Field) =>
  (record: { [Name in Field]?: unknown }, { lists }: WizardRequest) =>
    rowName(findRow(lists[list], record[field]));

/** The same where the name is English in both languages. */
export const englishNameIn =
  <Field extends string>(list: ListTitle, field: Field) =>
  (record: { [Name in Field]?: unknown }, { lists }: WizardRequest) =>
    findRow(lists[list], record[field])?.DisplayName;

/** What can be shown of an account's premise. */
export const premise = {
  governorate: ['governorate', 'governorate', 'Governorate'],
  wilayat: ['willayat', 'willayat', 'Villayath'],
  area: ['area', 'area', 'area'],
  wayNumber: ['way_number', 'wayNumber', 'WayNumber'],
  plotNumber: ['plot_number', 'plotNumber', 'PlotNumber'],
  plotArea: ['plot_area', 'plotArea', 'PlotArea'],
  // For the wizards that leave the plot out of a new request.
  savedPlotNumber: ['plot_number', null, 'PlotNumber'],
  savedPlotArea: ['plot_area', null, 'PlotArea'],
  meterNumber: ['meter_number', 'meterNumber', 'MeterNumber'],
  premiseType: ['premise_type', nameIn('Premise Type', 'premiseType'), nameIn('Premise Type', 'PremiseType')],
  customerClass: [
    'customer_class',
    nameIn('Customer Class', 'customerClass'),
    nameIn('Customer Class', 'CustomerClass'),
  ],
  latitude: ['lattitude', 'xCoordinate', 'Latitude'],
  longitude: ['longitude', 'yCoordinate', 'Longitude'],
} satisfies Record<string, Detail>;
