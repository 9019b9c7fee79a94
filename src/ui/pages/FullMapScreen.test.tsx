import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { LocationHelper } from '@/app/device/LocationHelper';
import { delta, latLng, placeAt, type LatLng } from '@/app/device/mapLocation';
import type { AppMapProps } from '@/ui/map/AppMap';
import { locateDevice } from '@/ui/map/locateDevice';

import { addressOf, FullMapScreen } from './FullMapScreen';

jest.mock('@/ui/map/locateDevice');

let map: AppMapProps;
jest.mock('@/ui/map/AppMap', () => ({
  AppMap: (props: AppMapProps) => {
    map = props;
    return null;
  },
}));

const ruwi = { latitude: 23.59, longitude: 58.54 };
const seeb = { latitude: 23.66, longitude: 58.18 };

/** The look-ups under way, oldest first, which a test answers when it likes. */
type LookUp = { answer: (address: string, countryCode: string) => void; fail: (error: unknown) => void };
let lookUps: LookUp[];
const onReturnData = jest.fn();
const dispatch = jest.fn();

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  lookUps = [];
  jest
    .spyOn(LocationHelper, 'getAddressFromLatLng')
    .mockImplementation((_latitude, _longitude, answer, fail) => void lookUps.push({ answer, fail }));
});

function open(place = placeAt(latLng, 'Old Street', 'OM')) {
  const getState = () => ({ key: 'stack', routes: [{ key: 'form' }, { key: 'map' }] });
  render(
    <FullMapScreen
      navigation={{ navigate: jest.fn(), dispatch, getState }}
      route={{ key: 'map', name: 'FullMapScreen', params: { stateParams: place, onReturnData } }}
    />,
  );
}

const openAt = (address: string) => {
  open();
  act(() => lookUps[0].answer(address, 'OM'));
  act(() => void jest.advanceTimersByTime(600));
};
const moveTo = (point: LatLng) => {
  act(() => map.onMove?.());
  act(() => map.onRegionRest?.({ ...point, ...delta }));
};
const confirmButton = () => screen.getByRole('button', { name: 'Confirm' });
const confirm = () => fireEvent.press(confirmButton());
const field = () => screen.getByLabelText('Search Location');
const isLoading = () => screen.queryByText('Please wait...') !== null;

test('Confirm waits for the address of the point under the pin, and hands that point back once', () => {
  openAt('Harbour Street');
  moveTo(ruwi);
  expect(confirmButton()).toBeDisabled();
  confirm();
  expect(onReturnData).not.toHaveBeenCalled();

  act(() => lookUps[1].answer('Ruwi Street', 'OM'));
  confirm();
  confirm();
  expect(onReturnData.mock.calls).toEqual([[{ ...placeAt(ruwi, 'Ruwi Street', 'OM'), zoomValue: 15 }]]);
  expect(dispatch).toHaveBeenCalledTimes(1);
});

test('a late answer for an earlier point is dropped', () => {
  openAt('Harbour Street');
  moveTo(ruwi);
  moveTo(seeb);
  act(() => lookUps[2].answer('Seeb Street', 'OM'));
  act(() => lookUps[1].answer('Ruwi Street', 'OM'));
  expect(field()).toHaveProp('value', 'Seeb Street');
});

test('whoever moves the map is no longer taken to where he is', async () => {
  let locate!: (place: Awaited<ReturnType<typeof locateDevice>>) => void;
  jest.mocked(locateDevice).mockReturnValue(new Promise((resolve) => (locate = resolve)));
  openAt('Harbour Street');
  fireEvent.press(screen.getByLabelText('My location'));
  moveTo(ruwi);
  act(() => lookUps[1].answer('Ruwi Street', 'OM'));
  await act(async () => locate(placeAt(seeb, 'Seeb Street', 'OM')));
  expect(field()).toHaveProp('value', 'Ruwi Street');
});

test('a failed first look-up leaves the opening place and an open screen', () => {
  open();
  expect(isLoading()).toBe(true);
  act(() => lookUps[0].fail(new Error('offline')));
  act(() => void jest.advanceTimersByTime(600));
  expect(isLoading()).toBe(false);
  confirm();
  expect(onReturnData).toHaveBeenCalledWith(expect.objectContaining(placeAt(latLng, 'Old Street', 'OM')));
});

test('after a failed look-up the map returns to the place that is still chosen', () => {
  openAt('Harbour Street');
  fireEvent.changeText(field(), 'Ruwi');
  moveTo(ruwi);
  act(() => lookUps[1].fail(new Error('at sea')));
  expect(map.region).toMatchObject(latLng);
  expect(field()).toHaveProp('value', 'Harbour Street');
  moveTo(latLng);
  expect(lookUps).toHaveLength(2);
  confirm();
  expect(onReturnData).toHaveBeenCalledWith(expect.objectContaining(placeAt(latLng, 'Harbour Street', 'OM')));
});

test('a place without an address is refused', () => {
  open(placeAt(latLng, 'Address not available', ''));
  act(() => lookUps[0].fail(new Error('offline')));
  act(() => void jest.advanceTimersByTime(600));
  expect(field()).toHaveProp('value', '');
  confirm();
  expect(screen.getByText('Please select your location to confirm')).toBeOnTheScreen();
  expect(onReturnData).not.toHaveBeenCalled();
});

describe('a search', () => {
  const type = (text: string) => act(() => fireEvent.changeText(field(), text));
  const wait = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));
  const [muscat, muttrah] = ['Muscat', 'Muttrah'].map((name) => ({ description: name, place_id: name }));

  test('goes out for every text, and only the newest one fills the list', async () => {
    const answers: ((places: (typeof muscat)[], error: string) => void)[] = [];
    const request = jest
      .spyOn(LocationHelper, 'apiCallFetchPlaceResults')
      .mockImplementation(async (_text, callback) => void answers.push(callback));
    openAt('Harbour Street');
    await type('M');
    await wait(200);
    await type('Mu');
    await wait(1700);
    expect(request.mock.calls.map(([text]) => text)).toEqual(['M', 'Mu']);
    act(() => answers[1]([muttrah], ''));
    act(() => answers[0]([], 'canceled'));
    expect(screen.getByText('Muttrah')).toBeVisible();
    expect(screen.queryByText('canceled')).toBeNull();
  });

  test('gives the bar its address back when the chosen result can not be loaded', async () => {
    jest
      .spyOn(LocationHelper, 'apiCallFetchPlaceResults')
      .mockImplementation(async (_text, callback) => callback([muscat], ''));
    jest
      .spyOn(LocationHelper, 'apiCallFetchPlaceDetails')
      .mockImplementation(async (_id, callback) => callback({}, 'Some error occurred'));
    openAt('Harbour Street');
    await type('Mus');
    await wait(1600);
    fireEvent.press(screen.getByText('Muscat'));
    await wait(0);
    expect(screen.getByText('Some error occurred')).toBeOnTheScreen();
    expect(field()).toHaveProp('value', 'Harbour Street');
  });

  test('that is still waiting is dropped once a place is chosen', async () => {
    const request = jest
      .spyOn(LocationHelper, 'apiCallFetchPlaceResults')
      .mockImplementation(async (_text, callback) => callback([muscat], ''));
    const place = {
      name: 'Muscat',
      formatted_address: 'Oman',
      geometry: { location: { lat: seeb.latitude, lng: seeb.longitude } },
    };
    jest
      .spyOn(LocationHelper, 'apiCallFetchPlaceDetails')
      .mockImplementation(async (_id, callback) => callback(place, ''));
    // What the search finds lies in Oman, though the geocoder fails.
    jest
      .spyOn(LocationHelper, 'getCountryFromLatLng')
      .mockImplementation((_latitude, _longitude, callback) => callback(''));
    openAt('Harbour Street');
    await type('Mu');
    await wait(1600);
    await type('Mus');
    fireEvent.press(screen.getByText('Muscat'));
    await wait(3000);
    expect(request).toHaveBeenCalledTimes(1);

    // The map goes there, and no address is looked up again.
    moveTo(map.region);
    expect(lookUps).toHaveLength(1);
    confirm();
    expect(onReturnData).toHaveBeenCalledWith(expect.objectContaining(placeAt(seeb, 'Muscat - Oman', 'OM')));
  });
});

test.each([
  ['Ruwi', 'Muscat, Oman', 'Ruwi - Muscat, Oman'],
  ['Ruwi', 'Ruwi', 'Ruwi '],
  ['Al-Khoud', 'Al-Khoud', 'Al-Khoud '],
])('the address of %s at %s', (name, formatted_address, expected) => {
  expect(addressOf({ name, formatted_address, geometry: { location: { lat: 0, lng: 0 } } })).toBe(expected);
});
