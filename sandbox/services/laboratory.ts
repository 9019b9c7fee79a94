import { done, NOT_OK, ok, Refusal, refuse, type Call } from '../answers';
import { masterData } from '../laboratory/lists';
import { custodyOf, quotationOf, quotedFee } from '../laboratory/samples';
import { checkSecurityToken, closeTask, feeDue, mergeEdit } from '../requests/lifeCycle';
import type { Service } from '../requests/Service';
import type { ServiceRequest } from '../seed/requests';

const CODE = 'BRELTLAB';
const FEE_STATUSES = ['880', '1055', '1057'];
const REJECTED = 1306;

const ownRequests = ({ store, user }: Call) =>
  store.requests.filter(({ serviceCode, userId }) => serviceCode === CODE && userId === user?.profile.UserID);

function ownRequest(call: Call, number = call.fields.SRNumber) {
  const request = ownRequests(call).find((one) => one.number === number);
  if (!request) throw new Refusal(refuse(NOT_OK, 'There is no such request.'));
  return request;
}

function withOpenTask(call: Call, number: string) {
  const request = ownRequest(call, number);
  if (request.task?.id !== call.fields.TaskID) throw new Refusal(refuse(NOT_OK, 'This task is closed.'));
  return request;
}

const quoted = (request: ServiceRequest) => ({ ServiceFees: quotedFee(request), supervisorComment: request.comments });

export const laboratory: Service = {
  code: CODE,
  name: { EN: 'Central Laboratory', AR: 'المختبر المركزي' },
  saves: ({ CSRReviewStatus, PaymentMethod, PaymentMode }) => ({
    // The report of a payment has its channel by this name, not what was chosen.
    ...(PaymentMethod && !PaymentMode ? { PayMethod: PaymentMethod } : {}),
    // Who asks for more discount is quoted the most that each test allows.
    ...(CSRReviewStatus === REJECTED ? { DiscountPercent: 100 } : {}),
  }),
  sentBack: Object.fromEntries(['100', '821', '1066', '1356', ...FEE_STATUSES].map((status) => [status, quoted])),
  feeStatuses: FEE_STATUSES,

  answers: {
    GET_MASTER_DATA: ({ fields }) => ok(fields.ServiceCode === CODE ? masterData : {}),

    CHECK_PENDING_REQUESTS: (call) => {
      const unpaid = ownRequests(call).find((request) => feeDue(laboratory, request));
      if (!unpaid) return ok([{ Status: 1, ErrorMessage: '' }]);
      const ErrorMessage =
        call.fields.LangCode === 'AR'
          ? `لم تُدفع رسوم الطلب ${unpaid.number} بعد. هل تريد المتابعة؟`
          : `The fee of request ${unpaid.number} is still to be paid. Do you want to go on?`;
      // The server may say this 0 as a text.
      return ok([{ Status: '0', ErrorMessage }]);
    },

    GET_SAMPLE_DATA: (call) => ok(quotationOf(ownRequest(call)).map((sample) => ({ CentralLabEntityView: sample }))),

    UPDATE_PANEL_WITHOUT_TASK_REMOVING: (call) => {
      checkSecurityToken(call);
      const request = withOpenTask(call, call.fields.ServiceRequestNo);
      mergeEdit(laboratory, request, call);
      return ok(request.number);
    },

    CHAIN_OF_CUSTODY_VIEW: (call) => ok(custodyOf(ownRequest(call))),

    UPDATE_CHAIN_OF_CUSTODY: (call) => {
      const { SRNumber, ChainOfCustodyData, EnvironmentalCondition, QualityControlSample, FieldInstrumentUsed } =
        call.fields;
      const request = withOpenTask(call, SRNumber);
      const Custody = JSON.parse(ChainOfCustodyData);
      Object.assign(request.data, { Custody, EnvironmentalCondition, QualityControlSample, FieldInstrumentUsed });
      closeTask(request, 'Pending Review by CSR Team');
      return done;
    },
  },
};
