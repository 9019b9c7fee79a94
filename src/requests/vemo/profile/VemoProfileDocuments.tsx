import { View } from 'react-native';

import { documentsUpdateForm } from '../../../app/erp/customerForms';
import type { ErpCustomerRecord } from '../../../app/replies/erp';
import type { UserOtherData } from '../../../app/replies/users';
import { Strings } from '../../../app/Strings';
import { AppButton } from '../../../ui/components/buttons/AppButton';
import type { AnyScreen } from '../../../ui/Screen';
import { toldAtTap } from '../../../ui/serverCall';
import { CommonStyles } from '../../../ui/theme/CommonStyles';
import { documentParts } from '../../common/documents';
import { ExpiryDateAttachmentList } from '../documents/ExpiryDateAttachmentList';
import { asStored, paperChecks, type Papers } from '../documents/papers';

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
