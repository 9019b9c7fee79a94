// The phone's files lie in a temporary folder, which is empty when a test begins.
import * as fs from 'node:fs';
import { basename, join } from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';

const disk = join(process.env.PHONE_FOLDER!, `disk-${process.pid}`);

export const folders = {
  cache: join(disk, 'cache'),
  documents: join(disk, 'documents'),
  downloads: join(disk, 'downloads'),
};

export const pathOf = (uri: string) => (uri.startsWith('file:') ? fileURLToPath(uri) : uri);
export const uriOf = (path: string) => pathToFileURL(path).href;

export function wipeDisk() {
  fs.rmSync(disk, { recursive: true, force: true });
  for (const folder of Object.values(folders)) fs.mkdirSync(folder, { recursive: true });
}

/** The paths of the files in the app's cache. */
export const cachedFiles = () =>
  (fs.readdirSync(folders.cache, { recursive: true }) as string[]).filter((path) =>
    fs.statSync(join(folders.cache, path)).isFile(),
  );

abstract class Entry {
  protected path: string;

  constructor(...parts: (string | Entry)[]) {
    this.path = join(...parts.map((part) => (typeof part === 'string' ? pathOf(part) : part.path)));
  }

  get uri() {
    return uriOf(this.path);
  }
  get name() {
    return basename(this.path);
  }
  get exists() {
    return fs.existsSync(this.path);
  }
  delete() {
    fs.rmSync(this.path, { recursive: true });
  }
}

class Directory extends Entry {
  get uri() {
    return `${uriOf(this.path)}/`;
  }
  create({ intermediates = false, idempotent = false } = {}) {
    if (this.exists && !idempotent) throw new Error(`${this.uri} already exists`);
    if (!this.exists) fs.mkdirSync(this.path, { recursive: intermediates });
  }
}

class File extends Entry {
  get size() {
    return this.exists ? fs.statSync(this.path).size : 0;
  }
  async base64() {
    return fs.readFileSync(this.path, 'base64');
  }
  async bytes() {
    return new Uint8Array(fs.readFileSync(this.path));
  }
  write(content: string, { encoding }: { encoding?: BufferEncoding } = {}) {
    fs.writeFileSync(this.path, content, encoding);
  }
  async copy(to: File, { overwrite = false } = {}) {
    fs.copyFileSync(this.path, to.path, overwrite ? 0 : fs.constants.COPYFILE_EXCL);
  }
  async move(to: File, options?: { overwrite: boolean }) {
    await this.copy(to, options);
    this.delete();
    this.path = to.path;
  }
}

export const FileSystem = {
  File,
  Directory,
  Paths: { cache: new Directory(folders.cache), document: new Directory(folders.documents) },
};
