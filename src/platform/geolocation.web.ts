import type { LatLng, PositionOptions } from './geolocation';

export class PositionRefused extends Error {}

export const readPosition = (options: PositionOptions) =>
  new Promise<LatLng>((resolve, reject) => {
    navigator.geolocation.getCurrentPosition(
      ({ coords }) => resolve({ latitude: coords.latitude, longitude: coords.longitude }),
      (error) => reject(error.code === error.PERMISSION_DENIED ? new PositionRefused() : error),
      { ...options, enableHighAccuracy: true },
    );
  });
