import { Strings } from '@/app/texts/Strings';
import { openSettings } from '@/platform/permissions';

import { ConfirmDialog } from './ConfirmDialog';

type Props = { isVisible: boolean; text: string; onClose: () => void };

/** Offers the way to the system settings after a permission was refused for good. */
export const PermissionPrompt = ({ isVisible, text, onClose }: Props) => (
  <ConfirmDialog
    isVisible={isVisible}
    titleMsg={text}
    yesText={Strings.ok}
    onCancelClick={onClose}
    onYesClick={() => {
      onClose();
      openSettings();
    }}
  />
);
