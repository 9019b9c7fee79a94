import { defaultHost } from '../platform/host';
import { settings } from './settings';
import { endpoints, type Operation } from './tables/endpoints';

export const serverBase = settings.apiBase || defaultHost;
export const siteBase = settings.siteBase || defaultHost;

export const isOnSite = (address: string) => `${address}/`.startsWith(`${siteBase}/`);

export const EndPoints = Object.fromEntries(
  Object.entries(endpoints).map(([key, [path]]) => [key, serverBase + path]),
) as Record<Operation, string>;
