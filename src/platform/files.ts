import { randomUUID } from 'expo-crypto';
import { Directory, File, Paths } from 'expo-file-system';

/** Holds what a customer picks or views. It lies in the cache, which is never backed up. */
const folder = () => new Directory(Paths.cache, 'customer');

function openFolder() {
  const directory = folder();
  directory.create({ intermediates: true, idempotent: true });
  return directory;
}

/** At the start and at a log-out, so that nobody finds another's documents. */
export function emptyOwnFolder() {
  try {
    folder().delete();
  } catch {
    // Nothing was kept yet.
  }
}

export const pathOf = (uri: string) => decodeURIComponent(uri.replace('file://', ''));

/** The path for a file of this name in the app's own folder. */
export const ownPath = (fileName: string) => pathOf(openFolder().uri) + fileName;

/** A new place in the app's own folder, for a library that counts its paths from the cache. */
export const newNameInCache = (extension: string) => `${openFolder().name}/${randomUUID()}${extension}`;

const extensionOf = (uri: string) => /\.\w{1,8}$/.exec(uri)?.[0] ?? '';

/** Takes a file over under a name of its own, so that two files of one name stay two. */
export async function keepFile(uri: string): Promise<{ uri: string; size: number }> {
  const file = new File(uri);
  const kept = new File(openFolder(), randomUUID() + extensionOf(uri));
  await file.move(kept);
  return { uri: kept.uri, size: kept.size };
}

export function discardFile(uri: string) {
  try {
    new File(uri).delete();
  } catch {
    // What is still there goes with the folder.
  }
}

export const readAsBase64 = (uri: string) => new File(uri).base64();
