import { fireEvent, render, screen } from '@testing-library/react-native';

import { noContact } from './contact';
import { ContactFields } from './ContactFields';

test('an entry leaves the others as they are, and a locked contact takes none', () => {
  const onChange = jest.fn();
  const contact = { ...noContact, contactName: 'Ali' };
  render(<ContactFields value={contact} onChange={onChange} />);
  fireEvent.changeText(screen.getByLabelText('Contact Number'), '91234567');

  screen.rerender(<ContactFields value={contact} onChange={onChange} locked />);
  for (const input of screen.getAllByLabelText(/^Contact/)) fireEvent.changeText(input, '9');
  expect(onChange.mock.calls).toEqual([[{ ...contact, contactNumber: '91234567' }]]);
});
