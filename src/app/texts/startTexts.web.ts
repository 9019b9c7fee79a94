/** Only those that the first screens name, written in by scripts/lib/addStartTexts.js. A development build has none. */
export const startTexts = Reflect.get(globalThis, 'startTexts') ?? {};
