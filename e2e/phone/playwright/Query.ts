/*
 * Describes views by a chain of steps and looks them up in the app's tree only when asked. Each
 * step wraps the search of the one before it in a new object and lengthens the description that
 * errors show. `find` runs the whole chain from the current root and keeps the outcome for as long
 * as that root stays the same object.
 */
import { isChecked, isDisabled, isSpoken, labelOf, nameOf, roleOf, stateOf, textOf } from '../accessibility';
import { rootView, viewsIn, type View } from '../views';
import { BrowserOnly } from './browserOnly';
import { fits, type Wanted } from './matching';

type Exact = { exact?: boolean };
type States = { checked?: boolean; disabled?: boolean; selected?: boolean; expanded?: boolean; pressed?: boolean };
type RoleOptions = Exact & States & { name?: Wanted; level?: number; includeHidden?: boolean };
type Filter = { hasText?: Wanted; hasNotText?: Wanted; has?: Query; hasNot?: Query; visible?: boolean };

/**
 * A view that tells nothing counts as not selected, not pressed and of level 1. `expanded` gets no
 * such default, so `expanded: false` finds only views that say they are closed.
 */
const states: Record<keyof States | 'level', (view: View) => unknown> = {
  checked: isChecked,
  disabled: isDisabled,
  selected: (view) => !!stateOf(view, 'selected'),
  pressed: (view) => !!stateOf(view, 'pressed'),
  expanded: (view) => stateOf(view, 'expanded'),
  level: (view) => stateOf(view, 'level') ?? 1,
};

const isText = ({ type }: View) => /^(Text|RNSVGTSpan)$/.test(type);

/** The half of a locator that finds views. It finds only what is on the screen in front, or in a modal over it. */
export class Query {
  private found?: { root: View; views: View[] };

  constructor(
    private search: (root: View) => View[],
    readonly description: string,
  ) {}

  find(): View[] {
    const root = rootView();
    if (this.found?.root !== root) this.found = { root, views: this.search(root) };
    return this.found.views;
  }

  /** Of several, the one in front. */
  one(): View {
    const view = this.find().at(-1);
    if (!view) throw new Error(`Not found: ${this.description}`);
    return view;
  }

  private next(step: string, pick: (views: View[], root: View) => View[]): this {
    // Built with the class of the object itself, so steps from a `Locator` give a `Locator`. A
    // subclass must therefore take the same two constructor parameters.
    const Own = this.constructor as new (...parts: ConstructorParameters<typeof Query>) => this;
    return new Own((root) => pick(this.search(root), root), `${this.description} › ${step}`);
  }

  inside(step: string, isWanted: (view: View) => unknown) {
    // Where one found view lies in another, both reach what is in the inner one. The set keeps it
    // once, so that counts and `nth` stay right.
    return this.next(step, (views) =>
      [...new Set(views.flatMap((view) => viewsIn(view)))].filter((view) => !view.isOutOfSight && isWanted(view)),
    );
  }

  getByRole(role: string, { name, exact, includeHidden, ...wanted }: RoleOptions = {}) {
    return this.inside(
      name === undefined ? role : `${role} "${name}"`,
      (view) =>
        roleOf(view) === role &&
        (name === undefined || fits(nameOf(view), name, exact)) &&
        (includeHidden || isSpoken(view)) &&
        Object.entries(wanted).every(([state, value]) => states[state as keyof States](view) === value),
    );
  }

  getByText(text: Wanted, { exact }: Exact = {}) {
    const says = (view: View) => isText(view) && fits(textOf(view), text, exact);
    // For a text within a text where both fit, only the inner one is kept.
    return this.inside(`text "${text}"`, (view) => says(view) && !viewsIn(view).some(says));
  }

  getByLabel(label: Wanted, { exact }: Exact = {}) {
    return this.inside(`label "${label}"`, (view) => labelOf(view) && fits(labelOf(view), label, exact));
  }

  /** Only the parent, `..`, or an ARIA attribute, as in `[aria-invalid=true]`. */
  locator(selector: string) {
    if (selector === '..') return this.next('parent', (views) => [...new Set(views.map((view) => view.parent!))]);
    const [, state, value] = /^\[aria-(\w+)=(\w+)\]$/.exec(selector) ?? [];
    if (!state) throw new BrowserOnly(`the selector "${selector}"`);
    return this.inside(selector, (view) => String(stateOf(view, state)) === value);
  }

  filter({ hasText, hasNotText, has, hasNot }: Filter) {
    // `has` and `hasNot` are searched with the view itself as the root, so they look within it and
    // not on the whole screen.
    const isKept = (view: View) =>
      (hasText === undefined || fits(textOf(view), hasText)) &&
      (hasNotText === undefined || !fits(textOf(view), hasNotText)) &&
      (!has || has.search(view).length > 0) &&
      !hasNot?.search(view).length;
    return this.next(`with "${hasText ?? has?.description ?? '…'}"`, (views) => views.filter(isKept));
  }

  or(other: Query) {
    // Going through the tree again puts both halves in its order and lists a view found by both
    // once. `one` takes the last, so it depends on that order.
    return this.next(`or ${other.description}`, (views, root) => {
      const both = [...views, ...other.search(root)];
      return viewsIn(root).filter((view) => both.includes(view));
    });
  }

  and(other: Query) {
    return this.next(`and ${other.description}`, (views, root) =>
      other.search(root).filter((one) => views.includes(one)),
    );
  }

  nth(index: number) {
    // Of three views, -1 gives the third and 5 gives none: an index past the end finds nothing
    // instead of failing here.
    return this.next(index === -1 ? 'last' : `no. ${index + 1}`, (views) => views.slice(index).slice(0, 1));
  }

  first() {
    return this.nth(0);
  }

  last() {
    return this.nth(-1);
  }
}
