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

/** What the app catches and only logs, though its cause is the engine's or the code's and not a reply's. */
const MISSING = /ReferenceError|is not a (function|constructor)|No code for/;

const OF_LIBRARIES =
  /^InteractionManager has been deprecated|^Found screens with the same name|^Non-serializable values/;

export function watchConsole(onLine: (line: string) => void) {
  console.error = console.warn = (...parts) => {
    const line = format(...parts);
    if (!OF_LIBRARIES.test(line)) complain(line);
  };
  const print = console.log;
  console.log = (...parts) => {
    // A test's own lines are printed.
    if (new Error().stack?.split('\n')[2].includes('.spec.ts')) return print(...parts);
    const line = format(...parts);
    onLine(line);
    log.push(line.slice(0, 600));
    if (MISSING.test(line)) complain(line);
  };
}
