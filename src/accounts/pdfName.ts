/** A name from the server, made harmless as that of a file. */
export const pdfName = (name: string) => `${name.replace(/[/\\:]/g, '')}.pdf`;
