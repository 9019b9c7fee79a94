// The tree of native views that React has drawn.
import { StyleSheet, type TextStyle } from 'react-native';

import { complain } from './complaints';
import { react } from './engine';

export type Props = Record<string, any>;

/** As much of React's own record of a component as is read here. */
type Fiber = {
  tag: number;
  type: any;
  stateNode: object;
  memoizedProps: any;
  child: Fiber | null;
  sibling: Fiber | null;
  return: Fiber | null;
};
const [HOST, TEXT] = [5, 6];

export type View = {
  /** The native component's name; `#text` for a piece of text. */
  type: string;
  props: Props;
  text?: string;
  /** The same for as long as the view is mounted. */
  identity: object;
  parent?: View;
  children: View[];
  /** The modal that it lies in, or is. */
  modal?: View;
  /** On a screen behind the one in front, in another tab, in the closed drawer or in a modal that is not up. */
  isOutOfSight: boolean;
  fiber?: Fiber;
};

let rootFiber: Fiber | undefined;
let tree: View | undefined;
react.on('commit', (root) => {
  rootFiber = root.current;
  tree = undefined;
});

const styles = new WeakMap<Props, TextStyle>();

export function styleOf({ props }: Pick<View, 'props'>): TextStyle {
  if (!styles.has(props)) styles.set(props, StyleSheet.flatten(props.style) ?? {});
  return styles.get(props)!;
}

const hidesItself = (type: string, props: Props) =>
  (!!props.style && styleOf({ props }).display === 'none') ||
  (type === 'RNSScreen' && props.activityState === 0) ||
  // A card of the stack.
  (props['aria-hidden'] === true && 'pointerEvents' in props && props.collapsable === false);

/** Of what is out of sight, only a modal can still come up, and a field lose the focus. */
const matters = ({ tag, type }: Fiber, parent: View) =>
  parent.isOutOfSight ? type === 'Modal' || type === 'TextInput' : tag === HOST || tag === TEXT;

function addView(fiber: Fiber, parent: View) {
  const isText = fiber.tag === TEXT;
  const type = isText ? '#text' : fiber.type;
  const props = isText ? {} : fiber.memoizedProps;
  const text = isText ? fiber.memoizedProps : undefined;
  const isOutOfSight = type === 'Modal' ? !props.isPresented : parent.isOutOfSight || hidesItself(type, props);
  const { modal } = parent;
  const view: View = { type, props, text, identity: fiber.stateNode, parent, children: [], modal, isOutOfSight, fiber };
  if (type === 'Modal') view.modal = view;
  parent.children.push(view);
  return view;
}

function addViews(first: Fiber | null, parent: View) {
  for (let fiber = first; fiber; fiber = fiber.sibling) {
    addViews(fiber.child, matters(fiber, parent) ? addView(fiber, parent) : parent);
  }
}

export function rootView(): View {
  if (!tree) {
    tree = { type: 'Window', props: {}, identity: rootView, children: [], isOutOfSight: false };
    addViews(rootFiber?.child ?? null, tree);
  }
  return tree;
}

const descendants = new WeakMap<View, View[]>();

/** What a view holds. Modals belong to the window alone, and come last, the topmost at the end. */
export function viewsIn(outer: View = rootView()): View[] {
  if (descendants.has(outer)) return descendants.get(outer)!;
  const [views, modals]: View[][] = [[], []];
  const add = (view: View) => {
    views.push(view);
    addChildren(view);
  };
  const addChildren = ({ children }: View) =>
    children.forEach((one) => (one.type === 'Modal' ? modals.push(one) : add(one)));
  addChildren(outer);
  while (!outer.parent && modals.length) add(modals.sort((a, b) => a.props.order - b.props.order).shift()!);
  descendants.set(outer, views);
  return views;
}

export const shownModals = () => viewsIn().filter((view) => view.type === 'Modal' && !view.isOutOfSight);

/** The view as it is drawn now. */
export const latest = (identity: object) => viewsIn().find((view) => view.identity === identity);

/** The view and those around it, from the inside outwards, as far as its modal or the window. */
export function lineOf(view: View): View[] {
  return view.parent && view.type !== 'Modal' ? [view, ...lineOf(view.parent)] : [view];
}

/** The components that drew a view, from the inside outwards. */
export function ownersOf(view: View) {
  const owners: { name: string; props: Props; instance?: object }[] = [];
  for (let fiber = view.fiber?.return; fiber; fiber = fiber.return) {
    const { type, memoizedProps: props, stateNode: instance } = fiber;
    const name = type?.displayName ?? type?.name ?? type?.render?.name;
    if (name) owners.push({ name, props, instance });
  }
  return owners;
}

const COMMON = /^(View|Text|Animated.*|.*ScrollView.*|Pressable|Component|.*Context|.*Provider)$/;

/** For a message: the nearest components that have a name of their own. */
export function whereIs(view: View) {
  const names = ownersOf(view).map(({ name }) => name);
  return names
    .filter((name) => !COMMON.test(name))
    .slice(0, 4)
    .join(' < ');
}

/** Calls a handler of a view. What it throws would end the app. */
export function fire({ props }: Pick<View, 'props'>, handler: string, ...values: unknown[]) {
  try {
    return props[handler]?.(...values);
  } catch (error) {
    complain(`Thrown in ${handler}: ${(error as Error).stack}`);
  }
}

export function eventAt(target: object, nativeEvent: object = {}, currentTarget = target) {
  const timeStamp = performance.now();
  // A press measures its view, to know when the finger has left it.
  Object.assign(currentTarget, { measure() {} });
  return { nativeEvent, target, currentTarget, timeStamp, persist() {}, preventDefault() {}, stopPropagation() {} };
}

/** Hands an event to a view and then to those around it. */
export function bubble(view: View, handler: string, nativeEvent?: object) {
  for (const one of lineOf(view)) fire(one, handler, eventAt(view.identity, nativeEvent, one.identity));
}
