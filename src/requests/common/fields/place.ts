import { textOf } from '../../../app/JsonHelpers';
import { isAddress, latLng, placeAt, type MapLocationState } from '../../../app/mapLocation';
import { Strings, type TextKey } from '../../../app/Strings';
import { fieldsOf, type Check } from '../../../ui/checks';
import type { Row } from '../wizard';

export type Place = MapLocationState & {
  /** Only the point is certain: the field that shows it looks up the rest. */
  needsLookUp?: boolean;
};

const OMAN = 'OM';

export const placeField = fieldsOf<{ place: Place }>().place;

export const noPlace: Place = placeAt(latLng, '', '');

/** The place that the server names by its co-ordinates, or `noPlace` when they are none. */
export function placeFrom(latitude: unknown, longitude: unknown, address?: unknown): Place {
  const point = { latitude: Number(latitude), longitude: Number(longitude) };
  if (!point.latitude || !point.longitude) return noPlace;
  return { ...placeAt(point, textOf(address), ''), needsLookUp: true };
}

export const addressCheck = ({ curAddress }: Place, missing: TextKey = 'err_msg_location'): Check => [
  !isAddress(curAddress),
  Strings[missing],
  placeField,
];

export const insideOmanCheck = (
  { countryCode }: Place,
  abroad: TextKey = 'err_msg_please_select_a_region_inside_oman_vehichle',
): Check => [countryCode !== OMAN, Strings[abroad], placeField];

/** A saved place that is still being looked up was accepted before: only a chosen one is judged. */
export const chosenPlaceChecks = (place: Place, missing?: TextKey): Check[] =>
  place.needsLookUp ? [] : [addressCheck(place, missing), insideOmanCheck(place)];

/** As a request names its point. Saved co-ordinates that are none go out again as they came. */
export function coordinatesOf(place: Place, saved: Row) {
  const { latitude, longitude } = place.curLatLng;
  return place === noPlace
    ? { Latitude: saved.Latitude, Longitude: saved.Longitude }
    : { Latitude: latitude, Longitude: longitude };
}
