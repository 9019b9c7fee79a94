import dayjs from 'dayjs';

import { answers, ok, type Call } from '../answers';
import { idOf } from '../billing/ledger';
import { alarmOn, alertTypes, raisesAlarms } from '../meters/alarms';
import type { Account } from '../seed/accounts';
import type { User } from '../seed/users';

const DAYS_KEPT = 365;

const serviceTypes = [
  { ID: 490, DisplayEn: 'Postpaid', DisplayAr: 'آجل الدفع' },
  { ID: 489, DisplayEn: 'Prepaid', DisplayAr: 'مسبق الدفع' },
];

const watchedAccounts = ({ store, user }: Call<User>) =>
  store.accounts.filter((account) => account.userId === user.profile.UserID && raisesAlarms(account));

const serviceTypeOf = ({ record }: Account) => serviceTypes.find(({ ID }) => ID === record.serviceTypeId)!;

const matches = (wanted: string, ...values: string[]) => ['ALL', ...values].includes(wanted);

export const alarms = answers({
  GET_ALARM_ACCOUNTS: (call) => {
    const Accounts = watchedAccounts(call).map((account) => ({ label: account.OldAccountNo, value: idOf(account) }));
    const AlertTypes = alertTypes.map(({ isLeak: _, ...type }) => type);
    return ok(Accounts.length ? { Accounts, ServiceTypes: serviceTypes, AlertTypes } : null);
  },

  GET_WATER_LEAK_ALARM_DETAILS: (call) => {
    const { LegacyIDs, AlertType, ServiceType, Start_Date, End_Date } = call.fields;
    const accounts = watchedAccounts(call).filter((account) => {
      const { DisplayEn, DisplayAr } = serviceTypeOf(account);
      return matches(LegacyIDs, account.OldAccountNo) && matches(ServiceType, DisplayEn, DisplayAr);
    });
    const lastNight = dayjs(call.now).subtract(4, 'hour').startOf('day').hour(3).minute(20);
    // The text "null" is no date, and so no limit.
    const nights = Array.from({ length: DAYS_KEPT }, (_, i) => lastNight.subtract(i, 'day')).filter(
      (night) => !night.isBefore(Start_Date, 'day') && !night.isAfter(End_Date, 'day'),
    );
    return ok(
      nights.flatMap((night) =>
        accounts.flatMap((account) => {
          const alarm = alarmOn(account, night);
          if (!alarm || !matches(AlertType, alarm.AlertType)) return [];
          return {
            LegacyID: account.OldAccountNo,
            ServicePoint: account.record.servicePointId,
            BadgeNumber: String(account.record.meterNumber),
            ServiceTypeEn: serviceTypeOf(account).DisplayEn,
            ServiceTypeAr: serviceTypeOf(account).DisplayAr,
            AlertDesc: alarm.AlertDescriptionEn,
            MessageDateTime: night.format('MM/DD/YYYY hh:mm:ss a'),
          };
        }),
      ),
    );
  },
});
