import { require as load } from 'tsx/cjs/api';

export const { createSandbox } = load('../../sandbox/server.ts', import.meta.url);
export const { newcomer, PASSWORD, seedUsers } = load('../../sandbox/seed/users.ts', import.meta.url);
export const { allRoutes } = load('../../src/app/tables/routes.ts', import.meta.url);
