import { fromBase64, toBase64 } from './base64';
import { logError } from './log';

const STORE = 'keys';

const openDatabase = () =>
  new Promise<IDBDatabase>((resolve, reject) => {
    const request = indexedDB.open('secrets', 1);
    request.onupgradeneeded = () => request.result.createObjectStore(STORE);
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });

const run = async <T>(mode: IDBTransactionMode, act: (store: IDBObjectStore) => IDBRequest<T>) => {
  const database = await openDatabase();
  return new Promise<T>((resolve, reject) => {
    const request = act(database.transaction(STORE, mode).objectStore(STORE));
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
};

const readKey = () => run<CryptoKey | undefined>('readonly', (store) => store.get('key'));

// The browser keeps the key itself: it can be used here, but never read or copied out.
async function loadKey(): Promise<CryptoKey> {
  const kept = await readKey();
  if (kept) return kept;
  const key = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, ['encrypt', 'decrypt']);
  // Another tab may have been quicker: the first key stays.
  await run('readwrite', (store) => store.add(key, 'key')).catch(() => {});
  return (await readKey()) ?? key;
}

let keyLoading: Promise<CryptoKey> | undefined;
const getKey = () =>
  (keyLoading ??= loadKey().catch((error) => {
    keyLoading = undefined;
    throw error;
  }));

/** Secrets lie in local storage, enciphered under a key that can't be exported. */
export const secrets = {
  async get(key: string): Promise<string | null> {
    const stored = localStorage.getItem(`secret.${key}`);
    if (!stored) return null;
    // This fails while the browser's store of keys is out of reach. What another key has enciphered is lost.
    const ownKey = await getKey();
    try {
      const [iv, cipherText] = stored.split('.').map(fromBase64);
      const plain = await crypto.subtle.decrypt({ name: 'AES-GCM', iv }, ownKey, cipherText);
      return new TextDecoder().decode(plain);
    } catch (error) {
      logError('A secret could not be read', error);
      return null;
    }
  },

  async set(key: string, value: string): Promise<void> {
    const iv = crypto.getRandomValues(new Uint8Array(12));
    const cipher = await crypto.subtle.encrypt(
      { name: 'AES-GCM', iv },
      await getKey(),
      new TextEncoder().encode(value),
    );
    localStorage.setItem(`secret.${key}`, `${toBase64(iv)}.${toBase64(new Uint8Array(cipher))}`);
  },
};
