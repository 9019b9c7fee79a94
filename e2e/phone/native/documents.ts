// Printing, showing and keeping files. A file that is handed to another app is a `download` to the tests.
import { randomUUID } from 'node:crypto';
import * as fs from 'node:fs';
import { basename, join } from 'node:path';
import { createElement, useEffect, useEffectEvent } from 'react';
import { View, type MeasureOnSuccessCallback } from 'react-native';

import { simplePdf } from '../../../sandbox/pdf';
import { WINDOW } from '../layout';
import { happenings, phone } from '../phone';
import { folders, pathOf, uriOf } from './files';
import { transmit } from './network';
import { askFor } from './permissions';
import { presentOnTop, remove } from './windows';

async function handOver(path: string) {
  if (!fs.existsSync(path)) throw new Error(`No such file: ${path}`);
  if (!phone.hasViewer) throw Object.assign(new Error('No app installed for this type'), { code: 'ENOAPP' });
  // The customer has a look, and comes back. Nobody tells the app when.
  const menu = Object.assign(presentOnTop('the menu of apps'), { endsUntold: true });
  if (phone.timeInMenu) setTimeout(remove, phone.timeInMenu, menu);
  else remove(menu);
  phone.opened.push(path);
  happenings.emit('download', { suggestedFilename: () => basename(path), path: async () => path });
}

export const BlobUtil = {
  fs: {
    dirs: { CacheDir: folders.cache, DocumentDir: folders.documents, DownloadDir: folders.downloads },
    /** The decoder of iOS refuses even a line break. */
    async writeFile(path: string, content: string, encoding: BufferEncoding) {
      const isExact = Buffer.from(content, encoding).toString(encoding) === content;
      if (phone.os === 'ios' && !isExact) throw new Error(`Data for '${path}' is not valid ${encoding}`);
      fs.writeFileSync(path, content, encoding);
    },
    exists: async (path: string) => fs.existsSync(path),
    unlink: async (path: string) => fs.rmSync(path, { force: true }),
    /** Only Android's replaces what is there. */
    async mv(from: string, to: string) {
      if (phone.os === 'ios' && fs.existsSync(to)) throw new Error(`There is a file already: ${to}`);
      fs.renameSync(from, to);
    },
    cp: async (from: string, to: string) => fs.copyFileSync(from, to),
  },
  MediaCollection: { copyToMediaStore: async ({ name }: { name: string }) => void phone.saved.push(name) },
  android: {
    async actionViewIntent(path: string, _type: string, chooserTitle?: string) {
      // The library's chooser loses the flag without which Android starts no activity from there.
      if (chooserTitle) throw new Error('startActivity() requires the FLAG_ACTIVITY_NEW_TASK flag');
      await handOver(path);
    },
  },
  ios: { presentOptionsMenu: handOver },
};

export const MediaLibrary = {
  requestPermissionsAsync: () => askFor('WRITE_EXTERNAL_STORAGE'),
  Asset: { create: async (uri: string) => void phone.saved.push(basename(pathOf(uri))) },
};

function newFile(extension: string, content: Buffer) {
  const path = join(folders.cache, randomUUID() + extension);
  fs.writeFileSync(path, content);
  return uriOf(path);
}

/** Whatever it is given becomes one page. */
export const Print = { printToFileAsync: async () => ({ uri: newFile('.pdf', simplePdf('Printed')) }) };

/** In points, as the report of consumption is. */
const LONG_VIEW = { width: 390, height: 2955 };

Object.assign(View.prototype, {
  measure: (tell: MeasureOnSuccessCallback) => tell(0, 0, LONG_VIEW.width, LONG_VIEW.height, 0, 0),
});

/** The head of a picture, and as much behind it as a page with words takes, or a blank one. */
function pngOf(width: number, height: number, isBlank: boolean) {
  const head = Buffer.from('89504e470d0a1a0a0000000d49484452', 'hex');
  const size = Buffer.alloc(8);
  size.writeUInt32BE(width);
  size.writeUInt32BE(height, 4);
  return Buffer.concat([head, size, Buffer.alloc((width * height) / (isBlank ? 250 : 25))]);
}

export const ViewShot = {
  /** Reports success whatever comes out. iOS draws nothing so high, and in its other way grounds over words. */
  async captureRef(_view: unknown, { width = LONG_VIEW.width, height = LONG_VIEW.height, useRenderInContext = false }) {
    const [across, down] = [width, height].map((points) => Math.ceil(points * WINDOW.scale));
    const isBlank = !phone.canDraw || (phone.os === 'ios' && (down > 8192 || useRenderInContext));
    return pngOf(across, down, isBlank).toString('base64');
  },
};

async function countPages(uri: string, cacheFileName = `${randomUUID()}.pdf`) {
  const bytes = uri.startsWith('http')
    ? (await transmit({ url: uri })).body
    : uri.startsWith('data:')
      ? Buffer.from(uri.split(',')[1], 'base64')
      : fs.readFileSync(pathOf(uri));
  // The library leaves what it fetched in the cache.
  if (!uri.startsWith('file:')) fs.writeFileSync(join(folders.cache, cacheFileName), bytes);
  const { PDFDocument, ParseSpeeds } = jest.requireActual<typeof import('pdf-lib')>('pdf-lib');
  return (await PDFDocument.load(new Uint8Array(bytes), { parseSpeed: ParseSpeeds.Fastest })).getPageCount();
}

type PdfProps = {
  source: { uri: string; cacheFileName?: string };
  onLoadComplete?: (pages: number) => void;
  onError?: (error: unknown) => void;
};

export function Pdf({ source: { uri, cacheFileName }, onLoadComplete, onError }: PdfProps) {
  const loaded = useEffectEvent((pages: number) => onLoadComplete?.(pages));
  const failed = useEffectEvent((error: unknown) => onError?.(error));
  useEffect(() => {
    countPages(uri, cacheFileName).then(
      (pages) => loaded(pages),
      (error) => failed(error),
    );
  }, [uri, cacheFileName]);
  return createElement('Pdf', { uri });
}
