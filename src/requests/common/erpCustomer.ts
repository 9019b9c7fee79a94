import { textOf } from '@/app/helpers/JsonHelpers';
import type { CreatedCustomer, ErpCustomerRecord } from '@/app/replies/erp';
import type { Form } from '@/app/server/Form';
import { AttachmentsTemps } from '@/app/session/AttachmentsTemps';
import { Strings } from '@/app/texts/Strings';
import { applicantLookupForm } from '@/shared/erp/customerForms';
import { customerOf } from '@/shared/erp/verdicts';
import { isFilled, type NeededCall } from '@/ui/screen/Needed';
import type { AnyScreen } from '@/ui/screen/Screen';
import type { ServerCall } from '@/ui/screen/serverCall';

import type { WizardRequest } from './wizard';

type Step = Pick<AnyScreen, 'callServer' | '_showErrorDialog'> & { request: Pick<WizardRequest, 'userId'> };

/**
 * The users who were sent to the ERP, with their number there; it is empty when the answer got lost or said nothing.
 * This outlasts the run of a wizard, so that neither beginning again nor another service creates them twice.
 */
const sent = new Map<WizardRequest['userId'], string>();

/** The ERP may be slow to find a customer whom it has just created. */
export const createdCustomerNumber = ({ request }: Step) => sent.get(request.userId) ?? '';

function remember({ request }: Step, customerNumber: string) {
  sent.set(request.userId, customerNumber);
  AttachmentsTemps.isERPRegisteredUser = true;
}

/** Asks whether the ERP knows the applicant. A record of nobody is an answer too. */
export const applicantLookupCall = (
  profile: WizardRequest['profile'],
  onSuccess: (record: ErpCustomerRecord) => void,
): NeededCall<'GET_CUSTOMER'> => ({
  operation: 'GET_CUSTOMER',
  form: applicantLookupForm(profile),
  offline: 'silent',
  failures: 'plain',
  isHelpful: true,
  isWhole: (record) => typeof record === 'object',
  onSuccess,
});

type Creation = {
  form: Form;
  onCreated: (customerNumber: string) => void;
  /** Where a number alone doesn't make a customer. */
  isRefused?: (created: CreatedCustomer) => boolean;
  /** For a reply that has no number at all, in place of its message. */
  onNoNumber?: () => void;
};

export async function createCustomer(step: Step, { form, onCreated, isRefused, onNoNumber }: Creation) {
  const result = await step.callServer({
    operation: 'CREATE_USER',
    form,
    offline: 'silent',
    onSuccess: (created) => {
      if (onNoNumber && created?.ACCOUNTNUMBER == null) return onNoNumber();
      if (!isFilled(created)) sent.set(step.request.userId, '');
      const customerNumber = textOf(created?.ACCOUNTNUMBER);
      if (!customerNumber || isRefused?.(created)) return step._showErrorDialog(false, created?.MESSAGE);
      remember(step, customerNumber);
      onCreated(customerNumber);
    },
  });
  if (result === 'unanswered') sent.set(step.request.userId, '');
}

type Search = Pick<ServerCall, 'form' | 'call'> & {
  /** Whether a record is that of nobody, which each service tells in its own way. */
  isNobody: (record: ErpCustomerRecord) => boolean;
  /** The number is empty when the record has none. */
  onFound: (customerNumber: string, record: ErpCustomerRecord) => void;
  /** It is safe to create them. */
  onNobody: () => void;
};

/** Before a creation, so that nobody is created twice. */
export function findCustomer(step: Step, { isNobody, onFound, onNobody, ...lookUp }: Search) {
  const created = createdCustomerNumber(step);
  return step.callServer({
    operation: 'GET_CUSTOMER',
    ...lookUp,
    failures: 'plain',
    repeat: 'after reply',
    onSuccess: (record) => {
      if (!record || typeof record !== 'object') return step._showErrorDialog(false);
      if (isNobody(record)) return created ? step._showErrorDialog(false, Strings.vemo_record_missing) : onNobody();
      const customerNumber = textOf(customerOf(record)?.RegistrationId) || created;
      remember(step, customerNumber);
      onFound(customerNumber, record);
    },
  });
}

/** The same, but whom the ERP has plainly called new isn't looked for, unless they were sent there since. */
export const findPossibleCustomer = async (step: Step, search: Search) =>
  sent.has(step.request.userId) || AttachmentsTemps.isERPRegisteredUser
    ? findCustomer(step, search)
    : search.onNobody();
