import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import type { Outcome } from '@/app/server/callServer';
import type { Form } from '@/app/server/Form';
import { BiometricAuth } from '@/app/session/BiometricAuth';
import { UserManager } from '@/app/session/UserManager';
import { Strings } from '@/app/texts/Strings';

import { Settings } from './Settings';

// Its animations need a device.
jest.mock('./DashboardDrawerScreen', () => ({}));
jest.mock('@/platform/biometrics', () => ({
  biometrics: { getSensorType: async () => 'Biometrics', release: async () => {} },
}));

const mockSent: string[] = [];
let mockOutcome: Outcome;
jest.mock('@/app/server/callServer', () => ({
  callServer: async (_operation: string, form: Form) => {
    mockSent.push(form.parts.map(({ name, value }) => `${name} ${value}`).join(', '));
    return mockOutcome;
  },
}));

const settled = () => act(() => new Promise((resolve) => setTimeout(resolve, 20)));
const tile = () => screen.getByRole('switch', { name: Strings.fingerprint });

async function pressTile() {
  fireEvent.press(tile());
  await settled();
}

test('switches the finger on and off, and leaves it as it was when the server fails', async () => {
  const user = { UserID: 7, TouchID: 0, FaceID: 0 };
  await AsyncStorage.clear();
  await UserManager.saveUserDetails(user, { userLoginId: '99123456', password: 'Abc12345', rememberMe: true });
  render(<Settings navigation={{} as never} route={{ key: 'settings', name: 'Settings' }} />);
  await settled();
  expect(tile()).not.toBeChecked();

  mockOutcome = { kind: 'ok', reply: { StatusCode: 605, Data: '' } };
  await pressTile();
  expect(tile()).toBeChecked();
  expect(await BiometricAuth.getFingerprintAuthEnabledInfo()).toBe('TouchID');
  expect(await UserManager.getInstance().getUserModel()).toMatchObject({
    userLoginId: '99123456',
    userRememberMe: true,
    userOtherData: { TouchID: true, FaceID: false },
  });

  mockOutcome = { kind: 'failed' };
  await pressTile();
  expect(tile()).toBeChecked();

  mockOutcome = { kind: 'ok', reply: { StatusCode: 605, Data: '' } };
  await pressTile();
  expect(tile()).not.toBeChecked();
  expect(await BiometricAuth.getFingerprintAuthEnabledInfo()).toBe('no');
  expect(mockSent).toEqual([
    'TouchID true, FaceID false',
    'TouchID false, FaceID false',
    'TouchID false, FaceID false',
  ]);
});
