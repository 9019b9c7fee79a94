import type { UserOtherData } from '@/app/replies/users';
import { otpContact } from '@/requests/common/submission';
import { emptyRequest } from '@/requests/common/wizard';
import { additionalConnection, type Entries as AdditionalEntries } from '@/requests/connection/additional/wizard';

import type { Entries } from './entries';
import { singleConnection } from './wizard';

const entered = { GSMNumber: '96891234567', EmailID: 'typed@example.com' };

test.each<[about: string, profile: UserOtherData, address: string]>([
  ['a person', { PersonType: 'IND', MobileNumber: '96899123456' }, '96899123456'],
  ['a person without a number', { PersonType: 'IND', EmailID: 'known@example.com' }, entered.GSMNumber],
  ['a person with the country code alone', { PersonType: 'IND', MobileNumber: '968' }, entered.GSMNumber],
  ['a company', { PersonType: 'COR', EmailID: 'known@example.com' }, 'known@example.com'],
  ['a company without an address', { PersonType: 'COR', MobileNumber: '96899123456' }, entered.EmailID],
])('the one-time password of %s goes to a contact that there is', (_, profile, address) => {
  const request = { ...emptyRequest<Entries>(), userId: 7, profile };
  expect(otpContact(singleConnection, { ...request, entries: entered }).address).toBe(address);
});

test.each([
  ['96899123456', true],
  ['', false],
])('who is known by the number "%s" confirms an additional connection: %s', (MobileNumber, asks) => {
  const lists = { 'OTP Validation': [{ IsOTPEnabled: 'YES' }] };
  const request = { ...emptyRequest<AdditionalEntries>(), profile: { PersonType: 'IND', MobileNumber }, lists };
  expect(additionalConnection.asksOtp!(request)).toBe(asks);
});
