import multipart from '@fastify/multipart';
import serveFiles from '@fastify/static';
import fastify from 'fastify';

import { NOT_OK } from './answers';
import { addControls } from './controls';
import { documents } from './documents';
import { manuals } from './manuals';
import { operations } from './operations';
import { admitOwnMachine } from './ownMachine';
import { bank } from './payments/page';
import { places } from './places';
import { site } from './site';

const LARGEST_UPLOAD = 100 * 1024 * 1024;

/** The browser build and the utility's back end, from one address. */
export async function createSandbox({ appFolder }: { appFolder?: string } = {}) {
  const app = fastify({ bodyLimit: LARGEST_UPLOAD, forceCloseConnections: true });

  app.addHook('onRequest', admitOwnMachine);

  app.removeAllContentTypeParsers();
  app.addContentTypeParser(/^(application|text)\//, { parseAs: 'string' }, (_request, body, done) => done(null, body));
  app.register(multipart, { limits: { fileSize: LARGEST_UPLOAD, fieldSize: LARGEST_UPLOAD } });

  app.setErrorHandler((error: Error, request, reply) => {
    console.error(`${request.method} ${request.url.split('?')[0]}`, error);
    return reply.code(500).send({ StatusCode: NOT_OK, Data: error.message });
  });

  app.register(addControls);
  app.register(operations);
  app.register(bank);
  app.register(places);
  app.register(documents);
  app.register(manuals);
  app.register(site);
  if (appFolder) app.register(serveFiles, { root: appFolder, preCompressed: true });
  return app;
}
