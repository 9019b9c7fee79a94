import { restartApp } from '../platform/restart';
import { UserManager } from './UserManager';

const BEFORE_RESTART = 100;

/** Starts the application again in another language. It opens on the dashboard, with the same user. */
export async function restartInLanguage(language: string) {
  await UserManager.saveAppLanguageLocal(language);
  await UserManager.setLanguageReset('1');
  setTimeout(restartApp, BEFORE_RESTART);
}
