import { noSite } from '@/requests/common/fields/site';
import { emptyRequest } from '@/requests/common/wizard';

import type { Entries } from './entries';
import { processData } from './processData';

const sources = ['Network', 'Tanker', 'Well'].map((DisplayName, i) => ({ Code: 801 + i, DisplayName }));

test.each([
  [0, ''],
  [1, '801###Network;;;'],
  [3, '801###Network;;;802###Tanker;;;803###Well'],
])('%i water sources go as "%s"', (count, text) => {
  const request = { ...emptyRequest<Entries>(), entries: { waterSources: sources.slice(0, count) } };
  expect(processData(request).WaterSource).toBe(text);
});

test('saved co-ordinates that are none go out as they came, not as the first view of the map', () => {
  const saved = { Latitude: '', Longitude: null };
  expect(processData({ ...emptyRequest<Entries>(), saved, entries: { site: noSite } })).toMatchObject(saved);
});
