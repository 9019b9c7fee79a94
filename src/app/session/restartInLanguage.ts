import { dialogsGone } from '@/platform/DialogWindow';
import { restartApp } from '@/platform/restart';

import { deviceStore } from './deviceStore';
import { Session } from './Session';
import { UserManager } from './UserManager';

type FirstScreen = 'dashboard' | 'dashboard of a new customer' | 'sign-in';

const RESTARTED_AT = 'RestartedAt';
const LONGEST_RESTART = 60_000;

/** Starts the application again in another language, with the same user where it opens on the dashboard. */
export async function restartInLanguage(language: string, opensOn: FirstScreen = 'dashboard') {
  await dialogsGone();
  await deviceStore.set(RESTARTED_AT, String(Date.now()));
  await UserManager.saveAppLanguageLocal(language, opensOn === 'dashboard of a new customer' ? '1' : '');
  // A guest would come back as the customer who has signed in at another tab.
  if (opensOn === 'dashboard' && !Session.isTakenOver) await UserManager.setLanguageReset('1');
  restartApp();
}

/**
 * Whether this start is a restart that leads back to the dashboard. Its flags serve no other: they are taken back
 * before anything can go wrong, and those of a restart that was broken off have grown old.
 */
export async function isRestartToDashboard() {
  const flags = [await UserManager.getLanguageReset(), await UserManager.getRegistrationCompleteFlag()];
  await UserManager.setLanguageReset('0');
  await UserManager.unsetRegistrationCompleteFlag();
  const restartedAt = Number((await deviceStore.get(RESTARTED_AT)) ?? Date.now());
  return flags.includes('1') && Date.now() - restartedAt < LONGEST_RESTART;
}
