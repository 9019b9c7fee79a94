/*
 * Describes the high bill complaint from its stored answers to the fields sent to the server. The
 * screens keep their input in the three sections below and contribute to Entries, from which
 * processData builds one set of values for both a new and a resubmitted complaint. The service
 * type and the process of the complaint decide which documents the last step asks for.
 */
import { MyNavigation } from '@/app/navigation/MyNavigation';
import { AttachmentsTemps } from '@/app/session/AttachmentsTemps';
import { SERVICE_CODES } from '@/app/tables/serviceCodes';
import { detailValue } from '@/requests/common/blocks/Details';
import { coordinatesOf, noPlace, type Place } from '@/requests/common/fields/place';
import { noSlots, unset } from '@/requests/common/keepIn';
import { holder, type AccountEntries } from '@/requests/common/steps/AccountStep';
import { PROCESS_PARTS, SERVICE_PARTS } from '@/requests/common/submission';
import {
  neededWhenNew,
  sureToSend,
  type Submission,
  type Values,
  type Wizard,
  type WizardRequest,
} from '@/requests/common/wizard';
import type { BillHistoryRow } from '@/shared/bills/bill';

import { CURRENT_PROCESS, emailOf, isAboutWater, isHighBill, isNewRequest, tariffName, type Types } from './complaint';
import { ComplaintSummary } from './ComplaintSummary';

export type Entries = AccountEntries &
  Types & {
    pobox: string;
    postalCode: string;
    contactName: string;
    contactEmail: string;
    billIds: string[];
    comments: string;
    place: Place;
    houseNumber: string;
    wayNumber: string;
  };

/**
 * Merges these fields into the shared SavedRequest type, which is how complaint.ts can read them.
 * Their spelling is that of the saved reply and must stay so: the process is read as
 * Highbillprocess but sent as HighBillProcess.
 */
declare module '@/app/replies/savedRequest' {
  interface SavedRequest {
    BillId?: any;
    Highbillcomplianttype?: any;
    HighbillcomplianttypeforWater?: any;
    Highbillprocess?: any;
    Highbillservicetype?: any;
    POBoxNumber?: any;
  }
}

/**
 * Both lists start as unset, which keeps "nothing stored yet" apart from a list that is empty.
 */
export const highBillComplaintPremiseDetails = AttachmentsTemps.section(() => ({
  arrayBills: unset<BillHistoryRow[]>(),
  selectedArrayBills: unset<string[]>(),
}));

export const highBillComplaintProprtyDetails = AttachmentsTemps.section(() => ({
  place: unset<Place>(),
  houseNumber: '',
  wayNumber: '',
}));

/**
 * The attachment screen refers to arrayAttachments by this name in keepIn, so the two must change
 * together.
 */
export const highBillAttachmentsScreen = AttachmentsTemps.section(() => ({ arrayAttachments: noSlots() }));

/**
 * A returned complaint whose saved process is not '1372' counts as one about the meter, whatever
 * its service type. For a new complaint the service type decides: 1357 asks for the meter
 * documents, another code for those of the plot.
 */
const isAboutMeter = (request: WizardRequest<Entries>) =>
  isAboutWater(request.entries.serviceType) || !isNewRequest(request);
/**
 * The exact opposite of isAboutMeter, so one set of documents applies at a time and never a mix of
 * both.
 */
const isAboutPlot = (request: WizardRequest<Entries>) => !isAboutMeter(request);

/**
 * Identity fields such as the name, GSM number and meter number come from the saved request when
 * there is a task, and from the customer's record otherwise. A typed Arabic name wins over the
 * recorded one, even when it is empty, since ?? gives way to null and undefined alone. Empty bill
 * ids are dropped before joining: ['12', '', '15'] is sent as '12,15'.
 */
function processData(request: WizardRequest<Entries>): Values {
  const { task, customer, saved, entries, userId } = request;
  const { place = noPlace, complaintType } = entries;
  const { Latitude, Longitude } = coordinatesOf(place, saved);
  const { PlotNumber, Governorate, Villayath, Area } = customer;
  // The complaint type goes out under one of two names: 1363 as HighbillcomplianttypeforWater,
  // another code as Highbillcomplianttype. savedTypes in complaint.ts makes the same split when
  // reading it back, so both must agree. HighBillProcess carries the constant that isNewRequest
  // later looks for.
  return {
    UserId: userId,
    PlotNumber,
    MeterNumber: task ? saved.MeterNumber : customer.meterNumber,
    Remarks: entries.comments,
    AccountNumber: customer.accountId,
    LegacyID: customer.legacyId,
    AlternateContactNumber: entries.alternateContactNumber,
    CustomerName: task ? saved.CustomerName : customer.personName,
    CustomerNameArabic: entries.typedArabicName ?? detailValue(request, holder.arabicName),
    GSMNumber: task ? saved.GSMNumber : customer.gsmNumber,
    EmailID: emailOf(request),
    CRNumber: task ? saved.CRNumber : customer.crNumber,
    NationalID: customer.civilId,
    Governorate,
    GovernorateID: Governorate,
    Villayath,
    VillayathID: Villayath,
    Area,
    SubAreaID: customer.area,
    TariffType: tariffName(request),
    BillId: entries.billIds?.filter(Boolean).join(),
    // The server has the latitude under this name.
    Xcordinate: Latitude,
    Ycordinate: Longitude,
    AreaCode: customer.areaCode,
    personId: customer.personId,
    premiseId: customer.premiseId,
    MeterType: customer.meterType,
    ContactEmailAddress: entries.contactEmail,
    ContactPersonName: entries.contactName,
    POBoxNumber: entries.pobox,
    PostalCode: entries.postalCode,
    Highbillservicetype: entries.serviceType,
    [isHighBill(complaintType) ? 'HighbillcomplianttypeforWater' : 'Highbillcomplianttype']: complaintType,
    Location: place.curAddress,
    Buildingnumber: entries.houseNumber,
    Waynumber: entries.wayNumber,
    HighBillProcess: CURRENT_PROCESS,
  };
}

/**
 * Shared by new and edit below, so a field added to processData reaches both operations.
 */
const form: Pick<Submission<Entries>, 'parts' | 'processData'> = {
  parts: [...PROCESS_PARTS, ...SERVICE_PARTS, 'files'],
  processData,
};

/**
 * A complaint about the meter must have the photo of the meter, and one about a plot must have the
 * site plan; the other documents are optional. The first step names no open function, as
 * service.ts leads straight to its screen.
 */
export const highBill: Wizard<Entries> = {
  serviceCode: SERVICE_CODES.highBill,
  title: 'high_bill_complaint',
  steps: [
    { title: 'customer_details' },
    { title: 'complaint_details', open: MyNavigation.goToHighBillComplaintPremiseDetailsScreen },
    { title: 'property_details', open: MyNavigation.goToHighBillComplaintPropertyDetailsScreen },
    {
      title: 'attachments',
      open: MyNavigation.goToHighBillComplaintsAttachmentScreen,
      documents: [
        {
          part: 'PhotoMeternumb',
          title: 'photo_of_the_meter_with_serial_number_and_reading',
          mandatory: true,
          when: isAboutMeter,
        },
        { part: 'NationalIDCR', title: 'leakage_report_hb', mandatory: false, when: isAboutMeter },
        { part: 'SitePlan', title: 'site_plan_krooky_hb', mandatory: true, when: isAboutPlot },
        { part: 'PlotOwnerIDCard', title: 'plot_owner_id_card_hb', mandatory: false, when: isAboutPlot },
        { part: 'PlotLicense', title: 'plot_licenses_hb', mandatory: false, when: isAboutPlot },
        { part: 'ListofWaterAccounts', title: 'list_Water_Account_hb', mandatory: false, when: isAboutPlot },
      ],
    },
  ],
  lists: neededWhenNew,
  listsNeedToken: true,
  listsPolicy: { failures: 'explained' },
  account: { tellsEmpty: true, reopensOnlyOwn: true, locksArabicName: true },
  summary: ComplaintSummary,
  question: sureToSend,
  new: { ...form, operation: 'NC_SINGLE_SUBMISSION', successMsg: 'your_request_sucess' },
  edit: { ...form, operation: 'UPDATE_PANEL_DATA', successMsg: 'request_re_submited_complete_msg' },
  requestNoTitle: 'your_request_number_is',
};
