/*
 * Works out what the add and edit form of an account displays, checks and sends. Entries holds the
 * touched fields alone: withChange folds a new change into them, and shownValues lays them over
 * the saved account or the defaults of a new one. The resulting Shown is what entryChecks judges
 * and formValues turns into the values to send. newGroupCheck belongs after formValues, because it
 * counts on the group name being trimmed and cleared there. The same Setting goes through these
 * steps, so they judge by the same account and groups.
 */
import { isGroupNameTaken } from '@/accounts/groups/groupAccounts';
import {
  convertDateFromSpecificFormat,
  getTodayDate,
  isDayInvalid,
  SERVER_DATE_FORMAT_2,
} from '@/app/helpers/DateFormatter';
import { isSet, textOf } from '@/app/helpers/JsonHelpers';
import { isValidFloatNumber } from '@/app/helpers/Validators';
import type { GroupAccountRow, GroupRecord, MediaStatus } from '@/app/replies/groups';
import type { UserModel } from '@/app/session/UserManager';
import { isCorporate } from '@/app/tables/customerTypes';
import { Strings } from '@/app/texts/Strings';
import { NEW_GROUP, type AccountFormValues } from '@/shared/accounts/addAccountRequest';
import { readAmount } from '@/shared/paying/readAmount';
import { fieldsOf, isBlank, isMistyped, type Check } from '@/ui/forms/checks';

import type { UserTypes } from './userTypes';

export type EditedAccount = GroupAccountRow & { status: MediaStatus };

/** What the form is opened on. */
export type Setting = {
  user: UserModel;
  /**
   * An empty list makes the form suggest a first group name, and the names in it can't be used for
   * a new group.
   */
  groups: GroupRecord[];
  shownGroup?: GroupRecord;
  /** None while an account is added. */
  account?: EditedAccount;
  /** Not there until the server has told them. */
  userTypes?: UserTypes;
};

export type Shown = Record<'newAccountNo' | 'name' | 'newGroupName' | 'selectedCustomerType', string> &
  Record<
    'isEmailNotificationOn' | 'isSmsNotificationOn' | 'isEmailAlert' | 'isSmsAlert' | 'isWhatsappAlert',
    boolean
  > & {
    /**
     * Without a selected group a new group name has to be typed.
     */
    selectedGroupObj?: GroupRecord;
    limitConsumptionValue: string;
  };

/** Only what the customer has touched. */
export type Entries = Partial<Shown>;

export const fields = fieldsOf<Shown>();

/** It is saved as it stands, whatever the language. */
const FIRST_GROUP = 'My Accounts';

/** The channel that a limit switches on. */
const usualAlert = (user: UserModel) => (isCorporate(user.userOtherData) ? 'isEmailAlert' : 'isSmsAlert');

/** A type may have been saved in either language. */
function customerTypeName(stored: string, types?: UserTypes) {
  const english = types?.rows.find(({ CustTypeNameAr }) => CustTypeNameAr === stored)?.CustTypeNameEn ?? stored;
  // The label is found by the English name, so a stored "Tenant" and its Arabic counterpart both
  // end as Strings.tenant. A name that matches nothing is shown as stored, as are Arabic names
  // until userTypes is there.
  return { Owner: Strings.owner, Tenant: Strings.tenant, Others: Strings.others }[String(english)] ?? stored;
}

/** What the form shows: the entries, and for the rest what is saved of the account or usual for a new one. */
export function shownValues(entries: Entries, { user, groups, shownGroup, account, userTypes }: Setting): Shown {
  const isCompany = isCorporate(user.userOtherData);
  const status: MediaStatus = account?.status ?? { Email: isCompany, SMS: !isCompany };
  // The entries are spread last, so a touched field wins even when emptied: a cleared name stays
  // empty and does not fall back to the saved one.
  return {
    newAccountNo: textOf(account?.NewAccountNumber),
    name: textOf(account?.Name),
    newGroupName: account || groups.length ? '' : FIRST_GROUP,
    selectedGroupObj: shownGroup,
    selectedCustomerType: account ? customerTypeName(textOf(status.CustomerType), userTypes) : Strings.owner,
    isEmailNotificationOn: isSet(status.Email),
    isSmsNotificationOn: isSet(status.SMS),
    isEmailAlert: isSet(status.IsalertinEMAIL),
    isSmsAlert: isSet(status.IsalertinSMS),
    isWhatsappAlert: isSet(status.IsalertinWhatsapp),
    limitConsumptionValue: textOf(status.ConsmptionLimit),
    ...entries,
  };
}

/** The entries after a change. SMS and WhatsApp exclude each other, and a limit needs a channel. */
export function withChange(entries: Entries, change: Entries, { user, account }: Setting): Entries {
  const { isSmsAlert, isWhatsappAlert, limitConsumptionValue: limit } = change;
  // Clearing the limit of a saved account asks for no channel, while on a new account a change to
  // an empty limit still does.
  const setsLimit = account ? !!limit : limit !== undefined;
  // The order of the spreads decides. The usual channel lies below the entries, so one that the
  // customer has switched off stays off. Touching SMS, on or off, writes false for WhatsApp, and
  // the reverse.
  return {
    ...(setsLimit && { [usualAlert(user)]: true }),
    ...entries,
    ...(isSmsAlert !== undefined && { isWhatsappAlert: false }),
    ...(isWhatsappAlert !== undefined && { isSmsAlert: false }),
    ...change,
  };
}

/** A saved limit can be changed on one day of a month, from the 5th to the 25th. */
export function isLimitEditable(account?: EditedAccount) {
  if (!account) return true;
  const changedOn = (pattern: string) =>
    convertDateFromSpecificFormat(account.status.LastUpdatedDate, SERVER_DATE_FORMAT_2, pattern) ===
    getTodayDate(pattern);
  // A limit changed on the 10th can still be corrected on the 10th. On the 11th the month matches
  // but the day doesn't, so it is locked until the next month.
  return !isDayInvalid(getTodayDate('DD')) && (changedOn('YYYY-MM-DD') || !changedOn('YYYY-MM'));
}

export function entryChecks(shown: Shown, { shownGroup, account }: Setting): Check[] {
  const { newAccountNo, newGroupName, selectedGroupObj, limitConsumptionValue: limit } = shown;
  // The minus is looked for in the typed text, so a negative amount is refused whatever readAmount
  // makes of it.
  const isLimit = (typed: string) => isValidFloatNumber(readAmount(typed)) && !typed.includes('-');
  // An empty limit passes, and one that is locked today is not checked, since the customer
  // couldn't correct it.
  const isLimitWrong =
    isLimitEditable(account) && !isBlank(limit) && isMistyped(limit, account?.status.ConsmptionLimit, isLimit);
  return [
    [isBlank(newAccountNo), Strings.err_msg_enter_new_account_number, fields.newAccountNo],
    [!selectedGroupObj && isBlank(newGroupName), Strings.err_msg_enter_new_group_name, fields.newGroupName],
    [newGroupName === shownGroup?.GroupName, Strings.group_already_exists, fields.newGroupName],
    [isLimitWrong, Strings.account_limit_invalid, fields.limitConsumptionValue],
  ];
}

export const newGroupCheck = ({ newGroupName }: AccountFormValues, { groups }: Setting): Check => [
  !!newGroupName && isGroupNameTaken(groups, newGroupName),
  Strings.group_already_exists,
  fields.newGroupName,
];

export function formValues(shown: Shown, { account }: Setting): AccountFormValues {
  const { selectedGroupObj: group } = shown;
  const limitConsumptionValue = readAmount(shown.limitConsumptionValue);
  const typedName = shown.newGroupName.trim();
  // Typing the selected group's own name means that group: with "Home" selected, " Home " becomes
  // empty and the GroupID of "Home" is sent. Another name sends NEW_GROUP.
  const newGroupName = typedName === group?.GroupName ? '' : typedName;
  // Compared as text. A new account has nothing saved to compare with, so it gets today's date
  // even without a limit.
  const isLimitAsSaved = account && textOf(account.status.ConsmptionLimit) === limitConsumptionValue;
  return {
    accountCAID: account?.CAID ?? '',
    newAccountNo: shown.newAccountNo,
    name: shown.name,
    newGroupName,
    selectedGroupId: newGroupName || !group ? NEW_GROUP : group.GroupID,
    selectedCustomerType: shown.selectedCustomerType,
    isEmailNotificationOn: shown.isEmailNotificationOn,
    isSmsNotificationOn: shown.isSmsNotificationOn,
    isalertinSMS: shown.isSmsAlert,
    isalertinEMAIL: shown.isEmailAlert,
    isalertinWhatsapp: shown.isWhatsappAlert,
    limitConsumptionValue,
    LastUpdatedDate: isLimitAsSaved ? '' : getTodayDate(SERVER_DATE_FORMAT_2),
  };
}
