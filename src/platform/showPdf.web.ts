/** Long enough for the browser to have taken the file. */
const KEPT_FOR = 60_000;

/** Hands the file to the browser's downloads. */
export async function showPdf(fileName: string, base64: string) {
  const bytes = Uint8Array.from(atob(base64), (character) => character.charCodeAt(0));
  const href = URL.createObjectURL(new Blob([bytes], { type: 'application/pdf' }));
  Object.assign(document.createElement('a'), { href, download: fileName }).click();
  setTimeout(() => URL.revokeObjectURL(href), KEPT_FOR);
}
