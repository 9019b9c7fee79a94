/*
 * Answers the requests by which a customer sorts accounts into groups, lists another holder's
 * account, and sets how it is notified. An account belongs to a group through its userId and
 * GroupID, which are set and cleared together, while the customer's name for it and the alert
 * settings sit in a separate map. Handlers first narrow the lookup to the caller's own groups or
 * accounts; own throws when nothing is left. Clients know an account by a listing id that is
 * derived from its place in the store.
 */
import dayjs from 'dayjs';

import type { GroupAccountRow, MediaStatus, Saved } from '@/app/replies/groups';

import { answers, done, NOT_OK, ok, Refusal, refuse, type Call } from '../answers';
import { billsOf } from '../billing/bills';
import { idOf, lastBillMonth } from '../billing/ledger';
import { spendVerifiedCode } from '../oneTimePasswords';
import { NOBODY, type Account } from '../seed/accounts';
import type { User } from '../seed/users';
import { storePart, type Store } from '../store';
import { accountNumbered, FOUND, NO_DATA, outstandingOf } from './bills';

type Customer = Call<User>;

/** What a customer has said about an account in a group. */
type Listing = MediaStatus & { name: string };

/**
 * The key is the account object itself, because several entries can share one number. An entry
 * must be changed in place: a copy would start without its listing.
 */
const listings = storePart(() => new Map<Account, Listing>());

/**
 * Until something is saved, the account's area stands in for its name and just the SMS flag is on.
 */
const listingOf = (store: Store, account: Account): Listing =>
  listings(store).get(account) ?? { name: account.record.area, CustomerType: 'Owner', SMS: 1, Email: 0, Whatsapp: 0 };

/**
 * The third account in the store has the id 50003. Removing or reordering accounts would shift the
 * ids that clients hold, so an entry stays in the list when it leaves a group. An account must be
 * in the store before its id is asked for, or indexOf gives -1 and the id is 50000.
 */
const listingId = (store: Store, account: Account) => 50001 + store.accounts.indexOf(account);

const complaints = {
  unknown: { en: 'There is no account with this number.', ar: 'لا يوجد حساب بهذا الرقم.' },
  listed: { en: 'This account is in one of your groups already.', ar: 'هذا الحساب موجود في إحدى مجموعاتك.' },
  noConsent: { en: 'The holder of this account has not agreed.', ar: 'لم يوافق صاحب هذا الحساب.' },
};

/** Companies add accounts without asking their holders. */
const needsConsent = (user?: User) => user?.profile.PersonType !== 'COR';

/** The lists of the form for an account. */
export const userTypeLists = (user?: User) => ({
  UserType: [
    { CustTypeNameEn: 'Owner', CustTypeNameAr: 'مالك العقار' },
    { CustTypeNameEn: 'Tenant', CustTypeNameAr: 'مستأجر' },
    { CustTypeNameEn: 'Others', CustTypeNameAr: 'أخرى' },
  ],
  DataSecurity: [{ DataSecurityFlag: Number(needsConsent(user)) }],
});

/**
 * Wraps a lookup and hands back what it found. Something that doesn't exist and something that
 * belongs to another get the same refusal.
 */
function own<Thing>(thing: Thing | undefined | false): Thing {
  if (!thing) throw new Refusal(refuse(NOT_OK, 'Not in your groups.'));
  return thing;
}

/**
 * Called for its throw; the result is not used.
 */
const checkUser = ({ user }: Customer, id: string) => own(id === String(user.profile.UserID));
const groupsOf = ({ store, user }: Customer) => store.groups.filter(({ userId }) => userId === user.profile.UserID);
const groupOf = (call: Customer, id: string) => own(groupsOf(call).find(({ GroupID }) => GroupID === id));
/**
 * Does not look at the owner, so callers pass an id that has come through groupOf.
 */
const accountsIn = (store: Store, id: string) => store.accounts.filter(({ GroupID }) => GroupID === id);

/**
 * Listing ids are numbers here but text in the request, hence the String.
 */
const listedAccount = ({ store, user }: Customer, id: string) =>
  own(store.accounts.find((one) => one.userId === user.profile.UserID && String(listingId(store, one)) === id));

/**
 * The month must be written as in BillMonth, for example 'March 2024'. A month without a bill
 * still gives a row, with 'No Bill' and empty texts.
 */
function rowOf({ store, now }: Customer, account: Account, month: string): GroupAccountRow {
  const bill = billsOf(account, now).find(({ BillMonth }) => BillMonth === month);
  return {
    CAID: listingId(store, account),
    NewAccountNumber: idOf(account),
    OldAccountNumber: account.OldAccountNo,
    Name: listingOf(store, account).name,
    ServiceType: account.record.serviceTypeFlg,
    MonthCharges: bill?.MonthCharges ?? 'No Bill',
    MonthOutstanding: bill?.TotalPayable ?? '',
    BID: bill?.BID ?? '',
  };
}

/**
 * A GroupId of '0' asks for a new group, which is stored at once; another id must be one of the
 * caller's groups.
 */
function chosenGroup(call: Customer) {
  const { plain, store, user } = call;
  if (plain.GroupId !== '0') return groupOf(call, plain.GroupId);
  // One above the highest id of all customers, and at least 20001: after 20007 comes 20008.
  const GroupID = String(Math.max(20000, ...store.groups.map((group) => Number(group.GroupID))) + 1);
  const group = { GroupID, userId: user.profile.UserID, name: plain.GroupName, billDay: 1 };
  store.groups.push(group);
  return group;
}

function save(call: Customer, account: Account) {
  const { fields, plain, store } = call;
  // Comes before the writes below, so a group that isn't the caller's is refused with the listing
  // untouched.
  const { GroupID, userId } = chosenGroup(call);
  // If no date is sent, the earlier one stays; the text 'null' clears it.
  const changedAt = fields.LastUpdatedDate ? plain.LastUpdatedDate : listingOf(store, account).LastUpdatedDate;
  // Replaces the whole listing, so a form has to send all settings again. A ConsumptionLimit of 0
  // or one that is not a number becomes null, meaning that none is set.
  listings(store).set(account, {
    name: plain.AccountName,
    CustomerType: plain.CusType,
    SMS: Number(plain.SMS),
    Email: Number(plain.Email),
    Whatsapp: 0,
    IsalertinSMS: plain.IsalertinSMS === 'true',
    IsalertinEMAIL: plain.IsalertinEMAIL === 'true',
    IsalertinWhatsapp: plain.IsalertinWhatsapp === 'true',
    ConsmptionLimit: Number(plain.ConsumptionLimit) || null,
    LastUpdatedDate: changedAt === 'null' ? null : changedAt,
  });
  // Sets the group and the owner together, which also lets an edit move an account to another
  // group.
  Object.assign(account, { GroupID, userId });
  return ok<Saved>({ OutMessage: String(listingId(store, account)) });
}

/**
 * Works on the given object and returns it. The entry stays in the store, ready to be listed
 * again.
 */
const unlist = (account: Account) => Object.assign(account, { userId: NOBODY, GroupID: '' });

export const groups = answers({
  GET_GROUPS: (call) => {
    checkUser(call, call.fields.id);
    return ok({
      GroupData: groupsOf(call).map(({ GroupID, name, billDay }) => ({
        GroupID,
        GroupName: name,
        BillGenDate: lastBillMonth(call.now).date(billDay).format('DD-MM-YYYY'),
      })),
    });
  },

  GET_ACCOUNTS_BASED_ON_GROUPS: (call) => {
    const { fields, plain, store } = call;
    checkUser(call, fields.UserId);
    // Tests the shape alone. A date such as 2024-03-15 then becomes 'March 2024', so its day plays
    // no part.
    if (!/^\d{4}-\d\d-\d\d$/.test(plain.seldate)) return refuse(NOT_OK, 'seldate is no date.');
    const month = dayjs(plain.seldate).format('MMMM YYYY');
    const rows = accountsIn(store, groupOf(call, plain.GroupId).GroupID).map((one) => rowOf(call, one, month));
    return ok({ IntegrationStatus: rows.length ? FOUND : NO_DATA, Content: rows.length ? JSON.stringify(rows) : '' });
  },

  GET_OUTSTANDING_AMOUNT: (call) => {
    const { totalBalance, status } = outstandingOf(accountNumbered(call, call.plain.accountNum), call.now);
    return ok({ totalBalance, status });
  },

  GET_ACCOUNT_SMS_EMAIL_STATUS_IN_GROUP: (call) => {
    const { fields, plain, store } = call;
    checkUser(call, fields.UserId);
    const inGroup = accountsIn(store, groupOf(call, plain.groupId).GroupID);
    return ok(listingOf(store, own(inGroup.find((one) => idOf(one) === plain.AccountNumber))));
  },

  ADD_ACCOUNT_IN_GROUP: (call) => {
    const { plain, store, user } = call;
    checkUser(call, plain.UserId);
    // Complaints travel in OutMessage, the field that holds the listing id on success.
    const complain = (about: keyof typeof complaints) =>
      ok<Saved>({ OutMessage: complaints[about][plain.language === 'ar' ? 'ar' : 'en'] });
    const entries = store.accounts.filter((one) => idOf(one) === plain.AccountNumber.trim());
    if (!entries.length) return complain('unknown');
    if (entries.some(({ userId }) => userId === user.profile.UserID)) return complain('listed');
    // Comes last so that a request turned down for another reason doesn't use up the code. The
    // code must have been verified for the number of the account's holder.
    if (needsConsent(user) && !spendVerifiedCode(call, entries[0].record.gsmNumber)) return complain('noConsent');

    // An entry that nobody has is used again before a new one is made.
    const unlisted = entries.find(({ userId }) => userId === NOBODY);
    // Who lists another customer's account shares its record and its payments.
    const account = unlisted ?? unlist({ ...entries[0] });
    // Must come before save, which replies with an id taken from the place in the store.
    if (!unlisted) store.accounts.push(account);
    return save(call, account);
  },

  EDIT_ACCOUNT_IN_GROUP: (call) => {
    checkUser(call, call.plain.UserId);
    return save(call, listedAccount(call, call.plain.Accountid));
  },

  DELETE_ACCOUNT_FROM_GROUP: (call) => {
    unlist(listedAccount(call, call.plain.accountid));
    return done;
  },

  DELETE_UPDATE_GROUP: (call) => {
    const { fields, plain, store } = call;
    checkUser(call, fields.UserId);
    const group = groupOf(call, plain.GroupID);
    // Whatever is not 'update' deletes the group.
    if (plain.AccotionType === 'update') {
      group.name = plain.GroupName.trim();
    } else {
      // The accounts are let go before the group disappears, so none keeps the id of a group that
      // is gone.
      accountsIn(store, group.GroupID).forEach(unlist);
      store.groups.splice(store.groups.indexOf(group), 1);
    }
    return done;
  },
});
