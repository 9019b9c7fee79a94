import * as Location from 'expo-location';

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

function within<T>(time: number, answer: Promise<T>): Promise<T> {
  return new Promise((resolve, reject) => {
    const timer = setTimeout(() => reject(new Error('No position in time')), time);
    answer.then(resolve, reject).finally(() => clearTimeout(timer));
  });
}
