import { isSet } from '@/app/helpers/JsonHelpers';
import { withCountryCode } from '@/app/helpers/withCountryCode';
import type { VisitTypeRow } from '@/app/replies/bookings';
import { Form } from '@/app/server/Form';
import { UserManager, type UserModel } from '@/app/session/UserManager';
import { isIndividual } from '@/app/tables/customerTypes';
import { Strings } from '@/app/texts/Strings';
import { dayOf } from '@/bookings/common/dates';
import type { BranchBookingItem, MovedBooking } from '@/bookings/common/items';
import { localGsmOf } from '@/bookings/common/records';
import { fieldsOf, isBlank, type Check } from '@/ui/forms/checks';

import { emailCheck, gsmChecks } from './contactChecks';
import { cipherOr, createForm } from './createForm';

export type BranchEntries = {
  /** As typed, or the label of a picked account. */
  accountId: string;
  selectedVisit?: VisitTypeRow;
  fullName: string;
  gsmNumber: string;
  emailId: string;
};

const fields = fieldsOf<BranchEntries>();

/** A company can write any number into its profile; a person has to prove it by a code. */
const provenGsmOf = ({ userOtherData: profile }: UserModel) =>
  isIndividual(profile) && isSet(profile.IsMobileVerified) ? localGsmOf(profile) : '';

function isOwner(user: UserModel, booking: MovedBooking) {
  const gsm = provenGsmOf(user);
  return booking.isOwn || (gsm !== '' && gsm === localGsmOf(booking));
}

/** Anybody can look a booking up by its number. Then only the password sent to its own phone shows whose it is. */
export const isStranger = (old?: MovedBooking, user?: UserModel) => !!old && !(user && isOwner(user, old));

export function branchChecks(entries: BranchEntries, old?: MovedBooking, user?: UserModel): Check[] {
  return [
    [!entries.selectedVisit, Strings.booking_err_service_type, fields.selectedVisit],
    [isBlank(entries.fullName), Strings.err_msg_enter_full_name, fields.fullName],
    ...gsmChecks(entries.gsmNumber, fields.gsmNumber),
    [isStranger(old, user) && entries.gsmNumber !== localGsmOf(old), Strings.booking_err_other_gsm, fields.gsmNumber],
    emailCheck(entries.emailId, fields.emailId),
  ];
}

export const branchCheckForm = (item: BranchBookingItem, { accountId, gsmNumber }: BranchEntries) =>
  new Form()
    .text('AppointmentReqNum', item.oldScheduleData?.AppointmentUniqueID)
    .text('AppointmentDate', dayOf(item.selectedTimeSlot.AppointmentDate))
    .text('BranchID', item.selectedBranch.BranchID)
    .text('BranchwiseTimeslotID', item.selectedTimeSlot.BranchWiseSlotID)
    .and(cipherOr('AccountNumber', accountId, ''))
    .cipherUri('MobileNumber', withCountryCode(gsmNumber))
    .text('PreferredLang', UserManager.languageCode);

export function branchCreateForm(item: BranchBookingItem, entries: BranchEntries, otp?: string) {
  const { selectedGovern, selectedWilayath, selectedBranch } = item;
  return createForm(item, {
    fullName: entries.fullName,
    contacts: new Form()
      .cipherUri('MobileNumber', withCountryCode(entries.gsmNumber))
      .cipherUri('EmailID', entries.emailId)
      .and(cipherOr('AccountNumber', entries.accountId, '')),
    place: [
      selectedGovern.GovernarateID || selectedGovern.GovernorateID,
      selectedWilayath.WillayathID || selectedWilayath.VillayatID,
      selectedBranch.BranchID,
    ],
    purpose: new Form().text('TypeofVisitID', entries.selectedVisit?.VisitTypeID),
    notificationType: '1',
    appointmentType: '',
    otp,
  });
}
