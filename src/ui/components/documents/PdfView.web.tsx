import type { PDFDocumentProxy, PDFPageProxy } from 'pdfjs-dist';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ScrollView } from 'react-native';

import type { PdfFailure } from '@/platform/countPages';
import { log, logError } from '@/platform/log';
import { colorTextBoxGrey } from '@/ui/theme/Colors';

import type { PdfViewProps } from './PdfView';

/** The pages of a PDF file, one under another. */
export function PdfView({ uri, onLoad, onError }: PdfViewProps) {
  const [document, setDocument] = useState<PDFDocumentProxy>();
  const loaded = useEffectEvent((opened: PDFDocumentProxy) => {
    setDocument(opened);
    onLoad?.();
  });
  const failed = useEffectEvent((failure: PdfFailure) => {
    log('A PDF could not be opened', failure);
    onError?.(failure);
  });

  useEffect(() => {
    const closing = new AbortController();
    const { signal } = closing;
    import('@/platform/openPdf')
      .then(({ openPdf }) => openPdf(uri, signal))
      .then(
        (opened) => signal.aborted || (opened ? loaded(opened) : failed('unreadable')),
        (error) => {
          if (signal.aborted) return;
          logError('The reader of PDFs failed', error);
          failed('no connection');
        },
      );
    return () => closing.abort();
  }, [uri]);

  return (
    <ScrollView style={{ flex: 1, backgroundColor: colorTextBoxGrey }}>
      {document &&
        Array.from({ length: document.numPages }, (_, i) => <Page key={i} document={document} number={i + 1} />)}
    </ScrollView>
  );
}

const A4 = 210 / 297;

/** Drawn once it comes near the window: a long document opens as fast as a short one. */
function Page({ document, number }: { document: PDFDocumentProxy; number: number }) {
  const canvas = useRef<HTMLCanvasElement>(null);
  const [ratio, setRatio] = useState(A4);

  useEffect(() => {
    const place = canvas.current;
    if (!place) return;
    let drawing: ReturnType<PDFPageProxy['render']> | undefined;
    let isClosed = false;
    const tell = (error: unknown) => {
      if (!isClosed) logError('A page of a PDF could not be drawn', error);
    };
    const observer = new IntersectionObserver(
      async ([{ isIntersecting }]) => {
        if (!isIntersecting || drawing) return;
        observer.disconnect();
        const page = await document.getPage(number).catch(tell);
        if (!page) return;
        const { width, height } = page.getViewport({ scale: 1 });
        setRatio(width / height);
        const scale = (place.clientWidth / width) * Math.max(2, devicePixelRatio);
        const viewport = page.getViewport({ scale });
        place.width = viewport.width;
        place.height = viewport.height;
        drawing = page.render({ canvas: place, viewport });
        drawing.promise.catch(tell);
      },
      { rootMargin: '100%' },
    );
    observer.observe(place);
    return () => {
      isClosed = true;
      observer.disconnect();
      drawing?.cancel();
    };
  }, [document, number]);

  return (
    <canvas
      ref={canvas}
      // The file says where each letter stands.
      dir="ltr"
      role="img"
      aria-label={`${number} / ${document.numPages}`}
      style={{ display: 'block', width: '100%', aspectRatio: ratio, marginBottom: 10, background: 'white' }}
    />
  );
}
