import * as all from '../services';
import type { Service } from './Service';

export const services: Service[] = Object.values(all);

/** One without a file of its own goes by its code and does everything the usual way. */
export const serviceOf = (code: string): Service =>
  services.find((one) => one.code === code) ?? { code, name: { EN: code, AR: code } };
