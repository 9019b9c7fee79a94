import { isStoredFile, type AttachmentSlot, type ChildAttachment } from '../../app/attachments';
import { convertJsonGetSuitableArrayAttachments, updateItemInCurrentArrayAttachments } from '../../app/CommonUtils';
import { Form } from '../../app/Form';
import type { StoredDocuments } from '../../app/replies/requests';
import { Strings } from '../../app/Strings';
import type { DocumentKind, WizardRequest } from './wizard';

/** The slots that the request asks for now. Kept ones stay in place with their files, new ones follow. */
export function slotsFor(kinds: DocumentKind[], request: WizardRequest, kept: AttachmentSlot[]): AttachmentSlot[] {
  const due = kinds.filter(({ when }) => !when || when(request));
  const kindOf = (slot: AttachmentSlot) => due.find(({ part }) => part === slot.id);
  const added = due
    .filter(({ part }) => !kept.some(({ id }) => id === part))
    .map(({ part, title }): AttachmentSlot => ({ id: part, attachmentTitle: Strings[title], attachmentFile: {} }));

  const slots = [...kept.filter(kindOf), ...added];
  for (const slot of slots) {
    const { mandatory } = kindOf(slot)!;
    slot.isMandatory = typeof mandatory === 'function' ? mandatory(request) : mandatory;
  }
  return slots;
}

/** Puts the documents that the server keeps into their slots. */
export function restoreDocuments(slots: AttachmentSlot[], kinds: DocumentKind[], stored: StoredDocuments) {
  for (const item of convertJsonGetSuitableArrayAttachments(stored)) {
    const kind = kinds.find((candidate) => candidate.stored === item.attachmentTitle);
    if (kind) updateItemInCurrentArrayAttachments(slots, kind.part, item);
  }
}

/** A file that the server has already goes as the text "null", which keeps it. */
export const filePart = (name: string, { attachmentFile: file }: ChildAttachment, position: number) =>
  isStoredFile(file)
    ? new Form().text(name, null)
    : new Form().file(name, { uri: file.uri, type: file.fileType, name: `FileName_${position + 1}` });

/** A part for each file. Several files of a slot are numbered within it; a single one has the number of its slot. */
export const documentParts = (slots: AttachmentSlot[]): Form =>
  slots.reduce((form, { id, arrayChildAttachments: files = [] }, position) => {
    if (files.length === 1) return form.and(filePart(id!, files[0], position));
    return files.reduce((numbered, file, i) => numbered.and(filePart(`${id}${i + 1}`, file, i)), form);
  }, new Form());
