import { textOf } from '@/app/helpers/JsonHelpers';
import { MyNavigation, type Caller } from '@/app/navigation/MyNavigation';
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
  await deviceStore.set(RESTARTED_FOR, `${Session.user.userId} ${Date.now()}`);
  await UserManager.saveAppLanguageLocal(language, opensOn === 'dashboard of a new customer' ? '1' : '');
  if (opensOn === 'dashboard') await UserManager.setLanguageReset('1');
  restartApp();
}

/** Opens the dashboard in the language that the server knows the customer by, if it names one. */
export function goToDashboardIn(language: unknown, caller: Caller, opensOn?: FirstScreen) {
  const code = textOf(language).trim().toLowerCase();
  if (code && code !== UserManager.SELECTED_APP_LANG) restartInLanguage(code, opensOn);
  else MyNavigation.clearStackAndGoToDashboard(caller);
}

/**
 * Whether this start is a restart that leads back to the dashboard. Its flags serve no other: they are taken back before
 * anything can go wrong, and those of a restart that was broken off have grown old. Nor do they serve another user, who
 * has come in at another tab, or whose log-out was never stored.
 */
export async function isRestartToDashboard() {
  const flags = [await UserManager.getLanguageReset(), await UserManager.getRegistrationCompleteFlag()];
  const restartedFor = await deviceStore.get(RESTARTED_FOR);
  await UserManager.setLanguageReset('0');
  await UserManager.unsetRegistrationCompleteFlag();
  await deviceStore.set(RESTARTED_FOR, '');
  if (!flags.includes('1')) return false;
  // Whoever is found opens on their own dashboard, and nobody on a guest's.
  await UserManager.syncSession();
  if (!restartedFor) return true;
  const [userId, time] = restartedFor.split(' ');
  return userId === String(Session.user.userId) && Date.now() - Number(time) < LONGEST_RESTART;
}
