import { BackHandler } from 'react-native';

/** Android's back key. An answer of true keeps the system from going back, until what this returns is called. */
export function onBackKey(answer: () => boolean): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', answer);
  return () => subscription.remove();
}

// The navigation of a phone hears the key by itself, and no page inside the app takes it.
export const leadBack = (_app: unknown) => {};
export const enterFrame = () => () => {};
