import { useEffect, useEffectEvent, useId, useRef, type SyntheticEvent } from 'react';

import { enterFrame } from './backKey';
import type { PostedPageProps } from './PostedPage';

// Each page keeps its own origin, as banks need their cookies. None may replace the app.
const RIGHTS = 'allow-forms allow-scripts allow-same-origin allow-popups allow-modals';
const FIRST_ERROR_STATUS = 400;

/** A web page that is opened by a POST. A browser tells its address only while it is of the app's own origin. */
export function PostedPage({ title, address, body, onAddress, onLoading, onTrouble }: PostedPageProps) {
  const name = useId();
  const form = useRef<HTMLFormElement>(null);

  const post = useEffectEvent(() => {
    onLoading(true);
    form.current?.submit();
  });
  useEffect(enterFrame, []);
  useEffect(() => post(), []);

  const onLoad = ({ currentTarget: frame }: SyntheticEvent<HTMLIFrameElement>) => {
    const page = frame.contentDocument?.defaultView;
    if (page?.location.href === 'about:blank') return;
    onLoading(false);
    if (!page) return onTrouble();
    const [load] = page.performance.getEntriesByType('navigation') as PerformanceNavigationTiming[];
    if (load?.responseStatus >= FIRST_ERROR_STATUS) onTrouble();
    page.addEventListener('beforeunload', () => onLoading(true));
    onAddress(page.location.href);
  };

  return (
    <>
      <iframe
        name={name}
        title={title}
        sandbox={RIGHTS}
        onLoad={onLoad}
        style={{ flex: 1, width: '100%', border: 'none' }}
      />
      <form ref={form} hidden method="post" action={address} target={name}>
        {[...new URLSearchParams(body)].map(([field, value]) => (
          <input key={field} type="hidden" name={field} value={value} />
        ))}
      </form>
    </>
  );
}
