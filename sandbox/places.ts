/*
 * Stands in for a maps service, answering place searches, place details, reverse geocoding and map
 * tiles from local data. Each JSON path is tied to a function that takes the query and returns a
 * body with a status, and the key is checked before that function runs. A search hands out place
 * IDs that the details path then looks up. Nothing is kept between calls.
 */
import type { FastifyInstance } from 'fastify';

import { countryAt } from './maps/countries';
import { countryNames, gazetteer, nearestPlace, type Language, type Place } from './maps/gazetteer';
import { drawTile } from './maps/tiles';

type Query = Partial<Record<'key' | 'input' | 'place_id' | 'latlng' | 'language', string>>;

/**
 * Anything but exactly "ar" means English, a missing language included.
 */
const languageOf = (query: Query): Language => (query.language === 'ar' ? 'ar' : 'en');

const separator = { en: ', ', ar: '، ' };
const join = (language: Language, ...parts: string[]) => parts.join(separator[language]);

const describe = ({ name, area }: Place, language: Language) =>
  join(language, name[language], area[language], countryNames.OM[language]);

// Arabic is typed with and without its marks and hamzas.
const simplify = (text: string) =>
  text
    .toLowerCase()
    .replace(/[\u064b-\u0652]/g, '')
    .replace(/[أإآ]/g, 'ا')
    .replace(/ة/g, 'ه')
    .trim();

function findPlaces(query: Query) {
  const language = languageOf(query);
  const input = simplify(query.input ?? '');
  if (!input) return { status: 'INVALID_REQUEST', predictions: [] };
  // Names in both languages are searched, so Arabic input finds a place even when the answer is to
  // be in English. Both sides go through simplify, or spelling variants would not meet.
  const found = gazetteer.filter(({ name }) => Object.values(name).some((text) => simplify(text).includes(input)));
  // The first five in the gazetteer's own order; there is no ranking.
  const predictions = found
    .slice(0, 5)
    .map((place) => ({ description: describe(place, language), place_id: place.id }));
  return { status: found.length ? 'OK' : 'ZERO_RESULTS', predictions };
}

function describePlace(query: Query) {
  const language = languageOf(query);
  const place = gazetteer.find(({ id }) => id === query.place_id);
  if (!place) return { status: 'NOT_FOUND' };
  const { id, name, area, latitude, longitude } = place;
  const result = {
    place_id: id,
    name: name[language],
    formatted_address: join(language, area[language], countryNames.OM[language]),
    geometry: { location: { lat: latitude, lng: longitude } },
  };
  return { status: 'OK', result };
}

function addressAt(query: Query) {
  const language = languageOf(query);
  // Without latlng, or without its comma, longitude is undefined, which is not finite, so the
  // request counts as invalid.
  const [latitude, longitude] = (query.latlng ?? '').split(',').map(Number);
  if (!Number.isFinite(latitude) || !Number.isFinite(longitude)) return { status: 'INVALID_REQUEST', results: [] };
  const code = countryAt(latitude, longitude);
  // A country that has no entry in countryNames is treated like open sea, since the answer could
  // not name it.
  if (!code || !(code in countryNames)) return { status: 'ZERO_RESULTS', results: [] };

  const country = countryNames[code][language];
  // Makes up a way number that is the same each time for the same spot, in cells of 1/2000 of a
  // degree. At 23.5, 58.5 it is 47000 * 31 + 117000 * 17 = 3446000, which leaves 8000 after
  // division by 9000, so Way 9000. A sum that isn't negative gives 1000 to 9999.
  const way = 1000 + ((Math.floor(latitude * 2000) * 31 + Math.floor(longitude * 2000) * 17) % 9000);
  const wayName = { en: `Way ${way}`, ar: `سكة ${way}` }[language];
  const place = nearestPlace(latitude, longitude);
  const result = {
    formatted_address:
      code === 'OM' ? join(language, wayName, describe(place, language)) : join(language, wayName, country),
    address_components: [{ long_name: country, short_name: code, types: ['country', 'political'] }],
    geometry: { location: { lat: latitude, lng: longitude } },
  };
  return { status: 'OK', results: [result] };
}

const services = {
  '/maps/api/place/autocomplete/json': findPlaces,
  '/maps/api/place/details/json': describePlace,
  '/maps/api/geocode/json': addressAt,
};

/** The maps provider: searches, addresses and the tiles of the browser's map. */
export async function places(app: FastifyInstance) {
  // A key must be exactly 39 letters, digits, underscores or hyphens; otherwise the answer is
  // REQUEST_DENIED and the query is not looked at.
  for (const [path, answer] of Object.entries(services)) {
    app.get<{ Querystring: Query }>(path, async ({ query }) =>
      /^[\w-]{39}$/.test(query.key ?? '') ? answer(query) : { status: 'REQUEST_DENIED' },
    );
  }

  app.get<{ Params: { z: string; x: string; y: string }; Querystring: { type?: string } }>(
    '/tiles/:z/:x/:y.svg',
    async ({ params: { z, x, y }, query }, reply) => {
      // Browsers may keep a tile for a day, 86400 seconds, so a changed drawing can take that long
      // to show.
      reply.header('content-type', 'image/svg+xml').header('cache-control', 'public, max-age=86400');
      return drawTile(Number(z), Number(x), Number(y), query.type === 'satellite' ? 'satellite' : 'standard');
    },
  );
}
