import type { UserOtherData } from '@/app/replies/users';

import { codeByName, isCorporate, isCorporateByName, isIndividual } from './customerTypes';

test.each<[UserOtherData, person: boolean, company: boolean]>([
  [{ PersonType: 'IND', CustomerTypeName: 'Corporate' }, true, false],
  [{ PersonType: 'COR', CustomerTypeName: 'Individual' }, false, true],
  [{ PersonType: 'cor' }, false, false],
  [{ PersonType: 'GOV' }, false, false],
  [{}, false, false],
])('the code of %j', (user, person, company) =>
  expect([isIndividual(user), isCorporate(user)]).toEqual([person, company]),
);

test.each<[name: string | null | undefined, company: boolean, code: string]>([
  ['Corporate', true, 'COR'],
  [' corporate', false, 'COR'],
  ['Individual', false, 'IND'],
  ['Co', false, 'CO'],
  ['', false, ''],
  [null, false, 'IND'],
  [undefined, false, 'IND'],
])('the type name %j', (name, company, code) => {
  const user = { CustomerTypeName: name } as UserOtherData;
  expect([isCorporateByName(user), codeByName(user)]).toEqual([company, code]);
});
