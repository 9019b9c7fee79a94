import en from '@/app/tables/texts.en.json';

export type Language = 'en' | 'ar';
export type Texts = typeof en;

/** The texts that come with the app's first code. */
export const startTexts: Partial<Record<Language, Partial<Texts>>> = { en };
