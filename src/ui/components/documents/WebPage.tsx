import { WebView } from 'react-native-webview';

import { serverBase } from '../../../app/EndPoints';

export type WebPageProps = { address: string; onLoadStart?: () => void; onLoadEnd?: () => void };

/** A page or file of the server's, shown without running what it holds. */
export const WebPage = ({ address, onLoadStart, onLoadEnd }: WebPageProps) => (
  <WebView
    source={{ uri: address }}
    javaScriptEnabled={false}
    domStorageEnabled={false}
    setSupportMultipleWindows={false}
    originWhitelist={['https://*', serverBase]}
    onLoadStart={onLoadStart}
    onLoadEnd={onLoadEnd}
  />
);
