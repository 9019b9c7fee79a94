import { useState, type ComponentProps } from 'react';
import { Modal } from 'react-native';

import type { Caller } from '../../app/MyNavigation';
import { AppButton } from '../components/AppButton';
import { MyImageEnlargedScreen } from '../screens/MyImageEnlargedScreen';
import { ThankYouScreen } from '../screens/ThankYouScreen';
import { rem } from '../theme/stylesheet';

type Given = ComponentProps<typeof ThankYouScreen>;

const pages = {
  'Leak report': (props: Given) => <ThankYouScreen {...props} />,
  'Meter reading': ({ route, ...props }: Given) => (
    <ThankYouScreen {...props} route={{ ...route, params: { resultNo: 7, isSMRResult: true } }} />
  ),
  'Enlarged picture': ({ route, ...props }: Given) => (
    <MyImageEnlargedScreen {...props} route={{ ...route, params: { imageData: `${location.origin}/favicon.ico` } }} />
  ),
};

/** Whole pages that end a task or show one thing. They open over the gallery, which has no stack of routes. */
export function PagesSection() {
  const [shown, setShown] = useState<keyof typeof pages>();
  const close = () => setShown(undefined);
  const getState = () => ({ key: 'gallery', routes: [{ key: 'gallery' }, { key: 'page' }] });
  const navigation: Caller['navigation'] = { navigate: close, dispatch: close, getState };
  const route = { key: 'page', name: 'page', params: { resultNo: 'C-2026-00123', isSMRResult: false } };
  return (
    <>
      {(Object.keys(pages) as (keyof typeof pages)[]).map((name) => (
        <AppButton
          key={name}
          btnText={name}
          btnClickEvent={() => setShown(name)}
          customStyle={{ width: rem(220), height: 44 }}
          isOutlineButton
        />
      ))}
      <Modal visible={!!shown} aria-label="Page">{shown && pages[shown]({ navigation, route })}</Modal>
    </>
  );
}
