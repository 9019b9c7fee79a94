import dayjs, { type Dayjs } from 'dayjs';

import type { BranchRow, VisitTypeRow } from '@/app/replies/bookings';

import { branchLists, wetlandLists } from './lists';

export const DAY = 'YYYY-MM-DD';

export type Slot = { id: number; start: string; end: string };

/** Where a kind of booking takes place, and when. */
export type Venue = {
  prefix: string;
  branches: BranchRow[];
  visitTypes: VisitTypeRow[];
  slots: Slot[];
  /** Of each slot. */
  places: number;
  daysAhead: number;
  isOpen: (day: Dayjs) => boolean;
  /** What people outside the sandbox have booked. */
  takenByOthers: (day: Dayjs, slot: Slot) => number;
};

function slot(id: number, hour: number, hours: number): Slot {
  const time = (at: number) =>
    dayjs('2000-01-01')
      .add(at * 60, 'minute')
      .format('hh:mm A');
  return { id, start: time(hour), end: time(hour + hours) };
}

const [SUNDAY, FRIDAY, SATURDAY] = [0, 5, 6];

export const offices: Venue = {
  prefix: 'AP',
  branches: branchLists.Branch,
  visitTypes: branchLists['Visit Type'],
  slots: Array.from({ length: 12 }, (_, i) => slot(101 + i, 8 + i / 2, 0.5)),
  places: 1,
  daysAhead: 14,
  isOpen: (day) => day.day() !== FRIDAY && day.day() !== SATURDAY,
  takenByOthers: (_, { start }) => Number(start === '10:00 AM'),
};

/** It is listed as free, but somebody else is always quicker. */
export const CONTESTED_START = '01:30 PM';

/** The branch in Nizwa has no slots on Sundays. */
export const hasSlots = (branchId: string, day: string) => branchId !== '31' || dayjs(day).day() !== SUNDAY;

export const isWeekOff = (day: Dayjs) => day.day() === FRIDAY;

export const reserve: Venue = {
  prefix: 'WL',
  branches: wetlandLists.Branch,
  visitTypes: wetlandLists['Visit Type'],
  slots: [slot(201, 8, 2), slot(202, 10.5, 2), slot(203, 15, 2)],
  places: 25,
  daysAhead: 60,
  // The paths are mended on the 15th.
  isOpen: (day) => !isWeekOff(day) && day.date() !== 15,
  takenByOthers: (day, { id }) => (id !== 203 ? 0 : day.day() === SATURDAY ? 25 : 19),
};

/** From tomorrow on. */
export const daysOf = ({ daysAhead }: Venue, now: Date) =>
  Array.from({ length: daysAhead }, (_, i) =>
    dayjs(now)
      .startOf('day')
      .add(i + 1, 'day'),
  );

export const openDaysOf = (venue: Venue, now: Date) =>
  daysOf(venue, now)
    .filter(venue.isOpen)
    .map((day) => day.format(DAY));

export const asDateTime = (day: string) => `${day}T00:00:00`;

export const dateCards = (venue: Venue, now: Date) =>
  daysOf(venue, now).map((day) => ({ Dates: asDateTime(day.format(DAY)), IsActive: Number(venue.isOpen(day)) }));
