/*
 * Passes the groups to a select field that lists them by GroupName; the chosen group is kept by
 * the parent and comes back in as a prop.
 */
import type { GroupRecord } from '@/app/replies/groups';
import { Strings } from '@/app/texts/Strings';
import { SelectField } from '@/ui/components/fields/SelectField';

type Props = {
  groups: GroupRecord[];
  /**
   * While none is chosen, the field gets no value.
   */
  group?: GroupRecord;
  onSelect: (group: GroupRecord) => void;
  mayOpen: () => boolean | Promise<boolean>;
};

/** Chooses the group whose accounts a screen shows. */
export const GroupBox = ({ groups, group, onSelect, mayOpen }: Props) => (
  <SelectField
    label={Strings.group_name}
    title={Strings.select_group}
    hint={Strings.select_group}
    value={group?.GroupName}
    items={groups}
    keyString="GroupName"
    onSelect={onSelect}
    mayOpen={mayOpen}
  />
);
