/** The browser would take the swipe for a scroll, or for a selection of text. */
export const swipeArea = { touchAction: 'pan-y', userSelect: 'none' };
