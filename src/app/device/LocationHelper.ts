import { Platform } from 'react-native';

import { ApiClient, type Values } from '@/app/server/ApiClient';
import { UserManager } from '@/app/session/UserManager';
import { settings } from '@/app/settings';
import { latin } from '@/app/texts/latin';
import { fillIn, Strings } from '@/app/texts/Strings';
import { getDeviceId } from '@/platform/deviceId';
import { findCountryCode } from '@/platform/geocoder';
import { PositionRefused, readPosition } from '@/platform/geolocation';
import { defaultHost } from '@/platform/host';
import { logError } from '@/platform/log';

import type { LatLng } from './mapLocation';

/** Reported in place of an address when the position was refused. */
export const LOCATION_PERMISSION_ERROR = 'Location access denied';

export type PlacePrediction = { description: string; place_id: string };
export type PlaceDetails = {
  name: string;
  formatted_address: string;
  geometry: { location: { lat: number; lng: number } };
};
type GeocodingResult = {
  formatted_address: string;
  address_components: { short_name: string; types: string[] }[];
};

const service = `${settings.placesBase || defaultHost}/maps/api`;
const serviceKey = Platform.OS === 'android' ? settings.placesKeyAndroid : settings.placesKeyIos;
const TIME_LIMIT = 20_000;

let geocodingKey = '';

async function reverseGeocode({ latitude, longitude }: LatLng): Promise<GeocodingResult> {
  const limit = new AbortController();
  const timer = setTimeout(() => limit.abort(), TIME_LIMIT);
  try {
    const query = `latlng=${latitude},${longitude}&key=${encodeURIComponent(geocodingKey)}`;
    const reply = await fetch(`${service}/geocode/json?${query}`, { signal: limit.signal });
    const { results, status } = await reply.json();
    if (!results?.[0]) throw new Error(status);
    return results[0];
  } finally {
    clearTimeout(timer);
  }
}

async function askForCountry(point: LatLng) {
  const { address_components } = await reverseGeocode(point);
  return address_components.find(({ types }) => types.includes('country'))?.short_name ?? '';
}

/** What `read` makes of the reply, or `nothing` and the text that says why. */
async function askPlaces<T>(
  path: string,
  subject: Values,
  scope: Values,
  read: (reply: any) => [T, string],
  nothing: T,
): Promise<[result: T, errorText: string]> {
  let reply: unknown;
  try {
    const sessionToken = await getDeviceId();
    const language = UserManager.SELECTED_APP_LANG.toLowerCase().trim();
    const query = { key: serviceKey, ...subject, sessionToken, language, ...scope };
    reply = await new Promise((resolve, reject) =>
      ApiClient.getRequest(`${service}/place/${path}/json`, query, resolve, reject),
    );
  } catch (error) {
    return [nothing, (error as Error).message];
  }
  try {
    return read(reply);
  } catch (error) {
    logError('The places could not be read', error);
    return [nothing, Strings.err_msg_some_error_occurred];
  }
}

const nothingFound = (input: string) => fillIn(Strings.err_msg_no_search_results_for, { input: latin(input) });

/** Finds the device, addresses and places. Every answer, also a failure, comes through the callback. */
export const LocationHelper = {
  /** Gives the geocoder its key. Every field with a map calls it as it appears. */
  initGeocoder() {
    geocodingKey = serviceKey;
  },

  async getCurrentLocation(
    fallback: LatLng,
    callback: (latitude: number, longitude: number, address: string, countryCode: string) => void,
  ) {
    let position: LatLng;
    try {
      position = await readPosition({ timeout: 15_000, maximumAge: 10_000 });
    } catch (error) {
      const text = error instanceof PositionRefused ? LOCATION_PERMISSION_ERROR : Strings.address_not_available;
      callback(fallback.latitude, fallback.longitude, text, '');
      return;
    }
    const { latitude, longitude } = position;
    LocationHelper.getAddressFromLatLng(
      latitude,
      longitude,
      (address, countryCode) => callback(latitude, longitude, address, countryCode),
      () => callback(latitude, longitude, Strings.address_not_available, ''),
    );
  },

  getAddressFromLatLng(
    latitude: number,
    longitude: number,
    onSuccess: (address: string, countryCode: string) => void,
    onError: (error: unknown) => void,
  ) {
    setTimeout(async () => {
      let address: string;
      try {
        address = (await reverseGeocode({ latitude, longitude })).formatted_address;
      } catch (error) {
        logError('The address could not be found', error);
        onError(error);
        return;
      }
      LocationHelper.getCountryFromLatLng(latitude, longitude, (countryCode) => onSuccess(address, countryCode));
    }, 1000);
  },

  /** The code is empty when nobody knows the country. */
  getCountryFromLatLng(latitude: number, longitude: number, callback: (countryCode: string) => void) {
    setTimeout(async () => {
      const point = { latitude, longitude };
      const countryCode = await findCountryCode(point, () => askForCountry(point)).catch((error) =>
        logError('The country could not be found', error),
      );
      callback(countryCode ?? '');
    }, 10);
  },

  async apiCallFetchPlaceResults(query: string, callback: (predictions: PlacePrediction[], errorText: string) => void) {
    const input = query.trim();
    const answer = await askPlaces<PlacePrediction[]>(
      'autocomplete',
      { input },
      { components: 'country:om', fields: 'description,place_id,geometry' },
      ({ status, predictions }) => {
        if (status !== 'OK' && status !== 'ZERO_RESULTS') return [[], status || Strings.err_msg_some_error_occurred];
        return Array.isArray(predictions) && predictions.length ? [predictions, ''] : [[], nothingFound(input)];
      },
      [],
    );
    callback(...answer);
  },

  async apiCallFetchPlaceDetails(
    placeId: string,
    callback: (result: Partial<PlaceDetails>, errorText: string) => void,
  ) {
    const answer = await askPlaces<Partial<PlaceDetails>>(
      'details',
      { place_id: placeId.trim() },
      { fields: 'name,formatted_address,geometry,place_id' },
      ({ status, result }) => (status === 'OK' ? [result, ''] : [{}, Strings.err_msg_some_error_occurred]),
      {},
    );
    callback(...answer);
  },
};
