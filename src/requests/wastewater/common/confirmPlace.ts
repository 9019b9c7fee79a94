import { latin } from '@/app/texts/latin';
import { Strings } from '@/app/texts/Strings';
import type { Place } from '@/requests/common/fields/place';
import type { AnyScreen } from '@/ui/screen/Screen';

/** By its point when the geocoder has given it no address. */
const nameOf = ({ curAddress, curLatLng }: Place) => curAddress || `${curLatLng.latitude}, ${curLatLng.longitude}`;

/** Has the customer look at the address once more before going on. */
export const confirmPlace = (screen: AnyScreen, place: Place) =>
  screen.confirm({ text: Strings.confirm_selected_locaiton + latin(nameOf(place)), yesText: Strings.confirm });
