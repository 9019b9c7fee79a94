import { isStoredFile, type AttachmentSlot, type ChildAttachment } from '@/app/device/attachments';
import { convertJsonGetSuitableArrayAttachments, updateItemInCurrentArrayAttachments } from '@/app/helpers/CommonUtils';
import { isSame, listIn } from '@/app/helpers/JsonHelpers';
import { Form } from '@/app/server/Form';
import { Strings } from '@/app/texts/Strings';

import { valueFor, type DocumentKind, type WizardRequest } from './wizard';

/**
 * The slots that the request asks for now. Kept ones stay in place with their files, new ones follow
 * with the documents that the server keeps.
 */
export function slotsFor<Entries>(
  kinds: DocumentKind<Entries>[],
  request: WizardRequest<Entries>,
  kept: AttachmentSlot[],
): AttachmentSlot[] {
  const due = kinds.filter(({ when }) => !when || when(request));
  const kindOf = (slot: AttachmentSlot) => due.find(({ part }) => part === slot.id);
  const added = due
    .filter(({ part }) => !kept.some(({ id }) => id === part))
    .map(({ part, title }): AttachmentSlot => ({ id: part, attachmentTitle: Strings[title], attachmentFile: {} }));

  const slots = [...kept.filter(kindOf), ...added];
  for (const slot of slots) {
    const { mandatory, part, stored = part } = kindOf(slot)!;
    slot.isMandatory = valueFor(request, mandatory);
    if (added.includes(slot)) restoreDocuments(slot, stored, request);
  }
  return slots;
}

function restoreDocuments(slot: AttachmentSlot, key: string, { storedDocuments, removedTokens }: WizardRequest) {
  const files = listIn(storedDocuments[key]).filter((file) => file && !removedTokens.has(String(file.Token)));
  if (!files.length) return;
  const [item] = convertJsonGetSuitableArrayAttachments({ [key]: files });
  updateItemInCurrentArrayAttachments([slot], slot.id, item);
}

/** A file that the server has already goes as the text "null", which keeps it. */
export const filePart = (name: string, { attachmentFile: file }: ChildAttachment, position: number) =>
  isStoredFile(file)
    ? new Form().text(name, null)
    : new Form().file(name, { uri: file.uri, type: file.fileType, name: `FileName_${position + 1}` });

/** A part for each file. Several files of a slot are numbered within it; a single one has the number of its slot. */
export const slotParts = ({ id, arrayChildAttachments: files = [] }: AttachmentSlot, position: number): Form =>
  files.length === 1
    ? filePart(id, files[0], position)
    : files.reduce((form, file, i) => form.and(filePart(`${id}${i + 1}`, file, i)), new Form());

/** The parts of all slots, in their order. A wizard with another rule for some of its slots gives it here. */
export const documentParts = (slots: AttachmentSlot[], partsOf = slotParts): Form =>
  slots.reduce((form, slot, position) => form.and(partsOf(slot, position)), new Form());

/** The tokens of the removed documents. Those of the site plan, by its key among the stored ones, stand last. */
export const removedWithLast =
  (key: string) =>
  ({ removedTokens, storedDocuments }: WizardRequest) => {
    const isLast = (token: string) => Number(listIn(storedDocuments[key]).some(({ Token }) => isSame(Token, token)));
    return [...removedTokens].sort((one, other) => isLast(one) - isLast(other)).join();
  };
