import type { RequestNumber } from './requests';

/** A request that the utility sent back to the customer. Wizards take the whole record as their parameter. */
export type TaskItem = {
  TaskID: string;
  ProcessId: string;
  ServiceReferenceNumber: string;
  ServiceCode: string;
  Service: string;
  Date: string;
  Status: string;
  Hide: number | string | null;
  InternalStatusID: number | string | null;
  BaseReference?: string;
  Requester?: string;
  ContactNo?: string;
  Governorate?: string;
  Wilayat?: string;
  /** Of a fee that is paid in instalments: the smallest down payment in rials, and the number of months. */
  minimumThreashold?: number | string;
  approvedInstallments?: number | string | null;
  /** The tick of a hidden row in the sheet of pending tasks. */
  isChecked?: boolean;
};

export type ServiceNameRow = { ServiceName: string; ArabicName: string; ServiceCode: string };

export type MyRequestRow = {
  ServiceRequested: string;
  RequestNumber: string;
  RequestedDate: string;
  Status: string;
  CurrentStatusEn: string;
  CurrentStatusAR: string;
  CurrentStatus: string;
  DownloadDocumentStatus: string;
  BillId: string;
  AccountNumber: string;
  XmlData: string;
  ProcessId: string;
  DownloadDocumentLibrary: string;
  serviceCode: string;
};

type InstantBill = {
  Accountexist: boolean;
  AccountName?: string;
  BillMonth?: string;
  FileName?: string;
  File64?: string;
};
type ReplyLetters = { IntegratedDocuments: { DownloadAbsoluteURLExternal: string }[] }[];

export type RequestDocument = InstantBill | ReplyLetters;

declare module './Replies' {
  interface Replies {
    GET_MY_REQUESTS: MyRequestRow[];
    GET_MY_SERVICE_NAMES: ServiceNameRow[];
    GET_PENDING_TASK: TaskItem[];
    GET_UPDATE_STATUS: Nothing;
    GET_INSTANT_BILL_VIEW_DATE: RequestDocument;
    SUBMIT_CUSTOMER_SERVEY: RequestNumber;
  }
}
