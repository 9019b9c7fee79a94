import { log } from './log';
import { emptySections } from './tables/wizardSections';

const sections = emptySections();

// As the server sends them; until its common data has arrived they are empty, which counts as 0.
type ServerSetting = string | number;

/**
 * What the steps of the request wizards share, and what start-up and sign-in tell the other screens.
 * In memory only. Screens hold a section by reference and change it in place.
 */
export const AttachmentsTemps = {
  ...sections,

  isLoggedInUser: false,
  isMyTaskPopupShown: false,
  isMyTaskPopupEnabled: false,
  appointmentBookingUp: false,
  isERPRegisteredUser: false,
  preToPostEligibilityPeriod: '' as ServerSetting,
  monthlyInstallmentPercentage: '' as ServerSetting,
  minimumOmrForInstalment: '' as ServerSetting,

  /** Empties every section, which stays the same object. Flags and settings stay as they are. */
  resetAllData() {
    log('Reset All Data called');
    const start = emptySections();
    for (const name of Object.keys(sections) as (keyof typeof sections)[]) {
      const section = sections[name];
      // Steps also keep what the table doesn't name.
      for (const field of Object.keys(section)) Reflect.deleteProperty(section, field);
      Object.assign(section, start[name]);
    }
    sections.newConnectionSewageCalculate.showRadioView = true;
  },
};
