import { render, screen } from '@testing-library/react-native';

import { GsmNumberInput } from './GsmNumberInput';
import { LabeledTextInput } from './LabeledTextInput';
import { SelectField } from './SelectField';

test.each([
  ['text', <LabeledTextInput key="" placeholder="E-mail" differentHintPlaceholder="Hint" editable={false} />],
  ['mobile number', <GsmNumberInput key="" placeholder="Hint" editable={false} />],
  ['choice', <SelectField key="" label="Type" hint="Hint" items={[]} onSelect={jest.fn()} disabled />],
])('a locked %s without a value shows its hint', (_kind, field) => {
  render(field);
  expect(screen.queryByPlaceholderText('Hint') ?? screen.queryByText('Hint')).toBeOnTheScreen();
});
