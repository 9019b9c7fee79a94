import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { TextInput } from 'react-native';

import { callServer } from '@/app/server/callServer';
import { Session } from '@/app/session/Session';
import { emptyUser } from '@/app/session/UserManager';
import { Strings, type TextKey } from '@/app/texts/Strings';
import type { AnyComponent } from '@/ui/screen/lazyScreen';

import { AssetRelocationApplicationDetails } from './effluent/assetRelocation/AssetRelocationApplicationDetails';
import { AssetRelocationAttachments } from './effluent/assetRelocation/AssetRelocationAttachments';
import { AssetRelocationPropertyDetails } from './effluent/assetRelocation/AssetRelocationPropertyDetails';
import { AssetRelocationReqDetails } from './effluent/assetRelocation/AssetRelocationReqDetails';
import { NewConnectionSewageCalculateDischargeFlow } from './wastewater/sewageConnection/NewConnectionSewageCalculateDischargeFlow';
import { NewConnectionSewageMainScreen } from './wastewater/sewageConnection/NewConnectionSewageMainScreen';
import { NewConnectionSewagePropertyDetails } from './wastewater/sewageConnection/NewConnectionSewagePropertyDetails';
import { NocWasteWaterAppDetailsScreen } from './wastewater/wastewaterNoc/NocWasteWaterAppDetailsScreen';
import { NocWasteWaterAttachmentsScreen } from './wastewater/wastewaterNoc/NocWasteWaterAttachmentsScreen';
import { NocWasteWaterMainScreen } from './wastewater/wastewaterNoc/NocWasteWaterMainScreen';
import { NocWasteWaterSpecialRequestScreen } from './wastewater/wastewaterNoc/NocWasteWaterSpecialRequestScreen';
import { NocWaterConnectionMapScreen } from './wastewater/wastewaterNoc/NocWaterConnectionMapScreen';

jest.mock('@/app/server/callServer');
jest.mock('@/app/device/LocationHelper');
jest.mock('@/platform/log');
jest.mock('@/ui/map/AppMap', () => ({ AppMap: () => null }));
jest.useFakeTimers();

const rows = (...codes: number[]) => codes.map((Code) => ({ Code, DisplayName: `Row ${Code}`, RequestType: 1 }));

const lists = {
  'Service Type': rows(1, 3),
  'Water Source': rows(801),
  'NCS Contractors': [{ ContractorId: 71, ContractorName: 'Pipeworks' }],
  RequestType: rows(1),
  RequestSubType: rows(11),
  'Where is the asset located?': rows(871),
};

const stored = (...keys: string[]) =>
  Object.fromEntries(keys.map((key) => [key, [{ Name: key, Token: key, Url: `https://files.example.com/${key}` }]]));

const settle = () => act(() => jest.advanceTimersByTimeAsync(1000));

async function press(name: string, role = 'button') {
  fireEvent.press(screen.getAllByRole(role, { name }).at(-1)!);
  await settle();
}

/** The names of all that takes an entry. */
const openFields = (): string[] =>
  [
    ...screen.UNSAFE_queryAllByType(TextInput).filter(({ props }) => props.editable !== false),
    ...['combobox', 'radio', 'checkbox'].flatMap((role) => screen.queryAllByRole(role, { disabled: false })),
    ...screen.queryAllByRole('button', {
      name: new RegExp(`^(${Strings.upload} |${Strings.search_location.trim()})`),
      disabled: false,
    }),
  ].map(({ props }) => props.accessibilityLabel ?? props['aria-label']);

type Task = { steps: AnyComponent[]; status?: number | string; saved: object; documents?: object };

/** Goes through a request that came back, changing only what has to be, and tells what could have been changed. */
async function walk({ steps, status, saved, documents }: Task) {
  const replies: Record<string, unknown> = {
    NC_DROPDOWN: lists,
    GET_PANNEL_DATE: { ResultData: saved, ResultDoc: documents },
    AR_GET_CONTRACTOR_LIST: [{ ContractorId: 71, Contractor: 'Pipeworks' }],
  };
  jest
    .mocked(callServer)
    .mockImplementation(
      async (operation) => ({ kind: 'ok', reply: { StatusCode: 605, Data: replies[operation] ?? [] } }) as never,
    );
  Session.user = { ...emptyUser, userId: 7 };

  const open: string[] = [];
  let params: object = { task: { ProcessId: 'P1', InternalStatusID: status } };
  for (const Step of steps) {
    const navigation = {
      navigate: jest.fn(),
      dispatch: jest.fn(),
      getState: () => ({ key: 'root', routes: [] }),
      addListener: () => () => {},
    };
    render(<Step navigation={navigation} route={{ key: 'step', name: 'Step', params }} />);
    await settle();
    open.push(...openFields());
    if (Step === steps.at(-1)) break;
    if (screen.queryByRole('combobox', { name: Strings.select_contractor })) {
      await press(Strings.select_contractor, 'combobox');
      await press('Pipeworks');
    }
    await press(Strings.continue);
    if (screen.queryByRole('button', { name: Strings.confirm })) await press(Strings.confirm);
    expect(navigation.navigate).toHaveBeenCalledTimes(1);
    params = navigation.navigate.mock.lastCall[1];
    screen.unmount();
  }
  return open.sort();
}

async function expectOpen(task: Task, open: string[], button: TextKey) {
  expect(await walk(task)).toEqual([...open].sort());
  expect(screen.getByRole('button', { name: Strings[button] })).toBeTruthy();
}

const fields = (...keys: TextKey[]) => keys.map((key) => Strings[key]);
const slots = (...keys: TextKey[]) => keys.map((key) => `${Strings.upload} ${Strings[key]}`);
const point = { Latitude: '23.6', Longitude: '58.4', Location: 'Ruwi' };
const map = `${Strings.search_location.trim()}: Ruwi`;
const answers = fields('yes', 'no');

// Where a status locks a field, the saved requests below lack its value or have a wrong one.

describe('a sewage connection', () => {
  const steps = [
    NewConnectionSewageMainScreen,
    NewConnectionSewagePropertyDetails,
    NewConnectionSewageCalculateDischargeFlow,
  ];
  const always = fields('LandMark', 'plot_serial_number');
  const plan = slots('upload_krookiDoc');
  const saved = { NCSServiceType: 1, ContactEmailAddress: 'wrong', ...point };

  test.each<[Task['status'], string[], TextKey]>([
    [undefined, always, 'pay_now'],
    [330, always, 'pay_now'],
    ['937', [...always, ...plan, Strings.select_contractor], 'submit'],
    [821, [...always, ...plan], 'submit'],
  ])('at status %s', (status, open, button) =>
    expectOpen({ steps, status, saved, documents: stored('SitePlan') }, open, button),
  );

  test('at any other status, for a service whose plan is not read', () =>
    expectOpen(
      { steps, status: 100, saved: { NCSServiceType: 3, CustomerNameArabic: 'سالم' } },
      [
        ...fields('contact_name', 'contact_number', 'contact_email_id', 'x_cordinate', 'y_cordinate'),
        ...fields('total_number_of_building', 'total_number_of_residents', 'total_number_of_flats'),
        'Row 801',
        ...slots('plot_owner_id_card', 'plot_licenses', 'copy_of_water_bill', 'internal_sewer_layout'),
        ...slots('building_completion', 'fill_up_engineers_report', 'other_document', 'site_plan_krooky'),
      ],
      'submit',
    ));
});

describe('a wastewater NOC', () => {
  const steps = [
    NocWasteWaterMainScreen,
    NocWasteWaterAppDetailsScreen,
    NocWasteWaterSpecialRequestScreen,
    NocWaterConnectionMapScreen,
    NocWasteWaterAttachmentsScreen,
  ];
  const bare = { NOCRequestType: '1', NocType: '11', IsNOCMosqueRequest: 1 };
  const whole = { ...bare, ...point, ProjectName: 'Al Noor', ContactEmailAddress: 'ali@example.com' };
  const guarantee = [...slots('bank_guarantee'), Strings.comments];
  const most = [
    ...fields('request_type', 'request_sub_type', 'project_name', 'contact_name', 'contact_number'),
    ...fields('contact_email_address', 'house_number', 'way_number', 'attachment_url'),
    ...slots('other_attachments'),
    map,
  ];
  const special = [...answers, ...slots('attachments'), Strings.special_req_description];

  test.each<[Task['status'], object, string[], TextKey]>([
    [undefined, bare, [], 'pay_now'],
    [330, bare, [], 'pay_now'],
    [1158, { ...bare, ...point }, [map], 'submit'],
    [820, bare, guarantee, 'submit'],
    [1157, bare, guarantee, 'submit'],
    ['1159', bare, guarantee, 'submit'],
    [247, { ...whole, IsNOCMosqueRequest: 0 }, [...most, ...special], 'submit'],
    [100, whole, most, 'submit'],
  ])('at status %s', (status, saved, open, button) =>
    expectOpen({ steps, status, saved, documents: stored('BankGuarantee') }, open, button),
  );
});

describe('an asset relocation', () => {
  const steps = [
    AssetRelocationReqDetails,
    AssetRelocationApplicationDetails,
    AssetRelocationPropertyDetails,
    AssetRelocationAttachments,
  ];

  test.each([undefined, 880])('at status %s', (status) =>
    expectOpen(
      { steps, status, saved: { ...point, SecondContact: '123' } },
      [...answers, Strings.select_contractor, map],
      'submit',
    ),
  );

  test('at status 879', () => {
    const codes = { AssetRelocationReason: 861, Whereistheassetlocated: '871', PropertyTypeAR: 1, BuildingType: 11 };
    return expectOpen(
      { steps, status: '879', saved: { ...point, ...codes, EnvironmentalCondition: 'In the way', PlotNumber: '7' } },
      [
        ...fields('asset_relocation_reason', 'account_number', 'asset_relocation_description'),
        'Row 871',
        ...fields('contact_name', 'contact_number', 'contact_email_id', 'property_type', 'building_type'),
        ...fields('plot_number', 'asset_houseNumber_nearest', 'asset_wayNumber'),
        map,
        ...slots('plot_owner_id_card', 'plot_licenses', 'site_plan_krooky', 'general_documents'),
      ],
      'submit',
    );
  });
});
