import { Component } from 'react';

import { isAndroid } from '@/app/helpers/CommonUtils';
import { MyNavigation, type Caller } from '@/app/navigation/MyNavigation';
import { Strings } from '@/app/texts/Strings';
import { discardFile } from '@/platform/files';
import { logError } from '@/platform/log';
import { CameraRefused } from '@/platform/pickers';
import { MediaSourceDialog } from '@/ui/components/dialogs/MediaSourceDialog';
import { refusalOf, type FileRules } from '@/ui/forms/fileRules';
import { allFiles, pickFile, type FileSource } from '@/ui/forms/pickFile';
import { isPdf } from '@/ui/forms/slots';
import type { AnyScreen } from '@/ui/screen/Screen';

import { PhotoTilePicker } from './PhotoTilePicker';

/** Only one that the server keeps has a `Token`, if an empty one. */
export type ReportPhoto = { imageUri: string; type: string; fileName: string; isPDF?: boolean; Token?: string };

type Props = {
  /** Shows what goes wrong. */
  screen: Pick<AnyScreen, '_showPermissionPrompt' | '_showErrorDialog'>;
  maxImageCount: number;
  /** Lets documents in too, by these rules. Pictures are taken as they are. */
  documents?: FileRules;
  /** Lets a tap on a tile open its file. */
  caller?: Caller;
  value: ReportPhoto[];
  onChange: (photos: ReportPhoto[]) => void;
};

/** The strip of photos as screens use it: with the permissions, and the choice between camera and gallery. */
export class PhotoStrip extends Component<Props> {
  state = { isDialogCameraGalleryVisible: false };

  initImagePick = () => this.setState({ isDialogCameraGalleryVisible: true });

  _onCancelClick = () => this.setState({ isDialogCameraGalleryVisible: false });

  private async pickFrom(source: FileSource) {
    const { screen, documents } = this.props;
    const rules = source === 'document' ? documents : undefined;
    this._onCancelClick();
    try {
      const file = await pickFile(source, rules && allFiles);
      if (!file) return;
      const refusal = rules && refusalOf(file, rules);
      if (refusal) {
        discardFile(file.uri);
        return screen._showErrorDialog(false, refusal);
      }
      this._onImagePicked({ imageUri: file.uri, type: file.fileType, fileName: file.fileName, isPDF: isPdf(file) });
    } catch (error) {
      if (error instanceof CameraRefused) {
        const text = isAndroid() ? Strings.err_msg_camera_gallery_android : Strings.err_msg_camera_permission_ios;
        return screen._showPermissionPrompt(text);
      }
      logError('The photo could not be taken', error);
      screen._showErrorDialog(false);
    }
  }

  private _onImagePicked(photo: ReportPhoto) {
    const { value, maxImageCount, onChange } = this.props;
    onChange([...value, photo].slice(0, maxImageCount));
  }

  private open(caller: Caller, { imageUri: uri, type: fileType, fileName, Token }: ReportPhoto) {
    const attachmentFile = Token === undefined ? { uri, fileType, fileName } : { uri, serverUrl: uri };
    MyNavigation.goToImageAndPdfViewer(caller, { attachmentTitle: fileName, attachmentFile });
  }

  render() {
    const { caller, value, maxImageCount, documents, onChange } = this.props;
    return (
      <>
        <PhotoTilePicker
          arrayImages={[...value]}
          maxImageCount={maxImageCount}
          showsNames={!!documents}
          onImagePickClick={this.initImagePick}
          onOpen={caller && ((position) => this.open(caller, value[position]))}
          onImagesUpdated={(left) => onChange(value.filter((photo) => left.includes(photo)))}
        />
        <MediaSourceDialog
          isVisible={this.state.isDialogCameraGalleryVisible}
          showDocumentOption={!!documents}
          onDocumentClick={() => this.pickFrom('document')}
          onCameraClick={() => this.pickFrom('camera')}
          onGalleryClick={() => this.pickFrom('gallery')}
          onCancelClick={this._onCancelClick}
        />
      </>
    );
  }
}
