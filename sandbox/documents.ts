import type { FastifyInstance } from 'fastify';

import { worldOf } from './world';

/** The documents that customers sent with their requests. */
export async function documents(app: FastifyInstance) {
  app.get<{ Params: { token: string } }>('/documents/:token', (request, reply) => {
    const files = worldOf(request).store.requests.flatMap((one) => Object.values(one.documents).flat());
    const file = files.find(({ Token }) => Token === request.params.token);
    return file ? reply.type(file.type).send(file.content) : reply.code(404).send();
  });
}
