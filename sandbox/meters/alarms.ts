import type { Dayjs } from 'dayjs';

import { idOf } from '../billing/ledger';
import type { Account } from '../seed/accounts';

export const alertTypes = [
  { AlertType: 'LEAK', AlertDescriptionEn: 'Continuous flow', AlertDescriptionAr: 'تدفق مستمر', isLeak: true },
  { AlertType: 'BURST', AlertDescriptionEn: 'Pipe burst', AlertDescriptionAr: 'انفجار أنبوب', isLeak: true },
  { AlertType: 'REVERSE', AlertDescriptionEn: 'Reverse flow', AlertDescriptionAr: 'تدفق عكسي', isLeak: false },
];

/** Prepaid meters report to the utility as smart ones do. */
export const raisesAlarms = ({ hasSmartMeter, record }: Account) =>
  hasSmartMeter || record.serviceTypeFlg === 'PREPAID';

/** Each such meter raises one alarm a month, on a day of its own. */
export function alarmOn(account: Account, day: Dayjs) {
  if (!raisesAlarms(account)) return undefined;
  const turn = Number(idOf(account)) + day.month();
  return day.date() === 1 + ((turn * 5) % 28) ? alertTypes[turn % alertTypes.length] : undefined;
}
