/*
 * Offers camera, gallery and, if asked for, a document as rows of a ChoiceDialog. The last row and
 * the backdrop both end in `onCancelClick`.
 */
import { Strings } from '@/app/texts/Strings';

import { ChoiceDialog } from './ChoiceDialog';

type Props = {
  isVisible: boolean;
  showDocumentOption?: boolean;
  onCameraClick: () => void;
  onGalleryClick: () => void;
  onDocumentClick?: () => void;
  onCancelClick: () => void;
};

/** Asks where a picture or document comes from. */
export function MediaSourceDialog(props: Props) {
  const {
    isVisible,
    showDocumentOption,
    onCameraClick,
    onGalleryClick,
    onDocumentClick = () => {},
    onCancelClick,
  } = props;
  // The conditional spread adds one row or none. `as const` keeps the icon name a literal type
  // that fits `GlyphName`, where a plain string would not.
  return (
    <ChoiceDialog
      isVisible={isVisible}
      label={Strings.upload}
      onBackdropPress={onCancelClick}
      choices={[
        { text: Strings.camera, icon: 'camera-alt', onPress: onCameraClick },
        { text: Strings.gallery, icon: 'insert-photo', onPress: onGalleryClick },
        ...(showDocumentOption
          ? [{ text: Strings.document, icon: 'picture-as-pdf', onPress: onDocumentClick } as const]
          : []),
        { text: Strings.cancel, icon: 'cancel', onPress: onCancelClick },
      ]}
    />
  );
}
