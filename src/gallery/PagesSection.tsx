import { useState, type ComponentProps } from 'react';
import { Modal } from 'react-native';

import { MyImageEnlargedScreen } from '@/ui/pages/MyImageEnlargedScreen';
import { ThankYouScreen } from '@/ui/pages/ThankYouScreen';

import { OpenButtons } from './OpenButtons';
import { PAGE, pageNavigation } from './pageNavigation';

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

/** Whole pages that end a task or show one thing. */
export function PagesSection() {
  const [shown, setShown] = useState<keyof typeof pages>();
  const navigation = pageNavigation(() => setShown(undefined));
  const route = { key: PAGE, name: PAGE, params: { resultNo: 'C-2026-00123', isSMRResult: false } };
  return (
    <>
      <OpenButtons names={Object.keys(pages) as (keyof typeof pages)[]} onOpen={setShown} />
      <Modal visible={!!shown} aria-label="Page">
        {shown && pages[shown]({ navigation, route })}
      </Modal>
    </>
  );
}
