import type { FastifyInstance } from 'fastify';

import { customersIn } from './erp/customers';
import { worldOf } from './world';

/** The documents that customers sent with their requests, or have on file in the ERP. */
export async function documents(app: FastifyInstance) {
  app.get<{ Params: { token: string } }>('/documents/:token', (request, reply) => {
    const { store } = worldOf(request);
    const files = [...store.requests, ...customersIn(store)].flatMap((one) => Object.values(one.documents).flat());
    const file = files.find(({ Token }) => Token === request.params.token);
    return file ? reply.type(file.type).send(file.content) : reply.code(404).send();
  });
}
