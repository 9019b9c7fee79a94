import { useRef } from 'react';
import { Linking } from 'react-native';
import { WebView } from 'react-native-webview';
import type { ShouldStartLoadRequest } from 'react-native-webview/lib/WebViewTypes';

import { isOnSite, serverBase } from '@/app/server/EndPoints';
import { logError } from '@/platform/log';

export type WebPageProps = {
  address: string;
  /** Holds only for pages of the utility's own site, which is then never left. */
  runsScripts?: boolean;
  onLoadStart?: () => void;
  onLoadEnd?: () => void;
};

/** Android doesn't tell what led to an address: one that follows a touch this closely was tapped. */
const AFTER_TAP = 1000;
const LINK = /^(https?|mailto|tel):/i;

/** A page of the web site, or a file of the server's, which is shown without running what it holds. */
export function WebPage({ address, runsScripts = false, onLoadStart, onLoadEnd }: WebPageProps) {
  const touchedAt = useRef(-Infinity);
  const isSite = runsScripts && isOnSite(address);

  const mayLoad = ({ url, isTopFrame }: ShouldStartLoadRequest) => {
    if (isSite ? isOnSite(url) : url.startsWith('https://') || url.startsWith(`${serverBase}/`)) return true;
    if (isTopFrame !== false && LINK.test(url) && Date.now() - touchedAt.current < AFTER_TAP) {
      touchedAt.current = -Infinity;
      Linking.openURL(url).catch((error) => logError('No app opens the link', error));
    }
    return false;
  };

  return (
    <WebView
      source={{ uri: address }}
      javaScriptEnabled={isSite}
      domStorageEnabled={isSite}
      setSupportMultipleWindows={false}
      // What this list leaves out the web view would hand to other apps unasked.
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={mayLoad}
      onTouchEnd={() => (touchedAt.current = Date.now())}
      onLoadStart={onLoadStart}
      onLoadEnd={onLoadEnd}
    />
  );
}
