import { Component } from 'react';

import { Strings } from '@/app/texts/Strings';
import { MediaSourceDialog } from '@/ui/components/dialogs/MediaSourceDialog';
import type { FileRules } from '@/ui/forms/fileRules';
import type { AnyScreen } from '@/ui/screen/Screen';

import { AttachmentPicker, type AttachmentPickerProps } from './AttachmentPicker';

type Props = FileRules &
  Pick<
    AttachmentPickerProps,
    | 'oneDocument'
    | 'oncheckdocument'
    | 'showDeleteBtn'
    | 'showCamera'
    | 'onTextChangeAttachmentUrl'
    | 'onDocumentPickedSuccess'
    | 'onChildItemDeleted'
    | 'arrayAttachments'
  > & {
    /** Shows what goes wrong, and leads on to the viewer. */
    screen: AnyScreen;
    /** Files come from the camera or the gallery. */
    picturesOnly?: boolean;
  };

/** The attachment picker as screens use it: with the choice of a source, and with its refusals as their dialogs. */
export class DocumentSlots extends Component<Props> {
  state = { selectedAttachmentTitle: '', isDialogCameraGalleryVisible: false };

  attachmentListComponent: AttachmentPicker | null = null;

  _hideSources = () => this.setState({ isDialogCameraGalleryVisible: false });

  private pickFrom = (pick: '_pickImageCamera' | '_pickImageGallery' | '_pickDocument') => () => {
    this._hideSources();
    this.attachmentListComponent?.[pick]();
  };

  private showError = (message: string) => this.props.screen._showErrorDialog(false, message);

  render() {
    const { screen, picturesOnly, ...picker } = this.props;
    return (
      <>
        <AttachmentPicker
          {...picker}
          ref={(component) => {
            this.attachmentListComponent = component;
          }}
          navigation={screen.caller}
          selectedAttachmentTitle={this.state.selectedAttachmentTitle}
          isShowCameraIconOnPick
          onPermissionGranted={(selectedAttachmentTitle) =>
            this.setState({ selectedAttachmentTitle, isDialogCameraGalleryVisible: true })
          }
          onPermissionDenied={screen._showPermissionPrompt}
          onInvalidDocPicked={this.showError}
          notMoreThanFour={() => this.showError(Strings.you_can_upload_up_to_4_attachments_only)}
          notMoreThanOne={() => this.showError(Strings.you_can_upload_up_to_1_attachments_only)}
        />
        <MediaSourceDialog
          isVisible={this.state.isDialogCameraGalleryVisible}
          showDocumentOption={!picturesOnly}
          onCameraClick={this.pickFrom('_pickImageCamera')}
          onGalleryClick={this.pickFrom('_pickImageGallery')}
          onDocumentClick={this.pickFrom('_pickDocument')}
          onCancelClick={this._hideSources}
        />
      </>
    );
  }
}
