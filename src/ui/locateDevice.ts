import { LOCATION_PERMISSION_ERROR, LocationHelper } from '../app/LocationHelper';
import { placeAt, type LatLng, type MapLocationState } from '../app/mapLocation';
import { PermissionHelper } from '../app/PermissionHelper';
import { Strings } from '../app/Strings';
import type { Screen } from './Screen';

/**
 * Finds where the device is, or `fallback` without an address. A refusal for good opens the prompt
 * that leads to the settings; after any other refusal nothing happens.
 */
export function locateDevice(
  screen: Pick<Screen, '_showPermissionPrompt'>,
  fallback: LatLng,
  onPlace: (place: MapLocationState) => void,
) {
  const showPrompt = () => screen._showPermissionPrompt(Strings.err_msg_location_permission);
  const locate = () =>
    LocationHelper.getCurrentLocation(fallback, (latitude, longitude, address, countryCode) => {
      if (address === LOCATION_PERMISSION_ERROR) showPrompt();
      else onPlace(placeAt({ latitude, longitude }, address, countryCode));
    });
  PermissionHelper.requestLocationPermissions(locate, showPrompt);
}
