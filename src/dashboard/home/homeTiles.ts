/*
 * Picks from the menu what the two grids of the home screen show. Requests consist of fixed tiles,
 * which exist even with an empty menu, and of rows filtered by id, while complaints are filtered
 * and then rearranged by position. The functions only read the menu they are given.
 */
import { MENU_IDS } from '@/app/navigation/serviceMenu';
import type { ServiceMenuItem } from '@/app/replies/information';
import { Strings } from '@/app/texts/Strings';
import { pictureOf } from '@/services/menu';
import type { PictureName } from '@/ui/art/Picture';

type FixedTile = { title: string; imageUri?: PictureName; MenuId?: number; quickMenu?: ServiceMenuItem['quickMenu'] };

/**
 * unknown[] lets includes take a MenuId that may be undefined.
 */
const moreRequests: unknown[] = [MENU_IDS.SINGLE_CONNECTION, MENU_IDS.MULTIPLE_CONNECTION, MENU_IDS.NOC_WASTE_WATER];

/**
 * The order here has no effect. Another id needs another place in complaintPlaces, or the last row
 * isn't shown.
 */
const complaints: unknown[] = [
  MENU_IDS.HIGH_BILL_COMPLAINT,
  MENU_IDS.ILLIGAL_CONNECTION,
  MENU_IDS.WATER_LEAKAGE,
  MENU_IDS.MISSING_METER,
  MENU_IDS.VEHICLE_COMPLAINTS,
  MENU_IDS.DISCONNECTION,
  MENU_IDS.CONTRACT_WORK,
];

/** The places in the server's order, in the order in which they are shown. */
const complaintPlaces = [5, 2, 3, 4, 6, 1, 0];

/** The requests that are on the home screen from the start. The menu switches them on. */
export function fixedTiles(menu: ServiceMenuItem[]): FixedTile[] {
  // Built in the call, so that the titles are read from Strings each time.
  const tiles: [id: number, title: string][] = [
    [MENU_IDS.METER_REPLACEMENT, Strings.meter_replacement],
    [MENU_IDS.INSTANT_BILL, Strings.instant_bill_request],
    [MENU_IDS.PAY_PLAN, Strings.payment_plan_request],
    [MENU_IDS.CHANGE_TARRIF, Strings.change_tariff],
  ];
  return tiles.map(([id, title]) => {
    // The last of several rows with the same id wins.
    const row = menu.findLast(({ MenuId }) => MenuId === id);
    // Without a row nothing is spread, and the tile keeps just its title and picture.
    return { title, imageUri: pictureOf({ MenuId: id }), ...(row && { MenuId: id, quickMenu: row.quickMenu }) };
  });
}

export const requestRows = (menu: ServiceMenuItem[]) => menu.filter(({ MenuId }) => moreRequests.includes(MenuId));

export function complaintRows(menu: ServiceMenuItem[]): ServiceMenuItem[] {
  const rows = menu.filter(({ MenuId }) => complaints.includes(MenuId));
  // A place beyond the end gives an empty array, which flatMap drops without leaving a gap.
  return complaintPlaces.flatMap((place) => rows[place] ?? []);
}
