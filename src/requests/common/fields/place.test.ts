import { LocationHelper } from '@/app/device/LocationHelper';
import { latLng, placeAt } from '@/app/device/mapLocation';
import { Strings } from '@/app/texts/Strings';
import { firstFault } from '@/ui/forms/checks';

import {
  coordinatesOf,
  noPlace,
  placeChecks,
  placeFrom,
  placeOfSite,
  savedPlace,
  withFound,
  type Place,
} from './place';
import { completePlace } from './placeLookUp';

const ruwi = { latitude: 23.59, longitude: 58.54 };
const named = { Latitude: '23.59', Longitude: '58.54' };
const NO_ADDRESS = 'Address not available';

const read = placeFrom(named, 'given');
const site = placeOfSite({ ...named, Country: 'OM' });
const saved = savedPlace({ ...named, Location: 'Ruwi' });
const device = placeAt(ruwi, NO_ADDRESS, '');
const pointless = savedPlace({ Location: 'Ruwi' });

type Answer = [address: string, countryCode: string] | 'fails' | 'is not asked';
const faults = { missing: 'err_msg_location', abroad: 'err_msg_please_select_a_region_inside_oman_vehichle' } as const;

test.each<[string, Answer, Place, known: string[], fault: keyof typeof faults | undefined]>([
  ['read from a plan', 'fails', read, ['', ''], undefined],
  ['read from a plan', ['Way 1', ''], read, ['Way 1', ''], undefined],
  ['read from a plan', ['Dubai', 'AE'], read, ['Dubai', 'AE'], 'abroad'],
  ['of a site', ['Way 1', ''], site, ['Way 1', 'OM'], undefined],
  ['saved', 'is not asked', saved, ['Ruwi', ''], undefined],
  ['saved without an address', 'is not asked', savedPlace(named), ['', ''], undefined],
  ['saved without a point', 'is not asked', pointless, ['Ruwi', ''], undefined],
  ['saved as nothing', 'is not asked', savedPlace({ Location: null }), ['', ''], 'missing'],
  [
    'saved and confirmed on the map',
    'is not asked',
    withFound(saved, placeAt(ruwi, 'Way 1', '')),
    ['Way 1', ''],
    undefined,
  ],
  ['of the device', ['Way 1', 'OM'], device, ['Way 1', 'OM'], undefined],
  ['of the device', 'fails', device, [NO_ADDRESS, ''], 'missing'],
  ['chosen', 'is not asked', placeAt(ruwi, 'Ruwi', 'OM'), ['Ruwi', 'OM'], undefined],
  ['chosen without a country', ['Way 1', 'OM'], placeAt(ruwi, 'Ruwi', ''), ['Ruwi', 'OM'], undefined],
  ['chosen at sea', ['7HMW+2X', ''], placeAt(ruwi, '7HMW+2X', ''), ['7HMW+2X', ''], 'abroad'],
  ['not found', 'is not asked', withFound(noPlace, placeAt(latLng, NO_ADDRESS, '')), [NO_ADDRESS, ''], 'missing'],
])('at Continue, a place that is %s, when the geocoder: %j', async (_, answer, first, known, fault) => {
  const geocoder = jest.spyOn(LocationHelper, 'getAddressFromLatLng').mockClear();
  geocoder.mockImplementation((_x, _y, onSuccess, onError) =>
    typeof answer === 'string' ? onError(answer) : onSuccess(...answer),
  );
  const screen = { _showLoading: jest.fn(), _hideLoading: jest.fn() };

  const place = await completePlace(screen, first);

  const times = answer === 'is not asked' ? 0 : 1;
  for (const called of [geocoder, screen._hideLoading]) expect(called).toHaveBeenCalledTimes(times);
  expect([place.curAddress, place.countryCode]).toEqual(known);
  expect(firstFault(placeChecks(place))?.message).toBe(fault && Strings[faults[fault]]);
});

test.each([null, '', 'null', '0'])('a latitude of %j is no point, and goes out again as it came', (Latitude) => {
  const record = { Latitude, Longitude: '58.5' };
  const notFound = withFound(placeOfSite(record), placeAt(latLng, NO_ADDRESS, ''));
  for (const place of [savedPlace(record), notFound]) expect(coordinatesOf(place, record)).toEqual(record);
});
