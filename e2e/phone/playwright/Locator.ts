import { isChecked, labelOf, stateOf, textOf } from '../accessibility';
import { sleep, until } from '../clock';
import { isAnimating } from '../native/animations';
import { dismissKeyboard, enterText, focusedView, focusOn, pressKey } from '../native/keyboard';
import { newPlace, obstacleOf, tap } from '../touch';
import { fire, eventAt, latest, type View } from '../views';
import { BrowserOnly } from './browserOnly';
import { dateShownBy, pickDate } from './dates';
import { Query } from './Query';

type Options = { timeout?: number; force?: boolean };

const BETWEEN_TWO_TAPS = 80;

export const valueOf = (view: View): string =>
  view.type === 'TextInput' ? (view.props.value ?? '') : dateShownBy(view);

export function attributeOf(view: View, name: string): string | null {
  if (name === 'type' && view.type === 'TextInput') return view.props.secureTextEntry ? 'password' : 'text';
  if (name === 'aria-label') return labelOf(view) ?? null;
  if (!name.startsWith('aria-')) throw new BrowserOnly(`the attribute "${name}"`);
  return stateOf(view, name.replace('aria-', ''))?.toString() ?? null;
}

export const keyboard = {
  async press(key: string) {
    if (!/^(.|Enter|Backspace)$/.test(key)) throw new BrowserOnly(`the key ${key}`);
    pressKey(key);
    await sleep(40);
  },
  async type(text: string) {
    for (const letter of text) await keyboard.press(letter);
  },
};

/** The half of a locator that acts and reads. */
export class Locator extends Query {
  private present = (timeout?: number) => until(() => this.one(), timeout);

  /** Waits until a finger can get at it. */
  async reach({ timeout, force }: Options = {}) {
    await sleep();
    return until(() => {
      const view = this.one();
      const obstacle = !force && (obstacleOf(view) ?? (isAnimating() && 'does not come to rest'));
      if (obstacle) throw new Error(`${this.description} ${obstacle}`);
      return view;
    }, timeout);
  }

  async click(options?: Options) {
    await tap(await this.reach(options));
  }

  tap = this.click;

  /** The second tap counts only where the first has left the view within reach. */
  async dblclick() {
    const view = await this.reach();
    const place = newPlace();
    await tap(view, place);
    await sleep(BETWEEN_TWO_TAPS);
    const again = latest(view.identity);
    if (again && !again.isOutOfSight && !obstacleOf(again)) await tap(again, place);
  }

  /** Taps it, and after a pause the same place, where `next` has come to lie. Playwright has no such thing. */
  async tapTwice(next: Locator, pause: number) {
    const place = newPlace();
    await tap(await this.reach(), place);
    await sleep(pause);
    await tap(await next.reach({ force: true }), place);
  }

  /** As a screen reader presses, wherever the view lies. */
  async dispatchEvent(type: string) {
    if (type !== 'click') throw new BrowserOnly(`the event "${type}"`);
    const view = await this.present();
    fire(view, 'onClick', eventAt(view.identity));
    await sleep();
  }

  async check() {
    if (!isChecked(await this.present())) await this.click();
    if (!isChecked(this.one())) throw new Error(`A tap did not change ${this.description}`);
  }

  async focus() {
    const view = await this.reach();
    if (view.type !== 'TextInput') throw new BrowserOnly('a focus on what is no text field');
    await until(() => {
      if (this.one().props.editable === false) throw new Error(`${this.description} can't be edited`);
    });
    focusOn(this.one().props.field);
    await sleep();
  }

  async blur() {
    if (focusedView() === (await this.present())) dismissKeyboard();
    await sleep();
  }

  /** A date is given as to a browser's input, and picked in the phone's own way. */
  async fill(text: string) {
    if ((await this.present()).type !== 'TextInput') return pickDate(this, text);
    await this.focus();
    // The focus may have opened something over the field, or have been passed on.
    focusOn(this.one().props.field);
    enterText(text);
    await sleep();
  }

  clear = () => this.fill('');

  async press(key: string) {
    await this.focus();
    await keyboard.press(key);
  }

  async pressSequentially(text: string) {
    await this.focus();
    await keyboard.type(text);
  }

  waitFor = ({ state = 'visible' } = {}) =>
    until(() => {
      const isWanted = state === 'visible' || state === 'attached';
      if (this.find().length > 0 !== isWanted) throw new Error(`${this.description} is not ${state}`);
    });

  scrollIntoViewIfNeeded = () => this.waitFor();
  count = async () => this.find().length;
  all = async () => this.find().map((_, index) => this.nth(index));
  isVisible = async () => this.find().length > 0;
  innerText = async () => linesOf(await this.present());
  textContent = async () => textOf(await this.present());
  allInnerTexts = async () => this.find().map(linesOf);
  inputValue = async () => valueOf(await this.present());
  getAttribute = async (name: string) => attributeOf(await this.present(), name);
}

const linesOf = (view: View) => textOf(view, '\n').replace(/\n+/g, '\n').trim();

// What needs a layout, a mouse or a document.
for (const name of ['boundingBox', 'hover', 'evaluate', 'evaluateAll', 'elementHandle', 'screenshot', 'dragTo']) {
  Object.defineProperty(Locator.prototype, name, {
    value() {
      throw new BrowserOnly(`locator.${name}()`);
    },
  });
}
