import type { Numeric } from './Replies';

/** A payment method, or who collects the samples. */
export type LabChoice = { Code: number; DisplayNameEN: string; DisplayNameAR: string };

/** `Price` is that of one test on one sample, in rials. */
export type CentrallabTest = {
  ID: Numeric;
  CentralLabTestEN: string;
  CentralLabTestAR: string;
  TestType: Numeric;
  Price: Numeric;
};

export type LabMasterData = Partial<{
  PaymentMethod: LabChoice[];
  SampleCollectedBy: LabChoice[];
  SampleType: { ID: Numeric; SampleTypeEN: string; SampleTypeAR: string }[];
  CentrallabTest: CentrallabTest[];
  VatPercentage: { Vat: Numeric }[];
  SampleMethod: { SampleMethodEN: string; SampleMethodAR: string }[];
  SizeofContainer: { SizeOfContainer: string; SizeOfContainerAR: string }[];
}>;

/** What the laboratory's quotation adds to a test. */
export type Discount = { MaxDiscRate?: Numeric | null; DiscountedPrice?: Numeric | null };

export type QuotedTest = Discount & {
  TestTypeID: Numeric;
  TestTypeEN: string;
  TestTypeAR: string;
  TestType: Numeric;
  Price: Numeric;
};

export type QuotedSample = {
  SampleTypeID: Numeric;
  SampleType: string;
  SampleTypeDesc: string;
  NoOfSamples: Numeric;
  LabtestDatas: QuotedTest[];
};

/** How one sample was taken and packed. Its `SampleTypeID` is unique within the request. */
export type ChainOfCustodyRecord = {
  SampleTypeID: Numeric;
  SampleNum: Numeric;
  SampleType: string;
  SampleTypeDesc: string;
  SamplingMethodEN?: string | null;
  SamplingMethodAR?: string | null;
  SampleTime?: string | null;
  ContainerTypeEN?: string | null;
  ContainerTypeAR?: string | null;
  SizeOfContainer?: string | null;
  NumberOfContainer?: Numeric | null;
};

declare module './Replies' {
  interface Replies {
    GET_MASTER_DATA: LabMasterData | null;
    /** The `Status` 0 tells of an earlier request that is still to be paid. */
    CHECK_PENDING_REQUESTS: { Status: Numeric; ErrorMessage: string }[] | null;
    GET_SAMPLE_DATA: { CentralLabEntityView: QuotedSample }[];
    UPDATE_PANEL_WITHOUT_TASK_REMOVING: Numeric | null;
    CHAIN_OF_CUSTODY_VIEW: ChainOfCustodyRecord[];
    UPDATE_CHAIN_OF_CUSTODY: Nothing;
  }
}
