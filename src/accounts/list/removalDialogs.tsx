/*
 * Asks for confirmation before an account or a group is removed. Both dialogs supply their texts
 * and identifying rows to one shared sheet, which does the drawing. Nothing is removed here: the
 * answer goes to the caller through onOkClick or onBackdropPress.
 */
import { View } from 'react-native';

import { LabelledValues, type LabelledValue } from '@/accounts/groups/LabelledValues';
import { textOf } from '@/app/helpers/JsonHelpers';
import type { GroupAccountRow, GroupRecord } from '@/app/replies/groups';
import { Strings } from '@/app/texts/Strings';
import { Picture } from '@/ui/art/Picture';
import { RippleButton } from '@/ui/components/buttons/RippleButton';
import { ModalCard } from '@/ui/components/dialogs/ModalCard';
import { SheetHeader } from '@/ui/components/dialogs/SheetHeader';
import { Text } from '@/ui/components/Text';
import { redThemeColor } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

/**
 * The group is optional because the dialogs are rendered even while hidden, possibly before a
 * group has been chosen.
 */
type Props = { isVisible: boolean; group?: GroupRecord; onOkClick: () => void; onBackdropPress: () => void };

/**
 * The account is missing until one has been picked for removal, hence the optional access in the
 * rows.
 */
export const RemoveAccountDialog = ({ account, ...props }: Props & { account?: GroupAccountRow }) => (
  <RemovalSheet
    {...props}
    title={Strings.delete_account}
    question={Strings.msg_sure_remove_account_group}
    rows={[
      [Strings.new_account_no_smr, textOf(account?.NewAccountNumber)],
      [Strings.group_name, textOf(props.group?.GroupName)],
      [Strings.name, textOf(account?.Name)],
    ]}
  />
);

export const RemoveGroupDialog = (props: Props) => (
  <RemovalSheet
    {...props}
    title={Strings.remove_group}
    question={Strings.sure_remove_group}
    rows={[[Strings.group_name, textOf(props.group?.GroupName)]]}
  />
);

type SheetProps = Props & { title: string; question: string; rows: LabelledValue[] };

/**
 * The close button and the backdrop share one callback. Yes calls onOkClick alone, so the caller
 * has to close the sheet itself, as MyAccountsScreen does before it sends the request.
 */
const RemovalSheet = ({ isVisible, title, question, rows, onOkClick, onBackdropPress }: SheetProps) => (
  <ModalCard isVisible={isVisible} label={title} placement="bottom" onBackdropPress={onBackdropPress}>
    <SheetHeader title={title} onClose={onBackdropPress} />
    <View style={styles.body}>
      <Picture name="img_delete_cancel_smr" width={rem(280)} height={rem(72)} style={styles.picture} />
      <Text style={[CommonStyles.semiBoldText, styles.question]}>{question}</Text>
      <LabelledValues rows={rows} />
      <RippleButton btnText={Strings.yes} btnClickEvent={onOkClick} backgroundColor={redThemeColor} />
    </View>
  </ModalCard>
);

const styles = createStyles(() => ({
  body: { gap: rem(14), padding: rem(20) },
  picture: { alignSelf: 'center' },
  question: { color: redThemeColor, textAlign: 'center' },
}));
