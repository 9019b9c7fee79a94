import * as Location from 'expo-location';

import { within } from './within';

export type LatLng = { latitude: number; longitude: number };

export type PositionOptions = { timeout: number; maximumAge: number };

/** The customer or the device's settings don't let the app know the position. */
export class PositionRefused extends Error {}

/** One exact position of the device; iOS asks the customer for the permission here. */
export async function readPosition({ timeout, maximumAge }: PositionOptions): Promise<LatLng> {
  const { granted } = await Location.requestForegroundPermissionsAsync();
  if (!granted) throw new PositionRefused();
  const recent = await Location.getLastKnownPositionAsync({ maxAge: maximumAge, requiredAccuracy: 50 });
  const { coords } =
    recent ?? (await within(timeout, Location.getCurrentPositionAsync({ accuracy: Location.Accuracy.High })));
  return { latitude: coords.latitude, longitude: coords.longitude };
}
