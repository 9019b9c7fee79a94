import type { AttachmentSlot, ChildAttachment, PickedFile } from '@/app/device/attachments';

import { fieldsOf } from './checks';

export const MAX_FILES = 4;

export const findSlot = (slots: AttachmentSlot[], key: string) => slots.find((slot) => slot.id === key);

/** What the checks call a slot's files and its address. */
export const slotFields = (slot: AttachmentSlot) => fieldsOf<{ files: unknown; url: unknown }>(`slot ${slot.id}`);

export const hasFile = (slot: AttachmentSlot) => slot.attachmentFile.uri !== undefined;

const extensionOf = (file: Pick<PickedFile, 'fileName'>) => /\.[^./\\]+$/.exec(file.fileName)?.[0] ?? '.jpg';

export const isPdf = (file: Pick<PickedFile, 'fileName' | 'fileType'>) =>
  file.fileType === 'application/pdf' || extensionOf(file).toLowerCase() === '.pdf';

/** Puts a file behind the slot's others, numbered after the last one. */
export function addFile(slot: AttachmentSlot, file: PickedFile) {
  const children = (slot.arrayChildAttachments ??= []);
  const attachmentId = Number(children.at(-1)?.attachmentId ?? 0) + 1;
  children.push({
    attachmentId,
    attachmentTitle: `attachment_${attachmentId}${extensionOf(file)}`,
    attachmentFile: file,
  });
  slot.attachmentFile = file;
}

/** Takes a file out. What the slot then stands for is the last file that is left. */
export function removeFile(slot: AttachmentSlot, child: ChildAttachment) {
  const children = slot.arrayChildAttachments?.filter((other) => other !== child) ?? [];
  slot.arrayChildAttachments = children;
  slot.attachmentFile = children.at(-1)?.attachmentFile ?? {};
  if (!children.length) slot.isAlreadyUploaded = false;
}

/** The tokens of removed stored files, joined as the server takes them: each one once, in order of removal. */
export const withToken = (tokens: string, token?: string) =>
  !token || tokens.split(',').includes(token) ? tokens : [tokens, token].filter(Boolean).join();
