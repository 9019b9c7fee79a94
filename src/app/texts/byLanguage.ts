import { UserManager } from '@/app/session/UserManager';

/** The one of two values that belongs to the app's language. */
export const byLanguage = <const English, const Arabic>(english: English, arabic: Arabic) =>
  UserManager.isLangRTL() ? arabic : english;
