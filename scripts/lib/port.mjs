import { once } from 'node:events';
import { createServer } from 'node:net';

/** The port that the app is served at: PORT, or else 8080. A taken one ends the script. */
export async function findPort() {
  const port = Number(process.env.PORT || 8080);
  try {
    const server = createServer().listen(port, 'localhost');
    await once(server, 'listening');
    await once(server.close(), 'close');
    return port;
  } catch (error) {
    const isTaken = error.code === 'EADDRINUSE';
    console.error(isTaken ? `Port ${port} is in use. Choose another one, as in PORT=8081.` : error.message);
    process.exit(1);
  }
}
