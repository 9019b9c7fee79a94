import { Strings } from '../../../app/Strings';
import { ConfirmDialog } from '../../../ui/components/dialogs/ConfirmDialog';
import type { Place } from '../../common/fields/place';

type Props = { isVisible: boolean; place: Place; onClose: () => void; onConfirmed: () => void };

/** Has the customer look at the address once more before going on. */
export const PlaceQuestion = ({ isVisible, place, onClose, onConfirmed }: Props) => (
  <ConfirmDialog
    isVisible={isVisible}
    titleMsg={Strings.confirm_selected_locaiton + place.curAddress}
    yesText={Strings.confirm}
    onCancelClick={onClose}
    onYesClick={() => {
      onClose();
      onConfirmed();
    }}
  />
);
