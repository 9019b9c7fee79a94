import dayjs from 'dayjs';

import type { CancelledBooking, CreatedBooking, SlotBlockReply } from '@/app/replies/bookings';

import type { Call } from '../answers';
import { contactOf } from '../customers';
import { spendCode } from '../oneTimePasswords';
import { diaryOf, isAhead, rowOf, type Booking, type Spot } from './diary';
import type { Names } from './lists';
import { numberOf } from './seed';
import { offices, type Venue } from './venues';

// What the branches and the wetland do alike.

const objections = {
  taken: [
    'Somebody else has just taken this slot. Please choose another.',
    'حجز شخص آخر هذا الموعد للتو. يرجى اختيار موعد آخر.',
  ],
  full: ['This slot has not enough places left for your visitors.', 'لا توجد في هذا الموعد أماكن كافية لزوارك.'],
  twice: ['You have a booking for this time already.', 'لديك حجز في هذا الوقت بالفعل.'],
  notHeld: [
    'These places are not held for you. Please update the number of visitors.',
    'هذه الأماكن غير محجوزة لك. يرجى تحديث عدد الزوار.',
  ],
  incomplete: ['Some details of the booking are missing.', 'بعض بيانات الحجز ناقصة.'],
  wrongCode: [
    'The verification code is not valid any more. Please try again.',
    'لم يعد رمز التحقق صالحاً. يرجى المحاولة مرة أخرى.',
  ],
  closed: ['This booking can no longer be changed.', 'لم يعد بالإمكان تغيير هذا الحجز.'],
  rated: ['Feedback has been given for this visit already.', 'تم إرسال الملاحظات لهذه الزيارة من قبل.'],
} satisfies Record<string, Names>;

type Objection = keyof typeof objections;

export const inWords = ({ fields }: Call, objection?: Objection) =>
  objection ? objections[objection][Number((fields.PreferredLang ?? fields.Lang) === 'AR')] : '';

export const verdict = (call: Call, objection?: Objection): SlotBlockReply => ({
  IsBlocked: Number(!!objection),
  BlockedReason: inWords(call, objection),
});

/** An enciphered field, or null for the "0" or the empty text that stands in its place. */
export const given = ({ fields, plain }: Call, name: string) =>
  ['', '0', undefined].includes(fields[name]) ? null : plain[name] || null;

const contactIn = ({ MobileNumber, EmailId }: Booking['particulars']) => MobileNumber ?? EmailId ?? '';

export const bookingsOf = (call: Call, contact: string) =>
  diaryOf(call).bookings.filter((one) => contactOf(contactIn(one.particulars)) === contactOf(contact));

export const findBooking = (call: Call, venue: Venue, number: unknown) =>
  diaryOf(call).bookings.find((one) => one.venue === venue && one.number === number);

export const noteAsker = (call: Call, contact: string) => diaryOf(call).askers.set(contact, call.user?.profile.UserID);

const spendOtp = (call: Call, contact: string) =>
  spendCode({ ...call, fields: { OTP: given(call, 'OTP') ?? '' } }, [contact]);

export const refused = (call: Call, objection: Objection): CreatedBooking => ({
  AppointmentNum: '',
  ErrorMessage: inWords(call, objection),
});

type Entry = Omit<Booking['particulars'], 'FullName'>;

/** Books a spot that is free. A booking that it moves is closed. */
export function book(call: Call, spot: Spot, entry: Entry, { isSignedIn = false, needsOtp = true }): CreatedBooking {
  const { fields, plain, now } = call;
  const { bookings, askers } = diaryOf(call);
  const old = findBooking(call, spot.venue, fields.OldAppointmentUniqueID);
  const particulars = {
    ...entry,
    FullName: plain.FullName,
    MobileNumber: given(call, 'MobileNumber'),
    EmailId: given(call, 'EmailID'),
  };
  const contact = contactIn(particulars);
  if (!contact || !spot.venue.visitTypes.some(({ VisitTypeID }) => VisitTypeID === entry.VisitTypeID))
    return refused(call, 'incomplete');
  if ('OldAppointmentUniqueID' in fields && !(old && isAhead(old, now))) return refused(call, 'closed');
  if (needsOtp && !spendOtp(call, contact)) return refused(call, 'wrongCode');

  const number = numberOf(spot.venue, bookings.length);
  const CreatedByID = old?.particulars.CreatedByID || (isSignedIn && askers.get(contact)) || 0;
  const CreatedDateTime = dayjs(now).format('YYYY-MM-DDTHH:mm:ss');
  const status = spot.venue === offices ? 'Scheduled' : 'Confirmed';
  bookings.push({ ...spot, number, status, particulars: { ...particulars, CreatedByID, CreatedDateTime } });
  if (old) old.status = 'Rescheduled';
  const text = fields.PreferredLang === 'AR' ? 'تم تأكيد حجزك' : 'Your booking is confirmed';
  call.notify(contact, `${text}: ${number}, ${spot.day} ${spot.slot.start}`);
  return { AppointmentNum: number, ErrorMessage: '' };
}

export function cancel(call: Call, venue: Venue): CancelledBooking {
  const refusal = (objection: Objection) => ({ IsSuccess: false, ErrorMessage: inWords(call, objection) });
  const booking = findBooking(call, venue, call.fields.AppointUniqueNumber);
  if (!booking || rowOf(booking, call.now).CancelBooking) return refusal('closed');
  const contact = call.plain.MobileNumber;
  if (!bookingsOf(call, contact).includes(booking) || !spendOtp(call, contact)) return refusal('wrongCode');
  booking.status = 'Cancelled';
  return { IsSuccess: true, ErrorMessage: '' };
}

export function list(call: Call, venue: Venue) {
  const { TypeOfFilter, Param1 } = call.fields;
  const own = call.user && String(call.user.profile.UserID) === Param1 ? call.user.profile : undefined;
  const isWanted = ({ number, particulars: { MobileNumber, CreatedByID } }: Booking) => {
    const hasGsm = (gsm: string) => !!MobileNumber && contactOf(MobileNumber) === contactOf(gsm);
    if (TypeOfFilter === 'AppointmentOrGSMNo') return number === Param1.trim().toUpperCase() || hasGsm(Param1);
    return !!own && (CreatedByID === own.UserID || (own.PersonType === 'IND' && hasGsm(own.MobileNumber)));
  };
  return diaryOf(call)
    .bookings.filter((one) => one.venue === venue && isWanted(one))
    .map((one) => rowOf(one, call.now));
}
