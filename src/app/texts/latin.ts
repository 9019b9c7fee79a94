/** A number, an address or a name whose order no Arabic sentence around it changes. */
export const latin = (text: string) => `\u2068${text}\u2069`;
