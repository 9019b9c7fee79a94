import { useState } from 'react';

import { Strings } from '@/app/texts/Strings';
import { dialogsGone } from '@/platform/DialogWindow';
import { ConfirmDialog } from '@/ui/components/dialogs/ConfirmDialog';
import { InfoOkDialog } from '@/ui/components/dialogs/InfoOkDialog';

type Props = {
  isVisible: boolean;
  /** Either answer closes the question. */
  onClose: () => void;
  onNewCustomer?: () => void;
  /** An existing customer has read whom to write to, and leaves the wizard. */
  onLeave: () => void;
};

/** Asks somebody whom the ERP doesn't know whether they are new. */
export function NoCustomerDialogs({ isVisible, onClose, onNewCustomer, onLeave }: Props) {
  const [isAdviceVisible, setAdviceVisible] = useState(false);
  return (
    <>
      <ConfirmDialog
        isVisible={isVisible}
        titleMsg={Strings.account_not_found}
        yesText={Strings.new_customer}
        cancelText={Strings.existing_customer}
        onYesClick={() => {
          onClose();
          onNewCustomer?.();
        }}
        onCancelClick={() => {
          onClose();
          dialogsGone().then(() => setAdviceVisible(true));
        }}
      />
      <InfoOkDialog
        isVisible={isAdviceVisible}
        titleMsg={Strings.contact_if_existing_user}
        okText={Strings.ok}
        onOkClick={() => {
          setAdviceVisible(false);
          onLeave();
        }}
      />
    </>
  );
}
