import { isSet, listIn } from '@/app/helpers/JsonHelpers';
import { Form } from '@/app/server/Form';
import { byLanguage } from '@/app/texts/byLanguage';
import { Strings } from '@/app/texts/Strings';
import type { AnyScreen } from '@/ui/screen/Screen';

import type { Values } from './wizard';

/** Asks whether the utility has a request about the same already. Only a duplicate is answered with words. */
export const checkForDuplicate = (
  screen: AnyScreen,
  serviceCode: string,
  about: Values,
  onAnswer: (duplicateMsg?: string) => void,
) =>
  screen.callServer({
    operation: 'GC_VALIDATE_SERVICE_REQUEST',
    form: new Form().text('ServiceCode', serviceCode).text('ProcessData', JSON.stringify(about)),
    latest: 'duplicate',
    offline: 'silent',
    onSuccess: (rows) => {
      const answer = listIn(rows).at(0);
      const words = byLanguage(answer?.ValidationMessageEN, answer?.ValidationMessageAR);
      onAnswer(isSet(answer?.IsDuplicate) ? words || Strings.err_msg_some_error_occurred : undefined);
    },
  });
