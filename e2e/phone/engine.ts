// Runs before anything else is loaded: the JavaScript engine as a phone has it.
import { EventEmitter } from 'node:events';

process.env.EXPO_PUBLIC_TEST_BUILD = '1';

/** What Node has and the Hermes of this React Native has not. */
const lacking: [object, string[]][] = [
  [Array.prototype, ['toSorted']],
  [Array, ['fromAsync']],
  [Object, ['groupBy']],
  [Map, ['groupBy']],
  [Intl, ['PluralRules', 'RelativeTimeFormat', 'ListFormat', 'Segmenter', 'DisplayNames']],
  [globalThis, ['crypto', 'WebAssembly']],
];
for (const [owner, names] of lacking) names.forEach((name) => Reflect.deleteProperty(owner, name));

/** Tells of every `commit`, with the root of React's tree. React reports them to its developer tools. */
export const react = new EventEmitter();

Object.assign(globalThis, {
  __REACT_DEVTOOLS_GLOBAL_HOOK__: {
    supportsFiber: true,
    renderers: new Map(),
    inject: () => 1,
    on() {},
    off() {},
    onCommitFiberRoot: (_renderer: number, root: object) => react.emit('commit', root),
  },
});

// React keeps the timers that it finds as it loads. These lead to the phone's, once its clock runs.
const timers = { setTimeout, clearTimeout };
Object.assign(globalThis, {
  setTimeout: (run: () => void, time: number) => setTimeout(run, time),
  clearTimeout: (timer: number) => clearTimeout(timer),
});

// Its release build, which is several times as fast.
Object.assign(process.env, { NODE_ENV: 'production' });
for (const name of ['react', 'react/jsx-runtime', 'scheduler', 'react-test-renderer']) jest.requireActual(name);
Object.assign(process.env, { NODE_ENV: 'test' });
Object.assign(globalThis, timers);

const { jsx, Fragment } = jest.requireActual('react/jsx-runtime');
jest.doMock('react/jsx-dev-runtime', () => ({ jsxDEV: jsx, Fragment }));
