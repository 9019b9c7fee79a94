import { useMemo } from 'react';
import { WebView } from 'react-native-webview';

export type PostedPageProps = {
  /** For people who hear the screen. */
  title: string;
  address: string;
  /** URL-encoded. It is posted once. */
  body: string;
  onAddress: (address: string) => void;
  onLoading: (isLoading: boolean) => void;
  /** A page did not load, or the way on can't be watched. */
  onTrouble: () => void;
};

const headers = { 'Content-Type': 'application/x-www-form-urlencoded' };

/** The rest is for other apps, as a bank's own. */
const SHOWN_HERE = ['http://*', 'https://*', 'about:*'];

/** A web page that is opened by a POST, and watched wherever it leads. */
export function PostedPage({ title, address, body, onAddress, onLoading, onTrouble }: PostedPageProps) {
  const source = useMemo(() => ({ uri: address, method: 'POST', headers, body }), [address, body]);
  return (
    <WebView
      aria-label={title}
      source={source}
      setSupportMultipleWindows={false}
      originWhitelist={SHOWN_HERE}
      onNavigationStateChange={({ url }) => onAddress(url)}
      onLoadStart={() => onLoading(true)}
      onLoadEnd={() => onLoading(false)}
      onError={onTrouble}
      onHttpError={onTrouble}
      onRenderProcessGone={onTrouble}
      onContentProcessDidTerminate={onTrouble}
    />
  );
}
