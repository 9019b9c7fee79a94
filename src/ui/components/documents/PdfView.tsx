import { useState } from 'react';
import { StyleSheet } from 'react-native';
import Pdf from 'react-native-pdf';

import type { PdfFailure } from '@/platform/countPages';
import { newNameInCache } from '@/platform/files';
import { logError } from '@/platform/log';

export type PdfViewProps = {
  uri: string;
  onLoad?: () => void;
  onError?: (failure: PdfFailure) => void;
};

/** The pages of a PDF file, one under another. */
export function PdfView({ uri, onLoad, onError }: PdfViewProps) {
  const [cacheFileName] = useState(() => newNameInCache('.pdf'));
  return (
    <Pdf
      source={{ uri, cacheFileName }}
      trustAllCerts={false}
      fitPolicy={0}
      onLoadComplete={onLoad}
      onError={(error) => {
        logError('A PDF could not be opened', error);
        onError?.('unreadable');
      }}
      style={styles.view}
    />
  );
}

const styles = StyleSheet.create({ view: { flex: 1 } });
