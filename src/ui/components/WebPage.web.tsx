import type { WebPageProps } from './WebPage';

/** A page or file of the server's, shown without running what it holds. */
export const WebPage = ({ address, onLoadEnd }: WebPageProps) => (
  <iframe
    src={address}
    title={address.split(/[?#]/)[0]}
    sandbox=""
    referrerPolicy="no-referrer"
    onLoad={onLoadEnd}
    style={{ flex: 1, width: '100%', border: 'none' }}
  />
);
