import { serverBase } from './EndPoints';
import { isTrustedAddress } from './serverFile';

test.each([
  ['https://files.example.com/1', true],
  [`${serverBase}/files/1`, true],
  ['http://files.example.com/1', false],
  [`${serverBase}.example.com/1`, false],
  ['javascript:alert(1)//https://', false],
  ['file:///etc/hosts', false],
  ['data:text/html,hello', false],
])('%s', (address, isTrusted) => expect(isTrustedAddress(address)).toBe(isTrusted));
