import * as DocumentPicker from 'expo-document-picker';
import * as ImagePicker from 'expo-image-picker';

import { CameraRefused, pickers } from './pickers';

const mockDisk = new Map<string, string>();

jest.mock('expo-document-picker', () => ({ getDocumentAsync: jest.fn() }));
jest.mock('expo-image-picker', () => ({
  UIImagePickerPreferredAssetRepresentationMode: {},
  requestCameraPermissionsAsync: jest.fn(),
  launchCameraAsync: jest.fn(),
  launchImageLibraryAsync: jest.fn(),
}));
jest.mock('expo-crypto', () => ({ randomUUID: () => `id-${mockDisk.size}-${Math.random()}` }));
jest.mock('expo-file-system', () => {
  class Entry {
    uri: string;
    constructor(...parts: (string | Entry)[]) {
      this.uri = parts.map((part) => (typeof part === 'string' ? part : part.uri)).join('/');
    }
    get exists() {
      return [...mockDisk.keys()].some((path) => path.startsWith(this.uri));
    }
    get size() {
      return mockDisk.get(this.uri)!.length;
    }
    create() {}
    delete() {
      [...mockDisk.keys()].filter((path) => path.startsWith(this.uri)).forEach((path) => mockDisk.delete(path));
    }
    async move(target: Entry) {
      if (mockDisk.has(target.uri)) throw new Error('exists');
      mockDisk.set(target.uri, mockDisk.get(this.uri)!);
      mockDisk.delete(this.uri);
    }
  }
  return { File: Entry, Directory: Entry, Paths: { cache: new Entry('file:///cache') } };
});

const choose = (name: string, content: string, uri = `file:///shared/${name}`) => {
  mockDisk.set(uri, content);
  jest.mocked(DocumentPicker.getDocumentAsync).mockResolvedValueOnce({
    canceled: false,
    assets: [{ name, uri, mimeType: 'application/pdf', lastModified: 0 }],
  });
  return pickers.document(['*/*']);
};

test("files of one name stay apart in the app's own folder, whatever their name", async () => {
  const first = await choose('scan.pdf', 'one');
  const second = await choose('scan.pdf', 'three');
  const hostile = await choose('../../databases/x.pdf', 'four', 'file:///shared/c.pdf');

  expect([first, second, hostile]).toMatchObject([
    { name: 'scan.pdf', size: 3 },
    { name: 'scan.pdf', size: 5 },
    { name: '../../databases/x.pdf', size: 4 },
  ]);
  expect([...mockDisk.entries()]).toEqual([
    [first!.uri, 'one'],
    [second!.uri, 'three'],
    [hostile!.uri, 'four'],
  ]);
  expect([...mockDisk.keys()].every((path) => /^file:\/\/\/cache\/customer\/[^/]+\.pdf$/.test(path))).toBe(true);
});

test('a picture that was converted has the name of what it is now', async () => {
  mockDisk.set('file:///cache/ImagePicker/7.jpg', 'picture');
  jest.mocked(ImagePicker.launchImageLibraryAsync).mockResolvedValueOnce({
    canceled: false,
    assets: [
      { uri: 'file:///cache/ImagePicker/7.jpg', fileName: 'IMG_1.HEIC', mimeType: 'image/jpeg', width: 1, height: 1 },
    ],
  });
  expect(await pickers.gallery()).toMatchObject({ name: 'IMG_1.jpg', type: 'image/jpeg', size: 7 });
});

test('a refused camera differs from a pick that was given up', async () => {
  const answer = jest.mocked(ImagePicker.requestCameraPermissionsAsync);
  answer.mockResolvedValueOnce({ granted: false } as ImagePicker.CameraPermissionResponse);
  await expect(pickers.camera()).rejects.toBeInstanceOf(CameraRefused);

  answer.mockResolvedValueOnce({ granted: true } as ImagePicker.CameraPermissionResponse);
  jest.mocked(ImagePicker.launchCameraAsync).mockResolvedValueOnce({ canceled: true, assets: null });
  expect(await pickers.camera()).toBeUndefined();
});
