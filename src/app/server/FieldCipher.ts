import { cbc } from '@noble/ciphers/aes.js';

import { settings } from '@/app/settings';

const bytes = (text: string) => new TextEncoder().encode(text);
const aes = () => cbc(bytes(settings.cipherKey), bytes(settings.cipherIv));

// AES-128-CBC with PKCS#7 padding under the key that the server shares, written as Base64.
export const FieldCipher = {
  encrypt(value: unknown): string {
    return btoa(Array.from(aes().encrypt(bytes(String(value))), (byte) => String.fromCharCode(byte)).join(''));
  },

  // Anything that is not a cipher text under these settings reads as the empty text.
  decrypt(cipherText: string): string {
    try {
      const cipher = Uint8Array.from(atob(cipherText), (c) => c.charCodeAt(0));
      return new TextDecoder('utf-8', { fatal: true }).decode(aes().decrypt(cipher));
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
