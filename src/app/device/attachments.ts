/** A file picked on the device, kept in the app's own folder. */
export type PickedFile = {
  sizeInKb: number;
  /** The name that the file had where it was picked. */
  fileName: string;
  uri: string;
  fileType: string;
  absoluteFilePathUri: string;
  base64String: string;
  serverUrl?: undefined;
};

/** A file that the server keeps: both fields hold its address. */
export type StoredFile = { uri: string; serverUrl: string; fileType?: undefined };

type NoFile = { uri?: undefined; serverUrl?: undefined; fileType?: undefined };

/** What it takes to show a file. */
export type ShownFile = {
  attachmentTitle: string;
  attachmentFile: Pick<PickedFile, 'uri' | 'fileName' | 'fileType' | 'serverUrl'> | StoredFile;
};

/** One file of a slot. */
export type ChildAttachment = {
  attachmentId: number | string;
  attachmentTitle: string;
  attachmentFile: PickedFile | StoredFile;
  /** The server's handle of a stored file. */
  Token?: string;
};

/** One kind of document that a request asks for. Screen, picker and store share the record. */
export type AttachmentSlot = {
  /** Tells slots apart in every language. */
  id: string;
  attachmentTitle: string;
  /** The newest file, or {} while there is none. */
  attachmentFile: PickedFile | StoredFile | NoFile;
  arrayChildAttachments?: ChildAttachment[];
  isMandatory?: boolean;
  /** False until the bar of a newly filled slot has slid in. */
  isAlreadyUploaded?: boolean;
  Token?: string;
  showAttachmentUrlInput?: boolean;
  attachmentUrlInput?: string;
  isUrlMandetory?: boolean;
};

/** The server has this file already: it isn't sent again. */
export const isStoredFile = (file: AttachmentSlot['attachmentFile']): file is StoredFile =>
  file.serverUrl !== undefined;
