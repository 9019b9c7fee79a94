import {
  useEffect,
  useLayoutEffect,
  useState,
  type ComponentProps,
  type ComponentType,
  type JSXElementConstructor,
} from 'react';

import type { ParamsOf } from '@/app/navigation/MyNavigation';
import type { RouteName } from '@/app/tables/routes';
import { withTexts } from '@/app/texts/Strings';
import { logError } from '@/platform/log';
import { afterTap } from '@/platform/tap';

import { AwaitedPage, AwaitedPart, type AwaitedProps, type Wait } from './Awaited';
import type { ScreenProps } from './Screen';
import { ScreenGuard } from './ScreenGuard';

export type AnyComponent = ComponentType<any>;

/** What a feature or a service brings. A route's screen has the route's name, and takes the params of its opener. */
export type Screens = {
  [Name in RouteName]?: () => Promise<Record<Name, JSXElementConstructor<ScreenProps<ParamsOf<Name>>>>>;
};

const BEFORE_RETRY = 1500;

/** Whether another try is of no use. A failed download names its address, where a newer version has left nothing. */
async function isGone({ request }: { request?: string }) {
  if (!request) return true;
  const reply = await fetch(request, { method: 'HEAD', cache: 'no-store' }).catch(() => undefined);
  if (reply?.ok) return !!reply.headers.get('content-type')?.includes('html');
  return reply?.status === 404 || reply?.status === 410;
}

/** A heavy part of a screen, whose code is loaded when it first shows. Without a network, as soon as there is one. */
export function lazyPart<Name extends string, Part extends AnyComponent>(
  load: () => Promise<Record<Name, Part>>,
  name: Name,
  Awaited: ComponentType<AwaitedProps> = AwaitedPart,
): ComponentType<ComponentProps<Part>> {
  let loaded: AnyComponent | undefined;

  return function Lazy(props) {
    const [Loaded, setLoaded] = useState(() => loaded);
    const [wait, setWait] = useState<Wait>('loading');
    const [isShown, setShown] = useState(!!Loaded);

    // A tap that has begun on the Back of the waiting page would be lost with that page.
    useLayoutEffect(() => Loaded && afterTap(() => setShown(true)), [Loaded]);

    useEffect(() => {
      if (Loaded || wait === 'gone') return;
      let isWanted = true;
      let retry: ReturnType<typeof setTimeout> | undefined;
      const tryToLoad = async () => {
        try {
          loaded = (await withTexts(load()))[name];
          setLoaded(() => loaded);
        } catch (error) {
          logError(`No code for: ${name}`, error);
          const cause = (await isGone(error as object)) ? 'gone' : 'offline';
          if (!isWanted) return;
          setWait(cause);
          retry = setTimeout(tryToLoad, BEFORE_RETRY);
        }
      };
      if (wait === 'loading') tryToLoad();
      else retry = setTimeout(tryToLoad, BEFORE_RETRY);
      return () => {
        isWanted = false;
        clearTimeout(retry);
      };
    }, [Loaded, wait]);

    const caller = props.screenProps ?? props;
    if (!Loaded || !isShown) return <Awaited caller={caller} wait={wait} onRetry={() => setWait('loading')} />;
    return (
      <ScreenGuard name={name} caller={caller} Awaited={Awaited}>
        <Loaded {...props} />
      </ScreenGuard>
    );
  };
}

/** A whole screen that is loaded in this way. */
export const lazyScreen = <Name extends string>(load: () => Promise<Record<Name, AnyComponent>>, name: Name) =>
  lazyPart(load, name, AwaitedPage);
