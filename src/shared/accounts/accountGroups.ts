import { convertDateFromSpecificFormat, SERVER_DATE_FORMAT } from '@/app/helpers/DateFormatter';
import { searchFor } from '@/app/helpers/search';
import type { GroupOfAccounts, GroupedAccount } from '@/app/replies/dashboard';
import { Strings } from '@/app/texts/Strings';

type AccountOption = GroupedAccount & { isChecked?: boolean };

/** A group of the customer's accounts as the server lists it, with the ticks of the account list. */
export type AccountGroup = Omit<GroupOfAccounts, 'options'> & { options: AccountOption[]; isChecked?: boolean };

/** A list that arrives anew keeps the ticks that the customer gave. */
export function keepTicks(groups: AccountGroup[], before: AccountGroup[]): AccountGroup[] {
  const tickedGroups = new Set(before.filter(({ isChecked }) => isChecked).map(({ GroupId }) => GroupId));
  const ticked = new Set(tickedAccounts(before));
  return groups.map((group) => ({
    ...group,
    isChecked: tickedGroups.has(group.GroupId),
    options: group.options.map((option) => ({ ...option, isChecked: ticked.has(option.AccountId) })),
  }));
}

/** A group is ticked when all of its accounts are. */
export function withTicks(groups: AccountGroup[], accountIds: string[]): AccountGroup[] {
  const ticked = new Set(accountIds);
  return groups.map((group) => {
    const options = group.options.map((option) => ({ ...option, isChecked: ticked.has(String(option.AccountId)) }));
    return { ...group, options, isChecked: options.length > 0 && options.every(({ isChecked }) => isChecked) };
  });
}

export const clearTicks = (groups: AccountGroup[]) => keepTicks(groups, []);

export const tickedAccounts = (groups: AccountGroup[]): string[] =>
  groups.flatMap(({ options }) => options.filter(({ isChecked }) => isChecked).map(({ AccountId }) => AccountId));

/** Of ids joined by commas; none stands for every account. */
export const choiceInWords = (ids: string) => (ids ? `${ids.split(',').length} ${Strings.selected}` : Strings.all);

/** A group takes all of its accounts along. */
export const toggleGroup = (groups: AccountGroup[], groupId: string) =>
  groups.map((group) => {
    if (group.GroupId !== groupId) return group;
    const isChecked = !group.isChecked;
    return { ...group, isChecked, options: group.options.map((option) => ({ ...option, isChecked })) };
  });

export const toggleAccount = (groups: AccountGroup[], accountId: string) =>
  groups.map((group) =>
    group.options.some(({ AccountId }) => AccountId === accountId)
      ? {
          ...group,
          options: group.options.map((option) =>
            option.AccountId === accountId ? { ...option, isChecked: !option.isChecked } : option,
          ),
        }
      : group,
  );

/** The groups in which the text occurs, each with all of its accounts. */
export function findGroups(groups: AccountGroup[], search: string): AccountGroup[] {
  const has = searchFor(search);
  return groups.filter(
    ({ label, GroupId, options }) =>
      has(label, GroupId) || options.some((one) => has(one.label, one.AccountId, one.value)),
  );
}

/** What the screens of accounts and payments take of the groups, and the one that they begin with. */
export function toGroupRecords(groups: AccountGroup[]) {
  const records = groups.map(({ GroupId, label, isChecked = false, billDate }) => ({
    GroupID: GroupId,
    GroupName: label,
    isChecked,
    BillGenDate: convertDateFromSpecificFormat(billDate, SERVER_DATE_FORMAT, SERVER_DATE_FORMAT),
  }));
  return { records, chosen: records.find(({ isChecked }) => isChecked) ?? records[0] };
}
