/*
 * Checks that a chosen service leads to the right screen with the right parameters. A helper runs
 * openServiceEntry with a fake navigation and returns the route it asked for, first for the whole
 * seeded menu and then for single cases.
 */
import { seedMenu } from '../../../sandbox/seed/menu';
import { isSet } from '../../app/JsonHelpers';
import { MENU_IDS } from '../../app/serviceMenu';
import { openServiceEntry, type Choice } from './serviceEntryRoutes';

/**
 * Yields the route and parameters of the first navigate call, or an empty array if there was none,
 * so open(...)[0] is undefined for a service that leads nowhere.
 */
const open = (choice: Partial<Choice>) => {
  const navigate = jest.fn();
  const caller = { navigation: { navigate, dispatch: jest.fn(), getState: () => ({ key: '', routes: [] }) } };
  openServiceEntry(caller, { menuItem: {}, registerId: {}, statusOfVemoUser: 0, ...choice });
  return (navigate.mock.calls[0] ?? []).slice(0, 2);
};

/**
 * Typed as unknown[] so that includes() also accepts a row without a module code.
 */
const withoutWizard: unknown[] = ['WETLBKN'];

test('every service that is on offer leads to a first step', () => {
  const services = seedMenu().filter(
    (row) => row.Parent_Id && isSet(row.quickMenu) && !withoutWizard.includes(row['Module Code']),
  );
  // Without this, a filter that matched no rows would let the next expectation pass on an empty
  // list.
  expect(services.length).toBeGreaterThan(30);
  expect(services.filter((menuItem) => !open({ menuItem })[0])).toEqual([]);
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
  // toMatchObject tolerates additional parameters, so each case names just those that matter to
  // it.
  expect(open(choice)).toMatchObject([route, params]);
});

test('a service without a wizard opens nothing', () => {
  expect(open({ menuItem: { MenuId: MENU_IDS.TOPUP_METER_CREDIT, 'Module Code': '' } })).toEqual([]);
});
