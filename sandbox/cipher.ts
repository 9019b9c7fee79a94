import { createCipheriv, createDecipheriv } from 'node:crypto';

import table from '../config/settings.json';

// The same settings as the app's build, but Node's own crypto: a fault in the app's cipher can't hide.
const setting = (name: 'cipherKey' | 'cipherIv') => process.env[table[name].env] ?? table[name].sandbox;
const options = () => ['aes-128-cbc', setting('cipherKey'), setting('cipherIv')] as const;

const BASE64 = /^[A-Za-z0-9+/]+={0,2}$/;

/** An enciphered reply field, as it travels. */
export function encipher(value: unknown): string {
  const cipher = createCipheriv(...options());
  return encodeURIComponent(cipher.update(String(value), 'utf8', 'base64') + cipher.final('base64'));
}

/** The plain text of a field that came as Base64, URI-encoded or not; undefined when it doesn't decipher. */
export function decipher(value: string): string | undefined {
  try {
    const text = value.includes('%') ? decodeURIComponent(value) : value;
    if (!BASE64.test(text)) return undefined;
    const cipher = createDecipheriv(...options());
    const bytes = Buffer.concat([cipher.update(text, 'base64'), cipher.final()]);
    return new TextDecoder('utf-8', { fatal: true }).decode(bytes);
  } catch {
    return undefined;
  }
}
