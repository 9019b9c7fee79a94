import type { ShownFile } from '@/app/device/attachments';
import type { MapLocationState } from '@/app/device/mapLocation';
import type { RequestNumber } from '@/app/replies/requests';

import { opens, replacesWith, resetsTo } from './opener';

export const common = {
  clearStackAndGoToSplash: resetsTo('SplashScreen'),
  goToThankYouScreen: replacesWith('ThankYouScreen', (resultNo: RequestNumber, isSMRResult = false) => ({
    resultNo,
    isSMRResult,
  })),
  goToFullMapScreen: opens(
    'FullMapScreen',
    (stateParams: MapLocationState, onReturnData: (place: MapLocationState) => void) => ({ stateParams, onReturnData }),
  ),
  goToMyImageEnlargedScreen: opens('MyImageEnlargedScreen', (imageData = '') => ({ imageData })),
  goToImageAndPdfViewer: opens('ImageAndPdfViewerScreen', (item: ShownFile) => ({ item })),
};
