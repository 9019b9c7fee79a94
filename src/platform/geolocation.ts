import * as Location from 'expo-location';

import { within } from './within';

export type LatLng = { latitude: number; longitude: number };

export type PositionOptions = { timeout: number; maximumAge: number };

/** The customer or the device's settings don't let the app know the position. */
export class PositionRefused extends Error {}

/**
 * Android has asked by now, and would ask again whoever allows only the approximate place. iOS asks here, when
 * the place is first used.
 */
async function isAllowed() {
  const known = await Location.getForegroundPermissionsAsync();
  return known.granted || (await Location.requestForegroundPermissionsAsync()).granted;
}

/** One position of the device, as exact as the customer allows. */
export async function readPosition({ timeout, maximumAge }: PositionOptions): Promise<LatLng> {
  if (!(await isAllowed())) throw new PositionRefused();
  const recent = await Location.getLastKnownPositionAsync({ maxAge: maximumAge, requiredAccuracy: 50 });
  const { coords } =
    recent ?? (await within(timeout, Location.getCurrentPositionAsync({ accuracy: Location.Accuracy.High })));
  return { latitude: coords.latitude, longitude: coords.longitude };
}
