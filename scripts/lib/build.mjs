import { spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, renameSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';

import { root } from './root.mjs';

const builds = join(root, 'dist/sandbox');
const A_DAY = 24 * 60 * 60 * 1000;
const app = {
  project: '',
  sources: [
    'index.ts',
    'app.config.ts',
    'metro.config.js',
    'scripts/lib',
    'package-lock.json',
    'tsconfig.json',
    'config',
    'assets',
    'public',
    'src',
  ],
};

function* filesOf(path) {
  if (!statSync(join(root, path)).isDirectory()) yield path;
  else for (const name of readdirSync(join(root, path)).sort()) if (name[0] !== '.') yield* filesOf(join(path, name));
}

function hashOf(sources) {
  const hash = createHash('sha256');
  const settings = Object.entries(process.env).filter(([name]) => name.startsWith('ETARV_'));
  hash.update(JSON.stringify(settings.sort()));
  for (const path of sources.flatMap((source) => [...filesOf(source)])) {
    if (!/\.test\.tsx?$/.test(path)) hash.update(path).update(readFileSync(join(root, path)));
  }
  return hash.digest('hex').slice(0, 12);
}

/** The folder of a browser build, which is made anew when something that goes into it has changed. */
export function buildForBrowser({ project, sources } = app) {
  const folder = join(builds, hashOf(sources));
  if (existsSync(folder)) return folder;

  console.log('Building the app…');
  const unfinished = `${folder}.${process.pid}`;
  const { status, stdout, stderr } = spawnSync(
    process.execPath,
    [join(root, 'node_modules/expo/bin/cli'), 'export', '--platform', 'web', '--output-dir', unfinished],
    {
      cwd: join(root, project),
      encoding: 'utf8',
      stdio: ['ignore', 'pipe', 'pipe'],
      env: { ...process.env, CI: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', EXPO_PUBLIC_TEST_BUILD: '1' },
    },
  );
  if (status !== 0) {
    rmSync(unfinished, { recursive: true, force: true });
    console.error(`${stdout}\n${stderr}\nThe app could not be built.`);
    process.exit(1);
  }
  compress(unfinished);
  removeOldBuilds();
  if (existsSync(folder)) rmSync(unfinished, { recursive: true });
  else renameSync(unfinished, folder);
  return folder;
}

/** The sandbox serves these copies. Compressing at each request would slow every test down. */
function compress(folder) {
  for (const name of readdirSync(folder, { recursive: true })) {
    const path = join(folder, name);
    if (/\.(html|js)$/.test(name)) writeFileSync(`${path}.gz`, gzipSync(readFileSync(path)));
  }
}

// A build of today may still be in use: each one has a folder of its own, so that a new one disturbs nobody.
function removeOldBuilds() {
  for (const name of readdirSync(builds)) {
    const path = join(builds, name);
    if (Date.now() - statSync(path).mtimeMs > A_DAY) rmSync(path, { recursive: true, force: true });
  }
}
