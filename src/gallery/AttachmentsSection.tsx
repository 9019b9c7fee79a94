/*
 * Gallery section that exercises the document slots, the photo tiles and the file viewer with
 * sample data. One screen class holds the slots, the photos and the file being viewed in its
 * state, and the components report changes back through callbacks that replace them. Navigation is
 * intercepted, so opening a file shows a modal within the page instead of leaving it.
 */
import { Modal } from 'react-native';

import type { AttachmentSlot, ChildAttachment } from '@/app/device/attachments';
import type { Caller } from '@/app/navigation/MyNavigation';
import { Strings } from '@/app/texts/Strings';
import { DocumentSlots } from '@/ui/components/documents/DocumentSlots';
import { PhotoTilePicker, type PhotoTileItem } from '@/ui/components/documents/PhotoTilePicker';
import { pickFile } from '@/ui/forms/pickFile';
import { ImageAndPdfViewerScreen } from '@/ui/pages/ImageAndPdfViewerScreen';
import { dialogState, Screen, type DialogState } from '@/ui/screen/Screen';
import { ScreenErrorDialog } from '@/ui/screen/ScreenErrorDialog';

import { Example } from './Example';
import { PAGE, pageNavigation } from './pageNavigation';

/**
 * Builds a file as if it were already on the server: local and server address are the same, and
 * the token derives from the id, so id '1' gives 'token-1'.
 */
const stored = (attachmentId: string, attachmentTitle: string, uri: string): ChildAttachment => ({
  attachmentId,
  attachmentTitle,
  Token: `token-${attachmentId}`,
  attachmentFile: { uri, serverUrl: uri },
});

/**
 * A function and not a constant, because typing a link changes a slot in place; each mount starts
 * with new objects.
 */
const slots = (): AttachmentSlot[] => {
  const files = [
    stored('1', 'identity.html', `${location.origin}/index.html`),
    stored('2', 'permit.png', `${location.origin}/favicon.ico?permit`),
  ];
  // Three situations: a slot with no file, an optional one with two uploaded files whose own file
  // is the first of them, and one that also asks for a link.
  return [
    { id: 'empty', attachmentTitle: Strings.resident_id, attachmentFile: {} },
    {
      id: 'stored',
      attachmentTitle: Strings.letter_from_ministory_of_religion_affairs_and_endowments,
      attachmentFile: files[0].attachmentFile,
      arrayChildAttachments: files,
      isAlreadyUploaded: true,
      isMandatory: false,
    },
    {
      id: 'link',
      attachmentTitle: Strings.site_plan,
      attachmentFile: {},
      showAttachmentUrlInput: true,
      isUrlMandetory: true,
    },
  ];
};

/**
 * The field opened doubles as the modal's visibility: undefined means closed.
 */
type State = { arrayAttachments: AttachmentSlot[]; photos: PhotoTileItem[]; removed: string; opened?: ChildAttachment };

class Attachments extends Screen<object, State> {
  state: DialogState & State = {
    ...dialogState,
    arrayAttachments: slots(),
    photos: [{ imageUri: '', isPDF: true }, { imageUri: 'plan.docx' }],
    removed: '',
  };

  /** The viewer is the only screen that opens from here. */
  get caller(): Caller {
    const close = () => this.setState({ opened: undefined });
    // The route name is ignored and the params are taken to carry an item. A second kind of screen
    // opened from here would need a check on the route.
    const open = (_route: string, params?: object) =>
      this.setState({ opened: (params as { item: ChildAttachment }).item });
    return { navigation: pageNavigation(close, open) };
  }

  _keep = (arrayAttachments: AttachmentSlot[]) => this.setState({ arrayAttachments });

  _addPhoto = async () => {
    const file = await pickFile('gallery');
    // Ending the pick without a file leaves the photos unchanged.
    if (!file) return;
    const photo = { imageUri: file.uri, type: file.fileType, fileName: file.fileName };
    // The updater form reads the photos at this moment; the list may have changed while the picker
    // was open.
    this.setState(({ photos }) => ({ photos: [...photos, photo] }));
  };

  render() {
    const { arrayAttachments, photos, opened, removed } = this.state;
    return (
      <>
        <Example name="At most 2 MB, PDF pages counted">
          <DocumentSlots
            screen={this}
            arrayAttachments={arrayAttachments}
            oncheckdocument
            onDocumentPickedSuccess={this._keep}
            onChildItemDeleted={(list, token) => this.setState({ arrayAttachments: list, removed: token ?? '' })}
            onTextChangeAttachmentUrl={(slot, text) => {
              // The slot is altered in place and the same array goes back into state; the setState
              // call is what brings the new text on screen.
              slot.attachmentUrlInput = text;
              this._keep(arrayAttachments);
            }}
          />
        </Example>
        <Example name={`Photo tiles, at most 3 ${removed}`}>
          <PhotoTilePicker
            arrayImages={photos}
            maxImageCount={3}
            onImagePickClick={this._addPhoto}
            onImagesUpdated={(list) => this.setState({ photos: [...list] })}
          />
        </Example>
        <Modal visible={!!opened} aria-label="Viewer">
          {opened && (
            <ImageAndPdfViewerScreen {...this.caller} route={{ key: PAGE, name: PAGE, params: { item: opened } }} />
          )}
        </Modal>
        <ScreenErrorDialog screen={this} state={this.state} />
      </>
    );
  }
}

/**
 * The empty navigation object has no methods. That suffices because the caller getter of the class
 * supplies its own.
 */
export const AttachmentsSection = () => (
  <Attachments route={{ key: 'gallery', name: 'gallery' }} navigation={{} as Caller['navigation']} />
);
