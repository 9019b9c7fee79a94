import { useEffect, useEffectEvent } from 'react';

import { isOnSite } from '../../../app/EndPoints';
import type { WebPageProps } from './WebPage';

// Never the app's origin, whose storage holds the session. The browser opens a new window only after a tap.
const SITE_RIGHTS = 'allow-downloads allow-scripts allow-popups allow-popups-to-escape-sandbox';

/** A page of the web site, or a file of the server's, which is shown without running what it holds. */
export function WebPage({ address, runsScripts, onLoadEnd }: WebPageProps) {
  // What the browser saves in place of showing it never reports an end.
  const end = useEffectEvent(() => onLoadEnd?.());
  useEffect(() => {
    const timer = setTimeout(end, 5000);
    return () => clearTimeout(timer);
  }, [address]);

  return (
    <iframe
      src={address}
      title={address.split(/[?#]/)[0]}
      sandbox={runsScripts && isOnSite(address) ? SITE_RIGHTS : 'allow-downloads'}
      referrerPolicy="no-referrer"
      onLoad={onLoadEnd}
      style={{ flex: 1, width: '100%', border: 'none' }}
    />
  );
}
