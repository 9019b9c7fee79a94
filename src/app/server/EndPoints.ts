import { settings } from '@/app/settings';
import { endpoints, type Operation } from '@/app/tables/endpoints';
import { defaultHost } from '@/platform/host';

export const serverBase = settings.apiBase || defaultHost;
export const siteBase = settings.siteBase || defaultHost;

export const isOnSite = (address: string) => `${address}/`.startsWith(`${siteBase}/`);

export const EndPoints = Object.fromEntries(
  Object.entries(endpoints).map(([key, [path]]) => [key, serverBase + path]),
) as Record<Operation, string>;
