/*
 * Checks in which order dialog windows open and close, above all when the system is late to report
 * or never does. The mocked Modal sends no events, so `tell` fires `onShow` and `onDismiss` by
 * hand and `pass` moves the fake clock. `show` renders the first cards, `change` renders the next
 * state of the same tree, and `pile` gives the windows as text to compare.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef, useEffect, type ReactNode } from 'react';
import { Modal, type ModalProps } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { dialogsGone, showAmongDialogs } from '@/platform/DialogWindow';
import { dialogState, Screen } from '@/ui/screen/Screen';
import { ScreenErrorDialog } from '@/ui/screen/ScreenErrorDialog';

import { ModalCard } from './ModalCard';

// The picker test calls `showAmongDialogs` and `dialogsGone`, which have to be the real ones.
jest.unmock('@/platform/DialogWindow');
// A window that, as on iOS, is still there until it is told to be dismissed.
jest.mock('react-native/Libraries/Modal/Modal', () => ({
  __esModule: true,
  // Ignores `visible`, so a window that is going stays in the tree until ModalCard itself stops
  // rendering it.
  default: ({ children }: ModalProps) => children,
}));

beforeAll(() => jest.useFakeTimers());
// The windows of the test before have to go.
beforeEach(() => jest.runAllTimersAsync());

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

/**
 * The label is the key too: the same label in the next render updates the same card, and leaving
 * it out unmounts the card.
 */
const card = (label: string, isVisible: boolean, children?: ReactNode) => (
  <ModalCard key={label} label={label} isVisible={isVisible} placement="bottom">
    {children}
  </ModalCard>
);

type Node = ReturnType<typeof screen.UNSAFE_getByType>;
const windows = () => screen.UNSAFE_queryAllByType(Modal);
/**
 * Climbs to the root and collects the labels of the windows on the way, outermost first and its
 * own included. An error inside a sheet gives ['sheet', 'error'], which `pile` writes as "sheet >
 * error".
 */
const pathOf = (node: Node | null): string[] =>
  node ? [...pathOf(node.parent), ...(node.type === Modal ? [node.props['aria-label']] : [])] : [];

/** Each window with those that it stands in. */
const pile = () => windows().map((window) => pathOf(window).join(' > ') + (window.props.visible ? '' : ' (going)'));

/** Lets the animations end, and iOS tell what became of the topmost window. */
async function tell(event: 'onShow' | 'onDismiss') {
  await pass(250);
  // The last window in the tree gets the event; with no window at all this throws and fails the
  // test.
  await act(async () => windows().at(-1)!.props[event]());
}

async function show(...cards: ReactNode[]) {
  render(<>{cards}</>);
  await tell('onShow');
}
const change = (...cards: ReactNode[]) => screen.rerender(<>{cards}</>);

test('a card opens when the one before it was dismissed, though it stands first in the tree', async () => {
  await show(card('next', false), card('sheet', true));
  change(card('next', true), card('sheet', false));
  await pass(250);
  // The animation is over but no dismissal was told, so `next` still has to wait.
  expect(pile()).toEqual(['sheet (going)']);
  await tell('onDismiss');
  expect(pile()).toEqual(['next']);
});

test('an error under an open card shows over it, outlasts it, and costs it no entry', async () => {
  // Counts how often the content of the sheet is mounted. A second mount would mean that the sheet
  // was built anew for the error, and that what was typed in it is lost.
  const mounted = jest.fn();
  const Entries = () => (useEffect(() => void mounted(), []), null);
  await show(card('sheet', true, <Entries />), card('error', false));
  change(card('sheet', true, <Entries />), card('error', true));
  await tell('onShow');
  expect(pile()).toEqual(['sheet', 'sheet > error']);
  expect(mounted).toHaveBeenCalledTimes(1);

  change(card('sheet', false), card('error', true));
  // The sheet is no longer asked for, yet its window has to stay because the error stands in it.
  await pass(2000);
  expect(pile()).toEqual(['sheet', 'sheet > error']);
  change(card('sheet', false), card('error', false));
  await tell('onDismiss');
  expect(pile()).toEqual(['sheet (going)']);
});

test('what comes for a card while its window goes is shown in the next window only', async () => {
  // A lone 'shown' proves that the content was not mounted in the window that was going and then
  // again in the next.
  const life: string[] = [];
  const Refusal = () => (useEffect(() => (life.push('shown'), () => void life.push('gone')), []), null);
  await show(card('sheet', true));
  change(card('sheet', false));
  await pass(250);
  change(card('sheet', true, <Refusal />));
  await tell('onDismiss');
  expect(pile()).toEqual(['sheet']);
  expect(life).toEqual(['shown']);
});

test('a card inside another one opens after it, and closes with it but first', async () => {
  render(<>{[card('sheet', true, card('list', true))]}</>);
  expect(pile()).toEqual(['sheet']);
  // The first event is for the sheet. Only after it does the window of the list exist and take the
  // second.
  await tell('onShow');
  await tell('onShow');
  // The list still asks to be visible, but has to go because the card around it closes.
  change(card('sheet', false, card('list', true)));
  await pass(250);
  expect(pile()).toEqual(['sheet', 'sheet > list (going)']);
});

// Each row gives the cards of the second render. In the first the sheet is missing, in the second
// it is hidden but `onDismiss` never comes, so only the passing of time can let the error open.
test.each([
  ['is unmounted', [card('error', true)]],
  ['never says that it has gone', [card('sheet', false), card('error', true)]],
])('nothing waits for ever for a window that %s', async (_, cards) => {
  await show(card('sheet', true), card('error', false));
  change(...cards);
  await pass(250);
  expect(pile()).not.toContain('error');
  await pass(1000);
  expect(pile()).toEqual(['error']);
});

test('an error opens again when the card that it lay over is unmounted', async () => {
  await show(card('sheet', true), card('error', true));
  await tell('onShow');
  // The error lay in the window of the sheet and loses it, so it needs a new window of its own.
  change(card('error', true));
  await pass(1000);
  expect(pile()).toEqual(['error']);
});

test('a picker opens when the card has gone, and the next card after the picker', async () => {
  await show(card('source', true), card('error', false));
  // Filled when the picker starts; calling it later ends the picker.
  let pick = () => {};
  const picker = jest.fn(() => new Promise<void>((resolve) => (pick = resolve)));
  const follow = jest.fn();
  await act(async () => {
    // Both are asked for while the card is still open, so neither may run before its dismissal.
    showAmongDialogs(picker);
    dialogsGone().then(follow);
    change(card('source', false), card('error', false));
  });
  await pass(250);
  expect([picker, follow].flatMap(({ mock }) => mock.calls)).toEqual([]);
  await tell('onDismiss');
  expect(picker).toHaveBeenCalled();
  expect(follow).toHaveBeenCalled();

  change(card('source', false), card('error', true));
  // However long the picker stays open, the error has to wait for `pick`.
  await pass(5000);
  expect(pile()).toEqual([]);
  pick();
  await pass(1000);
  expect(pile()).toEqual(['error']);
});

class Asking extends Screen {
  state = dialogState;
  render = () => <ScreenErrorDialog screen={this} state={this.state} />;
}

test('a question that follows another has a window of its own, out of reach of a double tap', async () => {
  const asking = createRef<Asking>();
  const navigation = { navigate: jest.fn(), dispatch: jest.fn(), getState: jest.fn() };
  render(<Asking ref={asking} navigation={navigation} route={{ key: 'key', name: 'name' }} />);
  const ask = (text: string) => asking.current!.confirm({ text });
  // The second question is asked as soon as the first is answered, while the window of the first
  // is still closing.
  act(() => void ask('Send it?').then(() => ask('Once more?')));
  await tell('onShow');
  fireEvent.press(screen.getByRole('button', { name: 'Yes' }));
  await pass(250);
  expect(pile()).not.toContain('Once more?');
  await tell('onDismiss');
  await pass(100);
  expect(pile()).toEqual(['Once more?']);
});

test("a sheet keeps clear of the system's bar", async () => {
  const insets = { top: 24, bottom: 48, left: 0, right: 0 };
  render(<SafeAreaInsetsContext value={insets}>{card('sheet', true)}</SafeAreaInsetsContext>);
  // The deepest match is taken, as it carries the style that is finally applied.
  const sheet = screen.UNSAFE_getAllByProps({ accessibilityViewIsModal: true }).at(-1)!;
  expect(sheet).toHaveStyle({ paddingBottom: 48 });
});
