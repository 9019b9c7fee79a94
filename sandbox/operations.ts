/*
 * Serves the endpoint table as POST routes, one to each path, and turns what the areas and
 * services answer into HTTP replies. Routes are collected once, on registration, so a conflict
 * between tables shows at the start. Each request is entered in its world's journal, read and
 * matched with a fault; unless that replaces the answer, the token is checked and the answer runs.
 * A Refusal thrown by an answer becomes an ordinary reply.
 */
import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import { setTimeout as wait } from 'node:timers/promises';

import { endpoints, type Operation } from '@/app/tables/endpoints';

import { NOT_OK, refuse, Refusal, TOKEN_EXPIRED, type Answer, type Answers, type Call, type Reply } from './answers';
import * as areas from './areas';
import { standIn, takeFault } from './faults';
import { readParts, type Entry, type ReceivedFile } from './journal';
import { services } from './requests/catalogue';
import { timeIn, worldOf, type World } from './world';

const tables: Answers[] = [...Object.values(areas), ...services.map(({ answers = {} }) => answers)];

type Route = { operations: Operation[]; needsToken: boolean; answer?: Answer };

const pathOf = (operation: Operation) => endpoints[operation][0].replace('?', '');

/** One route for each path of the endpoint table, with the answer that some area or service has for it. */
function collectRoutes() {
  const routes = new Map<string, Route>();
  for (const operation of Object.keys(endpoints) as Operation[]) {
    const route = routes.get(pathOf(operation)) ?? { operations: [], needsToken: false };
    // Several operations may share a path; their route lists them all but can hold just one
    // answer.
    routes.set(pathOf(operation), { ...route, operations: [...route.operations, operation] });
  }
  for (const [operation, answer] of tables.flatMap(
    (table) => Object.entries(table) as [Operation, Answers[keyof Answers]][],
  )) {
    const route = routes.get(pathOf(operation))!;
    if (route.answer) throw new Error(`${pathOf(operation)} is answered twice.`);
    // An answer wrapped as `open` needs no token, whatever the endpoint table asks for.
    const isOpen = typeof answer === 'object';
    route.answer = (isOpen ? answer.open : answer) as Answer;
    route.needsToken = !isOpen && /token/i.test(endpoints[operation][1]);
  }
  return routes;
}

/** The utility's own operations. */
export async function operations(app: FastifyInstance) {
  for (const [path, route] of collectRoutes()) {
    app.post(path, (request, reply) => handle(route, request, reply));
  }
}

async function handle(route: Route, request: FastifyRequest, reply: FastifyReply) {
  const world = worldOf(request);
  const entry: Entry = {
    operation: route.operations,
    method: request.method,
    path: request.url,
    authorization: request.headers.authorization,
    parts: [],
  };
  // Entered before the body is read and filled in afterwards, so that a request that fails midway
  // is in the journal too.
  world.journal.push(entry);
  const files = await readParts(request, entry.parts);
  // Android can't send such a body, so no browser shall get away with it.
  if (request.isMultipart() && !entry.parts.length) return reply.code(400).send('A multipart body needs a part.');

  const fault = takeFault(world.faults, route.operations);
  const answered =
    (fault && standIn(fault)) ?? answer(route, world, entry, files, `${request.protocol}://${request.host}`);
  if (fault?.delayMs) await delay(fault.delayMs, reply);
  if (fault?.drop || fault?.loseReply) return breakOff(reply);
  if (fault?.httpStatus) reply.code(fault.httpStatus);
  if (typeof answered === 'string') return reply.type('text/html').send(answered);
  // This is the code within the body; a page of HTML leaves it unset.
  entry.statusCode = answered.StatusCode;
  return answered;
}

/** A caller with a clock of its own asks to be told of a delay, and waits by itself. */
async function delay(time: number, reply: FastifyReply) {
  // Set on the raw response, since breakOff bypasses the headers that Fastify keeps. The wait
  // below does not keep the process running.
  if (reply.request.headers['x-sandbox-delay'] === 'tell') reply.raw.setHeader('x-sandbox-delay', time);
  else await wait(time, undefined, { ref: false });
}

/** In mid-reply: a browser sends a request again by itself when its connection ends before one. */
function breakOff(reply: FastifyReply) {
  reply.hijack();
  // One byte is announced and none is sent, so the client gets headers and then a broken body.
  reply.raw.writeHead(200, { 'content-length': 1 }).flushHeaders();
  reply.raw.socket?.end();
}

function answer(route: Route, world: World, entry: Entry, files: ReceivedFile[], address: string): Reply {
  // A guest's header arrives without the blank behind its one word.
  const token = entry.authorization?.replace(/^Bearer\b/, '').trim();
  const user = token ? world.store.users.find((one) => one.token === token) : undefined;
  // A guest without a token passes where none is needed, but a token that belongs to nobody is
  // refused even on open routes.
  if (!user && (route.needsToken || token)) return refuse(TOKEN_EXPIRED, 'The session has expired.');
  if (!route.answer) return refuse(NOT_OK, `The sandbox does not answer ${route.operations.join(', ')} yet.`);
  try {
    return route.answer({
      ...readFields(entry.parts),
      files,
      user,
      store: world.store,
      now: timeIn(world),
      address,
      notify: (to, text, code) => world.messages.push({ to, text, code }),
    });
  } catch (error) {
    if (error instanceof Refusal) return error.reply;
    throw error;
  }
}

function readFields(parts: Entry['parts']): Pick<Call, 'fields' | 'plain'> {
  const fields: Call['fields'] = {};
  const plain: Call['plain'] = {};
  for (const part of parts) {
    if (!('value' in part)) continue;
    fields[part.name] = part.value;
    // The getter puts off the refusal until an answer reads the field, so a value that can't be
    // deciphered matters only where it is used. If a name comes twice the later part wins, which
    // `configurable` makes possible.
    Object.defineProperty(plain, part.name, {
      enumerable: true,
      configurable: true,
      get() {
        if (part.plain === undefined) throw new Refusal(refuse(NOT_OK, `${part.name} does not decipher.`));
        return part.plain;
      },
    });
  }
  return { fields, plain };
}
