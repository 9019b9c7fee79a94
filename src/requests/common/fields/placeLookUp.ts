import { LocationHelper } from '@/app/device/LocationHelper';
import { isAddress } from '@/app/device/mapLocation';
import type { AnyScreen } from '@/ui/screen/Screen';

import type { Place } from './place';

/** The place with what the geocoder adds to it. When that fails, it is the very same place. */
export const lookUp = (place: Place) =>
  new Promise<Place>((resolve) => {
    const { curLatLng, curAddress, countryCode } = place;
    LocationHelper.getAddressFromLatLng(
      curLatLng.latitude,
      curLatLng.longitude,
      (address, country) =>
        resolve({
          ...place,
          curAddress: isAddress(curAddress) ? curAddress : address,
          countryCode: country || countryCode,
        }),
      () => resolve(place),
    );
  });

export type Waiting = Pick<AnyScreen, '_showLoading' | '_hideLoading'>;

/** Before a place is judged: asks again for what it lacks. A saved one goes out as it is, so nobody waits for it. */
export async function completePlace(screen: Waiting, place: Place) {
  const isComplete = isAddress(place.curAddress) && !!place.countryCode;
  if (isComplete || place.isUnset || place.origin === 'saved') return place;
  screen._showLoading();
  const completed = await lookUp(place);
  screen._hideLoading();
  return completed;
}
