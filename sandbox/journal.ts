import type { FastifyRequest } from 'fastify';
import { createHash } from 'node:crypto';

import { decipher } from './cipher';

type TextPart = { name: string; value: string; plain?: string };
type FilePart = { name: string; fileName: string; type: string; size: number; sha256: string };

/** One request as the server received it. */
export type Entry = {
  /** Every operation of its path. */
  operation: string[];
  method: string;
  path: string;
  authorization?: string;
  /** Of the reply, once there is one. */
  statusCode?: number;
  /** In the order in which they arrived. */
  parts: (TextPart | FilePart)[];
};

/** An uploaded file. Its content lives as long as the request, unless its receiver keeps it. */
export type ReceivedFile = FilePart & { content: Buffer };

/** Reads the body into the parts of its entry, and hands back the files. */
export async function readParts(request: FastifyRequest, parts: Entry['parts']): Promise<ReceivedFile[]> {
  const files: ReceivedFile[] = [];
  const addText = (name: string, value: string) => parts.push({ name, value, plain: decipher(value) });

  if (!request.isMultipart()) {
    new URLSearchParams(request.body as string | undefined).forEach((value, name) => addText(name, value));
    return files;
  }
  for await (const part of request.parts()) {
    if (part.type === 'field') {
      addText(part.fieldname, String(part.value));
    } else {
      const content = await part.toBuffer();
      const sha256 = createHash('sha256').update(content).digest('hex');
      const file = { name: part.fieldname, fileName: part.filename, type: part.mimetype, size: content.length, sha256 };
      parts.push(file);
      files.push({ ...file, content });
    }
  }
  return files;
}
