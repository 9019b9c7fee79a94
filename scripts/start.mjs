import { buildForBrowser } from './lib/build.mjs';
import { installPackages } from './lib/install.mjs';

const port = Number(process.env.PORT || 8080);

process.on('SIGINT', () => process.exit());
process.on('SIGTERM', () => process.exit());

installPackages();
const appFolder = buildForBrowser();

const { createSandbox, newcomer, PASSWORD, seedUsers } = await import('./lib/sandbox.mjs');
const sandbox = await createSandbox({ appFolder });
try {
  await sandbox.listen({ port, host: 'localhost' });
} catch (error) {
  const isTaken = error.code === 'EADDRINUSE';
  console.error(isTaken ? `Port ${port} is in use. Choose another one: PORT=8081 npm start` : error.message);
  process.exit(1);
}

console.log(`
eTarv is running at http://localhost:${port}

These customers can sign in, with the password ${PASSWORD}:
${seedUsers()
  .map(({ about, profile }) => `  ${profile.MobileNumber.slice(3)} or ${profile.EmailID.padEnd(24)}  ${about}`)
  .join('\n')}

Somebody new can register with the national ID ${newcomer.NationalId}, whose card expires on ${newcomer.ExpiryDate}.
One-time passwords arrive at http://localhost:${port}/sandbox/messages

Ctrl-C ends it.`);
