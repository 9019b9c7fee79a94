import type { MediaStatus } from '@/app/replies/groups';
import { emptyUser } from '@/app/session/UserManager';
import { Strings, withTexts, type TextKey } from '@/app/texts/Strings';
import { firstFault } from '@/ui/forms/checks';

import {
  entryChecks,
  formValues,
  isLimitEditable,
  newGroupCheck,
  shownValues,
  withChange,
  type EditedAccount,
  type Entries,
  type Setting,
} from './accountEntries';

const home = { GroupID: 7, GroupName: 'Home', BillGenDate: '01-02-2026' };
const farm = { ...home, GroupID: 8, GroupName: 'Farm' };
const adding: Setting = { user: emptyUser, groups: [home, farm], shownGroup: home };
const company = { user: { ...emptyUser, userOtherData: { PersonType: 'COR' } } };
const noGroups = { groups: [], shownGroup: undefined };

const saved = (status: MediaStatus): EditedAccount => ({
  CAID: 3,
  NewAccountNumber: '1000451207',
  OldAccountNumber: 'H0451207',
  ServiceType: 'POSTPAID',
  MonthCharges: '',
  MonthOutstanding: '',
  BID: '',
  status,
});

function submit(differences: Partial<Setting>, changes: Entries[]) {
  const setting = { ...adding, ...differences };
  const entries = changes.reduce<Entries>((all, change) => withChange(all, change, setting), { newAccountNo: '1' });
  const shown = shownValues(entries, setting);
  const values = formValues(shown, setting);
  return { ...values, fault: firstFault([...entryChecks(shown, setting), newGroupCheck(values, setting)])?.message };
}

beforeAll(() => withTexts(Promise.resolve()));
beforeEach(() => jest.useFakeTimers({ now: new Date(2026, 2, 15) }));
afterEach(() => jest.useRealTimers());

const limit = { limitConsumptionValue: '40' };
const alerts = (isalertinSMS: boolean, isalertinEMAIL: boolean, isalertinWhatsapp: boolean) => ({
  isalertinSMS,
  isalertinEMAIL,
  isalertinWhatsapp,
});

test.each<[string, Partial<Setting>, Entries[], object]>([
  ['the first group', noGroups, [], { newGroupName: 'My Accounts', selectedGroupId: 0, fault: undefined }],
  ['the shown group with a blank', {}, [{ newGroupName: 'Home ' }], { newGroupName: '', selectedGroupId: 7 }],
  ['a picked group', {}, [{ selectedGroupObj: farm }], { newGroupName: '', selectedGroupId: 8 }],
  ["a person's limit", {}, [limit], { ...alerts(true, false, false), isSmsNotificationOn: true }],
  ["a company's limit", company, [limit], { ...alerts(false, true, false), isEmailNotificationOn: true }],
  ['WhatsApp before a limit', { account: saved({}) }, [{ isWhatsappAlert: true }, limit], alerts(false, false, true)],
  ['a limit beside saved WhatsApp', { account: saved({ IsalertinWhatsapp: 1 }) }, [limit], alerts(true, false, true)],
  ['a limit in thousands', {}, [{ limitConsumptionValue: '1,200.5' }], { limitConsumptionValue: '1200.5' }],
  ['a limit as it was saved', { account: saved({ ConsmptionLimit: 40 }) }, [limit], { LastUpdatedDate: '' }],
  ['a saved limit that is none', { account: saved({ ConsmptionLimit: '-5' }) }, [], { fault: undefined }],
  ['another limit', { account: saved({ ConsmptionLimit: 30 }) }, [limit], { LastUpdatedDate: '2026-03-15' }],
])('%s', (_, setting, changes, values) => expect(submit(setting, changes)).toMatchObject(values));

test.each<[Partial<Setting>, Entries, TextKey]>([
  [{}, { newAccountNo: ' ' }, 'err_msg_enter_new_account_number'],
  [noGroups, { newGroupName: ' ' }, 'err_msg_enter_new_group_name'],
  [{}, { newGroupName: 'Home' }, 'group_already_exists'],
  [{}, { newGroupName: ' Farm ' }, 'group_already_exists'],
  [{}, { limitConsumptionValue: '1,5' }, 'account_limit_invalid'],
  [{}, { limitConsumptionValue: '-5' }, 'account_limit_invalid'],
])('in %j, %j is refused with %s', (setting, change, text) =>
  expect(submit(setting, [change]).fault).toBe(Strings[text]),
);

test.each([
  ['2026-03-15', null, true],
  ['2026-03-15', '2026-03-15T08:00:00', true],
  ['2026-03-15', '2026-03-14', false],
  ['2026-03-15', '2025-03-14', true],
  ['2026-03-26', '2026-02-14', false],
])('on %s a limit of %s can be changed: %s', (today, LastUpdatedDate, isEditable) => {
  jest.setSystemTime(new Date(`${today}T12:00`));
  expect(isLimitEditable(saved({ LastUpdatedDate }))).toBe(isEditable);
});
