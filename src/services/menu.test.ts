import { isSet } from '@/app/helpers/JsonHelpers';
import type { Caller } from '@/app/navigation/MyNavigation';
import { MENU_IDS } from '@/app/navigation/serviceMenu';

import { services } from './list';
import { openService, serviceOf } from './menu';
import type { Choice } from './Service';
import { seedMenu } from '../../sandbox/seed/menu';

/** The route that a move leads to, and its params. */
function target(move: (caller: Caller) => void) {
  const navigate = jest.fn();
  const dispatch = jest.fn(({ payload }) => navigate(payload.routes[0].name));
  move({ navigation: { navigate, dispatch, getState: () => ({ key: '', routes: [] }) } });
  return (navigate.mock.calls[0] ?? []).slice(0, 2);
}

const open = (choice: Choice) => target((caller) => serviceOf(choice.menuItem)?.start?.(caller, choice));

const withoutWizard: unknown[] = ['WETLBKN'];

test('every service that is on offer leads to a first step', () => {
  const rows = seedMenu().filter(
    (row) => row.Parent_Id && isSet(row.quickMenu) && !withoutWizard.includes(row['Module Code']),
  );
  expect(rows.length).toBeGreaterThan(30);
  expect(rows.filter((menuItem) => !open({ menuItem })[0])).toEqual([]);
});

const menuItem = { MenuId: MENU_IDS.METER_REPLACEMENT };

test.each([
  [
    'the code before the id',
    { menuItem: { MenuId: MENU_IDS.NOC_REQUEST, 'Module Code': 'KUMULTNC' } },
    'ConnectionMainDetailsScreen',
    { mode: 2 },
  ],
  [
    'the id of a fixed tile',
    { menuItem },
    'RequestForMeterReplacementStoppedMeterScreen',
    { TaskID: '', itemClicked: {} },
  ],
  [
    'an unknown code by its id',
    { menuItem: { MenuId: 15, 'Module Code': 'CMVHCMPL' } },
    'ComplaintAboutVehicleMainDetailsScreen',
    { isEditMode: false },
  ],
  [
    'self meter reading',
    { menuItem: { 'Module Code': 'SMR' } },
    'EnterAccountNoScreen',
    { mode: 2, item: {}, isEditMode: false },
  ],
  [
    'who never ordered fertiliser',
    { menuItem: { 'Module Code': 'WWVEMO' }, statusOfVemoUser: '3' },
    'VemoApplicationDetailsScreen',
    { isEditMode: false, statusOfVemoUser: '3' },
  ],
  [
    'who has ordered before',
    {
      menuItem: { 'Module Code': 'WWVEMO' },
      registerId: { Status: '1', OwnFamilyData: { CustomerName: 'Green Valley' } },
    },
    'VemoOrderFullfillmentRequestDetailsScreen',
    { item: { Status: '1' } },
  ],
])('%s', (_, choice, route, params) => {
  expect(open(choice)).toMatchObject([route, params]);
});

test('a service without a wizard opens nothing', () => {
  expect(open({ menuItem: { MenuId: MENU_IDS.TOPUP_METER_CREDIT, 'Module Code': '' } })).toEqual([]);
});

test('no two services share a code or a menu id', () => {
  const keys = services.flatMap(({ code, menuCode, menuId }) => [code, menuCode, menuId]).filter(Boolean);
  expect(keys.filter((key, place) => keys.indexOf(key) !== place)).toEqual([]);
});

test.each([
  ['guest', 'catalogue', MENU_IDS.WATER_LEAKAGE, 'ReportWaterLeakageScreen'],
  ['guest', 'prepaid', MENU_IDS.VEHICLE_COMPLAINTS, 'ServiceInformationScreen'],
  ['guest', 'home', MENU_IDS.NOC_WASTE_WATER, 'ServiceInformationScreen'],
  ['guest', 'catalogue', MENU_IDS.NOC_WASTE_WATER, 'LoginScreen'],
  ['guest', 'catalogue', MENU_IDS.NOC_REQUEST, 'LoginScreen'],
  ['customer', 'catalogue', MENU_IDS.NOC_REQUEST, 'ServiceInformationScreen'],
  ['customer', 'catalogue', MENU_IDS.TOPUP_METER_CREDIT, undefined],
  ['customer', 'catalogue', 99, undefined],
] as const)('a %s at %s taps on row %d: %s', (who, from, MenuId, route) => {
  const tap = (quickMenu: number) =>
    target((caller) => openService(caller, { MenuId, quickMenu }, who === 'guest', from));
  expect(tap(1)[0]).toBe(route);
  expect(tap(0)).toEqual([]);
});
