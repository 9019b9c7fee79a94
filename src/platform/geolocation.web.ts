import type { LatLng, PositionOptions } from './geolocation';
import { within } from './within';

export class PositionRefused extends Error {}

const askBrowser = (options: PositionOptions) =>
  new Promise<LatLng>((resolve, reject) => {
    navigator.geolocation.getCurrentPosition(
      ({ coords }) => resolve({ latitude: coords.latitude, longitude: coords.longitude }),
      (error) => reject(error.code === error.PERMISSION_DENIED ? new PositionRefused() : error),
      { ...options, enableHighAccuracy: true },
    );
  });

/** The browser's own time limit doesn't run while its question about the permission is left unanswered. */
export const readPosition = (options: PositionOptions) => within(options.timeout, askBrowser(options));
