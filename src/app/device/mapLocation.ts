import { Strings } from '@/app/texts/Strings';
import type { LatLng } from '@/platform/geolocation';

export type { LatLng };
export type Region = LatLng & { latitudeDelta: number; longitudeDelta: number };

/** A place on the map, as the screens that ask for one and the map picker hand it to each other. */
export type MapLocationState = {
  region: Region;
  curLatLng: LatLng;
  curAddress: string;
  /** Two letters, or empty until it is known. */
  countryCode: string;
  /** The pin is nobody's place: it only stands where the map begins. */
  isUnset?: boolean;
  /** From the picker: the zoom level. To the picker: how many times smaller than `region` the first view is. */
  zoomValue?: number;
};

export const OMAN = 'OM';

/** Where a map begins before anybody has chosen a place, and how much of it shows. */
export const latLng: LatLng = { latitude: 23.614328, longitude: 58.545284 };
export const delta = { latitudeDelta: 0.004182, longitudeDelta: 0.010336 };

export const placeAt = (
  { latitude, longitude }: LatLng,
  curAddress: string,
  countryCode: string,
): MapLocationState => ({
  region: { latitude, longitude, ...delta },
  curLatLng: { latitude, longitude },
  curAddress,
  countryCode,
});

/** What may be sent of a place. */
export const pointOf = ({ curLatLng, isUnset }: Pick<MapLocationState, 'curLatLng' | 'isUnset'>) =>
  isUnset ? undefined : curLatLng;

/** Neither empty nor the words that stand in for an address which nobody could find. */
export const isAddress = (text: string) =>
  !['', Strings.address_not_available.trim().toLowerCase()].includes(text.trim().toLowerCase());
