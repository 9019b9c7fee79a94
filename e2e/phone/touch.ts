// A finger on the glass, handed to the views as React Native's responder system does.
import { isDisabled, textOf } from './accessibility';
import { sleep } from './clock';
import { complain } from './complaints';
import { dismissKeyboard, focusedView, focusOn } from './native/keyboard';
import { bubble, eventAt, fire, latest, lineOf, shownModals, styleOf, viewsIn, whereIs, type View } from './views';

const pointerEventsOf = (view: View) => view.props.pointerEvents ?? styleOf(view).pointerEvents;

/** A layer over the whole screen that is no modal, such as the one that says "please wait" on iOS. */
const isLayer = (view: View) =>
  view.props.accessibilityViewIsModal && styleOf(view).position === 'absolute' && !view.isOutOfSight;

/** Why a finger can't get at a view. */
export function obstacleOf(view: View): string | undefined {
  const top = shownModals().at(-1);
  if (top !== view.modal) return `lies under a modal: "${top && textOf(top, ' ').trim().slice(0, 100)}"`;
  const line = lineOf(view);
  const layer = viewsIn(top).findLast((one) => one.modal === top && isLayer(one));
  if (layer && !line.includes(layer)) return `lies under a layer: "${textOf(layer, ' ').trim()}"`;
  if (line.some((one) => pointerEventsOf(one) === 'none' && (one !== view || one.props.onClick)))
    return 'takes no touches';
  if (isDisabled(view)) return 'is disabled';
}

let taps = 0;

/** Without a layout, each tap is given a place of its own, well away from those before it. */
export const newPlace = () => ({ pageX: 45 + (++taps % 4) * 100, pageY: 70 + (taps % 7) * 100 });

/** While the keyboard is up, a scroll view keeps the first tap for closing it, unless it is told otherwise. */
const keepsFirstTap = ({ type, props }: View) =>
  type === 'RCTScrollView' && !['handled', 'always', true].includes(props.keyboardShouldPersistTaps);

/** React hands a touch down its own tree, from the root into a modal too. */
const wayTo = (view?: View): View[] => (view ? [...wayTo(view.parent), view] : []);

/** Taps a view. No field loses its focus by that. */
export async function tap(view: View, place = newPlace()) {
  const touch = { ...place, locationX: 5, locationY: 5, identifier: 0, target: view.identity };
  const nativeEvent = (touches: object[]) => ({
    ...touch,
    timestamp: performance.now(),
    touches,
    changedTouches: [touch],
  });
  const touchHistory = { numberActiveTouches: 1, indexOfSingleActiveTouch: 0, mostRecentTimeStamp: 0, touchBank: [{}] };
  const ask = (one: View, handler: string, touches: object[] = [touch]) =>
    fire(one, handler, { ...eventAt(view.identity, nativeEvent(touches), one.identity), touchHistory });

  const line = lineOf(view);
  const isField = view.type === 'TextInput';
  const field = focusedView();
  const isKeyboardUp = !!field && field.modal === view.modal;
  const keeper = isKeyboardUp && !isField && line.find(keepsFirstTap);
  if (keeper) complain(`A tap only closes the keyboard, for want of keyboardShouldPersistTaps in ${whereIs(keeper)}`);

  const inwards = wayTo(view);
  const captor = inwards.find((one) => ask(one, 'onStartShouldSetResponderCapture'));
  const actsByItself = (one: View) =>
    /^TextInput$|Switch$/.test(one.type) || (one.type === 'Text' && one.props.onPress);
  const responder = captor ?? line.find((one) => actsByItself(one) || ask(one, 'onStartShouldSetResponder'));
  if (responder) ask(responder, 'onResponderGrant');
  inwards.forEach((one) => ask(one, 'onTouchStartCapture'));
  bubble(view, 'onTouchStart', nativeEvent([touch]));

  await sleep();
  const taker = responder && latest(responder.identity);
  if (taker?.type === 'TextInput') focusOn(taker.props.field);
  else if (taker?.type.endsWith('Switch')) {
    fire(taker, 'onChange', eventAt(taker.identity, { value: !(taker.props.on ?? taker.props.value) }));
  } else if (taker) ask(taker, taker.props.onResponderRelease ? 'onResponderRelease' : 'onPress', []);
  else if (isKeyboardUp && line.some(({ props }) => props.keyboardShouldPersistTaps === 'handled')) dismissKeyboard();
  inwards.forEach((one) => ask(one, 'onTouchEndCapture', []));
  bubble(view, 'onTouchEnd', nativeEvent([]));
  await sleep();
}
