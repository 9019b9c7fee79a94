import { seedAccounts, seedGroups } from './seed/accounts';
import { seedAnnouncements } from './seed/announcements';
import { seedMenu } from './seed/menu';
import { seedRequests } from './seed/requests';
import { seedCitizens, seedUsers } from './seed/users';

type OneTimePassword = { code: string; sentAt: number; session: string; isVerified: boolean };

/** All that the server remembers. Each area adds its own seed. */
export const seedStore = () => ({
  settings: {
    AndroidVersion: '1.0.0',
    IOSVersion: '1.0.0',
    isUpdateAndroid: 'No',
    isUpdateIOS: 'No',
    IsMyTaskPopupUp: true,
    appointmentBookingUp: true,
    PreToPostEligibilityPeriod: 90,
    MonthlyInstallmentPercentage: 10,
    minimumOmrForInstalment: 50,
    InstalmentPercentage: 30,
    GallonsPerCubicMeter: 219.969,
    GallonsPerTank: 600,
    ConsumptionThreshold1: 10,
    ConsumptionThreshold2: 25,
  },
  users: seedUsers(),
  citizens: seedCitizens(),
  /** The latest of each contact. */
  oneTimePasswords: new Map<string, OneTimePassword>(),
  accounts: seedAccounts(),
  groups: seedGroups(),
  requests: seedRequests(),
  menu: seedMenu(),
  announcements: seedAnnouncements(),
});

export type Store = ReturnType<typeof seedStore>;
