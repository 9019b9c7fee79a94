import { seedAccounts, seedGroups } from './seed/accounts';
import { seedAnnouncements } from './seed/announcements';
import { seedMenu } from './seed/menu';
import { seedRequests } from './seed/requests';
import { seedCitizens, seedUsers } from './seed/users';

/** What several areas and services remember together. What is one's own is a `storePart`. */
export const seedStore = () => ({
  settings: {
    AndroidVersion: '1.0.0',
    IOSVersion: '1.0.0',
    isUpdateAndroid: 'No',
    isUpdateIOS: 'No',
    IsMyTaskPopupUp: true,
    appointmentBookingUp: true,
    PreToPostEligibilityPeriod: 90,
    MonthlyInstallmentPercentage: 25,
    minimumOmrForInstalment: 50,
    InstalmentPercentage: 30,
    GallonsPerCubicMeter: 219.969,
    GallonsPerTank: 600,
    ConsumptionThreshold1: 120,
    ConsumptionThreshold2: 150,
  },
  users: seedUsers(),
  citizens: seedCitizens(),
  accounts: seedAccounts(),
  groups: seedGroups(),
  requests: seedRequests(),
  menu: seedMenu(),
  announcements: seedAnnouncements(),
});

export type Store = ReturnType<typeof seedStore>;

/** A part of the store that an area or a service declares in its own file. It is seeded when it is first asked for. */
export function storePart<Part extends object>(seed: (store: Store) => Part): (store: Store) => Part {
  const parts = new WeakMap<Store, Part>();
  return (store) => {
    const part = parts.get(store) ?? seed(store);
    parts.set(store, part);
    return part;
  };
}
