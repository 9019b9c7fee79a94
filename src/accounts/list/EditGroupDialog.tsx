/*
 * Asks for a new group name in a modal card and passes it on once the checks succeed. The dialog
 * holds just the typed text; the group, the list of groups and the visibility belong to the
 * parent, which also has to save the name and close the dialog.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { isGroupNameTaken } from '@/accounts/groups/groupAccounts';
import type { GroupRecord } from '@/app/replies/groups';
import { Strings } from '@/app/texts/Strings';
import { AppButton } from '@/ui/components/buttons/AppButton';
import { ModalCard } from '@/ui/components/dialogs/ModalCard';
import { SheetHeader } from '@/ui/components/dialogs/SheetHeader';
import { FormArea, useChecks } from '@/ui/components/fields/FormArea';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';
import { fieldsOf, isBlank } from '@/ui/forms/checks';
import { createStyles, rem } from '@/ui/theme/stylesheet';

type Props = {
  isVisible: boolean;
  selectedGroupObj: GroupRecord;
  arrayGroups: GroupRecord[];
  onUpdateClick: (name: string) => void;
  onBackdropPress: () => void;
};

const fields = fieldsOf<{ groupName: string }>();

/** Takes a new name for a group. What was typed stays until that group has another name. */
export function EditGroupDialog({ isVisible, selectedGroupObj, arrayGroups, onUpdateClick, onBackdropPress }: Props) {
  // The text is kept together with the group it was typed for, so it needs no reset when another
  // group is chosen.
  const [typed, setTyped] = useState<{ group: GroupRecord; name: string }>();
  const { passes, faults } = useChecks();
  // Compared by identity: as soon as the parent passes another group object, the typed text is
  // ignored and the name of that group is shown.
  const groupName = typed?.group === selectedGroupObj ? typed.name : selectedGroupObj.GroupName;

  // Names are compared trimmed. With "Home" in arrayGroups, "Home " is refused, and so is an
  // unchanged name if the list contains the edited group itself.
  const update = () =>
    passes([
      [isBlank(groupName), Strings.err_msg_enter_new_group_name, fields.groupName],
      [isGroupNameTaken(arrayGroups, groupName), Strings.group_already_exists, fields.groupName],
    ]) && onUpdateClick(groupName);

  return (
    <ModalCard isVisible={isVisible} label={Strings.edit_group} animation="slide" onBackdropPress={onBackdropPress}>
      <FormArea {...faults}>
        <SheetHeader title={Strings.edit_group} onClose={onBackdropPress} />
        <View style={styles.body}>
          <LabeledTextInput
            field={fields.groupName}
            placeholder={Strings.group_name}
            isMandatory
            keyboardType="default"
            value={groupName}
            onTextChange={(name) => setTyped({ group: selectedGroupObj, name })}
          />
          <AppButton btnText={Strings.update} btnClickEvent={update} marginTop="18rem" />
        </View>
      </FormArea>
    </ModalCard>
  );
}

const styles = createStyles(() => ({ body: { padding: rem(20), paddingTop: rem(30) } }));
