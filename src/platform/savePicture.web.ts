import { download } from './download';

/** Takes a picture of a whole view and hands it to the browser's downloads. */
export async function savePictureOf(view: HTMLElement, fileName: string) {
  const { domToBlob } = await import('modern-screenshot');
  const options = { scale: 2, backgroundColor: 'white', features: { restoreScrollPosition: true } };
  download(fileName, await domToBlob(view, options));
}
