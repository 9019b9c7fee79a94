import { isSame, isSet } from '@/app/helpers/JsonHelpers';
import { MyNavigation, type Caller } from '@/app/navigation/MyNavigation';
import type { ServiceMenuItem } from '@/app/replies/information';

import { services } from './list';
import type { Place } from './Service';

/** The service behind a row of the menu. Its code decides before its id. */
export const serviceOf = ({ 'Module Code': rowCode, MenuId }: ServiceMenuItem) =>
  services.find(({ code, menuCode = code }) => menuCode && menuCode === rowCode) ??
  services.find(({ menuId }) => isSame(menuId, MenuId));

export const pictureOf = (row: ServiceMenuItem) => serviceOf(row)?.picture;

/** What a tap on a row of the menu does. */
export function openService(caller: Caller, row: ServiceMenuItem, isGuest: boolean, from: Place) {
  if (!isSet(row.quickMenu)) return;
  const { guests, startsAtOnce, start } = serviceOf(row) ?? {};
  const isForGuests = guests === true || guests?.includes(from);
  if (isGuest && !isForGuests) MyNavigation.clearStackAndGoToLogin(caller);
  else if (startsAtOnce) start?.(caller, { menuItem: row });
  else if (start) MyNavigation.goToServiceInformationScreen(caller, row);
}
