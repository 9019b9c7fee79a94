/*
 * Shows a bottom sheet in which a quotation is answered, either with purchase order files or with
 * a comment that asks for more discount. The dialog holds the files, the tokens of removed files
 * and the comment in its own state, while showApproval picks which form is drawn and which handler
 * the submit button runs. A handler puts its check through passes and gives an Answer to onAnswer
 * if that succeeds. The faults of the same useChecks call go to SheetForm, so check and display
 * belong to one form.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { storedFiles } from '@/app/helpers/CommonUtils';
import type { Caller } from '@/app/navigation/MyNavigation';
import type { StoredDocuments } from '@/app/replies/requests';
import { Strings } from '@/app/texts/Strings';
import { ErrorDialog } from '@/ui/components/dialogs/ErrorDialog';
import { ModalCard } from '@/ui/components/dialogs/ModalCard';
import { PermissionPrompt } from '@/ui/components/dialogs/PermissionPrompt';
import { PhotoStrip } from '@/ui/components/documents/PhotoStrip';
import { FieldGroup } from '@/ui/components/fields/FieldGroup';
import { FieldLabel } from '@/ui/components/fields/FieldLabel';
import { useChecks } from '@/ui/components/fields/FormArea';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';
import { Glyph } from '@/ui/components/icons/Glyph';
import { Text } from '@/ui/components/Text';
import { fieldsOf } from '@/ui/forms/checks';
import { sizeNote } from '@/ui/forms/fileRules';
import { colorMainApp } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import type { Answer, PurchaseOrderFile } from './entries';
import { SheetForm } from './SheetForm';

const MAX_ORDERS = 5;
const LONGEST_COMMENT = 20_000_000;
/**
 * One object feeds both the size note and the strip, so the limits that the text tells and those
 * that the strip works with cannot drift apart.
 */
const fileRules = { isComingFromGC: true };

/**
 * These keys tie a check to its input: approve and the FieldGroup share fields.files, reject and
 * the text input share fields.comment.
 */
const fields = fieldsOf<{ files: unknown; comment: unknown }>('answer');

/**
 * Turns stored attachments into the entries that the photo strip edits. Token is carried along
 * because changeFiles needs it to report that a stored file was removed.
 */
const ordersFrom = (stored?: StoredDocuments[string]) =>
  storedFiles(stored).map(({ attachmentTitle: fileName, attachmentFile, Token }): PurchaseOrderFile => {
    // Takes what follows the last dot: 'order.v2.PDF' gives 'PDF', which still counts as a PDF
    // because the comparison is in lower case. Without a dot, -1 + 1 = 0 makes the whole name the
    // type.
    const type = fileName.slice(fileName.lastIndexOf('.') + 1);
    return { imageUri: attachmentFile.uri, type, fileName, isPDF: type.toLowerCase() === 'pdf', Token };
  });

type Props = {
  caller: Caller;
  isVisible: boolean;
  showApproval: boolean;
  storedOrders?: StoredDocuments[string];
  onBackdropPress: () => void;
  /**
   * Called after the check has passed. Nothing here changes isVisible, so closing the sheet is up
   * to the owner.
   */
  onAnswer: (answer: Answer) => void;
};

/** Approves a quotation with purchase orders, or asks for more discount. It keeps its entries while it is closed. */
export function QuotationApprovalDialog(props: Props) {
  const { caller, isVisible, showApproval, storedOrders, onBackdropPress, onAnswer } = props;
  // The initializer runs on the first render alone, so a later change of storedOrders does not
  // replace the files being edited.
  const [files, setFiles] = useState(() => ordersFrom(storedOrders));
  const [deletedTokens, setDeletedTokens] = useState<string[]>([]);
  const [comment, setComment] = useState('');
  const { passes, faults } = useChecks();

  const changeFiles = (next: PurchaseOrderFile[]) => {
    // Compares by identity: a file that is missing from next has been removed. One with a Token
    // adds it to the list, one without adds nothing, since flatMap drops the empty array. Removing
    // a file with Token 'C' and a newly picked one therefore adds just 'C'. An edited copy of a
    // stored file would count as a removal too.
    setDeletedTokens([...deletedTokens, ...files.flatMap((file) => (next.includes(file) ? [] : file.Token || []))]);
    setFiles(next);
  };
  const approve = () =>
    passes([[!files.length, Strings.err_msg_upload_documents, fields.files]]) &&
    onAnswer({ isApproval: true, files, deletedTokens });
  const reject = () =>
    passes([[!comment, Strings.err_msg_enter_comments, fields.comment]]) && onAnswer({ isApproval: false, comment });

  const title = showApproval ? Strings.approve : Strings.lab_request_more_discount;
  return (
    <ModalCard isVisible={isVisible} label={title} placement="bottom" onBackdropPress={onBackdropPress}>
      <SheetForm
        title={title}
        faults={faults}
        submitText={Strings.continue}
        onSubmit={showApproval ? approve : reject}
        onCancel={onBackdropPress}
      >
        {showApproval ? (
          <PurchaseOrders caller={caller} value={files} onChange={changeFiles} />
        ) : (
          <LabeledTextInput
            field={fields.comment}
            placeholder={Strings.add_a_comment}
            isMandatory
            isMultiline
            lines={4}
            keyboardType="default"
            maxLength={LONGEST_COMMENT}
            value={comment}
            onTextChange={setComment}
          />
        )}
      </SheetForm>
    </ModalCard>
  );
}

type OrdersProps = { caller: Caller; value: PurchaseOrderFile[]; onChange: (files: PurchaseOrderFile[]) => void };

// A phone shows no dialog of the screen over a sheet, so the sheet has its own.
function PurchaseOrders({ caller, value, onChange }: OrdersProps) {
  // The text doubles as the open state: an empty string keeps the dialog closed, and closing it
  // means setting the text back to empty.
  const [errMsg, setErrMsg] = useState('');
  const [permissionText, setPermissionText] = useState('');
  // Stands in for the screen that PhotoStrip expects, with the two methods it is given to report
  // through. The flag of _showErrorDialog is ignored; a missing message becomes the general error
  // text, and other values are turned into strings.
  const dialogs = {
    _showErrorDialog: (_: boolean, message: unknown = Strings.err_msg_some_error_occurred) =>
      setErrMsg(String(message)),
    _showPermissionPrompt: setPermissionText,
  };
  return (
    <>
      <View style={styles.advice}>
        <Glyph name="info-outline" size={rem(28)} color={colorMainApp} />
        <Text style={[CommonStyles.semiBoldText, styles.centred]}>{Strings.lab_upload_purchase_order}</Text>
      </View>
      <FieldGroup field={fields.files} value={value.length} role="group" aria-label={Strings.attach_Document}>
        <FieldLabel text={Strings.attach_Document} isMandatory />
        <Text style={CommonStyles.normalText}>{sizeNote(fileRules)}</Text>
        <PhotoStrip
          screen={dialogs}
          maxImageCount={MAX_ORDERS}
          documents={fileRules}
          caller={caller}
          value={value}
          onChange={onChange}
        />
      </FieldGroup>
      <ErrorDialog isVisible={!!errMsg} errMsg={errMsg} onOkClick={() => setErrMsg('')} />
      <PermissionPrompt isVisible={!!permissionText} text={permissionText} onClose={() => setPermissionText('')} />
    </>
  );
}

const styles = createStyles(() => ({
  advice: { alignItems: 'center', gap: rem(6) },
  centred: { textAlign: 'center' },
}));
