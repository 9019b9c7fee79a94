import { download } from './download';

/** Takes a picture of a whole view and hands it to the browser's downloads. */
export async function savePictureOf(view: HTMLElement, fileName: string) {
  const { domToBlob } = await import('modern-screenshot');
  const picture = await domToBlob(view, {
    scale: 2,
    features: { restoreScrollPosition: true },
    // A scroll bar would cover the foot of a chart.
    onCloneEachNode: (node) => (node as HTMLElement).style?.setProperty('scrollbar-width', 'none'),
  });
  return download(fileName, picture);
}
