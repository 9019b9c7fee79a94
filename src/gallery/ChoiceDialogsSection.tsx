/*
 * Gallery section that opens the choice and confirmation dialogs one at a time. A row of buttons
 * stores the name of the wanted dialog, each dialog compares that name with its own, and every
 * callback clears it again. The message box is no overlay of this kind and stays in view
 * throughout.
 */
import { useState } from 'react';

import { Strings } from '@/app/texts/Strings';
import { ContactConfirmDialog } from '@/ui/components/dialogs/ContactConfirmDialog';
import { GsmConfirmSheet } from '@/ui/components/dialogs/GsmConfirmSheet';
import { ImagePreviewDialog } from '@/ui/components/dialogs/ImagePreviewDialog';
import { LanguageChoiceDialog } from '@/ui/components/dialogs/LanguageChoiceDialog';
import { MediaSourceDialog } from '@/ui/components/dialogs/MediaSourceDialog';
import { MessageBox } from '@/ui/components/dialogs/MessageBox';
import { MeterNumberHelpDialog } from '@/ui/components/dialogs/MeterNumberHelpDialog';

import { OpenButtons } from './OpenButtons';

/**
 * "as const" keeps the literal names, so the state type is their union and a misspelt name in a
 * comparison below fails to compile.
 */
const names = [
  'Sources',
  'Language',
  'Phone number',
  'E-mail address',
  'Sample bill',
  'Meter help',
  'Guest number',
] as const;

export function ChoiceDialogsSection() {
  // One value for all dialogs means no two can be visible together; undefined means none is.
  const [shown, setShown] = useState<(typeof names)[number]>();
  // Stands in for each answer, so choosing Arabic or confirming the number just closes the dialog
  // and applies nothing.
  const close = () => setShown(undefined);
  return (
    <>
      <OpenButtons names={names} onOpen={setShown} />
      <MessageBox text={Strings.no_data_found} />
      <MediaSourceDialog
        isVisible={shown === 'Sources'}
        showDocumentOption
        onCameraClick={close}
        onGalleryClick={close}
        onDocumentClick={close}
        onCancelClick={close}
      />
      <LanguageChoiceDialog isVisible={shown === 'Language'} onEnglishClick={close} onArabicClick={close} />
      <ContactConfirmDialog
        isVisible={shown === 'Phone number'}
        titleMsg={Strings.please_confirm_your_gsm_number}
        numberOrEmail="99123456"
        onCancelClick={close}
        onYesClick={close}
      />
      <ContactConfirmDialog
        isVisible={shown === 'E-mail address'}
        isEmailInput
        titleMsg={Strings.pls_confirm_email}
        numberOrEmail="individual@example.com"
        onCancelClick={close}
        onYesClick={close}
      />
      <ImagePreviewDialog isVisible={shown === 'Sample bill'} sourceImage="bill" onBackdropPress={close} />
      <MeterNumberHelpDialog isVisible={shown === 'Meter help'} onBackdropPress={close} />
      <GsmConfirmSheet
        isVisible={shown === 'Guest number'}
        gsmNumber="99123456"
        onEditGsmNumber={close}
        onOkClick={close}
        onBackdropPress={close}
      />
    </>
  );
}
