import type { AttachmentSlot } from '@/app/device/attachments';
import { newNumberOf } from '@/app/helpers/accountNumbers';
import { isAmount } from '@/app/helpers/CommonUtils';
import formatDate, { SERVER_DATE_FORMAT_2, type DateValue } from '@/app/helpers/DateFormatter';
import { textOf } from '@/app/helpers/JsonHelpers';
import { withCountryCode } from '@/app/helpers/withCountryCode';
import type { AccountRow, CustomerInfo } from '@/app/replies/accounts';
import type { LatestBilledRead } from '@/app/replies/readings';
import type { StoredDocuments } from '@/app/replies/requests';
import type { SavedRequest } from '@/app/replies/savedRequest';
import type { TaskItem } from '@/app/replies/tracking';
import { Form } from '@/app/server/Form';
import { COUNTRY_CODE, UserManager } from '@/app/session/UserManager';
import { settings } from '@/app/settings';
import { SERVICE_CODES } from '@/app/tables/serviceCodes';
import { slotParts, slotsFor } from '@/requests/common/documents';
import type { Reading } from '@/requests/common/fields/reading';
import { emptyRequest, pick, type DocumentKind } from '@/requests/common/wizard';

import { lastReadingDay, lastReadType, type Justification } from './rules';

export const PHOTO: DocumentKind = { part: 'PhotoOfSMR', title: 'upload_meter_reding_image', mandatory: true };
export const BILL: DocumentKind = { part: 'SMRLatestElectricityBill', title: 'attach_latest_bill', mandatory: true };

/** How both kinds are picked. */
export const pickerRules = { isComingFromGC: true, oneDocument: true, picturesOnly: true };

/** Empty, or with the file that the server keeps. */
export const slotOf = (kind: DocumentKind, storedDocuments: StoredDocuments = {}) =>
  slotsFor([kind], { ...emptyRequest(), storedDocuments }, [])[0];

declare module '@/app/replies/savedRequest' {
  interface SavedRequest {
    ApplicantComments?: any;
    Lastbilledregulerdate?: any;
    Lastbilledregulerread?: any;
    LegacyAccountNo?: any;
    SMRCurrentWaterMeterReading?: any;
  }
}

export type ReadingRequest = {
  account: AccountRow;
  userId: number | string;
  customerInfo: CustomerInfo;
  /** Missing until it has come. */
  lastbillreadData?: LatestBilledRead | null;
  reading: Reading;
  alternateNumber: string;
  justification?: Justification;
  photo: AttachmentSlot;
  /** Of a reading that was sent back, with the tokens of the stored files that it no longer has. */
  edit?: { task: Partial<TaskItem>; saved: SavedRequest; removedTokens: string[] };
};

const reasonCodes = { bill: '2461', 'other sources': '2462' };
const CORRECTED_WITHOUT_REASON = '2471';

const serverDay = (date: DateValue) => formatDate(date, SERVER_DATE_FORMAT_2);

const aboutAccount = ({ customerInfo: record, userId }: ReadingRequest) => ({
  LegacyAccountNo: record.legacyId,
  Willayath: record.willayat,
  Governorate: record.governorate,
  LastReadingType: lastReadType(record),
  SMRPreviousReading: record.latestMeterRead,
  PreviousReadingDate: serverDay(lastReadingDay(record)),
  WaterMeterNumber: record.meterNumber,
  // As the record has it, even with a country code of its own.
  GSMNumber: COUNTRY_CODE + textOf(record.gsmNumber),
  EmailID: record.emailId,
  CustomerName: record.personName,
  UserId: userId,
  PersonId: record.personId,
  PremiseId: record.premiseId,
  CivilId: record.civilId,
});

/** A correction leaves it as it was saved while it has not come. */
function lastBilled({ lastbillreadData: billed, edit }: ReadingRequest) {
  if (edit && !billed) return pick(edit.saved, 'Lastbilledregulerread', 'Lastbilledregulerdate');
  return {
    Lastbilledregulerread: isAmount(billed?.reading) ? Number(billed?.reading) : null,
    Lastbilledregulerdate: serverDay(billed?.latestReadDateTime),
  };
}

function processData(request: ReadingRequest) {
  const { account, customerInfo, reading, alternateNumber, justification, edit } = request;
  const withoutReason = edit ? CORRECTED_WITHOUT_REASON : '';
  return {
    AccountId: textOf(newNumberOf(account, customerInfo)).trim(),
    ReadingDate: serverDay(reading.date),
    SMRCurrentWaterMeterReading: reading.figure.trim(),
    AlternativeContactNo: alternateNumber && withCountryCode(alternateNumber),
    ...(!edit && aboutAccount(request)),
    ApplicantComments: justification?.comment ?? '',
    SelectTheAttachment: justification?.reason ? reasonCodes[justification.reason] : withoutReason,
    ...lastBilled(request),
    ReadingDifference: '',
    LanguageCode: UserManager.languageCode,
  };
}

export function readingForm(request: ReadingRequest): Form {
  const { edit, photo, justification } = request;
  const form = new Form()
    .text('ProcessID', edit?.task.ProcessId)
    .text('TaskID', edit?.task.TaskID)
    .text('ServiceRequestNo', edit?.task.ServiceReferenceNumber)
    .text('DeleteFiles', edit && [...new Set(edit.removedTokens)].join())
    .text('ProcessData', JSON.stringify(processData(request)))
    .text('PreferedLanguage', UserManager.languageCode)
    .text('ServiceType', SERVICE_CODES.selfMeterReading)
    .text('SourceType', 'Mobile')
    .text('SecurityToken', settings.securityToken)
    .and(slotParts(photo, 0));
  // Only in a correction does the bill stand in one list with the photo.
  return justification?.bill ? form.and(slotParts(justification.bill, edit ? 1 : 0)) : form;
}
