import * as Location from 'expo-location';

import type { LatLng } from './geolocation';

/** The country's two-letter code from the device's own geocoder, or from the service when that knows none. */
export async function findCountryCode(point: LatLng, askService: () => Promise<string>): Promise<string> {
  const places = await Location.reverseGeocodeAsync(point).catch(() => []);
  return places[0]?.isoCountryCode || askService();
}
