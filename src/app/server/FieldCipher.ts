import { cbc } from '@noble/ciphers/aes.js';

import { settings } from '@/app/settings';
import { fromBase64, toBase64 } from '@/platform/base64';

const bytes = (text: string) => new TextEncoder().encode(text);
const aes = () => cbc(bytes(settings.cipherKey), bytes(settings.cipherIv));

// AES-128-CBC with PKCS#7 padding under the key that the server shares, written as Base64.
export const FieldCipher = {
  encrypt(value: unknown): string {
    return toBase64(aes().encrypt(bytes(String(value))));
  },

  // Anything that is not a cipher text under these settings reads as the empty text.
  decrypt(cipherText: string): string {
    try {
      return new TextDecoder('utf-8', { fatal: true }).decode(aes().decrypt(fromBase64(cipherText)));
    } catch {
      return '';
    }
  },

  // Reply fields arrive URI-encoded.
  decryptField(field: unknown): string {
    try {
      return field ? FieldCipher.decrypt(decodeURIComponent(String(field))) : '';
    } catch {
      return '';
    }
  },
};
