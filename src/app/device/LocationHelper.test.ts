import { ApiClient } from '@/app/server/ApiClient';
import { UserManager } from '@/app/session/UserManager';
import { findCountryCode } from '@/platform/geocoder';
import { PositionRefused, readPosition } from '@/platform/geolocation';

import { LocationHelper } from './LocationHelper';
import { latLng } from './mapLocation';

jest.mock('@/platform/geocoder');
jest.mock('@/platform/geolocation', () => ({ PositionRefused: class extends Error {}, readPosition: jest.fn() }));
jest.mock('@/platform/deviceId', () => ({ getDeviceId: async () => 'device-1' }));

const here = { latitude: 23.59, longitude: 58.43 };
const found = {
  results: [{ formatted_address: 'Way 12, Muscat', address_components: [{ short_name: 'OM', types: ['country'] }] }],
};
const atSea = { status: 'ZERO_RESULTS', results: [] };

const answerGeocoding = (reply: object) => (global.fetch = jest.fn(async () => ({ json: async () => reply })) as never);

beforeEach(() => {
  jest.useFakeTimers();
  UserManager.SELECTED_APP_LANG = 'en';
  LocationHelper.initGeocoder();
});

describe('the current location', () => {
  const deviceKnows = async () => 'OM';
  const deviceAsksService = (_point: object, askService: () => Promise<string>) => askService();
  const nobodyKnows = () => Promise.reject(new Error('offline'));

  test.each([
    ['found', here, found, deviceKnows, [here.latitude, here.longitude, 'Way 12, Muscat', 'OM']],
    [
      'found, with the country from the service',
      here,
      found,
      deviceAsksService,
      [here.latitude, here.longitude, 'Way 12, Muscat', 'OM'],
    ],
    ['found, without a country', here, found, nobodyKnows, [here.latitude, here.longitude, 'Way 12, Muscat', '']],
    ['at sea', here, atSea, deviceKnows, [here.latitude, here.longitude, 'Address not available', '']],
    [
      'refused',
      new PositionRefused(),
      found,
      deviceKnows,
      [latLng.latitude, latLng.longitude, 'Location access denied', ''],
    ],
    [
      'not found in time',
      new Error('timeout'),
      found,
      deviceKnows,
      [latLng.latitude, latLng.longitude, 'Address not available', ''],
    ],
  ])('%s', async (_name, position, reply, country, expected) => {
    jest.mocked(readPosition).mockImplementation(async () => {
      if (position instanceof Error) throw position;
      return position;
    });
    jest.mocked(findCountryCode).mockImplementation(country);
    answerGeocoding(reply);
    const callback = jest.fn();
    LocationHelper.getCurrentLocation(latLng, callback);
    await jest.advanceTimersByTimeAsync(2000);
    expect(callback.mock.calls).toEqual([expected]);
  });
});

test('an address service that never answers ends in the error callback', async () => {
  global.fetch = jest.fn(
    (_url, { signal }) =>
      new Promise((_resolve, reject) => signal.addEventListener('abort', () => reject(new Error('late')))),
  ) as never;
  const [onSuccess, onError] = [jest.fn(), jest.fn()];
  LocationHelper.getAddressFromLatLng(1, 2, onSuccess, onError);
  await jest.advanceTimersByTimeAsync(60_000);
  expect(onError).toHaveBeenCalledTimes(1);
  expect(onSuccess).not.toHaveBeenCalled();
});

describe('places', () => {
  const answer = (reply: unknown) =>
    jest.spyOn(ApiClient, 'getRequest').mockImplementation((_url, _query, onSuccess, onError) => {
      if (reply instanceof Error) onError(reply);
      else onSuccess(reply);
    });
  const ask = (call: (callback: (...answer: unknown[]) => void) => void) =>
    new Promise((resolve) => call((...values) => resolve(values)));

  const muscat = { description: 'Muscat, Oman', place_id: 'm' };
  test.each([
    [{ status: 'OK', predictions: [muscat] }, [[muscat], '']],
    [{ status: 'ZERO_RESULTS', predictions: [] }, [[], 'No search results found for "\u2068Muscat\u2069"']],
    [{ status: 'OK' }, [[], 'No search results found for "\u2068Muscat\u2069"']],
    [{}, [[], 'Some error occurred']],
    [{ status: 'REQUEST_DENIED' }, [[], 'REQUEST_DENIED']],
    [null, [[], 'Some error occurred']],
    [new Error('Network Error'), [[], 'Network Error']],
  ])('search answered with %j', async (reply, expected) => {
    answer(reply);
    expect(await ask((callback) => LocationHelper.apiCallFetchPlaceResults(' Muscat  ', callback))).toEqual(expected);
  });

  const details = { name: 'Muscat', formatted_address: 'Oman', geometry: { location: { lat: 1, lng: 2 } } };
  test.each([
    [{ status: 'OK', result: details }, [details, '']],
    [{ status: 'NOT_FOUND' }, [{}, 'Some error occurred']],
    [new Error('Network Error'), [{}, 'Network Error']],
  ])('details answered with %j', async (reply, expected) => {
    answer(reply);
    expect(await ask((callback) => LocationHelper.apiCallFetchPlaceDetails('m', callback))).toEqual(expected);
  });

  test('a search tells the service its values in order and not yet encoded', async () => {
    const request = answer({ status: 'OK', predictions: [] });
    await ask((callback) => LocationHelper.apiCallFetchPlaceResults(' صور ', callback));
    expect(Object.entries(request.mock.lastCall![1])).toEqual([
      ['key', expect.stringMatching(/^.{39}$/)],
      ['input', 'صور'],
      ['sessionToken', 'device-1'],
      ['language', 'en'],
      ['components', 'country:om'],
      ['fields', 'description,place_id,geometry'],
    ]);
  });
});
