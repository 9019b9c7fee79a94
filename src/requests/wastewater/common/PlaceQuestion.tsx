import { Strings } from '@/app/texts/Strings';
import type { Place } from '@/requests/common/fields/place';
import { ConfirmDialog } from '@/ui/components/dialogs/ConfirmDialog';

type Props = { isVisible: boolean; place: Place; onClose: () => void; onConfirmed: () => void };

/** By its point when the geocoder has given it no address. */
const nameOf = ({ curAddress, curLatLng }: Place) => curAddress || `${curLatLng.latitude}, ${curLatLng.longitude}`;

/** Has the customer look at the address once more before going on. */
export const PlaceQuestion = ({ isVisible, place, onClose, onConfirmed }: Props) => (
  <ConfirmDialog
    isVisible={isVisible}
    titleMsg={Strings.confirm_selected_locaiton + nameOf(place)}
    yesText={Strings.confirm}
    onCancelClick={onClose}
    onYesClick={() => {
      onClose();
      onConfirmed();
    }}
  />
);
