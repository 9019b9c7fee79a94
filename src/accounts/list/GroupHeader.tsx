/*
 * Lets the customer pick a group and a month, and start renaming, removing or paying for that
 * group. The selection isn't kept here: group and month come in as props, choices go out through
 * the callbacks, and the header changes once the owner passes new values. Its one piece of state
 * is whether the month picker is open.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { GroupBox } from '@/accounts/groups/GroupBox';
import { getMonthAndYearEnglishArabic } from '@/app/helpers/CommonUtils';
import type { GroupRecord } from '@/app/replies/groups';
import { Strings } from '@/app/texts/Strings';
import { AppButton } from '@/ui/components/buttons/AppButton';
import { GlyphButton } from '@/ui/components/buttons/GlyphButton';
import { ListPickerDialog } from '@/ui/components/dialogs/ListPickerDialog';
import { fieldStyles } from '@/ui/components/fields/fieldStyles';
import { MonthYearSelectBox } from '@/ui/components/fields/MonthYearSelectBox';
import { colorMainApp, colorTextGreyDark } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

type Props = {
  groups: GroupRecord[];
  group?: GroupRecord;
  months: { monthYear: string }[];
  month: string;
  ensureGroups: () => Promise<boolean>;
  onGroup: (group: GroupRecord) => void;
  onMonth: (monthYear: string) => void;
  onRename: () => void;
  onRemove: () => void;
  onPayAll: (group: GroupRecord) => void;
  onError: (message: string) => void;
};

/** Above the list: its group and its month, and what can be done with the group. */
export function GroupHeader({ groups, group, months, month, onError, ...on }: Props) {
  // Turned on by the month box only when there is more than one month. With months empty or
  // holding a single entry, the press sets false and no picker appears.
  const [isPickingMonth, setPickingMonth] = useState(false);
  // The grey is a hint, not a lock. The buttons still take presses without a group, so that the
  // press can say what is missing.
  const color = group ? colorMainApp : colorTextGreyDark;
  // Wraps a handler so that a press either acts on the current group or reports that one has to be
  // selected first. Handlers that need no group, such as onRename, simply ignore the argument.
  const withGroup = (act: (group: GroupRecord) => void) => () =>
    group ? act(group) : onError(Strings.err_msg_select_group_name_first);

  return (
    <View style={styles.header}>
      <View style={styles.groupRow}>
        <View style={CommonStyles.container}>
          <GroupBox groups={groups} group={group} mayOpen={on.ensureGroups} onSelect={on.onGroup} />
        </View>
        <View style={fieldStyles.beside}>
          <GlyphButton glyph="pencil" label={Strings.edit_group} color={color} onPress={withGroup(on.onRename)} />
          <GlyphButton glyph="delete" label={Strings.remove_group} color={color} onPress={withGroup(on.onRemove)} />
        </View>
      </View>
      <View style={styles.monthRow}>
        <MonthYearSelectBox
          selectedMonthYear={getMonthAndYearEnglishArabic(month) || Strings.select_month_and_year}
          boxOuterStyle={styles.month}
          onPress={withGroup(() => setPickingMonth(months.length > 1))}
        />
        <AppButton
          btnText={Strings.pay_all}
          btnClickEvent={withGroup(on.onPayAll)}
          backgroundColor={color}
          marginTop={0}
        />
      </View>
      <ListPickerDialog
        isVisible={isPickingMonth}
        title={Strings.select_month_and_year}
        arrayItems={months}
        keyString="monthYear"
        onBackdropPress={() => setPickingMonth(false)}
        onItemClick={({ monthYear }) => {
          setPickingMonth(false);
          // Picking the month already shown costs nothing, as GroupBrowser returns early when the
          // value is unchanged.
          on.onMonth(monthYear);
        }}
      />
    </View>
  );
}

const styles = createStyles(() => ({
  header: { paddingHorizontal: rem(12), paddingTop: rem(10), paddingBottom: rem(6), gap: rem(4) },
  groupRow: { flexDirection: 'row', alignItems: 'flex-end' },
  monthRow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: rem(10) },
  month: { flexShrink: 1, justifyContent: 'center' },
}));
