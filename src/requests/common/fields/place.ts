import { isAddress, latLng, OMAN, placeAt, pointOf, type MapLocationState } from '@/app/device/mapLocation';
import { textOf } from '@/app/helpers/JsonHelpers';
import type { SavedRequest } from '@/app/replies/savedRequest';
import { Strings, type TextKey } from '@/app/texts/Strings';
import { fieldsOf, type Check } from '@/ui/forms/checks';

export type Place = MapLocationState & {
  /**
   * Of a point that the customer has not chosen. One that was 'saved' with a request has passed once, and isn't judged
   * again. One that the server has 'given' can't be moved, so only a country that is known speaks against it.
   */
  origin?: 'saved' | 'given';
};

export const placeField = fieldsOf<{ place: Place }>().place;

export const noPlace: Place = { ...placeAt(latLng, '', ''), isUnset: true };

type Named = { Latitude?: unknown; Longitude?: unknown; Location?: unknown };

/** The place that the server names. It may have an address without a point. */
export function placeFrom({ Latitude, Longitude, Location }: Named, origin?: Place['origin']): Place {
  const point = { latitude: Number(Latitude), longitude: Number(Longitude) };
  const curAddress = textOf(Location);
  if (point.latitude && point.longitude) return { ...placeAt(point, curAddress, ''), origin };
  return curAddress ? { ...noPlace, curAddress, origin } : noPlace;
}

export const savedPlace = (saved: SavedRequest) => placeFrom(saved, 'saved');

type ErpSite = Omit<Named, 'Location'> & { MapLocation?: unknown; Country?: unknown };

/** To the ERP, the `Location` of a site is its id. */
export const placeOfSite = ({ MapLocation, Country, ...point }: ErpSite = {}, origin?: Place['origin']): Place => ({
  ...placeFrom({ ...point, Location: MapLocation }, origin),
  countryCode: textOf(Country),
});

/** As a request names its point. Saved co-ordinates that are none go out again as they came. */
export function coordinatesOf(place: Place = noPlace, saved: SavedRequest = {}) {
  const point = pointOf(place);
  return { Latitude: point?.latitude ?? saved.Latitude, Longitude: point?.longitude ?? saved.Longitude };
}

/** What the device or the full map has found. Of the same point, what is known holds unless they know better. */
export function withFound(place: Place, found: MapLocationState): Place {
  const { latitude, longitude } = found.curLatLng;
  const isSame = latitude === place.curLatLng.latitude && longitude === place.curLatLng.longitude;
  const hasAddress = isAddress(found.curAddress);
  if (!isSame || (place.isUnset && hasAddress)) return found;
  return {
    ...place,
    ...found,
    curAddress: hasAddress || !place.curAddress ? found.curAddress : place.curAddress,
    countryCode: found.countryCode || place.countryCode,
  };
}

export const addressCheck = ({ curAddress, origin }: Place, missing: TextKey = 'err_msg_location'): Check => [
  !origin && !isAddress(curAddress),
  Strings[missing],
  placeField,
];

export const insideOmanCheck = (
  { countryCode, origin }: Place,
  abroad: TextKey = 'err_msg_please_select_a_region_inside_oman_vehichle',
): Check => [
  origin ? origin === 'given' && ![OMAN, ''].includes(countryCode) : countryCode !== OMAN,
  Strings[abroad],
  placeField,
];

export const placeChecks = (place: Place, missing?: TextKey, abroad?: TextKey): Check[] => [
  addressCheck(place, missing),
  insideOmanCheck(place, abroad),
];
