import { withCountryCode } from './withCountryCode';

test.each([
  ['99123456', '96899123456'],
  ['96899123456', '96899123456'],
  ['Ali@Example.com', 'Ali@Example.com'],
  ['', '968'],
])('the server knows %s as %s', (kept, sent) => expect(withCountryCode(kept)).toBe(sent));
