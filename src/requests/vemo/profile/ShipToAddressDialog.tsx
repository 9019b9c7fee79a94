import { useEffect, useState } from 'react';

import { textOf } from '@/app/helpers/JsonHelpers';
import type { ShipToSiteRecord } from '@/app/replies/erp';
import type { Lists } from '@/app/replies/lists';
import type { UserOtherData } from '@/app/replies/users';
import { Strings } from '@/app/texts/Strings';
import { completePlace } from '@/requests/common/fields/placeLookUp';
import { listsCall } from '@/requests/common/listRows';
import { addressOf, shipToChecks } from '@/requests/vemo/addresses/address';
import { AddressFields } from '@/requests/vemo/addresses/AddressFields';
import { createSite, updateSite } from '@/requests/vemo/addresses/siteCalls';
import { ERP_SERVICES } from '@/shared/erp/erpForm';
import { newProfileSiteForm, profileSiteUpdateForm } from '@/shared/erp/siteForms';
import { SelectField } from '@/ui/components/fields/SelectField';
import { Needed } from '@/ui/screen/Needed';
import type { AnyScreen } from '@/ui/screen/Screen';

import { AddressPanel } from './AddressPanel';

const source = { serviceCode: 'USERPROFILE', listsNeedToken: true } as const;

type Props = {
  screen: AnyScreen;
  user: UserOtherData;
  /** Without it a site is added. */
  site?: ShipToSiteRecord;
  onClose: () => void;
  onSaved: (message: string) => void;
};

/** Adds a delivery site to the profile, or changes one. */
export function ShipToAddressDialog({ screen, user, site, onClose, onSaved }: Props) {
  const [entered, setEntered] = useState(() => addressOf(site));
  const [service, setService] = useState(site?.ServiceCode === ERP_SERVICES.vemo ? 'VEMO' : textOf(site?.ServiceCode));
  const [services, setServices] = useState<NonNullable<Lists['USERPROFILE']>>([]);
  const [lists] = useState(
    () =>
      new Needed(screen, () => ({
        ...listsCall(source, ({ USERPROFILE }) => setServices(USERPROFILE ?? [])),
        onNothing: () => {},
      })),
  );

  useEffect(() => {
    lists.load();
  }, [lists]);

  const onSubmit = async () => {
    const address = { ...entered, place: await completePlace(screen, entered.place) };
    setEntered(address);
    if (!screen.passes(shipToChecks(address))) return;
    if (site)
      updateSite(screen, profileSiteUpdateForm(site, address, service), () =>
        onSaved(Strings.shipping_address_updated),
      );
    else createSite(screen, newProfileSiteForm(user, address, service), () => onSaved(Strings.vemo_shipping_added));
  };

  const title = site ? Strings.edit_shipping_vemo_address : Strings.shipping_vemo_address;
  return (
    <AddressPanel title={title} onClose={onClose} onSubmit={onSubmit}>
      <AddressFields
        screen={screen}
        rows={['house', 'way', 'building', 'default', 'poBox']}
        value={entered}
        onChange={setEntered}
        startsAtDevice
      >
        <SelectField
          label={Strings.serviceTitle}
          title={Strings.service_type}
          items={services}
          keyString="ServiceEn"
          value={service}
          mayOpen={() => lists.ensure()}
          onSelect={({ ServiceEn }) => setService(textOf(ServiceEn))}
        />
      </AddressFields>
    </AddressPanel>
  );
}
