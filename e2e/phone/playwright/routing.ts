// `page.route`: a test answers a request in place of the sandbox.
import { exchange, type Reply, type Request } from '../http';
import { orBrowserOnly } from './browserOnly';
import { fitsAddress, type Wanted } from './matching';

type Answer = { status?: number; json?: unknown; body?: string; contentType?: string; response?: Reply };
type Detour = { address: Wanted; handle: (route: object) => unknown; times: number };

let detours: Detour[] = [];

export const routing = {
  async route(address: Wanted, handle: Detour['handle'], { times = Infinity } = {}) {
    // The newest detour goes to the front, so `detourFor` finds it before an older one that fits
    // the same request.
    detours.unshift({ address, handle, times });
  },
  async unroute(address: Wanted) {
    // Addresses are compared as text, so an equal one need not be the same object, and each detour
    // with that text goes.
    detours = detours.filter((detour) => String(detour.address) !== String(address));
  },
  async unrouteAll() {
    detours = [];
  },
};

export function detourFor(request: Request, asTestsSeeIt: object): Promise<Reply> | undefined {
  // A detour whose `times` has run down to 0 stays in the list but is passed over, and the request
  // falls to an older match or to none.
  const detour = detours.find(({ address, times }) => times > 0 && fitsAddress(request.url, address));
  if (!detour) return undefined;
  detour.times--;
  // The request waits until the handler calls `abort`, `continue` or `fulfill`. `fetch` only gives
  // the handler the reply, to be changed and passed on.
  return new Promise((resolve, reject) => {
    const route = {
      request: () => orBrowserOnly('request', asTestsSeeIt),
      abort: async () => reject(new TypeError('Network request failed')),
      continue: async () => resolve(exchange(request)),
      fetch: () => exchange(request),
      async fulfill({ response, status = 200, json, body = JSON.stringify(json) ?? '', contentType }: Answer) {
        if (response) return resolve(response);
        const headers = { 'content-type': contentType ?? 'application/json' };
        resolve({ url: request.url, status, headers, body: Buffer.from(body), isComplete: true });
      },
    };
    detour.handle(orBrowserOnly('route', route));
  });
}
