/*
 * Feeds the success handler a flag as number, text or nothing, and expects that a missing flag
 * demands consent and missing rows become an empty list.
 */
import { userTypesCall } from './userTypes';

test.each([
  [1, true],
  ['1', true],
  [undefined, true],
  [null, true],
  [0, false],
  ['0.0', false],
  ['', false],
])('with a data security flag of %p an account needs the consent of its holder: %p', (DataSecurityFlag, expected) => {
  const onTypes = jest.fn();
  userTypesCall(onTypes).onSuccess?.({ DataSecurity: [{ DataSecurityFlag: DataSecurityFlag as number }] });
  expect(onTypes).toHaveBeenCalledWith({ rows: [], needsConsent: expected });
});
