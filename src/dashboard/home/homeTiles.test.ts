/*
 * Checks how the rows of a menu become tiles and a catalogue. The first two tests pass small
 * hand-made menus to the functions of homeTiles, the last one goes through the kept menu and
 * catalogueOf.
 */
import { catalogueOf, keepMenu, MENU_IDS, MyDashboardDataManager } from '@/app/navigation/serviceMenu';

import { complaintRows, fixedTiles } from './homeTiles';
import { seedMenu } from '../../../sandbox/seed/menu';

const idsOf = (rows: { MenuId?: number }[]) => rows.map(({ MenuId }) => MenuId);

// With all seven, place 5 comes first, which is 21. With five, places 5 and 6 are missing and the
// rest close up.
test.each([
  [
    [14, 15, 17, 18, 20, 21, 33],
    [21, 17, 18, 20, 33, 15, 14],
  ],
  [
    [14, 15, 17, 18, 20],
    [17, 18, 20, 15, 14],
  ],
  [[], []],
])('the complaints %j of the menu are shown as %j', (received, shown) => {
  // Other rows stand in front, to show that places are counted among the complaints only.
  const others = [{ MenuId: MENU_IDS.NOC_REQUEST }, { MenuId: MENU_IDS.PAY_PLAN }];
  expect(idsOf(complaintRows([...others, ...received.map((MenuId) => ({ MenuId }))]))).toEqual(shown);
});

test('a fixed request is on as its last row in the menu says', () => {
  const tiles = fixedTiles([
    { MenuId: 6, quickMenu: 0 },
    { MenuId: 6, quickMenu: 1 },
    { MenuId: 28, quickMenu: 0 },
  ]);
  // Tiles without a row stay in the list, but carry neither an id nor a switch.
  expect(tiles.map(({ MenuId, quickMenu }) => [MenuId, quickMenu])).toEqual([
    [6, 1],
    [28, 0],
    [undefined, undefined],
    [undefined, undefined],
  ]);
});

test('the catalogue leaves out prepaid services, for guests the private ones, and what is then empty', () => {
  // Has to come first, since getDashboardMenu reads what was kept.
  keepMenu(seedMenu());
  const listed = (isGuest: boolean) =>
    catalogueOf(MyDashboardDataManager.getDashboardMenu(), isGuest).flatMap(({ childMenu }) => childMenu);
  const codes = (isGuest: boolean) => listed(isGuest).map((row) => row['Module Code']);
  expect(listed(false).some(({ IsPrepaidServices }) => IsPrepaidServices)).toBe(false);
  expect(codes(false)).toEqual(expect.arrayContaining(['SMR', 'WETLBKN']));
  expect(codes(true)).not.toContain('SMR');
  expect(codes(true)).not.toContain('WETLBKN');

  const rows = [
    { MenuId: 1 },
    { MenuId: 2, Parent_Id: null },
    { MenuId: 3, Parent_Id: 2, isPrivate: true },
    { MenuId: 4, Parent_Id: 1 },
  ];
  // Row 2 loses its only child, the private 3, and goes with it. Row 1 keeps 4.
  expect(idsOf(catalogueOf(rows, true))).toEqual([1]);
});
