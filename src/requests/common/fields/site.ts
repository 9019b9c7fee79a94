import { isJsonEmpty, textOf } from '@/app/helpers/JsonHelpers';
import type { SavedRequest } from '@/app/replies/savedRequest';
import { Strings } from '@/app/texts/Strings';
import { fieldsOf, figureCheck, type Check } from '@/ui/forms/checks';

import { noPlace, placeChecks, savedPlace, type Place } from './place';

const noPlot = { plotNumber: '', plotArea: '', krookiNumber: '', xCoordinate: '', yCoordinate: '' };

export type PlotField = keyof typeof noPlot;

/** What a site plan (krooki) says. X is the latitude and Y the longitude. */
export type Site = Record<PlotField, string> & {
  place: Place;
  /** The server could not read the plan: the customer types the plot and chooses the place. */
  krookiEditable: boolean;
};

export const siteFields = fieldsOf<Record<PlotField | 'upload', unknown>>('site');

export const noSite: Site = { ...noPlot, place: noPlace, krookiEditable: false };

/** A site of values that come from the server. */
export const siteFrom = (place: Place, plot: Record<PlotField, unknown>): Site => ({
  place,
  plotNumber: textOf(plot.plotNumber),
  plotArea: textOf(plot.plotArea),
  krookiNumber: textOf(plot.krookiNumber),
  xCoordinate: textOf(plot.xCoordinate),
  yCoordinate: textOf(plot.yCoordinate),
  krookiEditable: false,
});

/** Of a request that was sent back. Its plan was accepted once, whatever was saved of the place. */
export const savedSite = (saved: SavedRequest): Site =>
  isJsonEmpty(saved)
    ? noSite
    : siteFrom(
        { ...savedPlace(saved), origin: 'saved' },
        {
          plotNumber: saved.PlotNumber,
          plotArea: saved.PlotArea,
          krookiNumber: saved.KrookyNumber,
          xCoordinate: saved.XCoordinate,
          yCoordinate: saved.YCoordinate,
        },
      );

/** It isn't judged again. */
export const isAsSaved = ({ place, krookiEditable }: Site) => place.origin === 'saved' && !krookiEditable;

/** What the plan said goes with it. Only the pin stays. */
export const withoutPlan = ({ place }: Site): Site => ({
  ...noSite,
  place: { ...place, curAddress: '', countryCode: '', origin: undefined, isUnset: true },
});

/** A place that is chosen for an unread plan gives it its co-ordinates. */
export function withPickedPlace(site: Site, place: Place): Site {
  const { latitude, longitude } = place.curLatLng;
  return { ...site, place, ...(site.krookiEditable && { xCoordinate: `${latitude}`, yCoordinate: `${longitude}` }) };
}

export const mandatoryWhenTyped: PlotField[] = ['krookiNumber', 'xCoordinate', 'yCoordinate'];

/** The plan was attached, but never given to the reader. */
export const unreadPlanCheck = ({ krookiEditable, xCoordinate, yCoordinate }: Site): Check => [
  !krookiEditable && !xCoordinate && !yCoordinate,
  Strings.upload_first,
  siteFields.upload,
];

export const typedPlotChecks = (site: Site) =>
  mandatoryWhenTyped.map((name): Check => [
    site.krookiEditable && !site[name],
    Strings.err_msg_fileds_madnatory,
    siteFields[name],
  ]);

/** For a form in which they are typed as figures. */
export function coordinateChecks(site: Site, saved: SavedRequest) {
  const { xCoordinate, yCoordinate, krookiEditable } = site;
  if (!krookiEditable) return [];
  return [
    figureCheck(xCoordinate, siteFields.xCoordinate, saved.XCoordinate),
    figureCheck(yCoordinate, siteFields.yCoordinate, saved.YCoordinate),
  ];
}

/** The plan was given to the reader, and the plot lies in Oman. */
export const plotPlaceChecks = (site: Site): Check[] =>
  isAsSaved(site)
    ? []
    : [
        unreadPlanCheck(site),
        ...placeChecks(site.place, 'err_msg_select_current_location', 'err_msg_please_select_a_region_inside_oman'),
      ];

export const siteChecks = (site: Site): Check[] => [...plotPlaceChecks(site), ...typedPlotChecks(site)];
