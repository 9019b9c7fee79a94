// The phone's clock is its own. It moves frame by frame while a test waits, and stands still while the app or the
// sandbox is at work. So no wait costs real time, and a busy machine changes no outcome.
import { EventEmitter } from 'node:events';
import { setImmediate as nextTurn, setTimeout as realPause } from 'node:timers/promises';

import { complain } from './complaints';
import { react } from './engine';

export const FRAME = 20;

/** How long a test waits for anything. */
export const PATIENCE = 15_000;

/** Tells of each `frame`, once React has drawn it. */
export const display = new EventEmitter();

const work = new Set<Promise<unknown>>();
let sleepers: { until: number; wake: () => void }[] = [];
let elapsed = 0;
let commits = 0;
react.on('commit', () => commits++);

/** Stops the clock until something outside the app is done. */
export function outsideTime<Result>(job: Promise<Result>): Promise<Result> {
  const done: Promise<unknown> = job.catch(() => {}).then(() => work.delete(done));
  work.add(done);
  return job;
}

async function cameToRest() {
  let before;
  do {
    before = commits;
    await Promise.all(work);
    for (let turn = 0; turn < 3; turn++) await nextTurn();
  } while (before !== commits || work.size);
}

export const sleep = (time = FRAME) => new Promise<void>((wake) => sleepers.push({ until: elapsed + time, wake }));

/** Tries in every frame, and fails as the last try did. An error that `isFinal` is not waited out. */
export async function until<Result>(
  attempt: () => Result,
  timeout = PATIENCE,
  pause = FRAME,
): Promise<Awaited<Result>> {
  for (const end = elapsed + timeout; ; await sleep(pause)) {
    try {
      return await attempt();
    } catch (error) {
      if (elapsed >= end || (error as { isFinal?: boolean }).isFinal) throw error;
    }
  }
}

/** Runs the clock from the present time on, until what this returns is called. */
export function startClock() {
  jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate', 'clearImmediate', 'hrtime'] });
  let isRunning = true;
  const running = (async () => {
    while (isRunning) {
      await cameToRest();
      // The test waits for something of its own, such as a file.
      if (!sleepers.length) await realPause(FRAME);
      await jest.advanceTimersByTimeAsync(FRAME).catch((error) => complain(`Thrown in a timer: ${error.stack}`));
      elapsed += FRAME;
      await cameToRest();
      display.emit('frame');
      await cameToRest();
      const due = sleepers.filter(({ until }) => until <= elapsed);
      sleepers = sleepers.filter(({ until }) => until > elapsed);
      due.forEach(({ wake }) => wake());
    }
  })();
  return async () => {
    isRunning = false;
    await running;
    sleepers = [];
    jest.useRealTimers();
  };
}
