/*
 * Defines the answers, the entries and the wizard that the screens of a water quality complaint
 * share. The main screen enters the account number and the reporter, the last one enters the
 * answers, and `processData` joins them with the customer's record into the fields of the request.
 * Guests confirm by OTP, with the phone number they typed as contact.
 */
import { textOf } from '@/app/helpers/JsonHelpers';
import { withCountryCode } from '@/app/helpers/withCountryCode';
import { MyNavigation } from '@/app/navigation/MyNavigation';
import type { ListRow } from '@/app/replies/lists';
import { AttachmentsTemps } from '@/app/session/AttachmentsTemps';
import { UserManager } from '@/app/session/UserManager';
import { SERVICE_CODES } from '@/app/tables/serviceCodes';
import { noSlots, unset } from '@/requests/common/keepIn';
import type { AccountEntries } from '@/requests/common/steps/AccountStep';
import { SERVICE_PARTS } from '@/requests/common/submission';
import { isGuest, type Wizard } from '@/requests/common/wizard';
import { noReporter, type Reporter } from '@/requests/complaints/reporter';
import { premiseSent, supplyReport } from '@/requests/complaints/supplyReport';

/**
 * Serves as the starting state and as the source of the `Answers` type, so a new answer is added
 * here first. It reaches the request only once `processData` names it too. An untouched toggle is
 * sent as false.
 */
export const noAnswers = {
  complaintType: unset<ListRow>(),
  sampleSources: '',
  durationOfIssue: '',
  otherDetails: '',
  isTankChecked: false,
  checkedTankIsHygine: '',
  isUsedContinuously: false,
  commentIfWaterUsedCont: '',
  materialName: '',
};

export type Answers = typeof noAnswers;

/** A customer's `reporter` is empty. */
export type Entries = AccountEntries & { accountNumber: string; reporter: Reporter; answers: Answers };

/**
 * The two keys have to match those the complaint details screen passes to `keepIn`.
 */
export const reportWaterQuality = AttachmentsTemps.section(() => ({
  answers: unset<Answers>(),
  arrayOfAttachments: noSlots(),
}));

/**
 * The place of the `supplyReport` spread matters: it would win over a key of the same name above
 * it, such as `steps`, and gives way to the keys below it.
 */
export const waterQuality: Wizard<Entries> = {
  serviceCode: SERVICE_CODES.waterQuality,
  title: 'report_water_quality',
  steps: [
    { title: 'main_details' },
    { title: 'premise_details', open: MyNavigation.goToReportWaterQualityPremiseDetailsScreen },
    {
      title: 'complaint_details',
      open: MyNavigation.goToReportWaterQualityComplaintDetailsScreen,
      documents: [{ part: 'Attachment', title: 'attachment', mandatory: false }],
    },
  ],
  ...supplyReport,
  asksOtp: isGuest,
  // The default covers entries that have no reporter yet, which would otherwise throw on reading
  // `gsmNumber`.
  typedContact: ({ entries: { reporter = noReporter } }) => withCountryCode(reporter.gsmNumber),

  new: {
    operation: 'SUBMIT_REPORT_WATER_QUALITY',
    parts: [...SERVICE_PARTS, 'files'],
    successMsg: 'request_complete_msg',
    // Missing entries fall back to the empty reporter and answers, so reading their fields can't
    // throw. The complaint type goes out as its code, or undefined if none was chosen. `Comments2`
    // belongs to the question about the tank and `Comments3` to the one about continuous use;
    // swapping them would put a remark under the wrong question.
    processData: ({ customer, entries: { accountNumber, reporter = noReporter, answers = noAnswers } }) => ({
      AccountNumber: accountNumber,
      LegacyID: customer.legacyId,
      CustomerName: customer.personName,
      CustomerNameArabic: customer.personNameArabic,
      GSMNumber: withCountryCode(textOf(customer.gsmNumber)),
      EmailID: customer.emailId,
      ...premiseSent(customer),
      TypeofComplaint1: answers.complaintType?.Code,
      SampleSource: answers.sampleSources,
      DurationofIssue: answers.durationOfIssue,
      OtherDetails: answers.otherDetails,
      IsthehometankhygieneChecked: answers.isTankChecked,
      Isthewaterusedcontinuouslyorstoppedforsome: answers.isUsedContinuously,
      Comments2: answers.checkedTankIsHygine,
      Comments3: answers.commentIfWaterUsedCont,
      Whatarethematerialsusedfortheinternalconnection: answers.materialName,
      LanguageCode: UserManager.SELECTED_APP_LANG,
      GuestCustomerName: reporter.name,
      GuestGSMNumber: withCountryCode(reporter.gsmNumber),
      GuestEmailId: reporter.email,
    }),
  },

  requestNoTitle: 'your_request_number_is',
};
