import { request, type IncomingHttpHeaders } from 'node:http';

import { outsideTime } from './clock';

export type Request = { method?: string; url: string; headers?: Record<string, string>; body?: Buffer | string };
export type Reply = { url: string; status: number; headers: IncomingHttpHeaders; body: Buffer; isComplete: boolean };

export const SANDBOX = process.env.PHONE_SANDBOX!;

/** Go with every request of a test: they name its own sandbox. */
export const extraHeaders: Record<string, string> = {};

/** One exchange with the sandbox. It takes none of the phone's time, and the sandbox leaves its delays to the phone. */
export function exchange({ method = 'GET', url, headers, body }: Request) {
  const address = new URL(url, SANDBOX);
  return outsideTime(
    new Promise<Reply>((resolve, reject) => {
      if (address.origin !== SANDBOX) throw new Error(`Only the sandbox can be reached, not ${url}`);
      const length = body === undefined ? {} : { 'content-length': Buffer.byteLength(body) };
      const all = { ...headers, ...extraHeaders, ...length, 'x-sandbox-delay': 'tell' };
      const sent = request(address.href, { method, headers: all, agent: false }, (reply) => {
        const chunks: Buffer[] = [];
        const head = { url: address.href, status: reply.statusCode!, headers: reply.headers };
        reply.on('data', (chunk) => chunks.push(chunk));
        reply.on('error', () => {});
        reply.on('close', () => resolve({ ...head, body: Buffer.concat(chunks), isComplete: reply.complete }));
      });
      sent.on('error', reject).end(body);
    }),
  );
}

/** A reply as tests read it. */
export const readable = ({ url, status, body }: Reply) => ({
  url: () => url,
  status: () => status,
  ok: () => status < 300,
  body: async () => body,
  text: async () => body.toString(),
  json: async () => JSON.parse(body.toString()),
});
