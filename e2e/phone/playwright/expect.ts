/*
 * Checks what a test expects and, for locators, repeats the check until it holds or the time is
 * up. `expectOf` parts the ways: a `Locator` gets the matchers listed here, each wrapped by
 * `ofLocator` in a wait, and anything else gets Jest's own, with `toPass` and `toBeOK` added.
 * `poll` lies between, reading a value anew for each try and handing it to Jest.
 */
import { isChecked, isDisabled, isReadOut, nameOf, textOf } from '../accessibility';
import { PATIENCE, until } from '../clock';
import { focusedView } from '../native/keyboard';
import { type View } from '../views';
import { orBrowserOnly } from './browserOnly';
import { attributeOf, Locator, valueOf } from './Locator';
import { fits, type Wanted } from './matching';

/**
 * Taken from the global object, because the `expect` exported below hides that name in this
 * module.
 */
const jestExpect = Reflect.get(globalThis, 'expect') as jest.Expect;

type Options = { timeout?: number };
const BETWEEN_POLLS = 100;

function hasTexts(locator: Locator, wanted: Wanted | Wanted[], isExact: boolean) {
  if (!Array.isArray(wanted)) return fits(textOf(locator.one()), wanted, isExact);
  const texts = locator.find().map((view) => textOf(view));
  if (isExact && texts.length !== wanted.length) return false;
  // Counts how many of the wanted texts were met in order. For the texts a, b, c and the wanted a,
  // c, `next` goes 1, 1, 2 and equals the length: texts between may be left over. For exact texts
  // the counts are already equal, so each must fit in its place.
  return (
    texts.reduce((next, text) => next + Number(next < wanted.length && fits(text, wanted[next], isExact)), 0) ===
    wanted.length
  );
}

const isThere = (locator: Locator) => locator.find().length > 0;

/**
 * Those that use `one` throw when nothing is found, which is a failed try under `not` too:
 * `not.toBeChecked` needs a view that is there. Those that use only `find` can hold for none.
 */
const matchers: Record<string, (locator: Locator, ...wanted: any[]) => boolean> = {
  toBeVisible: (locator, { visible = true } = {}) => isThere(locator) === visible,
  toBeHidden: (locator) => !isThere(locator),
  toHaveCount: (locator, count) => locator.find().length === count,
  toContainText: (locator, wanted) => hasTexts(locator, wanted, false),
  toHaveText: (locator, wanted) => hasTexts(locator, wanted, true),
  toHaveValue(locator, wanted) {
    const value = valueOf(locator.one());
    return typeof wanted === 'string' ? value === wanted : wanted.test(value);
  },
  toHaveAccessibleName: (locator, wanted) => fits(nameOf(locator.one()), wanted, true),
  toHaveAttribute(locator, name, wanted) {
    const value = attributeOf(locator.one(), name);
    return value !== null && (wanted === undefined || fits(value, wanted, true));
  },
  toBeChecked: (locator, { checked = true } = {}) => isChecked(locator.one()) === checked,
  toBeDisabled: (locator) => isDisabled(locator.one()),
  toBeEnabled: (locator, { enabled = true } = {}) => isDisabled(locator.one()) !== enabled,
  toBeEditable: (locator) => locator.one().props.editable !== false,
  toBeFocused: (locator) =>
    locator.one().type === 'TextInput' ? locator.one() === focusedView() : isReadOut(locator.one()),
};

const shown = (view: View) => JSON.stringify(view.props.value ?? textOf(view, ' ').replace(/\s+/g, ' ').slice(0, 400));

function ofLocator(locator: Locator, isNot: boolean) {
  const waiting = Object.entries(matchers).map(([name, holds]) => {
    const check = (...wanted: unknown[]) => {
      const attempt = () => {
        if (holds(locator, ...wanted) === isNot) throw new Error('Not yet');
      };
      // The options, if given, come last. On a text or a number `timeout` is simply undefined, and
      // the default of `until` applies.
      return until(attempt, (wanted.at(-1) as Options)?.timeout).catch((error) => {
        // A `BrowserOnly` error goes through as it is, since its message says what to change.
        if (error.isFinal) throw error;
        const found = locator.find().map(shown).join(', ') || 'nothing';
        throw new Error(`Expected ${locator.description} ${isNot ? 'not ' : ''}${name}(${wanted}), found ${found}`);
      });
    };
    return [name, check];
  });
  return Object.fromEntries(waiting);
}

function expectOf(subject: any) {
  if (subject instanceof Locator) {
    return orBrowserOnly('expect', {
      ...ofLocator(subject, false),
      not: orBrowserOnly('expect', ofLocator(subject, true)),
    });
  }
  return Object.assign(jestExpect(subject), {
    toPass: ({ timeout = 2 * PATIENCE }: Options = {}) => until(subject, timeout, BETWEEN_POLLS),
    toBeOK: async () => jestExpect(subject.status()).toBeLessThan(300),
  });
}

function poll(read: () => unknown, options: Options = {}, isNot = false): object {
  const matcher =
    (name: string) =>
    (...wanted: unknown[]) =>
      until(
        async () => {
          const expectation = jestExpect(await read());
          Reflect.get(isNot ? expectation.not : expectation, name)(...wanted);
        },
        options.timeout,
        BETWEEN_POLLS,
      );
  // Any other name asked of it becomes a matcher, looked up on Jest's expectation only when a try
  // runs.
  return new Proxy({}, { get: (_, name: string) => (name === 'not' ? poll(read, options, true) : matcher(name)) });
}

export const expect = Object.assign(expectOf, jestExpect, { poll, soft: expectOf });
