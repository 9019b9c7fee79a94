import { randomUUID } from 'expo-crypto';
import { Directory, File, Paths } from 'expo-file-system';

let folder: Directory | undefined;

/** The app's own place for picked files: never backed up, and emptied of what earlier runs left. */
function openFolder() {
  if (!folder) {
    const directory = new Directory(Paths.cache, 'picked');
    if (directory.exists) directory.delete();
    directory.create({ intermediates: true });
    folder = directory;
  }
  return folder;
}

const extension = (uri: string) => /\.\w{1,8}$/.exec(uri)?.[0] ?? '';

/** Takes a file over under a name of its own, so that two files of one name stay two. */
export async function keepFile(uri: string): Promise<{ uri: string; size: number }> {
  const file = new File(uri);
  const kept = new File(openFolder(), randomUUID() + extension(uri));
  await file.move(kept);
  return { uri: kept.uri, size: kept.size };
}

export function discardFile(uri: string) {
  try {
    new File(uri).delete();
  } catch {
    // What is still there goes when the app next starts.
  }
}

export const readAsBase64 = (uri: string) => new File(uri).base64();
