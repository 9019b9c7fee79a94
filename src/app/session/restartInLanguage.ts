import { dialogsGone } from '@/platform/DialogWindow';
import { restartApp } from '@/platform/restart';

import { Session } from './Session';
import { UserManager } from './UserManager';

type FirstScreen = 'dashboard' | 'dashboard of a new customer' | 'sign-in';

/** Starts the application again in another language, with the same user where it opens on the dashboard. */
export async function restartInLanguage(language: string, opensOn: FirstScreen = 'dashboard') {
  await UserManager.saveAppLanguageLocal(language, opensOn === 'dashboard of a new customer' ? '1' : '');
  // A guest would come back as the customer who has signed in at another tab.
  if (opensOn === 'dashboard' && !Session.isTakenOver) await UserManager.setLanguageReset('1');
  await dialogsGone();
  restartApp();
}
