import { isSame, textOf } from '@/app/helpers/JsonHelpers';
import { isNameValid } from '@/app/helpers/Validators';
import { withCountryCode } from '@/app/helpers/withCountryCode';
import type { AgeGroupRow, AppointmentHistoryRow, VisitTypeRow } from '@/app/replies/bookings';
import type { Numeric } from '@/app/replies/Replies';
import { Form } from '@/app/server/Form';
import { AttachmentsTemps } from '@/app/session/AttachmentsTemps';
import { UserManager } from '@/app/session/UserManager';
import { Strings } from '@/app/texts/Strings';
import { dayOf } from '@/bookings/common/dates';
import type { WetlandBookingItem } from '@/bookings/common/items';
import { localGsmOf } from '@/bookings/common/records';
import { fieldsOf, isBlank, type Check } from '@/ui/forms/checks';

import { emailCheck, gsmChecks } from './contactChecks';
import { cipherOr, createForm } from './createForm';

export type Visitor = {
  individualName: string;
  /** 'Y' or 'N', and empty until it is answered. */
  isResidentOfOman: string;
  contactName: string;
  gsmNumber: string;
  emailId: string;
  remark: string;
  /** By its name in the server's list. */
  channel: 'SMS' | 'Email' | '';
};

export type WetlandEntries = Visitor & {
  selectedVisit?: VisitTypeRow;
  selectedStudentAge?: AgeGroupRow;
  numberOfVisitors: string;
};

/** Keeps the visitor while another slot is picked. */
export const wetlandBooking = AttachmentsTemps.section((): Visitor => ({
  individualName: '',
  isResidentOfOman: '',
  contactName: '',
  gsmNumber: '',
  emailId: '',
  remark: '',
  channel: '',
}));

export function keepVisitor(entries: Visitor) {
  const { individualName, isResidentOfOman, contactName, gsmNumber, emailId, remark, channel } = entries;
  Object.assign(wetlandBooking, { individualName, isResidentOfOman, contactName, gsmNumber, emailId, remark, channel });
}

const fields = fieldsOf<WetlandEntries>();

export const isSchoolVisit = ({ selectedVisit }: WetlandEntries) => isSame(selectedVisit?.VisitTypeID, 1);

export const isResident = ({ isResidentOfOman }: Visitor) => isResidentOfOman === 'Y';

/** Residents hear by SMS, the others by e-mail. */
export const residence = (answer: string | undefined): Pick<Visitor, 'isResidentOfOman' | 'channel'> =>
  answer === 'Y' ? { isResidentOfOman: 'Y', channel: 'SMS' } : { isResidentOfOman: 'N', channel: 'Email' };

const gsmOf = (visitor: Visitor) =>
  (isResident(visitor) && visitor.gsmNumber && withCountryCode(visitor.gsmNumber)) || '';
const emailOf = (visitor: Visitor) => (isResident(visitor) ? '' : visitor.emailId);

export const contactOf = (visitor: Visitor) => gsmOf(visitor) || emailOf(visitor);

/** A visit that is moved keeps its type and its age group, also when the lists no longer hold them. */
export function entriesOf(old: AppointmentHistoryRow, item: WetlandBookingItem): WetlandEntries {
  const { VisitTypeID, VisitTypeEn, VisitTypeAr } = old;
  const AgeGroupID = old.Age_Group ?? '';
  return {
    selectedVisit: item.arrayOfVisitReasons.findLast((row) => isSame(row.VisitTypeID, VisitTypeID)) ?? {
      VisitTypeID,
      VisitTypeEn,
      VisitTypeAr,
    },
    selectedStudentAge: item.arrayOfStudentAge.find((row) => isSame(row.AgeGroupID, AgeGroupID)) ?? {
      AgeGroupID,
      AgeGroupEn: '',
      AgeGroupAr: '',
    },
    numberOfVisitors: textOf(old.NoofVisitors),
    individualName: textOf(old.FullName),
    ...residence(old.IsResidentOfOman),
    contactName: textOf(old.ContactName),
    gsmNumber: localGsmOf(old),
    emailId: textOf(old.EmailId),
    remark: textOf(old.Remarks),
  };
}

/** `heldCount` is the number of visitors for whom the server holds places. */
export function wetlandChecks(entries: WetlandEntries, heldCount?: string, old?: AppointmentHistoryRow): Check[] {
  const { numberOfVisitors, contactName, emailId } = entries;
  const settledCount = heldCount ?? (old && textOf(old.NoofVisitors));
  const count: Check = [
    !numberOfVisitors || numberOfVisitors !== settledCount,
    Strings.err_verify_number_of_visitors,
    fields.numberOfVisitors,
  ];
  const name: Check = [isBlank(entries.individualName), Strings.err_msg_enter_full_name, fields.individualName];
  // The rest is locked when a visit is moved.
  if (old) return [count, name, [!contactOf(entries), Strings.booking_err_no_contact]];

  const contact: Check[] = isResident(entries)
    ? gsmChecks(entries.gsmNumber, fields.gsmNumber)
    : [[isBlank(emailId), Strings.err_msg_enter_email_id, fields.emailId], emailCheck(emailId, fields.emailId)];
  return [
    [!entries.selectedVisit, Strings.err_select_reason_visit, fields.selectedVisit],
    [isSchoolVisit(entries) && !entries.selectedStudentAge, Strings.err_select_student_age, fields.selectedStudentAge],
    count,
    name,
    [!entries.isResidentOfOman, Strings.err_select_residence_type, fields.isResidentOfOman],
    [isBlank(contactName), Strings.booking_err_contact_name, fields.contactName],
    [contactName.length > 1 && !isNameValid(contactName), Strings.booking_err_contact_name_invalid, fields.contactName],
    ...contact,
    [!entries.channel, Strings.err_select_notification_type, fields.channel],
  ];
}

export const branchIdOf = ({ oldScheduleData, selectedTimeSlot }: WetlandBookingItem) =>
  (oldScheduleData ?? selectedTimeSlot).BranchID;

export const wetlandCheckForm = (item: WetlandBookingItem, visitor: Visitor) =>
  new Form()
    .text('BranchID', branchIdOf(item))
    .text('AppointmentDate', dayOf(item.selectedTimeSlot.AppointmentDate))
    .text('BranchwiseTimeslotID', item.selectedTimeSlot.BranchWiseSlotID)
    .text('PreferredLang', UserManager.languageCode)
    .text('AccountNumber', '')
    .and(cipherOr('MobileNumber', gsmOf(visitor), '0'))
    .and(cipherOr('Email', emailOf(visitor), '0'));

export function wetlandCreateForm(item: WetlandBookingItem, entries: WetlandEntries, blockId: Numeric, otp?: string) {
  const { GovernorateID, WilayatID } = item.selectedTimeSlot;
  const channel = item.arrayOfNotificaitonType.find((row) => row.NotificationTypeName === entries.channel);
  return createForm(item, {
    fullName: entries.individualName,
    contacts: cipherOr('MobileNumber', gsmOf(entries), '0')
      .and(cipherOr('EmailID', emailOf(entries), '0'))
      .text('AccountNumber', ''),
    place: [GovernorateID, WilayatID, branchIdOf(item)],
    purpose: new Form().text('VisitReason', entries.selectedVisit?.VisitTypeID),
    notificationType: channel?.NotificationTypeID ?? 0,
    appointmentType: '1',
    otp,
  })
    .text('Remarks', entries.remark)
    .cipherUri('ContactName', entries.contactName)
    .text('IsResidentOfOman', entries.isResidentOfOman)
    .text('NoOfVisitors', entries.numberOfVisitors)
    .text('BlockID', blockId)
    .text('StudentAgeGroup', isSchoolVisit(entries) ? entries.selectedStudentAge?.AgeGroupID : undefined);
}
