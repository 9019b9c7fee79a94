import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { DeviceEventEmitter, StyleSheet } from 'react-native';

import { CommentsPanel } from './CommentsPanel';

test('the panel ends above the keyboard', async () => {
  render(<CommentsPanel isVisible isShowCommentSection={() => {}} />);
  const layout = { x: 130, y: 50, width: 260, height: 750 };
  await act(async () => fireEvent(screen.root, 'layout', { nativeEvent: { layout }, persist() {} }));
  await act(async () => DeviceEventEmitter.emit('keyboardWillShow', { endCoordinates: { screenY: 500, height: 300 } }));
  expect(StyleSheet.flatten(screen.root.props.style).paddingBottom).toBe(300);
});
