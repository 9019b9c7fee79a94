import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState, type ComponentProps } from 'react';

import { LocationHelper } from '@/app/device/LocationHelper';
import { placeAt } from '@/app/device/mapLocation';
import { MyNavigation } from '@/app/navigation/MyNavigation';
import type { AppMapProps } from '@/ui/map/AppMap';
import { CentrePin } from '@/ui/map/CentrePin';
import { locateDevice } from '@/ui/map/locateDevice';

import { noPlace, placeOfSite, savedPlace, type Place } from './place';
import { PlaceField } from './PlaceField';

let map: AppMapProps;
jest.mock('@/ui/map/AppMap', () => ({
  AppMap: (props: AppMapProps) => {
    map = props;
    return null;
  },
}));
jest.mock('@/ui/map/locateDevice');

const device = placeAt({ latitude: 23.59, longitude: 58.54 }, 'Ruwi', 'OM');
const chosen = placeAt({ latitude: 23.66, longitude: 58.18 }, 'Seeb', 'OM');
const saved = savedPlace({ Latitude: '23.59', Longitude: '58.54' });

const host = {
  caller: { navigation: { navigate: jest.fn(), dispatch: jest.fn(), getState: jest.fn() } },
  _showPermissionPrompt: jest.fn(),
  _showLoading: jest.fn(),
  _hideLoading: jest.fn(),
};
const onChange = jest.fn();
let answerDevice: (found: Awaited<ReturnType<typeof locateDevice>>) => void;
let answerAddress: (address: string, countryCode: string) => void;

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  jest.mocked(locateDevice).mockImplementation(() => new Promise((resolve) => (answerDevice = resolve)));
  jest.spyOn(LocationHelper, 'getAddressFromLatLng').mockImplementation((_x, _y, answer) => (answerAddress = answer));
});

function Form({ first, ...props }: { first: Place } & Partial<ComponentProps<typeof PlaceField>>) {
  const [place, setPlace] = useState(first);
  const change = (next: Place) => {
    onChange(next);
    setPlace(next);
  };
  return <PlaceField screen={host} label="Location" startsAtDevice value={place} onChange={change} {...props} />;
}

function open(first: Place, props?: Partial<ComponentProps<typeof PlaceField>>) {
  render(<Form first={first} {...props} />);
  act(() => void jest.advanceTimersByTime(1500));
}

function chooseOnMap() {
  const openMap = jest.spyOn(MyNavigation, 'goToFullMapScreen').mockImplementation(() => {});
  fireEvent.press(screen.getByRole('button'));
  act(() => openMap.mock.lastCall![2](chosen));
}

test('an empty field begins where the device is', async () => {
  open(noPlace);
  await act(async () => answerDevice(device));
  expect(onChange.mock.calls).toEqual([[device]]);
});

test.each([
  ['kept', chosen, false],
  ['saved', saved, false],
  ['nameless', placeOfSite({ Latitude: '23.59', Longitude: '58.54', Country: 'OM' }), false],
  ['locked', noPlace, true],
])('a %s place does not ask for the device', (_, place, locked) => {
  open(place, { locked });
  expect(locateDevice).not.toHaveBeenCalled();
});

test.each([
  ['denied', 1],
  ['declined', 0],
] as const)('a permission that is %s ends the search', async (refusal, prompts) => {
  const onLocated = jest.fn();
  open(noPlace, { onLocated });
  await act(async () => answerDevice(refusal));
  expect(host._showPermissionPrompt).toHaveBeenCalledTimes(prompts);
  expect(onLocated).toHaveBeenCalledTimes(1);
  expect(onChange).not.toHaveBeenCalled();
});

test.each([
  ['position', noPlace, () => answerDevice(device)],
  ['address', saved, () => answerAddress('Ruwi', 'OM')],
])('a late %s leaves the chosen place alone', async (_, first, answer) => {
  open(first);
  chooseOnMap();
  await act(async () => answer());
  expect(onChange.mock.calls).toEqual([[chosen]]);
});

test('a saved place learns its address', async () => {
  open(saved);
  await act(async () => answerAddress('Ruwi', 'OM'));
  expect(onChange.mock.calls).toEqual([[{ ...device, origin: 'saved' }]]);
});

test('the small map has the chosen place under its pin', () => {
  open(noPlace);
  chooseOnMap();
  expect(map.region).toMatchObject(chosen.curLatLng);
  expect(screen.UNSAFE_getByType(CentrePin)).toBeTruthy();
});
