import { fireEvent, render, screen } from '@testing-library/react-native';

import { ReadingFields } from './ReadingFields';

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const offers = (name: string) => screen.queryByRole('button', { name }) !== null;

test('the day is picked by year, month and day, inside its limits', () => {
  const onChange = jest.fn();
  const limits = { minimumDate: new Date(2024, 1, 27, 14), maximumDate: new Date(2024, 2, 2) };
  render(<ReadingFields value={{ figure: '5' }} onChange={onChange} dateChoice={{ lists: 'always', ...limits }} />);
  press('Current Meter Reading Date');
  expect(offers('2023')).toBe(false);
  press('2024');
  expect(['Jan', 'Mar', 'Apr'].map(offers)).toEqual([false, true, false]);
  press('Feb');
  expect(['26', '27', '30'].map(offers)).toEqual([false, true, false]);
  press('29');
  expect(onChange.mock.calls).toEqual([[{ figure: '5', date: new Date(2024, 1, 29) }]]);
});
