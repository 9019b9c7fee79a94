import type { RequestNumber } from './requests';
import type { TaskItem } from './tracking';

export type GovernorateRow = { ID: number; Code: string; EnglishName: string; ArabicName: string };

export type WilayatRow = { ID: number; VillayatEnglishName: string; VillayatAranicName: string };

export type ContractorRow = {
  ContractorId: number | string;
  Contractor: string;
  PhoneNumber: string;
  ContactEmailID: string;
};

/** Of a request that was just sent. Both ids are null until the server has made its task. */
export type NewTask = Omit<Partial<TaskItem>, 'ProcessId'> & { TaskId: string | null; ProcessId: string | null };

declare module './Replies' {
  interface Replies {
    GET_GOVERNORATE_LIST_NOC: GovernorateRow[];
    GET_WILAYATH_LIST_NOC: WilayatRow[];
    CALCULATE_EXPECTED_DISCHARGE_FLOW: { ExpectedDischargeFlow: Numeric } | null;
    SUBMIT_NEW_CONNECTION_SEWAGE: RequestNumber;
    UPDATE_NEW_CONNECTION_SEWAGE: RequestNumber;
    GET_TASK_ID: NewTask;
    AR_GET_CONTRACTOR_LIST: ContractorRow[];
  }
}
