/*
 * Holds the types and shared accessors of the laboratory request: what the customer enters, what a
 * saved request adds, and the session section that keeps entries between screens. Other modules
 * reach the lists through masterData and pick a name column through nameColumn, which reads the
 * language at each call.
 */
import type { LabMasterData } from '@/app/replies/laboratory';
import type { Numeric } from '@/app/replies/Replies';
import { Form } from '@/app/server/Form';
import { AttachmentsTemps } from '@/app/session/AttachmentsTemps';
import { UserManager } from '@/app/session/UserManager';
import { SERVICE_CODES } from '@/app/tables/serviceCodes';
import type { Contact } from '@/requests/common/fields/contact';
import { noSlots, unset } from '@/requests/common/keepIn';
import type { FirstEntries } from '@/requests/common/steps/FirstStep';
import type { WizardRequest } from '@/requests/common/wizard';
import type { ReportPhoto } from '@/ui/components/documents/PhotoStrip';

import type { Custody, CustodyRecord } from './custody';
import type { LabSample } from './samples';

export type PurchaseOrderFile = ReportPhoto;

/** What the customer says to a quotation. */
export type Answer =
  { isApproval: true; files: PurchaseOrderFile[]; deletedTokens: string[] } | { isApproval: false; comment: string };

/**
 * The optional members may be undefined until a choice or an answer is made, so readers have to
 * allow for that.
 */
export type Entries = FirstEntries & {
  contact: Contact;
  point: { Longitude: unknown; Latitude: unknown };
  postalCode: string;
  resultEmail: string;
  collector?: Numeric;
  paymentMethod?: Numeric;
  arrayOfSamples: LabSample[];
  answer?: Answer;
  custody: Custody;
};

/**
 * Merges these fields into the shared SavedRequest interface. This affects types alone; being any,
 * the values are not checked by the compiler.
 */
declare module '@/app/replies/savedRequest' {
  interface SavedRequest {
    FieldInstrumentUsed?: any;
    QualityControlSample?: any;
    ResultToBeReportedTo?: any;
    SampleCollectedBy?: any;
    supervisorComment?: any;
  }
}

export type LabRequestData = WizardRequest<Entries>;

/**
 * Unset members can be told apart from entries that were emptied. Two keys, enviornmentalCondition
 * and fieldInstrumentedUsed, are spelled differently in Custody, so one object cannot simply be
 * spread into the other.
 */
export const centralLab = AttachmentsTemps.section(() => ({
  collector: unset<Numeric>(),
  paymentMethod: unset<Numeric>(),
  arrayOfSamples: unset<LabSample[]>(),
  arrayOfChainOfCustody: unset<CustodyRecord[]>(),
  openRecords: unset<number[]>(),
  enviornmentalCondition: '',
  qualityControlSample: '',
  fieldInstrumentedUsed: '',
  chainOfCustodyComment: '',
  arrayAttachments: noSlots(),
}));

/**
 * Gives the general lists their laboratory type without checking or copying them. A list may be
 * absent, which is why callers use ?. or ?? on it.
 */
export const masterData = ({ lists }: LabRequestData): LabMasterData => lists;

/** The laboratory's rows have their names in pairs: `SampleTypeEN` and `SampleTypeAR`. */
export const nameColumn = <Stem extends string>(stem: Stem) => `${stem}${UserManager.languageCode}` as const;

/** Asks for the samples of a request that was sent back. */
export const samplesForm = ({ task }: LabRequestData) =>
  new Form().text('ServiceCode', SERVICE_CODES.laboratory).text('SRNumber', task?.ServiceReferenceNumber);
