import { randomUUID } from 'node:crypto';
import dayjs from 'dayjs';

import table from '../../config/settings.json';
import type { CustomerInfo } from '../../src/app/replies/accounts';
import { answers, done, NOT_OK, ok, Refusal, refuse, type Call } from '../answers';
import type { ReceivedFile } from '../journal';
import { REPLY_LETTERS, type ServiceRequest } from '../seed/requests';
import { serviceNames } from '../seed/services';
import type { Store } from '../store';

type Row = Record<string, unknown>;

const statusesInArabic: Record<ServiceRequest['status'], string> = {
  'Pending Review by CSR Team': 'قيد المراجعة',
  'Return to Customer': 'معاد إلى العميل',
  'Review Completed': 'اكتملت المراجعة',
  'Payment Completed': 'اكتمل الدفع',
};

/** Values that come back under another name than they were sent with. */
const savedNames: Record<string, string> = {
  AlternateContactNumber: 'SecondContact',
  CurrentMeterReading: 'CurrentReading',
  CurrentMeterReadingDate: 'CurrentReadingDate',
  GovernorateID: 'Governorate',
  VillayathID: 'Villayath',
  CaseID: 'CaseId',
  remarks: 'Remarks',
  isWaterChargesPayByGovt: 'IsWaterChargesPayByGovt',
  isCustomerAligibleForSocialSecuPay: 'IsCustomerAligibleForSocialSecuPay',
};

const storedNames: Record<string, string> = {
  Krooky: 'Koorky',
  Resident: 'ResidentIdDoc',
  ResidentID: 'ResidentIdDoc',
  MunicipalityApproval: 'MuncipalityApproval',
  CompanyletterorPowerofAttorney: 'CompanyLetter',
};

/** What the server adds from its own record of the account: saved name, name in the record. */
const accountValues: [string, keyof CustomerInfo][] = [
  ['AccountId', 'accountId'],
  ['PersonId', 'personId'],
  ['PremiseId', 'premiseId'],
  ['PremiseType', 'premiseType'],
  ['CustomerClass', 'customerClass'],
  ['ServiceType', 'serviceTypeId'],
  ['AreaCode', 'areaCode'],
  ['area', 'area'],
  ['LastMeterReading', 'latestMeterRead'],
  ['PreviousMeterReading', 'latestMeterRead'],
  ['PreviousMeterReadingDate', 'latestReadDateTime'],
  ['LastReadingType', 'readType'],
];

const accountData = (store: Store, accountId: unknown): Row => {
  const record = store.accounts.find((account) => account.record.accountId === accountId)?.record;
  return record ? Object.fromEntries(accountValues.map(([saved, name]) => [saved, record[name]])) : {};
};

const saved = (processData: string): Row => {
  const data = Object.entries(JSON.parse(processData)).map(([name, value]) => [savedNames[name] ?? name, value]);
  const { Initiatorcomments, ...values } = Object.fromEntries(data);
  return values.NationalID === undefined ? values : { ...values, CivilID: values.NationalID };
};

/** Files of one kind arrive under its name, or numbered when there are several. */
function addFiles(request: ServiceRequest, files: ReceivedFile[]) {
  for (const { name, type, content } of files) {
    const kind = name.replace(/_?\d+$/, '');
    const key = storedNames[kind] ?? kind;
    const stored = (request.documents[key] ??= []);
    const Name = `${kind}_${stored.length + 1}.${type.split('/')[1]}`;
    stored.push({ Name, Token: randomUUID(), type, content });
  }
}

const comment = (author: string, text: unknown) =>
  text ? `<p><font color="#01474d" size="2">${author}</font><br>${text}</p>` : '';

function checkSecurityToken({ fields }: Pick<Call, 'fields'>) {
  const { env, sandbox } = table.securityToken;
  if (fields.SecurityToken !== (process.env[env] ?? sandbox))
    throw new Refusal(refuse(NOT_OK, 'Wrong security token.'));
}

export const requests = answers({
  NC_SINGLE_SUBMISSION: (call) => {
    checkSecurityToken(call);
    const { fields, files, store, user, now } = call;
    const data = saved(fields.ProcessData);
    const id = 100201 + store.requests.length;
    const request: ServiceRequest = {
      userId: user.profile.UserID,
      number: `SR-${id}`,
      processId: String(id),
      serviceCode: fields.ServiceType,
      sentAt: now,
      status: 'Pending Review by CSR Team',
      data: { ...accountData(store, data.AccountNumber), ...data },
      documents: {},
      comments: '',
    };
    addFiles(request, files);
    store.requests.push(request);
    return ok(request.number);
  },

  UPDATE_PANEL_DATA: (call) => {
    checkSecurityToken(call);
    const { fields, files, store } = call;
    const request = store.requests.find(({ task }) => task && task.id === fields.TaskID);
    if (!request || request.processId !== fields.ProcessID) return refuse(NOT_OK, 'This task is closed.');
    Object.assign(request.data, saved(fields.ProcessData));
    request.comments += comment('Customer', JSON.parse(fields.ProcessData).Initiatorcomments);
    const deleted = (fields.DeleteFiles ?? '').split(',');
    for (const key of Object.keys(request.documents)) {
      request.documents[key] = request.documents[key].filter(({ Token }) => !deleted.includes(Token));
    }
    addFiles(request, files);
    request.status = 'Pending Review by CSR Team';
    request.task = undefined;
    return ok(request.number);
  },

  GET_PANNEL_DATE: ({ fields, store, user, address }) => {
    const request = store.requests.find(({ processId }) => processId === fields.ProcessID);
    if (!request || request.userId !== user.profile.UserID) return refuse(NOT_OK, 'There is no such request.');
    const { number, processId, sentAt, status, data, documents, comments } = request;
    return ok({
      ResultData: {
        ...data,
        CaseID: processId,
        ServiceRequestNo: number,
        CreatedDateTime: dayjs(sentAt).format('YYYY-MM-DDTHH:mm:ss'),
        ReviewStatus: status,
        InitiatorCommentLog: comments,
      },
      ResultDoc: Object.fromEntries(
        Object.entries(documents).map(([key, files]) => [
          key,
          files.map(({ Name, Token }) => ({ Name, Token, Url: `${address}/documents/${Token}` })),
        ]),
      ),
    });
  },

  GET_MY_REQUESTS: ({ store, user }) =>
    ok(
      store.requests
        .filter(({ userId }) => userId === user.profile.UserID)
        .reverse()
        .map(({ serviceCode, number, processId, sentAt, status, data, documents }) => ({
          ServiceRequested: serviceNames(serviceCode).en,
          RequestNumber: number,
          RequestedDate: dayjs(sentAt).format('YYYY-MM-DDTHH:mm:ss'),
          Status: status,
          CurrentStatusEn: status,
          CurrentStatusAR: statusesInArabic[status],
          CurrentStatus: status,
          DownloadDocumentStatus: documents[REPLY_LETTERS] ? 'Review Completed' : '',
          BillId: serviceCode === 'IBillRequest' ? processId : '',
          AccountNumber: String(data.AccountNumber ?? ''),
          XmlData: '',
          ProcessId: processId,
          DownloadDocumentLibrary: documents[REPLY_LETTERS] ? REPLY_LETTERS : '',
          serviceCode,
        })),
    ),

  GET_PENDING_TASK: ({ fields, store, user }) => {
    const isArabic = fields.langCode === 'AR';
    return ok(
      store.requests
        .filter(({ userId, task }) => task && userId === user.profile.UserID)
        .map((request) => taskItem(request, isArabic)),
    );
  },

  GET_UPDATE_STATUS: ({ plain, store, user }) => {
    const hidden = plain.TaskList.split(',');
    for (const { userId, task } of store.requests) {
      if (task && userId === user.profile.UserID) task.isHidden = hidden.includes(task.id);
    }
    return done;
  },
});

function taskItem({ serviceCode, number, processId, sentAt, status, data, task }: ServiceRequest, isArabic = false) {
  const names = serviceNames(serviceCode);
  return {
    TaskID: task!.id,
    ProcessId: processId,
    ServiceReferenceNumber: number,
    ServiceCode: serviceCode,
    Service: isArabic ? names.ar : names.en,
    Date: dayjs(sentAt).format('DD-MM-YYYY'),
    Status: status,
    Hide: task!.isHidden ? 1 : null,
    InternalStatusID: task!.internalStatusId,
    BaseReference: number,
    Requester: String(data.CustomerName ?? ''),
    ContactNo: String(data.GSMNumber ?? ''),
    Governorate: String(data.Governorate ?? ''),
    Wilayat: String(data.Villayath ?? ''),
  };
}

export type TaskItem = ReturnType<typeof taskItem>;

export type SendBack = { requestNumber: string; internalStatusId?: string | number; comments?: string; data?: Row };

/** What an officer does who wants something of the customer. Answers with the customer's new task. */
export function sendBack(store: Store, { requestNumber, internalStatusId = '100', comments, data }: SendBack) {
  const request = store.requests.find(({ number }) => number === requestNumber);
  if (!request) throw new Error(`There is no request ${requestNumber}.`);
  request.status = 'Return to Customer';
  request.task = { id: randomUUID(), internalStatusId: String(internalStatusId), isHidden: false };
  request.comments += comment('Officer', comments);
  Object.assign(request.data, data);
  return taskItem(request);
}
