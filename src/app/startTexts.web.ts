/** A browser fetches only the texts of its language, and shows none before they have come. */
export const startTexts = {};
