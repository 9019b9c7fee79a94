import dayjs from 'dayjs';

import { findUser } from '../customers';
import type { Store } from '../store';
import type { Booking } from './diary';
import { DAY, offices, openDaysOf, reserve, type Venue } from './venues';

export const numberOf = ({ prefix }: Venue, position: number) => `${prefix}-${100001 + position}`;

/** The individual's bookings in every state, and a visit of somebody from abroad. */
export function seedBookings(store: Store, now: Date): Booking[] {
  const { UserID, UserName, MobileNumber, EmailID } = findUser(store, '99123456')!.profile;
  const ago = (days: number) => dayjs(now).subtract(days, 'day').format(DAY);
  const own = { FullName: UserName, MobileNumber, CreatedByID: UserID, CreatedDateTime: `${ago(60)}T14:05:09` };
  const appointment = { ...own, VisitTypeID: 1, EmailId: EmailID, AccountNumber: 'H0451207' };
  const visit = {
    ...own,
    VisitTypeID: 4,
    NoofVisitors: 4,
    EmailId: null,
    IsResidentOfOman: 'Y',
    ContactName: 'Salim',
    Remarks: null,
  };
  const fromAbroad = {
    ...visit,
    VisitTypeID: 2,
    FullName: 'Northern Birders Club',
    ContactName: 'Anna Berg',
    MobileNumber: null,
    EmailId: 'birders@example.com',
    IsResidentOfOman: 'N',
    CreatedByID: 0,
  };
  const table: [Venue, day: string, Booking['status'], Booking['particulars']][] = [
    [offices, ago(45), 'Completed', appointment],
    [offices, ago(30), 'No Show', appointment],
    [offices, ago(14), 'Cancelled', appointment],
    [offices, ago(0), 'Scheduled', appointment],
    [offices, openDaysOf(offices, now)[4], 'Scheduled', appointment],
    [reserve, ago(40), 'Completed', { ...visit, SurveyCode: 'SCR01-2' }],
    [reserve, ago(7), 'Completed', visit],
    [reserve, ago(0), 'Confirmed', visit],
    [reserve, openDaysOf(reserve, now)[8], 'Confirmed', { ...visit, VisitTypeID: 1, Age_Group: 2, NoofVisitors: 18 }],
    [reserve, openDaysOf(reserve, now)[9], 'Confirmed', fromAbroad],
  ];
  return table.map(([venue, day, status, particulars], position) => ({
    number: numberOf(venue, position),
    venue,
    branch: venue.branches[0],
    day,
    slot: venue.slots[0],
    status,
    particulars,
  }));
}
