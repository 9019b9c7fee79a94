import { Component } from 'react';
import { View } from 'react-native';

import type { AttachmentSlot, ChildAttachment, PickedFile } from '@/app/device/attachments';
import { newQueue } from '@/app/helpers/newQueue';
import { MyNavigation, type Caller } from '@/app/navigation/MyNavigation';
import { Strings } from '@/app/texts/Strings';
import { countPages } from '@/platform/countPages';
import { discardFile, readAsBase64 } from '@/platform/files';
import { log, logError } from '@/platform/log';
import { CameraRefused } from '@/platform/pickers';
import { offeredTypes, refusalOf, typeRefusal, type FileRules } from '@/ui/forms/fileRules';
import { pickFile, type FileSource } from '@/ui/forms/pickFile';
import { addFile, findSlot, hasFile, isPdf, MAX_FILES, removeFile } from '@/ui/forms/slots';

import { AttachmentSlotRow } from './AttachmentSlotRow';

const MAX_PAGES = 3;

export type AttachmentPickerProps = FileRules & {
  arrayAttachments: AttachmentSlot[];
  /** The id, or else the title, of the slot that the next file goes to. */
  selectedAttachmentTitle?: string;
  navigation: Caller;
  /** One file in each slot in place of four. */
  oneDocument?: boolean;
  /** Refuses PDF documents of more than three pages. */
  oncheckdocument?: boolean;
  showDeleteBtn?: boolean;
  showCamera?: boolean;
  isShowCameraIconOnPick?: boolean;
  /** The person wants to fill this slot: offer the sources. */
  onPermissionGranted?: (title: string) => void;
  onPermissionDenied?: (message: string) => void;
  onDocumentPickedSuccess?: (list: AttachmentSlot[]) => void;
  onInvalidDocPicked?: (message: string) => void;
  /** The token comes with a file that the server keeps. */
  onChildItemDeleted?: (list: AttachmentSlot[], token?: string) => void;
  notMoreThanFour?: () => void;
  notMoreThanOne?: () => void;
  onTextChangeAttachmentUrl?: (slot: AttachmentSlot, text: string) => void;
};

type Candidate = { file: PickedFile; slot: string };

/** The PDFs whose pages are still to be counted, in the order in which they were picked. */
type State = { uncounted: Candidate[] };

/** The documents that a request asks for. It shares the slot records with its screen and changes them in place. */
export class AttachmentPicker extends Component<AttachmentPickerProps, State> {
  state: State = { uncounted: [] };

  private inTurn = newQueue();
  private isGone = false;

  componentWillUnmount() {
    this.isGone = true;
  }

  _pickImageCamera = () => this.pick('camera');
  _pickImageGallery = () => this.pick('gallery');
  _pickDocument = () => this.pick('document');

  private async pick(source: FileSource) {
    const { selectedAttachmentTitle: slot = '', oncheckdocument, isComingFromOnlineRequest } = this.props;
    try {
      const file = await pickFile(source, offeredTypes(this.props));
      if (!file) return;
      const refusal = refusalOf(file, this.props);
      if (refusal) return this.refuse(file, refusal);
      if (isComingFromOnlineRequest && source === 'document') file.base64String = await readAsBase64(file.uri);
      if (oncheckdocument && source === 'document' && isPdf(file)) this.addWhenCounted({ file, slot });
      else this.add({ file, slot });
    } catch (error) {
      if (error instanceof CameraRefused) this.props.onPermissionDenied?.(Strings.err_msg_camera_gallery_android);
      else {
        logError('The file could not be picked', error);
        this.props.onInvalidDocPicked?.((error as Error).message);
      }
    }
  }

  private refuse(file: PickedFile, message: string) {
    discardFile(file.uri);
    this.props.onInvalidDocPicked?.(message);
  }

  private addWhenCounted(candidate: Candidate) {
    this.setState(({ uncounted }) => ({ uncounted: [...uncounted, candidate] }));
    this.inTurn(async () => {
      const refusal = await this.refusalOfPages(candidate.file);
      if (this.isGone) return discardFile(candidate.file.uri);
      this.setState(({ uncounted }) => ({ uncounted: uncounted.slice(1) }));
      if (refusal) this.refuse(candidate.file, refusal);
      else this.add(candidate);
    });
  }

  private async refusalOfPages({ uri }: PickedFile) {
    const pages = await countPages(uri);
    if (pages === 'no connection') return Strings.err_msg_connectionError;
    if (pages === 'unreadable') return typeRefusal(this.props);
    return pages !== 'hidden' && pages > MAX_PAGES ? Strings.upload_only_3_pagesDoc : undefined;
  }

  private add({ file, slot: key }: Candidate) {
    const { oneDocument, notMoreThanOne, notMoreThanFour, onInvalidDocPicked, onDocumentPickedSuccess } = this.props;
    const slots = this.props.arrayAttachments;
    const slot = findSlot(slots, key);
    if (!slot) return log('No slot for a picked file', key);
    const count = slot.arrayChildAttachments?.length ?? 0;
    if (count >= (oneDocument ? 1 : MAX_FILES)) {
      discardFile(file.uri);
      if (oneDocument) notMoreThanOne?.();
      else if (notMoreThanFour) notMoreThanFour();
      else onInvalidDocPicked?.(Strings.you_can_upload_up_to_4_attachments_only);
      return;
    }
    addFile(slot, file);
    // The slot's bar has begun to slide in by then; later drawings show it at rest.
    this.forceUpdate(() => slots.filter(hasFile).forEach((filled) => (filled.isAlreadyUploaded = true)));
    onDocumentPickedSuccess?.(slots);
  }

  private startPick = (slot: AttachmentSlot) => this.props.onPermissionGranted?.(slot.id);

  private remove = (slot: AttachmentSlot, child: ChildAttachment) => {
    removeFile(slot, child);
    this.forceUpdate();
    this.props.onChildItemDeleted?.(this.props.arrayAttachments, child.Token);
  };

  private open = (child: ChildAttachment) => MyNavigation.goToImageAndPdfViewer(this.props.navigation, child);

  render() {
    const { showDeleteBtn = true, showCamera = true, isShowCameraIconOnPick, isComingFromOnlineRequest } = this.props;
    const { uncounted } = this.state;
    return (
      <View>
        {this.props.arrayAttachments.map((slot) => (
          <AttachmentSlotRow
            key={slot.id}
            slot={slot}
            isCounting={uncounted.some((candidate) => findSlot([slot], candidate.slot))}
            showsCamera={isShowCameraIconOnPick}
            showsFileName={isComingFromOnlineRequest}
            onPick={showCamera ? this.startPick : undefined}
            onOpen={this.open}
            onRemove={showDeleteBtn ? this.remove : undefined}
            onUrlChange={this.props.onTextChangeAttachmentUrl}
          />
        ))}
      </View>
    );
  }
}
