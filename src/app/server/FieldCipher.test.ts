import { createCipheriv, createDecipheriv } from 'node:crypto';

import { settings } from '@/app/settings';

import { FieldCipher } from './FieldCipher';

const { cipherKey, cipherIv } = settings;

const nodeEncrypt = (plain: string | Buffer) => {
  const cipher = createCipheriv('aes-128-cbc', cipherKey, cipherIv);
  return Buffer.concat([cipher.update(plain), cipher.final()]).toString('base64');
};

const nodeDecrypt = (text: string) => {
  const decipher = createDecipheriv('aes-128-cbc', cipherKey, cipherIv);
  return Buffer.concat([decipher.update(text, 'base64'), decipher.final()]).toString('utf8');
};

test.each(['', '99123456', 'fifteen letters', 'sixteen letters!', 'سلطنة عمان ✓', 'x'.repeat(5000)])(
  '%p goes to the server and back',
  (plain) => {
    const text = FieldCipher.encrypt(plain);
    expect(text).toBe(nodeEncrypt(plain));
    expect(nodeDecrypt(text)).toBe(plain);
    expect(FieldCipher.decrypt(text)).toBe(plain);
    expect(FieldCipher.decryptField(encodeURIComponent(text))).toBe(plain);
  },
);

test('so does the data of a long bill', () => {
  const xmlData = '<line/>'.repeat(100_000);
  expect(FieldCipher.encrypt(xmlData) === nodeEncrypt(xmlData)).toBe(true);
});

test('a number travels as its text', () => {
  expect(nodeDecrypt(FieldCipher.encrypt(4711))).toBe('4711');
});

test.each([
  ['not Base64', '***'],
  ['not whole blocks', 'YWJj'],
  ['bad padding', Buffer.alloc(16, 7).toString('base64')],
  ['not UTF-8', nodeEncrypt(Buffer.from([0xff, 0xfe, 0x80]))],
  ['a broken URI', '%E0%A4%A'],
  ['absent', undefined],
])('a field that is %s reads as the empty text', (_, field) => {
  expect(FieldCipher.decryptField(field)).toBe('');
  expect(FieldCipher.decrypt(field as string)).toBe('');
});
