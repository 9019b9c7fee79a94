import { serverBase } from './EndPoints';
import { isTrustedAddress, kindOfServerFile } from './serverFile';

test.each([
  ['https://files.example.com/1', true],
  [`${serverBase}/files/1`, true],
  ['http://files.example.com/1', false],
  [`${serverBase}.example.com/1`, false],
  ['javascript:alert(1)//https://', false],
  ['file:///etc/hosts', false],
  ['data:text/html,hello', false],
])('%s', (address, isTrusted) => expect(isTrustedAddress(address)).toBe(isTrusted));

test.each([
  ['/1', 'Meter.JPG', 'text/html', 'picture'],
  ['/scan.pdf?as=a.png', '', 'text/html', 'pdf'],
  ['/1', 'plan.dwg', 'image/png', 'web'],
  ['/1', 'Meter', 'image/jpeg', 'picture'],
  ['/1', 'Deed', 'application/pdf', 'pdf'],
  ['/1', 'Plan', 'image/vnd.dwg', 'web'],
])('the file at %s, named "%s" and served as %s, is shown as %s', async (path, name, type, kind) => {
  jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response('', { headers: { 'content-type': type } }));
  expect(await kindOfServerFile(serverBase + path, name)).toBe(kind);
});
