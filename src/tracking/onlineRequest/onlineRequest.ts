/*
 * Holds the data side of the online request: the shape of the entries, their blank start, the
 * checks before sending and the form that goes out. The same Entries object passes through both
 * steps, first onlineRequestChecks and then onlineRequestForm. The form builder checks nothing
 * itself, so it relies on the checks having passed.
 */
import { isEmailValid, isGsmNumberValid } from '@/app/helpers/Validators';
import { withCountryCode } from '@/app/helpers/withCountryCode';
import type { GovernorateRow, RequestTypeRow, WilayatRow } from '@/app/replies/onlineRequest';
import { Form } from '@/app/server/Form';
import { byLanguage } from '@/app/texts/byLanguage';
import { Strings } from '@/app/texts/Strings';
import { readAsBase64 } from '@/platform/files';
import type { ReportPhoto } from '@/ui/components/documents/PhotoStrip';
import { isBlank, type Check, type Fields } from '@/ui/forms/checks';

export type Entries = {
  name: string;
  gsmNumber: string;
  accountNumber: string;
  emailId: string;
  /**
   * The whole row is kept, not just its name, because the form needs several of its fields, such
   * as RTID, Email and Flag.
   */
  selectedRequestType: RequestTypeRow | undefined;
  selectedRegion: GovernorateRow | undefined;
  selectedWilayat: WilayatRow | undefined;
  requestDetails: string;
  /** One at most. */
  arrayImages: ReportPhoto[];
};

export const noEntries: Entries = {
  name: '',
  gsmNumber: '',
  accountNumber: '',
  emailId: '',
  selectedRequestType: undefined,
  selectedRegion: undefined,
  selectedWilayat: undefined,
  requestDetails: '',
  arrayImages: [],
};

/** The fields that name the rows of the three lists in the language of the app. */
export const nameFields = () =>
  byLanguage(
    { type: 'RequestNameEn', region: 'EnName', wilayat: 'VillayatEnglishName' },
    { type: 'RequestNameAr', region: 'ArName', wilayat: 'VillayatAranicName' },
  );

/**
 * Each check is a condition that is true when the entry is wrong, the text to show and the field
 * it concerns. An empty emailId is accepted, as the address is only tested when something was
 * typed, and accountNumber has no check because it is optional.
 */
export const onlineRequestChecks = (entries: Entries, fields: Fields<Entries>): Check[] => [
  [isBlank(entries.name), Strings.err_msg_enter_name, fields.name],
  [isBlank(entries.gsmNumber), Strings.err_msg_enter_gsm_number, fields.gsmNumber],
  [!isGsmNumberValid(entries.gsmNumber), Strings.err_msg_gsm_number_invalid, fields.gsmNumber],
  [
    !isBlank(entries.emailId) && !isEmailValid(entries.emailId.trim()),
    Strings.err_msg_email_id_invalid,
    fields.emailId,
  ],
  [!entries.selectedRequestType, Strings.err_msg_select_request_type, fields.selectedRequestType],
  [!entries.selectedRegion, Strings.err_msg_select_region, fields.selectedRegion],
  [!entries.selectedWilayat, Strings.err_msg_select_wilayath, fields.selectedWilayat],
  [isBlank(entries.requestDetails), Strings.err_msg_enter_request_details, fields.requestDetails],
];

/** Fails when the attached file can't be read. */
export async function onlineRequestForm(entries: Entries) {
  const { selectedRequestType: type, selectedRegion: region, selectedWilayat: wilayat } = entries;
  // An empty list gives undefined here, and both attachment fields then go out as empty texts.
  // With a file, the content is the Base64 text behind the prefix "data:", and a failed read
  // rejects the whole function.
  const file = entries.arrayImages.at(0);
  return new Form()
    .text('Name', entries.name.trim())
    .text('PhoneNum', withCountryCode(entries.gsmNumber.trim()))
    .text('Email', entries.emailId)
    .text('AccountNumber', entries.accountNumber.trim())
    .text('RTID', type?.RTID)
    .text('RegionCode', region?.Code)
    .text('WilayatCode', wilayat?.VillayatCode)
    .text('ReqDetails', entries.requestDetails.trim())
    .text('RequstTypeEmail', type?.Email)
    .text('FlagStatus', type?.Flag)
    .text('RequestName', type?.[nameFields().type])
    .text('WillyatEmail', wilayat?.BranchEmail)
    .text('BranchID', wilayat?.BranchCode)
    .text('Source', 'Mobile')
    .text('AttachmentName', file?.fileName ?? '')
    .text('Attachment', file ? `data:${await readAsBase64(file.imageUri)}` : '');
}
