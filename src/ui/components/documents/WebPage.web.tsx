import { useEffect, useEffectEvent } from 'react';

import { isOnSite, siteBase } from '@/app/server/EndPoints';
import { enterFrame } from '@/platform/backKey';

import type { WebPageProps } from './WebPage';

// Never the app's origin, whose storage holds the session. The browser opens a new window only after a tap.
const SITE_RIGHTS = 'allow-downloads allow-scripts allow-popups allow-popups-to-escape-sandbox';

/** Where a frame goes can't be watched, but the page around it can forbid all other sites. */
const FENCE = `<!doctype html><meta http-equiv="Content-Security-Policy" content="frame-src ${siteBase} mailto: tel:">
<style>html, body, iframe { display: block; width: 100%; height: 100%; margin: 0; border: none }</style>`;

/** A page of the web site, or a file of the server's, which is shown without running what it holds. */
export function WebPage({ address, runsScripts, onLoadEnd }: WebPageProps) {
  useEffect(enterFrame, []);
  // What the browser saves in place of showing it never reports an end.
  const end = useEffectEvent(() => onLoadEnd?.());
  useEffect(() => {
    const timer = setTimeout(end, 5000);
    return () => clearTimeout(timer);
  }, [address]);

  const frame = { title: address.split(/[?#]/)[0], style: { flex: 1, width: '100%', border: 'none' } };
  return runsScripts && isOnSite(address) ? (
    <iframe {...frame} key={address} srcDoc={FENCE} onLoad={(e) => showSite(e.currentTarget, address, onLoadEnd)} />
  ) : (
    <iframe {...frame} src={address} sandbox="allow-downloads" referrerPolicy="no-referrer" onLoad={onLoadEnd} />
  );
}

function showSite(fence: HTMLIFrameElement, address: string, onLoad?: () => void) {
  const around = fence.contentDocument!;
  const show = (rights: string) => {
    const page = around.createElement('iframe');
    page.setAttribute('sandbox', rights);
    Object.assign(page, { title: fence.title, referrerPolicy: 'no-referrer', onload: onLoad, src: address });
    around.body.replaceChildren(page);
  };

  // A page that was stopped from leaving is gone. One that left by itself comes back without its scripts.
  let hasLeftByItself = false;
  around.addEventListener('securitypolicyviolation', ({ blockedURI }) => {
    const wasTapped = fence.contentWindow!.navigator.userActivation?.isActive && document.activeElement === fence;
    if (wasTapped) {
      // Of the address, the browser tells only the site.
      if (/^https?:/.test(blockedURI)) window.open(blockedURI, '_blank', 'noreferrer');
      show(SITE_RIGHTS);
    } else if (!hasLeftByItself) {
      hasLeftByItself = true;
      show('');
    }
  });
  show(SITE_RIGHTS);
}
