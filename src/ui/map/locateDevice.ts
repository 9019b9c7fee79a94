import { LOCATION_PERMISSION_ERROR, LocationHelper } from '@/app/device/LocationHelper';
import { placeAt, type LatLng, type MapLocationState } from '@/app/device/mapLocation';
import { PermissionHelper } from '@/app/device/PermissionHelper';

/**
 * Where the device is, or `fallback` without an address. A permission that is 'denied' can only be given in the
 * settings; one that was 'declined' is asked for again the next time.
 */
export const locateDevice = (fallback: LatLng) =>
  new Promise<MapLocationState | 'denied' | 'declined'>((resolve) => {
    let isAllowed = false;
    const locate = () => {
      isAllowed = true;
      LocationHelper.getCurrentLocation(fallback, (latitude, longitude, address, countryCode) =>
        resolve(
          address === LOCATION_PERMISSION_ERROR ? 'denied' : placeAt({ latitude, longitude }, address, countryCode),
        ),
      );
    };
    PermissionHelper.requestLocationPermissions(locate, () => resolve('denied')).then(
      () => isAllowed || resolve('declined'),
    );
  });
