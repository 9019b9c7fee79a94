import { useEffect, useState, type ComponentType, type JSXElementConstructor } from 'react';
import { View } from 'react-native';

import { log } from '../app/log';
import type { ParamsOf } from '../app/MyNavigation';
import type { RouteName } from '../app/tables/routes';
import { ErrorDialog } from './components/dialogs/ErrorDialog';
import type { ScreenProps } from './Screen';
import { ScreenGuard } from './ScreenGuard';
import { CommonStyles } from './theme/CommonStyles';

export type AnyScreen = ComponentType<any>;

/** What a feature or a service brings. A route's screen has the route's name, and takes the params of its opener. */
export type Screens = {
  [Name in RouteName]?: () => Promise<Record<Name, JSXElementConstructor<ScreenProps<ParamsOf<Name>>>>>;
};

const BEFORE_RETRY = 1500;

/**
 * A screen, or the heavy part of one, whose code is loaded when it first opens. Without a network it asks for one,
 * once, and opens as soon as there is one.
 */
export function lazyScreen<Name extends string>(load: () => Promise<Record<Name, AnyScreen>>, name: Name): AnyScreen {
  let loaded: AnyScreen | undefined;

  return function LazyScreen(props) {
    const [state, setState] = useState<'loading' | 'asking' | 'loaded'>(loaded ? 'loaded' : 'loading');

    useEffect(() => {
      if (loaded) return;
      let retry: ReturnType<typeof setTimeout>;
      const tryToLoad = async (hasAsked = false) => {
        try {
          loaded = (await load())[name];
          setState('loaded');
        } catch (error) {
          log('No code for', name, (error as Error).message);
          if (!hasAsked) setState('asking');
          retry = setTimeout(tryToLoad, BEFORE_RETRY, true);
        }
      };
      tryToLoad();
      return () => clearTimeout(retry);
    }, []);

    const Loaded = loaded;
    if (Loaded && state === 'loaded') {
      return (
        <ScreenGuard name={name} caller={props.screenProps ?? props}>
          <Loaded {...props} />
        </ScreenGuard>
      );
    }
    return (
      <View style={CommonStyles.container}>
        <ErrorDialog isVisible={state === 'asking'} isNetworkError onOkClick={() => setState('loading')} />
      </View>
    );
  };
}
