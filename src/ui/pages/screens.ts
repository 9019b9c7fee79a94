/*
 * Maps the names of four shared screens to functions that import their modules when called.
 */
import type { Screens } from '@/ui/screen/lazyScreen';

export const sharedScreens: Screens = {
  ThankYouScreen: () => import('./ThankYouScreen'),
  MyImageEnlargedScreen: () => import('./MyImageEnlargedScreen'),
  ImageAndPdfViewerScreen: () => import('./ImageAndPdfViewerScreen'),
  FullMapScreen: () => import('./FullMapScreen'),
};
