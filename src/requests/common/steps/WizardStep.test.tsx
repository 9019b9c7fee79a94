/*
 * Renders the first and the last step of a small three-step wizard against a mocked server, and
 * follows a request from one to the other. The request that a step hands to the mock `open`, or
 * one from `sentBack`, becomes the params of the next step shown. What outlives a step lies in
 * `section` and in the request object itself, so showing a step again plays the customer's Back.
 * The clock is faked, so nothing that waits moves on until `settle` runs.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import type { PickedFile } from '@/app/device/attachments';
import type { Replies } from '@/app/replies/Replies';
import type { TaskItem } from '@/app/replies/tracking';
import { callServer, type Outcome } from '@/app/server/callServer';
import { AttachmentsTemps } from '@/app/session/AttachmentsTemps';
import { Strings } from '@/app/texts/Strings';
import { keepIn, noSlots } from '@/requests/common/keepIn';
import {
  emptyRequest,
  isGuest,
  sureToSend,
  type Submission,
  type Wizard,
  type WizardRequest,
} from '@/requests/common/wizard';
import { askForOtp } from '@/shared/otp/askForOtp';
import { addFile, removeFile } from '@/ui/forms/slots';
import type { AnyComponent } from '@/ui/screen/lazyScreen';

import { DocumentsStep, type RemarksEntries } from './DocumentsStep';
import { FirstStep, type FirstEntries } from './FirstStep';

jest.mock('@/shared/otp/askForOtp');
jest.mock('@/app/server/callServer');
jest.mock('@/platform/log');

type Entries = FirstEntries & RemarksEntries & { number: string; isShop: boolean };

/**
 * Lives outside the steps, so it survives their unmounting; `resetAllData` sets it back to these
 * empty values.
 */
const section = AttachmentsTemps.section(() => ({ remarks: '', files: noSlots() }));
const open = jest.fn();

const submission: Submission<Entries> = {
  operation: 'NC_SINGLE_SUBMISSION',
  policy: { failures: 'plain' },
  parts: ['RequestedBy', ['Phone', ({ entries }) => entries.number], 'DeleteFiles', 'files'],
  processData: () => ({}),
  successMsg: 'request_complete_msg',
};

/**
 * Without `isShop` the second step is skipped: from step 1 the search starts at index 1, finds
 * index 2, and `open` gets a request with step 3.
 */
const wizard: Wizard<Entries> = {
  serviceCode: 'TEST',
  title: 'main_details',
  steps: [
    {
      title: 'main_details',
      documents: [
        { part: 'Photo', title: 'attachment', mandatory: false },
        { part: 'Plan', title: 'koorki', mandatory: false },
      ],
    },
    { title: 'premise_details', when: ({ entries }) => !!entries.isShop },
    {
      title: 'attachments',
      open,
      documents: [
        { part: 'Permit', title: 'construction_permit', mandatory: false, when: ({ entries }) => !!entries.isShop },
        { part: 'Deed', title: 'mulkiya', mandatory: false },
      ],
    },
  ],
  question: sureToSend,
  asksOtp: isGuest,
  typedContact: ({ entries }) => entries.number,
  new: submission,
};

class First extends FirstStep<Entries> {
  readonly wizard = wizard;

  entries() {
    return this.enter({ number: '96891234567' });
  }

  renderContent() {
    return null;
  }
}

class Last extends DocumentsStep<Entries> {
  readonly wizard = wizard;
  readonly kept = keepIn(section, { texts: { remarks: ['remarks', 'Remarks'] }, slots: 'files' });
}

const navigation = { navigate: jest.fn(), dispatch: jest.fn(), getState: jest.fn() };

let shown: ReturnType<typeof render> | undefined;

/** In place of the step that was shown before. */
async function show(Step: AnyComponent, params: object) {
  shown?.unmount();
  shown = render(<Step navigation={navigation} route={{ key: 'step', name: 'Step', params }} />);
  await settle();
}

/**
 * Runs one faked second and lets promises resolve in between, so that chained calls and dialogs
 * have finished before a test looks.
 */
const settle = () => act(() => jest.advanceTimersByTimeAsync(1000));

async function press(name: string) {
  fireEvent.press(screen.getByRole('button', { name }));
  await settle();
}

/**
 * Gives the same reply to whatever operation is called, until the next `answer`.
 */
const answer = (kind: 'ok' | 'refused', Data: Replies['NC_SINGLE_SUBMISSION' | 'NC_DROPDOWN']) =>
  jest.mocked(callServer).mockResolvedValue({ kind, reply: { StatusCode: kind === 'ok' ? 605 : 606, Data } });

const sent = () => jest.mocked(callServer).mock.lastCall![1]!.parts.map(({ name, value }) => [name, value]);

const stored = (Token: string) => [{ Name: Token, Token, Url: `https://files.example.com/${Token}` }];

/**
 * Steps add to `removedTokens` of the request they are given, so a test that goes Back has to pass
 * the same object again.
 */
const sentBack = (): WizardRequest<Entries> => ({
  ...emptyRequest(),
  step: 3,
  userId: 7,
  task: { ProcessId: 'P1' } as TaskItem,
  saved: { Remarks: 'As saved' },
  storedDocuments: { Permit: stored('permit'), Deed: stored('deed') },
  entries: { isShop: true },
});

const last = (): Last => screen.UNSAFE_getByType(Last).instance;

jest.useFakeTimers();

beforeEach(() => {
  // Clears the recorded calls but not the replies: a test that needs the server has to set its own
  // answer.
  jest.clearAllMocks();
  AttachmentsTemps.resetAllData();
});

test('a guest gets the lists, passes the step that is not for him, and sends after the one-time password', async () => {
  answer('ok', { Disclimer: [{ DisclimerEng: 'Mind this' }] });
  await show(First, {});
  await press(Strings.continue);
  await show(Last, { request: open.mock.lastCall[1] });
  expect(screen.getByText(/Mind this/)).toBeTruthy();

  // The lists are loaded by now, so this reply is for the submission.
  answer('ok', 'SR-1');
  fireEvent.changeText(screen.getByLabelText(Strings.remarks), 'Soon');
  await press(Strings.submit);
  // The first Yes answers the wizard's question, the second confirms the contact.
  await press(Strings.yes);
  await press(Strings.yes);
  const [, number, , user, onSelect] = jest.mocked(askForOtp).mock.lastCall!;
  // The one call so far was for the lists: nothing is submitted before the password is verified.
  expect([number, user, jest.mocked(callServer).mock.calls.length]).toEqual(['96891234567', { UserId: '' }, 1]);

  act(() => onSelect({ otpVerified: true, otp: '1234' }));
  await settle();
  // Nothing was removed or picked, so neither `DeleteFiles` nor a document is among the parts.
  expect(sent()).toEqual([
    ['RequestedBy', ''],
    ['Phone', '96891234567'],
  ]);
  expect(screen.getByText('SR-1')).toBeTruthy();
});

test('a document that was picked before the saved request came stays, beside the stored ones', async () => {
  type Answer = Outcome<Replies['NC_DROPDOWN' | 'GET_PANNEL_DATE']>;
  let arrive!: (answer: Answer) => void;
  // Stays open until `arrive` is called, so the file can be picked while the saved request is
  // still on its way.
  const savedRequest = new Promise<Answer>((resolve) => (arrive = resolve));
  const lists: Answer = { kind: 'ok', reply: { StatusCode: 605, Data: { Disclimer: [] } } };
  jest.mocked(callServer).mockImplementation(async (key) => (key === 'GET_PANNEL_DATE' ? savedRequest : lists));
  await show(First, { task: { ProcessId: 'P1' } });
  const first: First = screen.UNSAFE_getByType(First).instance;
  const picked = { uri: 'blob:new', fileName: 'new.jpg', fileType: 'image/jpeg' } as PickedFile;
  // The result isn't used: the file has to land in the slot object that the state already holds,
  // where `fill` finds it again.
  addFile(first.state.arrayAttachments[0], picked);

  const ResultDoc = { Photo: stored('photo'), Plan: stored('plan') };
  // `ResultData` must not be empty, or `isWhole` turns the reply down and nothing is reopened.
  arrive({ kind: 'ok', reply: { StatusCode: 605, Data: { ResultData: { Remarks: 'As saved' }, ResultDoc } } });
  await settle();
  expect(first.state.arrayAttachments.map(({ attachmentFile }) => attachmentFile.uri)).toEqual([
    picked.uri,
    ResultDoc.Plan[0].Url,
  ]);
});

test('a removed document is told once, also after Back and after a refusal', async () => {
  const request = sentBack();
  await show(Last, { request });
  const slots = last().state.arrayAttachments;
  removeFile(slots[0], slots[0].arrayChildAttachments![0]);
  act(() => last()._onDocumentRemoved(slots, 'permit'));
  await show(Last, { request });

  answer('refused', 'Not for customers');
  // The count equals the attempt, so each press sends exactly once, and the second form still
  // names the removed token. `Phone` is absent because these entries hold no number.
  for (const attempt of [1, 2]) {
    await press(Strings.submit);
    // One Yes is enough here: a request with a task skips the contact and the password.
    await press(Strings.yes);
    expect(callServer).toHaveBeenCalledTimes(attempt);
    expect(sent().slice(1)).toEqual([
      ['DeleteFiles', 'permit'],
      ['Deed', null],
    ]);
    expect(screen.getByText(Strings.err_msg_some_error_occurred)).toBeTruthy();
    await press(Strings.ok);
  }
});

test('a slot that an earlier answer took away comes back with its stored document, behind the others', async () => {
  const request = sentBack();
  // The slots kept are Permit and Deed, then Deed alone. On the third showing Deed is taken from
  // the section and Permit is added after it, filled from `storedDocuments`.
  for (const isShop of [true, false, true]) await show(Last, { request: { ...request, entries: { isShop } } });
  expect(last().state.arrayAttachments.map(({ id, attachmentFile }) => [id, !!attachmentFile.uri])).toEqual([
    ['Deed', true],
    ['Permit', true],
  ]);
});

test.each([null, 'null', {}])('a request that is accepted with %j shows no number', async (data) => {
  answer('ok', data);
  await show(Last, { request: sentBack() });
  await press(Strings.submit);
  await press(Strings.yes);
  expect(screen.getByText(Strings.request_complete_msg)).toBeTruthy();
  expect(screen.queryByText(Strings.your_request_number.toUpperCase())).toBeNull();
});

test('a step that outlives a log-out leaves nothing in the store', async () => {
  await show(Last, { request: sentBack() });
  // Proves that the step does write to the section while its run lasts; otherwise the empty
  // section at the end would show nothing.
  expect(section.remarks).toBe('As saved');

  // Begins a new run while the step is still mounted. Its own `run` no longer matches, so
  // `componentDidUpdate` doesn't write the late remark.
  AttachmentsTemps.resetAllData();
  fireEvent.changeText(screen.getByLabelText(Strings.remarks), 'Late');
  screen.unmount();
  expect(section).toEqual({ remarks: '', files: [] });
});
