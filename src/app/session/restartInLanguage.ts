import { dialogsGone } from '@/platform/DialogWindow';
import { restartApp } from '@/platform/restart';

import { deviceStore } from './deviceStore';
import { Session } from './Session';
import { UserManager } from './UserManager';

type FirstScreen = 'dashboard' | 'dashboard of a new customer' | 'sign-in';

const RESTARTED_FOR = 'RestartedFor';
const LONGEST_RESTART = 60_000;

/** Starts the application again in another language, with the same user where it opens on the dashboard. */
export async function restartInLanguage(language: string, opensOn: FirstScreen = 'dashboard') {
  await dialogsGone();
  await deviceStore.set(RESTARTED_FOR, `${Session.user?.userId ?? 0} ${Date.now()}`);
  await UserManager.saveAppLanguageLocal(language, opensOn === 'dashboard of a new customer' ? '1' : '');
  if (opensOn === 'dashboard') await UserManager.setLanguageReset('1');
  restartApp();
}

/**
 * Whether this start is a restart that leads back to the dashboard. Its flags serve no other: they are taken back before
 * anything can go wrong, and those of a restart that was broken off have grown old. Nor do they serve another user, who
 * has come in at another tab, or whose log-out was never stored.
 */
export async function isRestartToDashboard() {
  const flags = [await UserManager.getLanguageReset(), await UserManager.getRegistrationCompleteFlag()];
  await UserManager.setLanguageReset('0');
  await UserManager.unsetRegistrationCompleteFlag();
  if (!flags.includes('1')) return false;
  const [userId, time] = ((await deviceStore.get(RESTARTED_FOR)) ?? '').split(' ');
  await UserManager.hasUserLoggedIn();
  return userId === String(Session.user?.userId) && Date.now() - Number(time) < LONGEST_RESTART;
}
