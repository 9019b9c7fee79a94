/*
 * Serves the menu and the announcements from the store, and the steps of a single service.
 */
import { answers, forGuestsToo, NOT_OK, ok, refuse } from '../answers';
import { serviceSteps } from '../seed/serviceSteps';

export const menu = answers({
  GET_DASHBOARD_MENU_LIST: ({ store }) => ok(store.menu),

  GET_ANOUNCEMENTS: ({ store }) => ok(store.announcements),

  GET_SERVICE_INFORMATIONS: forGuestsToo(({ fields, store }) => {
    // The id arrives as text, so MenuId is turned into text too.
    const service = store.menu.find(({ MenuId }) => String(MenuId) === fields.serviceID);
    if (!service) return refuse(NOT_OK, `There is no service ${fields.serviceID}.`);
    return ok(serviceSteps(service, fields.LanguageCode));
  }),
});
