import type { Numeric } from '@/app/replies/Replies';
import { Form } from '@/app/server/Form';
import { UserManager } from '@/app/session/UserManager';
import { FROM_APP } from '@/bookings/common/calls';
import { dayOf } from '@/bookings/common/dates';
import type { BookingItem } from '@/bookings/common/items';

type Particulars = {
  fullName: string;
  /** `MobileNumber`, `EmailID` and `AccountNumber`. */
  contacts: Form;
  place: [governorate: Numeric | undefined, wilayat: Numeric | undefined, branch: Numeric];
  purpose: Form;
  notificationType: Numeric;
  appointmentType: string;
  otp?: string;
};

/** What the forms of both kinds of booking begin with. */
export function createForm({ selectedTimeSlot: slot, oldScheduleData }: BookingItem, particulars: Particulars) {
  const { fullName, contacts, place, purpose, notificationType, appointmentType, otp } = particulars;
  return new Form()
    .text('PreferredLang', UserManager.languageCode)
    .cipherUri('FullName', fullName)
    .and(contacts)
    .text('GovernorateID', place[0])
    .text('WilayatID', place[1])
    .text('BranchID', place[2])
    .text('BranchWiseTimeSlotID', slot.BranchWiseSlotID)
    .and(purpose)
    .text('NotificationTypeID', notificationType)
    .text('AppointmentTypeID', appointmentType)
    .text('SystemSourceTypeID', FROM_APP)
    .text('TokenNumber', '')
    .text('AppointmentDate', dayOf(slot.AppointmentDate))
    .text('AgentID', '')
    .text('OldAppointmentUniqueID', oldScheduleData?.AppointmentUniqueID)
    .text('StartTime', slot.TimeSlotStart)
    .text('EndTime', slot.EndTime ?? undefined)
    .cipherUri('OTP', otp);
}

/** A value travels enciphered. What stands in for a missing one goes in clear. */
export const cipherOr = (name: string, value: string, standIn: string) =>
  value ? new Form().cipherUri(name, value) : new Form().text(name, standIn);
