/*
 * Puts a table of controls on the server as routes under /sandbox/, so a new entry in the table is
 * all that a new route needs. A request is led to its own world, its body is parsed as JSON, and
 * the control's result is the reply.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';

import type { Fault } from './faults';
import { sendBack, takeFee, type SendBack } from './requests/officer';
import { resetWorldOf, timeIn, worldOf, type World } from './world';

/**
 * The body is never so that controls with different body types fit into one table.
 */
type Control = (world: World, body: never, request: FastifyRequest) => unknown;

/** What tests and people at the console can ask of the sandbox itself: GET reads, POST changes. */
const controls: Record<string, Control> = {
  'GET journal': (world) => world.journal,
  'GET messages': (world) => world.messages,
  'POST faults': (world, fault: Fault) => void world.faults.push(fault),
  'POST clock': (world, { now }: { now: string | number }) => {
    // Kept as a distance from the real time: one hour ahead is stored as 3600000.
    world.clockOffset = new Date(now).getTime() - Date.now();
    return { now: timeIn(world) };
  },
  'POST send-back': (world, body: SendBack) => sendBack(world.store, body),
  'POST pay-fee': (world, { requestNumber }: { requestNumber: string }) =>
    takeFee(world.store, requestNumber, timeIn(world)),
  'POST reset': (_world, _body, request) => resetWorldOf(request),
};

export async function addControls(app: FastifyInstance) {
  for (const [call, control] of Object.entries(controls)) {
    const [method, name] = call.split(' ');
    app.route({
      method,
      url: `/sandbox/${name}`,
      // A missing body counts as {}, and a control that returns nothing is answered with {}.
      handler: async (request) =>
        control(worldOf(request), JSON.parse(String(request.body || '{}')) as never, request) ?? {},
    });
  }
}
