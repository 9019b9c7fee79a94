/*
 * Defines the wizard that sends a leak report for an existing complaint. Three statuses share its
 * single step: an inspection, a fix and a meter reading. The small tests at the top decide which
 * documents are due, and processData uses them to choose the fields, so the screen and the
 * submission follow the same rules.
 */
import type { AttachmentSlot } from '@/app/device/attachments';
import formatDate, { SERVER_DATE_FORMAT } from '@/app/helpers/DateFormatter';
import { SERVICE_CODES } from '@/app/tables/serviceCodes';
import { documentParts } from '@/requests/common/documents';
import type { Reading } from '@/requests/common/fields/reading';
import { UNDATED_SERVICE_PARTS } from '@/requests/common/submission';
import { hasStatus, type Wizard, type WizardRequest } from '@/requests/common/wizard';

import { FIX, INSPECTION, READING } from './complaint';

export const LEAK_FOUND = '323';
export const NO_LEAK = '324';

export type Report = { dateOfInspection?: Date; leakFound: string; dateOfFix?: Date; reading: Reading };

type Request = WizardRequest<Report>;

/**
 * Used both as the document's part and as the slot id that dueSlots looks for. If the two
 * differed, an inspection without a leak would be left with no slot.
 */
const LEAK_REPORT = 'AttachLeakReport';

const isInspection = (request: Request) => hasStatus(request, INSPECTION);
const isFix = (request: Request) => hasStatus(request, FIX);
/**
 * At a reading the meter photo is the one document left, and it is optional. At a fix the bill,
 * the photo and the report are all mandatory.
 */
const mayTellOfFix = (request: Request) => !hasStatus(request, READING);

/** An inspection does so only when it has found a leak. */
export const tellsOfFix = (request: Request) => isFix(request) || request.entries.leakFound === LEAK_FOUND;

/** Those that are shown and sent. The others keep their files, in case the answer changes again. */
export const dueSlots = (slots: AttachmentSlot[], request: Request) =>
  isInspection(request) && !tellsOfFix(request) ? slots.filter(({ id }) => id === LEAK_REPORT) : slots;

const day = (date?: Date) => formatDate(date, SERVER_DATE_FORMAT);

/**
 * A date of the fix may linger after the answer changes from yes to no. With leakFound '324' at an
 * inspection, DateofFix therefore goes out empty, while '323' sends the chosen day.
 */
function processData(request: Request) {
  const { dateOfInspection, leakFound, dateOfFix, reading } = request.entries;
  const DateofFix = tellsOfFix(request) ? day(dateOfFix) : '';
  if (isInspection(request)) return { DOI: day(dateOfInspection), DateofFix, LeakFound: leakFound };
  return isFix(request) ? { DateofFix } : { DOM: day(reading?.date), CurrentReading: reading?.figure };
}

/** The answer to a complaint that came back with a question about a leak. */
export const leakReport: Wizard<Report> = {
  serviceCode: SERVICE_CODES.highBill,
  title: (request) => {
    if (isInspection(request)) return 'high_bill_complaint';
    return isFix(request) ? 'leakage_fix_report_details' : 'current_meter_upload';
  },
  steps: [
    {
      title: 'update_leak_report',
      documents: [
        { part: '3_AttachFixBill', title: 'attach_fill_bill', mandatory: isFix, when: mayTellOfFix },
        { part: '3_MeterReadingphoto', title: 'meter_reading_photo', mandatory: isFix },
        { part: '3_AttachFixReport', title: 'attach_fix_report', mandatory: isFix, when: mayTellOfFix },
        { part: LEAK_REPORT, title: 'attach_leak_report', mandatory: true, when: isInspection },
      ],
    },
  ],
  new: {
    operation: 'UPDATE_PANEL_DATA',
    parts: [...UNDATED_SERVICE_PARTS, 'ProcessType', 'ProcessID', 'TaskID', 'ServiceRequestNo', 'files'],
    processData,
    // Filters once more, because the slots may still hold files for documents that are no longer
    // due.
    files: (slots, request) => documentParts(dueSlots(slots, request)),
    successMsg: 'your_leakage_report_sucessfully',
  },
  requestNoTitle: 'your_complaint_number_is',
};
