import type { CommonData } from '@/app/replies/information';
import { log } from '@/platform/log';

import { Session } from './Session';

// As the server sends them. One that has not arrived is empty, which counts as 0.
type ServerSetting = string | number;

const resets: (() => void)[] = [];

/** What the steps of the request wizards remember, and what start-up and sign-in tell the other screens. In memory only. */
export const AttachmentsTemps = {
  get isLoggedInUser() {
    return !!Session.signedInUser;
  },
  isMyTaskPopupShown: false,
  isMyTaskPopupEnabled: false,
  appointmentBookingUp: false,
  isERPRegisteredUser: false,
  preToPostEligibilityPeriod: '' as ServerSetting,
  monthlyInstallmentPercentage: '' as ServerSetting,
  minimumOmrForInstalment: '' as ServerSetting,

  takeSettings(data: CommonData) {
    AttachmentsTemps.isMyTaskPopupEnabled = data.IsMyTaskPopupUp;
    AttachmentsTemps.appointmentBookingUp = data.appointmentBookingUp;
    AttachmentsTemps.preToPostEligibilityPeriod = data.PreToPostEligibilityPeriod ?? '';
    AttachmentsTemps.monthlyInstallmentPercentage = data.MonthlyInstallmentPercentage ?? '';
    AttachmentsTemps.minimumOmrForInstalment = data.minimumOmrForInstalment ?? '';
  },

  /** Counts the resets. A screen of an earlier run writes nothing into the sections any more. */
  run: 0,

  /** Adds a section, which its wizard declares in its own folder. Screens hold it by reference and change it in place. */
  section<Section extends object>(empty: () => Section): Section {
    const section = empty();
    resets.push(() => Object.assign(section, empty()));
    return section;
  },

  /** Empties every section, which stays the same object. Flags and settings stay as they are. */
  resetAllData() {
    log('Reset All Data called');
    AttachmentsTemps.run++;
    for (const reset of resets) reset();
  },
};
