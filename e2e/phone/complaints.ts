import { format } from 'node:util';

const complaints = new Set<string>();
let log: string[] = [];

/** A phone would refuse this, crash on it or show it wrong. The test goes on, and fails at its end. */
export const complain = (what: string) =>
  void complaints.add(
    what
      .split('\n')
      .slice(0, 5)
      .join('\n')
      .replace(/^ +at /gm, '  in '),
  );

/** What went wrong since the last call, and the end of the app's log. */
export function takeComplaints() {
  const taken = { complaints: [...complaints], log: log.slice(-12) };
  complaints.clear();
  log = [];
  return taken;
}

const OF_LIBRARIES =
  /^InteractionManager has been deprecated|^Found screens with the same name|^Non-serializable values/;

/** A warning is a complaint. Of all else `tell` learns, as a browser's page tells of its console. */
export function watchConsole(tell: (type: 'log' | 'error', line: string) => void) {
  console.warn = (...parts) => {
    const line = format(...parts);
    if (!OF_LIBRARIES.test(line)) complain(line);
  };
  for (const type of ['log', 'error'] as const) {
    const print = console[type];
    console[type] = (...parts) => {
      // A test's own lines are printed.
      if (new Error().stack?.split('\n')[2].includes('.spec.ts')) return print(...parts);
      const line = format(...parts);
      log.push(line.slice(0, 600));
      tell(type, line);
    };
  }
}
