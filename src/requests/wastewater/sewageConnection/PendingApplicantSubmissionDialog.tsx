import { ScrollView, View } from 'react-native';

import type { AttachmentSlot } from '@/app/device/attachments';
import { Strings } from '@/app/texts/Strings';
import { ButtonPair } from '@/ui/components/buttons/ButtonPair';
import { ModalCard } from '@/ui/components/dialogs/ModalCard';
import { DocumentSlots } from '@/ui/components/documents/DocumentSlots';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';
import { Text } from '@/ui/components/Text';
import type { AnyScreen } from '@/ui/screen/Screen';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

type Props = {
  screen: AnyScreen;
  isVisible: boolean;
  arrayAttachments: AttachmentSlot[];
  onAttachmentsChange: (slots: AttachmentSlot[]) => void;
  comments: string;
  onCommentsChange: (comments: string) => void;
  onCancelClick: () => void;
  onYesClick: () => void;
};

export const workCompletionSlot = (): AttachmentSlot => ({
  id: 'WorkCompletionConfirmation',
  attachmentTitle: Strings.upload_documents,
  attachmentFile: {},
  isMandatory: true,
});

/** The applicant declares the work complete, with a proof and a comment. */
export function PendingApplicantSubmissionDialog({ screen, isVisible, onCancelClick, onYesClick, ...props }: Props) {
  return (
    <ModalCard isVisible={isVisible} label={Strings.submit}>
      <View style={styles.column}>
        <Text role="heading" style={[CommonStyles.semiBoldText, styles.title]}>
          {Strings.submit}
        </Text>
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.fields}>
          <DocumentSlots
            screen={screen}
            isAllowFourMbDoc
            arrayAttachments={props.arrayAttachments}
            onDocumentPickedSuccess={props.onAttachmentsChange}
            onChildItemDeleted={props.onAttachmentsChange}
          />
          <LabeledTextInput
            placeholder={Strings.comments}
            isMultiline
            lines={3}
            maxLength={200}
            value={props.comments}
            onTextChange={props.onCommentsChange}
          />
        </ScrollView>
        <ButtonPair
          back={{ text: Strings.cancel, onPress: onCancelClick }}
          on={{ text: Strings.work_complete, onPress: onYesClick }}
        />
      </View>
    </ModalCard>
  );
}

const styles = createStyles(() => ({
  column: { flexShrink: 1, padding: rem(15) },
  title: { fontSize: rem(15), textAlign: 'center' },
  fields: { gap: rem(12) },
}));
