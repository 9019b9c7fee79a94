import { isAmount } from '@/app/helpers/CommonUtils';
import { isJsonEmpty } from '@/app/helpers/JsonHelpers';
import { MyNavigation } from '@/app/navigation/MyNavigation';
import { Form } from '@/app/server/Form';
import { settings } from '@/app/settings';
import { Strings } from '@/app/texts/Strings';
import { isPerson } from '@/requests/common/wizard';
import type { AnyScreen } from '@/ui/screen/Screen';
import { toldAtTap } from '@/ui/screen/serverCall';

import type { LabRequestData } from './entries';
import { contactValues } from './submissions';

const contactForm = (request: LabRequestData) =>
  new Form()
    .text('ServiceType', 'WWCL')
    .text('SourceType', 'Mobile')
    .text('RequestedBy', '1')
    .text('SecurityToken', settings.securityToken)
    .text('DidevID', 'DidevID')
    .text('TaskID', request.task?.TaskID)
    .text('ServiceRequestNo', request.task?.ServiceReferenceNumber)
    .text('ProcessID', request.task?.ProcessId)
    .text('ProcessData', JSON.stringify(contactValues(request)));

/** Stores the contact, which leaves the task open, and leads to the payment of the fee. */
export function payNow(screen: AnyScreen, request: LabRequestData) {
  const { task, saved } = request;
  if (!isAmount(saved.ServiceFees)) return screen._showErrorDialog(false);
  const tag = isPerson(request) ? 'CENTRAL_LAB_INDIVIDUAL' : 'CENTRAL_LAB_COR';
  screen.callServer({
    operation: 'UPDATE_PANEL_WITHOUT_TASK_REMOVING',
    form: contactForm(request),
    ...toldAtTap,
    repeat: 'after reply',
    onSuccess: (stored) =>
      isJsonEmpty(stored)
        ? screen._showErrorDialog(false, Strings.no_data_found)
        : MyNavigation.goToMyNewPaymentScreen(screen.caller, '', task, saved.ServiceFees, '', tag),
  });
}
