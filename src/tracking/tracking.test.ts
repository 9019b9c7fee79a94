/*
 * Checks how a task finds its screen, how hidden tasks are written into a form and how requests
 * are filtered. Navigation is replaced by a recorder, while the list of services is the real one,
 * so a changed service code or route shows up here. The filter tests share three rows and compare
 * only the request numbers that remain.
 */
import type { Caller } from '@/app/navigation/MyNavigation';
import type { MyRequestRow, TaskItem } from '@/app/replies/tracking';
import { services } from '@/services/list';

import { openTask } from './openTask';
import { between, ofService, withNumber } from './requestFilters';
import { hiddenTasksForm } from './taskForms';

/**
 * Builds a caller whose navigate notes the route and its parameters in calls; dispatch does
 * nothing and the stack has no routes.
 */
const opened = () => {
  const calls: [string, object | undefined][] = [];
  const navigate = (name: string, params?: object) => void calls.push([name, params]);
  const caller: Caller = { navigation: { navigate, dispatch() {}, getState: () => ({ key: '', routes: [] }) } };
  return { calls, caller };
};

/**
 * Only the fields these tests need are filled, hence the cast. The default status 100 differs from
 * the survey's 151, so the service code decides.
 */
const task = (ServiceCode: string, InternalStatusID: number | string = 100) =>
  ({ ServiceCode, InternalStatusID, TaskID: 'T1', ProcessId: 'P1', ServiceReferenceNumber: 'SR-1' }) as TaskItem;

describe('opening a task', () => {
  test.each([
    [
      'KUNEWCON',
      'ConnectionMainDetailsScreen',
      { mode: 12, ProcessId: 'P1', TaskID: 'T1', ServiceReferenceNumber: 'SR-1' },
    ],
    ['KUMULTNC', 'ConnectionMainDetailsScreen', { mode: 13 }],
    ['CMBILLDC', 'HighBillComplaintScreen', { ProcessId: 'P1', InternalStatusID: 100 }],
    ['WWSMR', 'EnterAccountNoScreen', { mode: 2, isEditMode: true }],
    ['BRELTGC', 'GenericComplaintsMainScreen', { isEditMode: true }],
    ['CMPERDIS', 'PermanentWaterDisconnectionMainDetailsScreen', { isEditMode: true }],
  ])('%s leads to %s', (code, route, params) => {
    const { calls, caller } = opened();
    expect(openTask(caller, task(code))).toBe(true);
    // The whole list is compared, so a second navigation would fail, while objectContaining lets a
    // route carry further parameters.
    expect(calls).toEqual([[route, expect.objectContaining(params)]]);
  });

  // The status is given as the text "151", which must match the number 151.
  test('a survey comes before the service, also of an unknown one', () => {
    const { calls, caller } = opened();
    expect(openTask(caller, task('?', '151'))).toBe(true);
    expect(calls[0][0]).toBe('SurveyFormMainScreen');
  });

  // Codes must match in case and spacing. "toString" would be found if the services were looked up
  // as properties of a plain object.
  test.each(['kunewcon', ' KUNEWCON', 'toString'])('the code "%s" opens nothing', (code) => {
    const { calls, caller } = opened();
    expect(openTask(caller, task(code))).toBe(false);
    expect(calls).toEqual([]);
  });

  // The set counts a code once, even if several entries share it.
  test('twenty-five services take a request back', () =>
    expect(new Set(services.filter(({ reopen }) => reopen).map(({ code }) => code)).size).toBe(25));
});

test('tasks to hide go out once each, and none as the empty text', () => {
  // TaskList is the last part added to the form. A Set keeps the order of first appearance, so 11,
  // 110, 11 becomes "11,110".
  expect(hiddenTasksForm(7, ['11', '110', '11']).parts.at(-1)).toMatchObject({ name: 'TaskList', value: '11,110' });
  expect(hiddenTasksForm(7, []).parts.at(-1)).toMatchObject({ value: '' });
});

describe('filtering requests', () => {
  const row = (RequestNumber: string, RequestedDate: string, ServiceRequested = 'A') =>
    ({ RequestNumber, RequestedDate, ServiceRequested }) as MyRequestRow;
  // The first two rows are one minute apart across midnight, which shows that days are compared
  // and not hours.
  const rows = [
    row('XAB-1', '2024-03-05T23:59:00'),
    row('cab', '2024-03-06T00:00:00', 'B'),
    row('9', '2024-03-07T10:00:00'),
  ];
  const numbers = (found: MyRequestRow[]) => found.map(({ RequestNumber }) => RequestNumber);

  // Spaces around the text are ignored, yet spaces alone find nothing, while the empty text leaves
  // the rows unfiltered.
  test.each([
    ['ab', ['XAB-1', 'cab']],
    [' AB ', ['XAB-1', 'cab']],
    ['a/b', []],
    ['  ', []],
    ['', ['XAB-1', 'cab', '9']],
  ])('by the number "%s"', (text, found) => expect(numbers(withNumber(rows, text))).toEqual(found));

  // Months count from 0 in Date, so 2 is March. The last case has its limits reversed and finds
  // nothing.
  test.each([
    [new Date(2024, 2, 6), undefined, ['cab', '9']],
    [undefined, new Date(2024, 2, 5), ['XAB-1']],
    [new Date(2024, 2, 6), new Date(2024, 2, 6), ['cab']],
    [new Date(2024, 2, 7), new Date(2024, 2, 5), []],
  ])('by days, both included', (from, to, found) => expect(numbers(between(rows, from, to))).toEqual(found));

  test('by the whole name of the service', () => expect(numbers(ofService(rows, 'B'))).toEqual(['cab']));
});
