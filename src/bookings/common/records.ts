import { getTodayDate, SERVER_DATE_FORMAT_2 } from '@/app/helpers/DateFormatter';
import { isSet, textOf } from '@/app/helpers/JsonHelpers';
import { withCountryCode } from '@/app/helpers/withCountryCode';
import type { AppointmentHistoryRow, Named } from '@/app/replies/bookings';
import { UserManager } from '@/app/session/UserManager';
import { byLanguage } from '@/app/texts/byLanguage';
import type { TextKey } from '@/app/texts/Strings';
import type { PictureName } from '@/ui/art/Picture';

import { dayOf } from './dates';

/** The field that holds a name in the language of the app. */
export const nameKey = <Name extends string>(name: Name) => `${name}${byLanguage('En', 'Ar')}` as const;

export const nameOf = <Name extends string>(row: NoInfer<Named<Name>> | undefined, name: Name) =>
  textOf(row?.[nameKey(name)] || row?.[`${name}En`]);

/** Of a visit whose end isn't told, the beginning alone. */
export const hoursOf = (start: string, end?: string | null, to = ' to ') => [start, end].filter(Boolean).join(to);

/** On its day a wetland visit is neither cancelled nor moved. */
export const isVisitDay = (row: AppointmentHistoryRow) =>
  dayOf(row.AppointmentDate) === getTodayDate(SERVER_DATE_FORMAT_2);

export const localGsmOf = (row?: { MobileNumber?: string | null }) =>
  UserManager.getMobileNumberWithoutCountryCode(textOf(row?.MobileNumber));

export const gsmOf = (row: AppointmentHistoryRow) => localGsmOf(row) && withCountryCode(localGsmOf(row));

export const ratings: [text: TextKey, picture: PictureName][] = [
  ['very_good', 'img_very_good'],
  ['good', 'img_good'],
  ['satisfactory', 'img_satisfactory'],
  ['unsatisfactory', 'img_unsatisfactory'],
];

// A visit can be rated only where this and the 0 below come as numbers.
const VISITED = 3;

export const awaitsFeedback = (row: AppointmentHistoryRow) => row.StatusID === VISITED && row.IsFeedBackCompleted === 0;

/** An unknown code counts as the lowest. */
export function ratingOf(row: AppointmentHistoryRow) {
  if (row.StatusID !== VISITED || !isSet(row.IsFeedBackCompleted)) return undefined;
  return ratings.find((_, index) => row.SurveyCode === `SCR01-${index + 1}`) ?? ratings.at(-1);
}
