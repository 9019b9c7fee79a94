/*
 * Holds the data side of a leak report: its empty state, its checks and its form for the server.
 * leakForm writes the facts of the leak, then either fromCustomer or fromGuest adds who reports
 * it. Both write the same four fields, so the server gets one shape from either.
 */
import { textOf } from '@/app/helpers/JsonHelpers';
import { Form } from '@/app/server/Form';
import { UserManager, type UserModel } from '@/app/session/UserManager';
import { Strings } from '@/app/texts/Strings';
import { noPlace, placeChecks } from '@/requests/common/fields/place';
import { photoParts } from '@/requests/complaints/photos';
import type { Reporter } from '@/requests/complaints/reporter';
import type { ReportPhoto } from '@/ui/components/documents/PhotoStrip';
import { fieldsOf, type Check } from '@/ui/forms/checks';

/**
 * The screen's starting state shares these very objects, the photo array included, so they must be
 * replaced and not changed in place.
 */
export const emptyReport = {
  place: noPlace,
  accountId: '',
  wayNumber: '',
  buildingNumber: '',
  leakageDetails: '',
  arrayImages: [] as ReportPhoto[],
};

type LeakReport = typeof emptyReport;

const fields = fieldsOf<LeakReport>();

/** A way or a building may go by a name as well as by a number. */
const isNegative = (text: string) => parseFloat(text) < 0;

/**
 * parseFloat reads a leading number: '-5' gives -5 and is refused, '12-14' gives 12 and passes. A
 * name or an empty text gives NaN, which is not below zero, so it passes too.
 */
export const leakChecks = ({ place, wayNumber, buildingNumber }: LeakReport): Check[] => [
  ...placeChecks(place, 'err_msg_enter_leakage_location', 'err_msg_please_select_a_region_inside_oman'),
  [isNegative(wayNumber), Strings.err_msg_invalid_way_no, fields.wayNumber],
  [isNegative(buildingNumber), Strings.err_msg_invalid_building_no, fields.buildingNumber],
];

/** All but who reports. */
export const leakForm = (report: LeakReport) =>
  new Form()
    .text('account_id', report.accountId)
    .text('Latitude', report.place.curLatLng.latitude)
    .text('Longitude', report.place.curLatLng.longitude)
    .text('ProjectSystemCode', '2')
    .text('WayNo', report.wayNumber)
    .text('BuildingNo', report.buildingNumber)
    .text('LeakageDetails', report.leakageDetails)
    .text('Source', 'Mobile')
    .text('PrefLang', UserManager.languageCode)
    .and(photoParts('FileName', report.arrayImages));

/**
 * The details come from the profile, not from the screen, and are trimmed on the way.
 */
export const fromCustomer = (form: Form, { userId, userOtherData: profile }: UserModel) =>
  form
    .text('Email', textOf(profile.EmailID).trim())
    .text('PersonName', textOf(profile.UserName).trim())
    .text('MobileNumber', textOf(profile.MobileNumber).trim())
    .text('SubmittedBy', userId);

/**
 * A guest has no user id, so '0' stands in its place. The other values are taken as given, which
 * leaves checking them to the caller.
 */
export const fromGuest = (form: Form, { name, gsmNumber, email }: Reporter) =>
  form.text('PersonName', name).text('MobileNumber', gsmNumber).text('Email', email).text('SubmittedBy', '0');
