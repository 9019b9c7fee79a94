import type { TaskItem } from '@/app/replies/tracking';

import { opens } from './opener';

export const tracking = {
  goToMyRequestScreen: opens('MyRequestScreen', (sendPropsdownload?: boolean) => ({ sendPropsdownload })),
  goToMyTaskScreen: opens('MyTaskScreen'),
  goToSurveyFormMainScreen: opens('SurveyFormMainScreen', (item: TaskItem) => ({ item })),
  goToOnlineRequestScreen: opens('OnlineRequestScreen'),
};
