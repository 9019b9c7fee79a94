import { serverBase } from './EndPoints';

/** Files and pages come over https, or from the very server that the app talks to. */
export const isTrustedAddress = (address: string) =>
  /^https:\/\/[^/]/i.test(address) || address.startsWith(`${serverBase}/`);

type FileKind = 'pdf' | 'picture' | 'web';

const kinds: [FileKind, name: RegExp, type: RegExp][] = [
  ['pdf', /\.pdf$/i, /pdf/],
  ['picture', /\.(jpe?g|png|gif)$/i, /^image\/(jpe?g|png|gif)/],
  ['web', /\.(docx?|dwg|html?)$/i, /./],
];

/** What kind of file the server keeps at an address: by its name, or else by what the server says. */
export async function kindOfServerFile(address: string, name = ''): Promise<FileKind> {
  const path = address.split(/[?#]/)[0];
  const byName = kinds.find(([, ending]) => ending.test(name) || ending.test(path));
  if (byName) return byName[0];
  const reply = await fetch(address, { method: 'HEAD' }).catch(() => undefined);
  return kinds.find(([, , type]) => type.test(reply?.headers.get('content-type') ?? ''))?.[0] ?? 'web';
}
