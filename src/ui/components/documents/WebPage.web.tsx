import { useEffect, useEffectEvent } from 'react';

import type { WebPageProps } from './WebPage';

/** A page or file of the server's, shown without running what it holds. */
export function WebPage({ address, onLoadEnd }: WebPageProps) {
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
      sandbox="allow-downloads"
      referrerPolicy="no-referrer"
      onLoad={onLoadEnd}
      style={{ flex: 1, width: '100%', border: 'none' }}
    />
  );
}
