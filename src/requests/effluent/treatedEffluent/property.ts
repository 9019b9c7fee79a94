import { textOf } from '@/app/helpers/JsonHelpers';
import type { ShipToSiteRecord } from '@/app/replies/erp';
import type { SavedRequest } from '@/app/replies/savedRequest';
import { placeOfSite } from '@/requests/common/fields/place';
import { noSite, savedSite, type Site } from '@/requests/common/fields/site';

/** Where the treated effluent goes, and what for. */
export type Property = {
  /** Of the site that all this is about; empty for a new supply. */
  siteId: string;
  /** Codes of their lists. */
  propertyType: string;
  usage: string;
  specify: string;
  plot: Site;
  landmark: string;
  plotSerialNumber: string;
  houseNumber: string;
  wayNumber: string;
};

const OTHER_USAGE = '1242';

export const needsSpecify = ({ usage }: Property) => usage === OTHER_USAGE;

const savedProperty = (saved: SavedRequest): Omit<Property, 'siteId'> => ({
  propertyType: textOf(saved.TEPropertyType),
  usage: textOf(saved.TEUsage),
  specify: textOf(saved.Specify),
  plot: savedSite(saved),
  landmark: textOf(saved.Landmark),
  plotSerialNumber: textOf(saved.PlotSerialNumber),
  houseNumber: textOf(saved.BuildingNumber),
  wayNumber: textOf(saved.WayNumber),
});

/** Whether a site was chosen that the saved request isn't about. */
export const isAnotherSite = (saved: SavedRequest, site?: ShipToSiteRecord): site is ShipToSiteRecord =>
  !!site && site.Location !== saved.TEAccountNo;

/** What the step begins with: the saved request, unless another site brings its own. */
export function firstProperty(saved: SavedRequest, site?: ShipToSiteRecord): Property {
  const siteId = site?.Location ?? textOf(saved.ShipToLocation);
  if (!isAnotherSite(saved, site)) return { ...savedProperty(saved), siteId };
  return {
    ...savedProperty({}),
    siteId,
    propertyType: textOf(site.PropertyType),
    usage: textOf(site.Usage),
    specify: textOf(site.Specify),
    plot: { ...noSite, place: placeOfSite(site, 'given') },
  };
}
