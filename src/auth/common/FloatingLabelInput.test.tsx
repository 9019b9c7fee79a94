import { render, screen } from '@testing-library/react-native';
import { Dimensions, StyleSheet, TextInput } from 'react-native';

import { FloatingLabelInput } from './FloatingLabelInput';

test('the label keeps its whole line when the phone enlarges letters', () => {
  const fontScale = 1.3;
  Dimensions.set({ window: { ...Dimensions.get('window'), fontScale } });
  render(
    <FloatingLabelInput labelText="Password">
      <TextInput value="" style={{ height: 40, fontSize: 14 }} />
    </FloatingLabelInput>,
  );
  const label = screen.getByText('Password', { includeHiddenElements: true });
  const { height, lineHeight } = StyleSheet.flatten(label.props.style);
  expect(height).toBeGreaterThanOrEqual(lineHeight * fontScale);
});
