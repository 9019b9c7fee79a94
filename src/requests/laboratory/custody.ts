/*
 * Converts chain of custody records between the server's form and the one that is edited, and
 * checks them in between. custodyRecord parses the time and keeps the original values beside it,
 * recordChecks tests the edited record, and chainOfCustodyEntry builds what is sent back.
 */
import formatDate, { DATE_TIME_FORMAT_BAR_CHART, DATE_TIME_FORMAT_With_T, readDate } from '@/app/helpers/DateFormatter';
import { isRealText, textOf } from '@/app/helpers/JsonHelpers';
import type { ChainOfCustodyRecord } from '@/app/replies/laboratory';
import { byLanguage } from '@/app/texts/byLanguage';
import { Strings } from '@/app/texts/Strings';
import { fieldsOf, figureCheck, type Check } from '@/ui/forms/checks';

export type CustodyRecord = Omit<ChainOfCustodyRecord, 'SampleTime'> & {
  SampleTime?: Date;
  /** As the server wrote it, until another is picked. The device's clock may skip that hour. */
  savedTime?: string;
  /**
   * The count as it was loaded, which recordChecks hands to figureCheck beside the edited one. The
   * tests expect an untouched '2 jars' to pass.
   */
  savedContainers?: ChainOfCustodyRecord['NumberOfContainer'];
};

export type Custody = {
  arrayOfChainOfCustody: CustodyRecord[];
  enviornmentCondition: string;
  qualityControlSample: string;
  fieldInstrumentUsed: string;
  chainOfCustodyComment: string;
};

export const custodyRecord = (record: ChainOfCustodyRecord): CustodyRecord => ({
  ...record,
  SampleTime: readDate(record.SampleTime, DATE_TIME_FORMAT_With_T),
  savedTime: /^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d/.exec(record.SampleTime ?? '')?.[0],
  savedContainers: record.NumberOfContainer,
});

/**
 * The SampleTypeID keeps the keys of several records apart, so it has to differ between records
 * shown together.
 */
export const recordFields = ({ SampleTypeID }: CustodyRecord) => fieldsOf<CustodyRecord>(`custody ${SampleTypeID}`);

export const recordChecks = (record: CustodyRecord): Check[] => [
  [!isRealText(record.SamplingMethodEN), Strings.err_madnatory_field, recordFields(record).SamplingMethodEN],
  [!record.SampleTime, Strings.err_madnatory_field, recordFields(record).SampleTime],
  figureCheck(textOf(record.NumberOfContainer), recordFields(record).NumberOfContainer, record.savedContainers),
];

export const samplingMethodOf = (record: CustodyRecord) => byLanguage(record.SamplingMethodEN, record.SamplingMethodAR);

/**
 * savedTime wins over SampleTime, so whoever sets a new SampleTime must clear savedTime or the old
 * time is sent. '2026-03-04T17:05:09' goes out as '2026-03-04 17:05:09'.
 */
export const chainOfCustodyEntry = (record: CustodyRecord) => ({
  SampleTypeID: record.SampleTypeID,
  SampleTime: record.savedTime?.replace('T', ' ') ?? formatDate(record.SampleTime, DATE_TIME_FORMAT_BAR_CHART),
  SamplingMethod: samplingMethodOf(record),
  NumberOfContainer: record.NumberOfContainer,
  SizeofContainer: record.ContainerTypeEN,
  ContainerTypeEN: record.ContainerTypeEN,
});
