import dayjs from 'dayjs';

import formatDate, { SYSTEM_DATE_FORMAT } from '@/app/helpers/DateFormatter';
import type { AlarmFilterLists } from '@/app/replies/readings';
import { Form } from '@/app/server/Form';
import { byLanguage } from '@/app/texts/byLanguage';
import { Strings } from '@/app/texts/Strings';
import { fieldsOf, type Check } from '@/ui/forms/checks';

/** A row of a filter's list: what it shows, and what the server is told. */
export type Option = { label: string; sent: string };

export type ListName = 'account' | 'alertType' | 'serviceType';

export type Filters = Record<ListName, Option> & { from?: Date; to?: Date };

export const filterFields = fieldsOf<Filters>('filter');

const allOf = (option: Option) => ({ account: option, alertType: option, serviceType: option });
const all = () => ({ label: Strings.all, sent: 'ALL' });

/** Until the lists are there. */
export const noFilters: Filters = allOf({ label: '', sent: 'ALL' });
export const openFilters = (): Filters => allOf(all());

/** Of a customer without a smart meter. */
export const noLists: AlarmFilterLists = { Accounts: [], AlertTypes: [], ServiceTypes: [] };

/** Each begins with the row for all, and goes on from the server's last. */
export function toOptions({ Accounts, AlertTypes, ServiceTypes }: AlarmFilterLists): Record<ListName, Option[]> {
  const list = (options: Option[]) => (options.length ? [...options, all()].reverse() : []);
  const asShown = (label: string) => ({ label, sent: label });
  return {
    account: list(Accounts.map(({ label }) => asShown(label))),
    alertType: list(
      AlertTypes.map((row) => ({
        label: byLanguage(row.AlertDescriptionEn, row.AlertDescriptionAr),
        sent: row.AlertType,
      })),
    ),
    serviceType: list(ServiceTypes.map(({ DisplayEn, DisplayAr }) => asShown(byLanguage(DisplayEn, DisplayAr)))),
  };
}

export function dateChecks({ from, to }: Filters): Check[] {
  const isAfter = (day?: Date, other?: Date) => !!day && !!other && dayjs(day).isAfter(other, 'day');
  return [
    [isAfter(from, to), Strings.err_msg_to_date_should_not_be_less, filterFields.to],
    [isAfter(from, new Date()), Strings.err_msg_from_date_should_not_be_greate_to_current_date, filterFields.from],
    [isAfter(to, new Date()), Strings.err_msg_to_date_should_not_be_greate_to_current_date, filterFields.to],
  ];
}

export const searchForm = ({ account, alertType, serviceType, from, to }: Filters) =>
  new Form()
    .text('LegacyIDs', account.sent)
    .text('AlertType', alertType.sent)
    .text('ServiceType', serviceType.sent)
    .text('Start_Date', formatDate(from, SYSTEM_DATE_FORMAT) || null)
    .text('End_Date', formatDate(to, SYSTEM_DATE_FORMAT) || null);
