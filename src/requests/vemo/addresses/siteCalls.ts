/*
 * Builds the server calls for a customer's delivery sites: one that loads the list, and others
 * that create a site, update it or make it the default. The saving calls come from one factory,
 * which sorts the verdict into an error dialog, a refusal message or the caller's callback, so a
 * screen passes just its form and what to do on success.
 */
import type { ShipToSiteRecord } from '@/app/replies/erp';
import type { UserOtherData } from '@/app/replies/users';
import type { Form } from '@/app/server/Form';
import { Strings } from '@/app/texts/Strings';
import { defaultSiteForm, shipToSitesForm } from '@/shared/erp/siteForms';
import { isSiteRefused } from '@/shared/erp/verdicts';
import type { NeededCall } from '@/ui/screen/Needed';
import type { AnyScreen } from '@/ui/screen/Screen';
import { onlyRefusals, toldAtTap } from '@/ui/screen/serverCall';

/** What is made of a reply with sites. Who has none yet can be answered without a list. */
export const taking = <Site>(onSites: (sites: Site[]) => void) => ({
  onNothing: () => onSites([]),
  // A CustomerDetails that is missing or not an array becomes an empty list, so onSites gets an
  // array either way.
  onSuccess: ({ CustomerDetails }: { CustomerDetails?: Site[] }) =>
    onSites(Array.isArray(CustomerDetails) ? CustomerDetails : []),
});

export const sitesCall = (
  user: UserOtherData,
  onSites: (sites: ShipToSiteRecord[]) => void,
): NeededCall<'GET_SHIP_TO_SITE'> => ({
  operation: 'GET_SHIP_TO_SITE',
  form: shipToSitesForm(user),
  ...onlyRefusals,
  ...taking(onSites),
});

const saving =
  (operation: 'CREATE_SHIP_TO_SITE' | 'UPDATE_SHIP_TO_SITE', needsVerdict = false) =>
  (screen: AnyScreen, form: Form, onSaved: () => void) =>
    screen.callServer({
      operation,
      form,
      about: form.valuesOf('SiteId'),
      ...toldAtTap,
      // The order matters: where a verdict is needed, an empty one must stop here before it can
      // fall through to onSaved.
      onSuccess: (verdict) => {
        if (!verdict && needsVerdict) screen._showErrorDialog(false);
        else if (isSiteRefused(verdict)) screen._showError(Strings.vemo_address_refused);
        else onSaved();
      },
    });

export const createSite = saving('CREATE_SHIP_TO_SITE');
/** Only the verdict says whether what was entered has been taken. */
export const updateSite = saving('UPDATE_SHIP_TO_SITE', true);

/**
 * The same operation as an update, but an empty verdict does not raise the error dialog here.
 */
const moveDefault = saving('UPDATE_SHIP_TO_SITE');
export const makeDefault = (screen: AnyScreen, site: ShipToSiteRecord, onMade: () => void) =>
  moveDefault(screen, defaultSiteForm(site), onMade);
