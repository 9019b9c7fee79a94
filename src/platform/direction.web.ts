let directionOfPage: boolean | undefined;

/** As on phones, a changed direction holds from the next start: no page turns round just before it restarts. */
export function setLayoutDirection(isRTL: boolean) {
  directionOfPage ??= isRTL;
  if (directionOfPage !== isRTL) return;
  document.documentElement.dir = isRTL ? 'rtl' : 'ltr';
  document.documentElement.lang = isRTL ? 'ar' : 'en';
  alignTexts(isRTL ? 'right' : 'left');
}

export const lineStart = 'start';

/**
 * On phones a line begins where the language's lines begin. The browser would go by the first letter of each text,
 * so that an account number stood on the wrong side in Arabic. The rule that all texts share is set right instead.
 */
function alignTexts(side: string) {
  const rules = document.querySelector<HTMLStyleElement>('#react-native-stylesheet')?.sheet?.cssRules ?? [];
  for (const { style } of rules as Iterable<CSSStyleRule>) {
    if (style?.textAlign && style.whiteSpace === 'pre-wrap') style.textAlign = side;
  }
}
