import { fireEvent, render, screen } from '@testing-library/react-native';
import { useEffect, useState } from 'react';

import { MyNavigation } from '@/app/navigation/MyNavigation';
import type { Operation } from '@/app/tables/endpoints';
import { toBillRows } from '@/shared/bills/bill';

import { BillHistory } from './BillHistory';
import { neededBills } from './bills';

const BillList = ['December 2023', 'January 2024', 'March 2024'].map((BillMonth, i) => ({
  Bill: JSON.stringify({ BillMonth, BillId: `B${i}`, MonthCharges: 5 }),
}));
const caller = {
  navigation: { navigate: jest.fn(), dispatch: jest.fn(), getState: () => ({ key: 'root', routes: [] }) },
};

type Step = Parameters<typeof neededBills>[0];

/** A step whose server answers only these operations. */
const stepWith = (replies: Partial<Record<Operation, object>>) => ({
  caller,
  request: { customer: { accountId: '1000' } },
  _showError: jest.fn(),
  _showErrorDialog: jest.fn(),
  callServer: jest.fn().mockImplementation(async ({ operation, onSuccess }) => {
    const data = replies[operation as Operation];
    if (data) onSuccess(data);
  }),
});

const GET_COMMON_DATA = [{ LastBillDate: '31-03-2024' }];

test.each([
  ['those of the latest months', { BillList }, GET_COMMON_DATA, ['B2', 'B1']],
  ['none without the last bill run', { BillList }, undefined, []],
  ['none of an unknown account', { Accountexist: false, BillList }, GET_COMMON_DATA, []],
])('loads the bills: %s', async (_, summary, common, ids) => {
  const step = stepWith({ GET_ACCOUNT_BILL_INFO_V1_LOGGED_IN_USER: summary, GET_COMMON_DATA: common });
  const onBills = jest.fn();
  await neededBills(step as unknown as Step, 3, onBills).load();
  expect(onBills.mock.lastCall).toMatchObject([ids.map((BillId) => ({ BillId }))]);
});

const bills = toBillRows(BillList)!;

const MARCH = 'March - 2024';
const ALL = 'Select All';

function Choice({ kept, months, onTicked }: { kept: string[]; months: number; onTicked: (ids: string[]) => void }) {
  const [value, setValue] = useState(kept);
  useEffect(() => onTicked(value));
  return <BillHistory caller={caller} bills={bills} value={value} onChange={setValue} months={months} />;
}

test.each([
  ['a tap on a bill ticks it', ['B0'], 3, [MARCH], ['B2', 'B0'], false],
  ['or takes the tick away', ['B2', 'B0'], 3, [MARCH], ['B0'], false],
  ['the last bill ticks the box of all', ['B1', 'B0'], 3, [MARCH], ['B2', 'B1', 'B0'], true],
  ['but not while a month has no bill', ['B1', 'B0'], 4, [MARCH], ['B2', 'B1', 'B0'], false],
  ['unless that box has ticked the month', ['B0'], 4, [ALL, MARCH, MARCH], ['B2', 'B1', 'B0'], true],
  ['ticks from an earlier visit leave it empty', ['B2', 'B1', 'B0'], 3, [], ['B2', 'B1', 'B0'], false],
  ['all at once', ['B0'], 4, [ALL], ['B2', 'B1', 'B0'], true],
  ['none at once', ['B0'], 4, [ALL, ALL], [], false],
])('%s', (_, kept, months, taps, ticked, areAllTicked) => {
  const onTicked = jest.fn();
  render(<Choice kept={kept} months={months} onTicked={onTicked} />);
  for (const name of taps) fireEvent.press(screen.getByRole('checkbox', { name }));
  expect(onTicked).toHaveBeenLastCalledWith(ticked);
  expect(screen.getByRole('checkbox', { name: ALL, checked: areAllTicked })).toBeOnTheScreen();
});

test('a bill without an id can be ticked, and brings none', () => {
  const onChange = jest.fn();
  const Bill = JSON.stringify({ BillMonth: 'March 2024', MonthCharges: 5 });
  render(<BillHistory caller={caller} bills={toBillRows([{ Bill }])!} value={[]} onChange={onChange} months={3} />);
  fireEvent.press(screen.getByRole('checkbox', { name: MARCH }));
  expect(onChange).toHaveBeenCalledWith(['']);
});

test('locked bills keep their ticks, and can still be opened', () => {
  const [onChange, open] = [jest.fn(), jest.spyOn(MyNavigation, 'goToBillInfo')];
  render(<BillHistory caller={caller} bills={bills} value={['B1']} onChange={onChange} months={3} locked />);
  screen.getAllByRole('checkbox').forEach((box) => fireEvent.press(box));
  fireEvent.press(screen.getByRole('button', { name: 'View Bill January - 2024' }));
  expect(onChange).not.toHaveBeenCalled();
  expect(open).toHaveBeenCalledWith(
    caller,
    '<BillInfo></BillInfo>',
    true,
    {},
    expect.objectContaining({ BillId: 'B1' }),
  );
});
