let directionOfPage: boolean | undefined;

/** As on phones, a changed direction holds from the next start: no page turns round just before it restarts. */
export function setLayoutDirection(isRTL: boolean) {
  directionOfPage ??= isRTL;
  if (directionOfPage !== isRTL) return;
  document.documentElement.dir = isRTL ? 'rtl' : 'ltr';
  document.documentElement.lang = isRTL ? 'ar' : 'en';
}

export const lineStart = 'start';

/** A browser counts from the start, and leftwards below zero. */
export const sidewaysOffset = (fromStart: number, _farthest: number, isRTL: boolean) =>
  isRTL ? -fromStart : fromStart;
