import type { FastifyReply, FastifyRequest } from 'fastify';

/** The last one is this machine as an Android emulator sees it. */
const ownNames = ['localhost', '127.0.0.1', '[::1]', '10.0.2.2'];

const isOwn = (address: string) => URL.canParse(address) && ownNames.includes(new URL(address).hostname);

/** Turns away the pages of other sites, which an open browser would carry here. A build on another port may call. */
export async function admitOwnMachine({ host, headers, method, url }: FastifyRequest, reply: FastifyReply) {
  // A phone's web view posts to the payment page from nowhere.
  const origin = headers.origin === 'null' && url.startsWith('/Payments/') ? undefined : headers.origin;
  if (!isOwn(`http://${host}`) || (origin !== undefined && !isOwn(origin)))
    return reply.code(403).send('The sandbox serves this machine only.');

  reply.header('vary', 'origin');
  if (origin) reply.header('access-control-allow-origin', origin);
  if (method !== 'OPTIONS') return;
  reply.header('access-control-allow-headers', headers['access-control-request-headers'] ?? '*');
  return reply.code(204).send();
}
