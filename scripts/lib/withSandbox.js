/** Serves the sandbox and Expo's development server from one address: what the first doesn't know, the second does. */
function withSandbox(expo) {
  const ready = import('./sandbox.mjs').then(async ({ createSandbox }) => {
    const sandbox = await createSandbox();
    sandbox.addHook('onRequest', ({ raw, is404 }, reply, done) => {
      if (!is404) return done();
      reply.hijack();
      raw.goOn();
    });
    await sandbox.ready();
    return sandbox;
  });

  return async (request, response, next) => {
    request.goOn = () => expo(request, response, next);
    (await ready).routing(request, response);
  };
}

module.exports = { withSandbox };
