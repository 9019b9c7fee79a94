import { answers, NOT_OK, ok, refuse } from '../answers';
import { serviceOf } from '../requests/catalogue';
import { checkSecurityToken, closeTask } from '../requests/lifeCycle';
import { processDataOf } from '../requests/saving';
import type { ServiceRequest } from '../seed/requests';

/** The status with which an officer asks for it. */
const SURVEY = '151';

/** What a survey is told of its request, beside the saved values. */
export const surveyValues = ({ serviceCode, data }: ServiceRequest) => ({
  Applicant: data.CustomerName,
  ProductDescription: serviceOf(serviceCode).name.EN,
});

export const survey = answers({
  SUBMIT_CUSTOMER_SERVEY: (call) => {
    checkSecurityToken(call);
    const { fields, store, user } = call;
    const request = store.requests.find(
      (one) => one.processId === fields.ProcessID && one.userId === user.profile.UserID,
    );
    if (request?.task?.internalStatusId !== SURVEY) return refuse(NOT_OK, 'This survey is closed.');
    Object.assign(request.data, processDataOf(call));
    closeTask(request, 'Review Completed');
    return ok(request.number);
  },
});
