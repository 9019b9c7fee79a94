/*
 * Installs the packages, builds the app for the browser and serves it with the sandbox on a local
 * port until the process is stopped.
 */
import { buildForBrowser } from './lib/build.mjs';
import { installPackages } from './lib/install.mjs';
import { findPort } from './lib/port.mjs';

process.on('SIGINT', () => process.exit());
process.on('SIGTERM', () => process.exit());

const port = await findPort();
installPackages();
const appFolder = buildForBrowser();

/**
 * Imported only now, because static imports load before the first line runs, when the packages
 * that these modules need may not be installed yet.
 */
const { createSandbox } = await import('./lib/sandbox.mjs');
const { greet } = await import('./lib/greet.mjs');
const sandbox = await createSandbox({ appFolder });
await sandbox.listen({ port, host: 'localhost' });
greet(`http://localhost:${port}`);
