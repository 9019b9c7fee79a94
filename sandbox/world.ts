import type { FastifyRequest } from 'fastify';

import type { Fault } from './faults';
import type { Entry } from './journal';
import { seedStore } from './store';

export type Message = { to: string; text: string; code?: string };

const createWorld = () => ({
  store: seedStore(),
  journal: [] as Entry[],
  messages: [] as Message[],
  faults: [] as Fault[],
  /** Milliseconds by which its clock is ahead of the real one. */
  clockOffset: 0,
});

export type World = ReturnType<typeof createWorld>;

export const timeIn = (world: World) => new Date(Date.now() + world.clockOffset);

const worlds = new Map<string, World>();

// People share one world. Browser tests name their own, so that they can run side by side.
const nameOf = (request: FastifyRequest) => String(request.headers['x-sandbox-world'] ?? '');

export function worldOf(request: FastifyRequest): World {
  const name = nameOf(request);
  const world = worlds.get(name) ?? createWorld();
  worlds.set(name, world);
  return world;
}

/** The next request finds a new world; one still under way ends in the old one. */
export const resetWorldOf = (request: FastifyRequest) => void worlds.delete(nameOf(request));
