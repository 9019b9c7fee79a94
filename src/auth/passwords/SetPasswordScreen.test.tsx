import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { BiometricAuth } from '@/app/session/BiometricAuth';
import { Session } from '@/app/session/Session';
import { emptyUser } from '@/app/session/UserManager';

import { SetPasswordScreen } from './SetPasswordScreen';

const navigate = jest.fn();
const navigation = { navigate, dispatch: jest.fn(), getState: () => ({ key: 'root', routes: [] }) };

const incorrect = "You've entered an incorrect current password, please enter the correct one to update your password";
const sameAgain = 'Please enter a different new password. New password must not be same as your old password';

test.each([
  ['the stored one', 'Abc12345', 'Abc12345', 'Newpass12', undefined],
  ['the stored one, which ends in a blank', 'Abc12345 ', 'Abc12345 ', 'Newpass12', undefined],
  ['another one', 'Abc12345', 'abc12345', 'Newpass12', incorrect],
  ['one that only the server knows', '', 'Abc12345', 'Newpass12', undefined],
  ['newer than the one stored beside the finger', 'Old12345', 'Abc12345', 'Newpass12', undefined],
  ['the new one', '', 'Newpass12 ', 'Newpass12', sameAgain],
])('the current password is %s', async (which, userPassword, current, next, complaint) => {
  navigate.mockClear();
  jest.spyOn(BiometricAuth, 'isFingerprintAuthEnabled').mockResolvedValue(which.includes('finger'));
  Session.user = { ...emptyUser, userId: 7, userPassword };
  const route = {
    key: 'password',
    name: 'SetPasswordScreen',
    params: { emailOrPhone: '99123456', isChangePassword: true },
  };
  render(<SetPasswordScreen navigation={navigation as never} route={route as never} />);
  fireEvent.changeText(screen.getByLabelText('Current Password'), current);
  fireEvent.changeText(screen.getByLabelText('Password'), next);
  fireEvent.changeText(screen.getByLabelText('Confirm Password'), next);
  await act(async () => fireEvent.press(screen.getByText('Submit')));
  await act(async () => {});

  if (complaint) expect(screen.getByText(complaint)).toBeOnTheScreen();
  const params = expect.objectContaining({ emailOrPhone: '96899123456', comingFrom: 3, otherRegData: { UserId: 7 } });
  if (complaint) expect(navigate).not.toHaveBeenCalled();
  else expect(navigate).toHaveBeenCalledWith('VerifyOtpScreen', params, expect.anything());
});
