import { View } from 'react-native';

import type { ErpCustomerRecord } from '@/app/replies/erp';
import type { UserOtherData } from '@/app/replies/users';
import { Strings } from '@/app/texts/Strings';
import { documentParts } from '@/requests/common/documents';
import { ExpiryDateAttachmentList } from '@/requests/vemo/documents/ExpiryDateAttachmentList';
import { asStored, paperChecks, type Papers } from '@/requests/vemo/documents/papers';
import { documentsUpdateForm } from '@/shared/erp/customerForms';
import { AppButton } from '@/ui/components/buttons/AppButton';
import type { AnyScreen } from '@/ui/screen/Screen';
import { toldAtTap } from '@/ui/screen/serverCall';
import { CommonStyles } from '@/ui/theme/CommonStyles';

type Props = {
  screen: AnyScreen;
  user: UserOtherData;
  record: ErpCustomerRecord;
  value: Papers;
  onChange: (papers: Papers) => void;
  onUploaded: () => void;
};

/** The documents on file. New files, removals and dates go out together. */
export function VemoProfileDocuments({ screen, user, record, value, onChange, onUploaded }: Props) {
  const onSubmit = () => {
    if (!screen.passes(paperChecks(value))) return;
    screen.callServer({
      operation: 'UPLOAD_DOCUMENT_VEMO_PROFILE',
      form: documentParts(value.slots).and(documentsUpdateForm(user, record, value)),
      ...toldAtTap,
      onSuccess: () => {
        onChange(asStored(value));
        onUploaded();
      },
    });
  };

  return (
    <>
      <ExpiryDateAttachmentList screen={screen} variant="profile" value={value} onChange={onChange} />
      <View style={CommonStyles.buttonRow}>
        <AppButton btnText={Strings.submit} btnClickEvent={onSubmit} />
      </View>
    </>
  );
}
