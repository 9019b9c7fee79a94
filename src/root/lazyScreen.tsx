import { lazy, Suspense, type ComponentType } from 'react';
import { View } from 'react-native';

import { CommonStyles } from '../ui/theme/CommonStyles';

type AnyScreen = ComponentType<any>;

/** A screen whose code is loaded when its route first opens. */
export function lazyScreen<Name extends string>(load: () => Promise<Record<Name, AnyScreen>>, name: Name): AnyScreen {
  const Loaded = lazy(async () => ({ default: (await load())[name] }));
  return function LazyScreen(props) {
    return (
      <Suspense fallback={<View style={CommonStyles.container} />}>
        <Loaded {...props} />
      </Suspense>
    );
  };
}
