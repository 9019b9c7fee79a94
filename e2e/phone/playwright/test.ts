/*
 * Runs tests written in Playwright's manner under jest, on the simulated phone. While a file
 * loads, `test` and `describe` register with jest, and options, tags and `beforeEach` steps gather
 * in a stack of scopes. When a test's turn comes, `play` resets the phone, makes the fixtures,
 * runs the steps and the body on their values, lets the fixtures finish and only then ends the
 * app. Errors and complaints are collected on the way and thrown as one error at the end.
 */
import { EventEmitter, once } from 'node:events';

import { textOf } from '../accessibility';
import { endApp } from '../app';
import { startClock } from '../clock';
import { takeComplaints } from '../complaints';
import { extraHeaders, SANDBOX } from '../http';
import { resizeWindow } from '../layout';
import { wipeDisk } from '../native/files';
import { phone, resetPhone } from '../phone';
import { rootView, shownModals } from '../views';
import { context, newPage, request } from './page';
import { routing } from './routing';

type Values = Record<string, any>;
type Body = (values: Values) => unknown;
type Details = { tag?: string | string[] };

/** What a file, or a `describe` in it, says of its tests. */
type Scope = { options: Values; before: Body[]; tags: string[] };
/**
 * The bottom scope is the file's own and is not popped, so `use` and `beforeEach` find a scope
 * outside of a `describe` too.
 */
const scopes: Scope[] = [{ options: {}, before: [], tags: [] }];

const tagsIn = (details: unknown) => [(details as Details | undefined)?.tag ?? []].flat();
const isForAnother = (tag: string) =>
  tag === '@back' ? phone.os === 'ios' : ['@browser', '@android', '@ios'].includes(tag) && tag !== `@${phone.os}`;

/** Tells the fixtures of a test of its `end`. */
const tests = new EventEmitter().setMaxListeners(0);

/** Every fixture is made for every test, in the order in which they are declared, and goes on when the test ends. */
async function makeFixtures(fixtures: Values, options: Values, endings: Promise<unknown>[]) {
  const values: Values = { page: newPage(), context, request, baseURL: SANDBOX, ...options };
  const worker = { parallelIndex: process.env.JEST_WORKER_ID };
  for (const [name, declared] of Object.entries(fixtures)) {
    // An option of the same name takes the fixture's place, and the fixture's function is not run.
    if (name in options) continue;
    const [fixture] = [declared].flat();
    if (typeof fixture !== 'function') values[name] = fixture;
    else {
      // Goes on as soon as the fixture calls `provide`, whose promise then holds the fixture at
      // that point until `end`. If it fails before that, `fail` stops the making of fixtures. If
      // it fails later, `fail` has no effect and `play` finds the error in `endings`.
      await new Promise<void>((made, fail) => {
        const provide = (value: unknown) => {
          values[name] = value;
          made();
          return once(tests, 'end');
        };
        const ending: Promise<unknown> = fixture(values, provide, worker);
        ending.catch(fail);
        endings.push(ending);
      });
    }
    Object.assign(extraHeaders, values.extraHTTPHeaders);
  }
  return values;
}

const onScreen = () =>
  [rootView(), ...shownModals()].map((view) => textOf(view, '|').replace(/\|+/g, ' | ').slice(-700));

async function play(fixtures: Values, around: Scope[], body: Body) {
  // Scopes run from the outside inwards, so the options of an inner `describe` win.
  const options = Object.assign({}, ...around.map((scope) => scope.options));
  resetPhone();
  resizeWindow();
  wipeDisk();
  await routing.unrouteAll();
  phone.position = options.geolocation;
  const stopClock = startClock();
  const endings: Promise<unknown>[] = [];
  const failures: Error[] = [];
  try {
    const values = await makeFixtures(fixtures, options, endings);
    for (const step of [...around.flatMap((scope) => scope.before), body]) await step(values);
  } catch (error) {
    failures.push(error as Error);
  }
  // Sent after a failure too, for the fixtures that are made wait for it and the loop below waits
  // for them. An error from the making of a fixture comes up again in `endings`, and is counted
  // once.
  tests.emit('end');
  for (const ending of endings) await ending.catch((error) => failures.includes(error) || failures.push(error));
  // Screen and complaints are read before the app ends, so that the report shows what the test
  // left. The later `takeComplaints` drops its result, so the shutdown adds nothing to this test.
  const screen = onScreen();
  const { complaints, log } = takeComplaints();
  await endApp();
  await stopClock();
  takeComplaints();
  if (!failures.length && !complaints.length) return;

  const report = [
    ...complaints.map((one) => `✗ ${one}`),
    ...failures.map(({ message }) => message),
    `On the screen: ${screen.join('\nOver it: ')}`,
  ];
  const message = [...report, process.env.PHONE_LOG && log.join('\n')].filter(Boolean).join('\n\n');
  // Only stack lines outside of this folder are kept, so that the error points to the test.
  const isPlace = (line: string) => /^\s+at /.test(line) && !/e2e.phone/.test(line);
  const places = failures[0]?.stack?.split('\n').filter(isPlace) ?? [];
  throw Object.assign(new Error(message), { stack: [`Error: ${message}`, ...places].join('\n') });
}

function testWith(fixtures: Values) {
  function test(title: string, ...rest: [Body] | [Details, Body]) {
    // The array is copied now, because the scopes are popped before jest runs the test. The scope
    // objects are shared, so a `use` or `beforeEach` further down in the same `describe` still
    // counts, whereas tags are read at once.
    const around = [...scopes];
    const tags = [...around.flatMap((scope) => scope.tags), ...tagsIn(rest[0])];
    (tags.some(isForAnother) ? it.skip : it)(title, () => play(fixtures, around, rest.at(-1) as Body));
  }

  function group(...parts: [() => void] | [string, () => void] | [string, Details, () => void]) {
    describe(parts.length > 1 ? parts[0] : '', () => {
      // With only a title and a function, `parts[1]` is the function, which has no `tag` and so
      // gives an empty list.
      scopes.push({ options: {}, before: [], tags: tagsIn(parts[1]) });
      (parts.at(-1) as () => void)();
      scopes.pop();
    });
  }

  return Object.assign(test, {
    describe: group,
    // A fixture declared again replaces the earlier one but keeps its place in the order of
    // making.
    extend: (more: Values) => testWith({ ...fixtures, ...more }),
    use: (options: Values) => Object.assign(scopes.at(-1)!.options, options),
    beforeEach: (step: Body) => scopes.at(-1)!.before.push(step),
    step: (_title: string, step: () => unknown) => step(),
    // The phone's clock knows no slow machine.
    slow() {},
    setTimeout() {},
  });
}

export const test = testWith({});
