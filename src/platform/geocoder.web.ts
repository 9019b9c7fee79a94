import type { LatLng } from './geolocation';

export const findCountryCode = (_point: LatLng, askService: () => Promise<string>): Promise<string> => askService();
