import { BackHandler } from 'react-native';

/** Android's back key. An answer of true keeps the system from going back, until what this returns is called. */
export function onBackKey(answer: () => boolean): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', answer);
  return () => subscription.remove();
}

// The navigation of a phone hears the key by itself. No page inside the app takes it, and from a field it puts the
// keyboard away first.
export const leadBack = (_app: unknown) => {};
export const enterFrame = () => () => {};
export const useBackFromList = (_isOpen: boolean) => {};
