/** A4 on its side, in points. */
export const PAPER = { width: 842, height: 595, margin: 20 };
