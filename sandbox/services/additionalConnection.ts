import { ok } from '../answers';
import { multipleConnection, singleConnection } from './newConnection';
import { feeDue } from '../requests/lifeCycle';
import { asksOtp } from '../requests/lists';
import type { Service } from '../requests/Service';

export const additionalConnection: Service = {
  code: 'KUNCADD',
  name: { EN: 'New Additional Water Connection', AR: 'توصيلة مياه إضافية جديدة' },
  lists: asksOtp,
  storedNames: { ResidentID: 'ResidentIdDoc', MunicipalityApproval: 'MuncipalityApproval' },
  feeStatuses: singleConnection.feeStatuses,
  fee: singleConnection.fee,

  answers: {
    /** What is still to be paid for connections that were asked for on this account. */
    GetPrepaidPostpaidOutstanding: ({ plain, store }) => {
      const connections = [singleConnection, multipleConnection, additionalConnection];
      const fees = store.requests
        .filter(({ data }) => [data.AccountNumber, data.LegacyID].includes(plain.accountNum))
        .flatMap((request) =>
          connections.filter(({ code }) => code === request.serviceCode).map((service) => feeDue(service, request)),
        );
      return ok(fees.reduce((sum, fee) => sum + fee, 0));
    },
  },
};
