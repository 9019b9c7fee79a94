import { useState } from 'react';

import type { BillToSiteRecord } from '@/app/replies/erp';
import type { UserOtherData } from '@/app/replies/users';
import { Strings } from '@/app/texts/Strings';
import { completePlace } from '@/requests/common/fields/placeLookUp';
import { addressOf, billToChecks } from '@/requests/vemo/addresses/address';
import { AddressFields } from '@/requests/vemo/addresses/AddressFields';
import { updateSite } from '@/requests/vemo/addresses/siteCalls';
import { billToUpdateForm } from '@/shared/erp/siteForms';
import type { AnyScreen } from '@/ui/screen/Screen';

import { AddressPanel } from './AddressPanel';

type Props = {
  screen: AnyScreen;
  user: UserOtherData;
  site: BillToSiteRecord;
  onClose: () => void;
  onSaved: (message: string) => void;
};

export function BillToAddressDialog({ screen, user, site, onClose, onSaved }: Props) {
  const [entered, setEntered] = useState(() => addressOf(site));

  const onSubmit = async () => {
    const address = { ...entered, place: await completePlace(screen, entered.place) };
    setEntered(address);
    if (!screen.passes(billToChecks(address))) return;
    updateSite(screen, billToUpdateForm(user, site, address), () => onSaved(Strings.vemo_billing_updated));
  };

  return (
    <AddressPanel title={Strings.Edit_Billing_Address} onClose={onClose} onSubmit={onSubmit}>
      <AddressFields
        screen={screen}
        rows={['billingLine', 'poBox']}
        value={entered}
        onChange={setEntered}
        startsAtDevice
      />
    </AddressPanel>
  );
}
