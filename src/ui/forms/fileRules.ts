import type { PickedFile } from '@/app/device/attachments';
import { Strings, type TextKey } from '@/app/texts/Strings';

import { allFiles } from './pickFile';

/** What a screen lets in. The accepted types and the size limit follow from the flags separately. */
export type FileRules = {
  isComingFromOnlineRequest?: boolean;
  isAllowFourMbDoc?: boolean;
  isComingFromNocRequest?: boolean;
  isComingFromGC?: boolean;
  isAllowFiveMbDoc?: boolean;
  /** In place of the texts that follow from the flags. */
  refusals?: { type?: TextKey; size?: TextKey };
  /** The device offers the accepted types alone. */
  offersAcceptedOnly?: boolean;
};

const standardTypes = ['application/pdf', 'image/jpeg', 'image/jpg'];
const onlineTypes = [...standardTypes, 'image/png'];
const extendedTypes = [
  ...onlineTypes,
  'image/jpe',
  'image/jif',
  'application/msword',
  'application/vnd.openxmlformats-officedocument.wordprocessingml.document',
  'image/vnd.dwg',
  'image/x-dwg',
  'application/force-download',
  'application/octet-stream',
];

// The first flag that is set decides.
const sizeLimits: [flag: keyof FileRules, sizeInKb: number, refusal: TextKey, note: TextKey][] = [
  ['isComingFromOnlineRequest', 12288, 'err_msg_invalid_document_size_12_mb', 'max_file_size_12_mb'],
  ['isAllowFourMbDoc', 4096, 'err_msg_invalid_document_size_4_mb', 'max_attach_size_should_be'],
  ['isComingFromNocRequest', 25600, 'noc_allowed_attachment_size', 'max_attach_size_should_be_25'],
  ['isComingFromGC', 10240, 'gc_allowed_attachment_size', 'max_attach_size_should_be_10'],
  ['isAllowFiveMbDoc', 5120, 'max_attach_size_should_be_5', 'max_attach_size_should_be_5'],
];

const sizeLimit = (rules: FileRules) => sizeLimits.find(([flag]) => rules[flag]);

/** Tells the limit before a file is picked. */
export function sizeNote(rules: FileRules): string | undefined {
  const note = sizeLimit(rules)?.[3];
  return note && Strings[note];
}

/** Whether documents of every kind are offered, and more of them accepted. */
const takesExtendedTypes = (rules: FileRules) => !!(rules.isComingFromNocRequest || rules.isComingFromGC);

const acceptedTypes = (rules: FileRules): [types: string[], refusal: TextKey] => {
  if (rules.isComingFromOnlineRequest) return [onlineTypes, 'err_msg_invalid_document_online_request'];
  if (takesExtendedTypes(rules)) return [extendedTypes, 'err_msg_invalid_document_noc'];
  return [standardTypes, 'err_msg_invalid_document'];
};

/** What the device's list of documents shows, where that is not pictures and PDFs. */
export function offeredTypes(rules: FileRules): string[] | undefined {
  if (rules.offersAcceptedOnly) return acceptedTypes(rules)[0];
  return takesExtendedTypes(rules) ? allFiles : undefined;
}

/** What a file of a wrong type is told, and a PDF that can't be read. */
export const typeRefusal = (rules: FileRules) => Strings[rules.refusals?.type ?? acceptedTypes(rules)[1]];

/** Why the file is refused, or nothing when it may come in. */
export function refusalOf(file: Pick<PickedFile, 'fileType' | 'sizeInKb'>, rules: FileRules): string | undefined {
  if (!acceptedTypes(rules)[0].includes(file.fileType)) return typeRefusal(rules);
  const [, limit, refusal] = sizeLimit(rules) ?? [0, 2048, 'err_msg_invalid_document_size'];
  return file.sizeInKb > limit ? Strings[rules.refusals?.size ?? (refusal as TextKey)] : undefined;
}
