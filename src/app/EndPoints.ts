import { defaultHost } from '../platform/host';
import { settings } from './settings';
import { endpoints, type Operation } from './tables/endpoints';

const base = settings.apiBase || defaultHost;

export const EndPoints = Object.fromEntries(
  Object.entries(endpoints).map(([key, [path]]) => [key, base + path]),
) as Record<Operation, string>;
