import { fireEvent, render, screen } from '@testing-library/react-native';

import { ChoiceSearch } from './ChoiceSearch';

test.each([
  ['over it, on to another row', ['1', '10', '101'], '101'],
  ['over it, on to no row', ['1', '10', '105'], '105'],
  ['behind it, on to another row', ['101'], '101'],
  ['behind it, something new', ['107', '72'], '72'],
])('where "10" is chosen and somebody types %s, that stands there', (_where, texts, shown) => {
  render(<ChoiceSearch label="Account" rows={['10', '101', '72']} chosen="10" labelOf={String} onSelect={jest.fn()} />);
  for (const text of texts) fireEvent.changeText(screen.getByLabelText('Account'), text);
  expect(screen.getByLabelText('Account').props.value).toBe(shown);
});

test('what is searched can have an Arabic name, which an ASCII keyboard of iOS has no letters for', () => {
  render(<ChoiceSearch label="Alarm" rows={['تسرب']} labelOf={String} onSelect={jest.fn()} />);
  expect(screen.getByLabelText('Alarm').props.keyboardType).not.toBe('ascii-capable');
});
