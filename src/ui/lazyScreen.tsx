import { useEffect, useState, type ComponentType } from 'react';
import { View } from 'react-native';

import { log } from '../app/log';
import { ErrorDialog } from './components/ErrorDialog';
import { CommonStyles } from './theme/CommonStyles';

type AnyScreen = ComponentType<any>;

/** A screen, or the heavy part of one, whose code is loaded when it first opens. Without a network it asks for one. */
export function lazyScreen<Name extends string>(load: () => Promise<Record<Name, AnyScreen>>, name: Name): AnyScreen {
  let loaded: AnyScreen | undefined;
  const loadOnce = async () => (loaded ??= (await load())[name]);

  return function LazyScreen(props) {
    const [state, setState] = useState<'loading' | 'failed' | 'loaded'>(loaded ? 'loaded' : 'loading');
    useEffect(() => {
      if (state !== 'loading') return;
      loadOnce().then(
        () => setState('loaded'),
        (error: Error) => {
          log('No code for', name, error.message);
          setState('failed');
        },
      );
    }, [state]);

    const Loaded = loaded;
    if (Loaded) return <Loaded {...props} />;
    return (
      <View style={CommonStyles.container}>
        <ErrorDialog isVisible={state === 'failed'} isNetworkError onOkClick={() => setState('loading')} />
      </View>
    );
  };
}
