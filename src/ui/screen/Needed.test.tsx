import { act, fireEvent, render, screen } from '@testing-library/react-native';

import type { GovernorateRow } from '@/app/replies/wastewater';
import { callServer, type Outcome } from '@/app/server/callServer';
import { Strings } from '@/app/texts/Strings';
import { SelectField } from '@/ui/components/fields/SelectField';

import { Needed } from './Needed';
import { dialogState, Screen } from './Screen';
import { ScreenFrame } from './ScreenFrame';
import { onlyRefusals } from './serverCall';

jest.mock('@/app/server/callServer');
jest.mock('@/platform/log');

type Params = { needsRows?: true; isHelpful?: true; isWhole?: () => boolean };

class Form extends Screen<Params, { rows: GovernorateRow[] }> {
  state = { ...dialogState, rows: [] as GovernorateRow[] };

  readonly regions = new Needed(this, () => ({
    operation: 'GET_GOVERNORATE_LIST_NOC',
    loading: 'none',
    offline: 'silent',
    failed: 'silent',
    refused: () => {},
    ...this.params,
    onSuccess: (rows) => this.setState({ rows }),
  }));

  componentDidMount() {
    this.regions.load();
  }

  render() {
    return (
      <ScreenFrame screen={this} state={this.state}>
        <SelectField
          label="Region"
          items={this.state.rows}
          keyString="EnglishName"
          mayOpen={() => this.regions.ensure()}
          onSelect={jest.fn()}
        />
      </ScreenFrame>
    );
  }
}

const navigation = { navigate: jest.fn(), dispatch: jest.fn(), getState: jest.fn() };
const asked = jest.mocked(callServer);
const ok = (Data: unknown): Outcome => ({ kind: 'ok', reply: { StatusCode: 605, Data } });
const regions = ok([{ EnglishName: 'Muscat' }]);
const answer = (outcome: Outcome | Promise<Outcome>) => asked.mockImplementation(async () => outcome as never);

const settle = () => act(() => jest.advanceTimersByTimeAsync(1000));
const form = (): Form => screen.UNSAFE_getByType(Form).instance;

async function show(params = {}) {
  render(<Form navigation={navigation} route={{ key: 'form', name: 'Form', params }} />);
  await settle();
}

async function tap() {
  fireEvent.press(screen.getByRole('combobox', { name: 'Region' }));
  await settle();
}

async function dismiss() {
  const button = screen.queryByRole('button', { name: Strings.ok });
  if (button) fireEvent.press(button);
  await settle();
}

jest.useFakeTimers();
beforeEach(() => asked.mockReset());

test.each<[string, Outcome, keyof typeof Strings]>([
  ['no connection', { kind: 'offline' }, 'err_msg_connectionError'],
  ['a dropped call', { kind: 'failed' }, 'err_msg_some_error_occurred'],
  ['a refusal', { kind: 'refused', reply: { StatusCode: 606, Data: 'No' } }, 'err_msg_some_error_occurred'],
  ['null', ok(null), 'err_msg_some_error_occurred'],
  ['a text', ok('Done'), 'err_msg_some_error_occurred'],
  ['an empty record', ok({}), 'err_msg_some_error_occurred'],
  ['an empty list, to a form that needs rows,', ok([]), 'no_data_found'],
])('after %s each tap asks again and tells, until the list opens', async (_, outcome, message) => {
  answer(outcome);
  await show({ needsRows: true });
  await dismiss();
  for (const calls of [2, 3]) {
    await tap();
    expect(asked).toHaveBeenCalledTimes(calls);
    expect(screen.getByText(Strings[message] as string)).toBeTruthy();
    await dismiss();
  }

  answer(regions);
  await tap();
  expect(screen.getByText('Muscat')).toBeTruthy();
  expect(await form().regions.ensure()).toBe(true);
  expect(asked).toHaveBeenCalledTimes(4);
});

const unusable: [string, Outcome, boolean][] = [
  ['no connection', { kind: 'offline' }, false],
  ['a dropped call', { kind: 'failed' }, false],
  ['a refusal', { kind: 'refused', reply: { StatusCode: 606, Data: 'No' } }, false],
  ['null', ok(null), true],
  ['an empty record', ok({}), true],
  ['an empty list', ok([]), true],
];

test.each(unusable)('after %s a tap that it would only help goes on, and says nothing', async (_, outcome, hasCome) => {
  answer(outcome);
  await show({ isHelpful: true });
  for (const calls of [2, 3]) {
    const tapped = form().regions.ensure();
    await settle();
    expect(await tapped).toBe(true);
    expect(asked).toHaveBeenCalledTimes(hasCome ? 1 : calls);
    expect(form().state.isErrorDialogVisible).toBe(false);
  }
});

test('a helpful one that fails while a tap waits for it is asked for once more', async () => {
  let arrive = (_: Outcome) => {};
  answer(new Promise((resolve) => (arrive = resolve)));
  await show({ isHelpful: true });
  form().regions.ensure('none');
  const tapped = form().regions.ensure();
  await settle();
  answer(regions);
  arrive({ kind: 'failed' });
  await settle();
  expect(await tapped).toBe(true);
  expect(form().state.rows).toHaveLength(1);
  expect(asked).toHaveBeenCalledTimes(2);
});

test('a helpful one that came in part is told once, and has failed', async () => {
  answer(regions);
  await show({ isHelpful: true, isWhole: () => false });
  expect(screen.getByText(Strings.err_msg_some_error_occurred)).toBeTruthy();
  await dismiss();
  const tapped = form().regions.ensure();
  await settle();
  expect(await tapped).toBe(true);
  expect(form().state.isErrorDialogVisible).toBe(false);
  expect(asked).toHaveBeenCalledTimes(2);
});

test('a helpful one that only a tap asks for is also tried twice', async () => {
  answer({ kind: 'failed' });
  await show();
  const needed = new Needed(form(), () => ({
    operation: 'GET_GOVERNORATE_LIST_NOC',
    ...onlyRefusals,
    isHelpful: true,
    onSuccess: jest.fn(),
  }));
  asked.mockClear();
  const tapped = needed.ensure();
  await settle();
  expect(await tapped).toBe(true);
  expect(asked).toHaveBeenCalledTimes(2);
});

test('an empty list has come, and shows that it is empty', async () => {
  answer(ok([]));
  await show();
  await tap();
  expect(screen.getByText(Strings.no_data_found)).toBeTruthy();
  expect(await form().regions.ensure()).toBe(true);
  expect(asked).toHaveBeenCalledTimes(1);
});

test('taps wait in sight for the call that is under way, and only the first goes on', async () => {
  let arrive = (_: Outcome) => {};
  answer(new Promise((resolve) => (arrive = resolve)));
  await show();
  form().regions.ensure('none');
  expect(form().state.isLoading).toBe(false);
  const taps = Promise.all([form().regions.ensure(), form().regions.ensure()]);
  await settle();
  expect(form().state.isLoading).toBe(true);
  arrive(regions);
  await settle();
  expect(form().state.isLoading).toBe(false);
  expect(await taps).toEqual([true, false]);
  expect(asked).toHaveBeenCalledTimes(1);
});

test('what is out of date has not come when its reload fails', async () => {
  answer(regions);
  await show();
  answer({ kind: 'failed' });
  form().regions.load();
  await settle();
  await tap();
  expect(asked).toHaveBeenCalledTimes(3);
  expect(screen.queryByText('Muscat')).toBeNull();
});
