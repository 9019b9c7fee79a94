import type { ShipToSiteRecord } from '@/app/replies/erp';
import type { UserOtherData } from '@/app/replies/users';
import type { Form } from '@/app/server/Form';
import { Strings } from '@/app/texts/Strings';
import { shipToSitesForm } from '@/shared/erp/siteForms';
import { isSiteRefused } from '@/shared/erp/verdicts';
import type { NeededCall } from '@/ui/screen/Needed';
import type { AnyScreen } from '@/ui/screen/Screen';
import { onlyRefusals, toldAtTap } from '@/ui/screen/serverCall';

export const sitesCall = (
  user: UserOtherData,
  onSites: (sites: ShipToSiteRecord[]) => void,
): NeededCall<'GET_SHIP_TO_SITE'> => ({
  operation: 'GET_SHIP_TO_SITE',
  form: shipToSitesForm(user),
  ...onlyRefusals,
  onSuccess: ({ CustomerDetails }) => onSites(CustomerDetails ?? []),
});

const saving =
  (operation: 'CREATE_SHIP_TO_SITE' | 'UPDATE_SHIP_TO_SITE') => (screen: AnyScreen, form: Form, onSaved: () => void) =>
    screen.callServer({
      operation,
      form,
      about: form.valuesOf('SiteId'),
      ...toldAtTap,
      onSuccess: (verdict) => {
        // Only its verdict says whether a site was changed.
        if (!verdict && operation === 'UPDATE_SHIP_TO_SITE') screen._showErrorDialog(false);
        else if (isSiteRefused(verdict)) screen._showError(Strings.vemo_address_refused);
        else onSaved();
      },
    });

export const createSite = saving('CREATE_SHIP_TO_SITE');
export const updateSite = saving('UPDATE_SHIP_TO_SITE');
