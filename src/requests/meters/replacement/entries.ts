import type { AttachmentSlot } from '@/app/device/attachments';
import { isSame } from '@/app/helpers/JsonHelpers';
import type { InstalmentPeriod } from '@/app/replies/meters';
import type { Numeric } from '@/app/replies/Replies';
import { POSTPAID, PREPAID } from '@/app/tables/accountCodes';
import type { AccountEntries } from '@/requests/common/steps/AccountStep';
import type { RemarksEntries } from '@/requests/common/steps/DocumentsStep';
import { hasStatus, type WizardRequest } from '@/requests/common/wizard';

/** The reason that asks for another service type, and not for another meter. */
export const CHANGE_OF_SERVICE = 1240;

// How the last postpaid bill is paid.
export const FULL_PAYMENT = 2449;
export const INSTALMENTS = 2450;

export type Entries = AccountEntries &
  RemarksEntries & {
    CustomerType: Numeric;
    ReasonType: Numeric;
    currentServiceType: Numeric;
    /** Of a change of service. */
    requestedServiceType: Numeric;
    arrayAttachments: AttachmentSlot[];
    /** What the account owes, where that was asked. */
    totalOutstandingAmt: Numeric | null;
    BillPaymentMethod: Numeric;
    period: InstalmentPeriod;
  };

declare module '@/app/replies/savedRequest' {
  interface SavedRequest {
    Area?: any;
    BillPaymentMethod?: any;
    CurrentOutstandingBalance?: any;
    CurrentServiceType?: any;
    InstallmentPeriodMonths?: any;
    LastOutstandingBill?: any;
    MeterType?: any;
  }
}

export type ReplacementRequest = WizardRequest<Entries>;

export const isChangeOfService = (reason: unknown) => isSame(reason, CHANGE_OF_SERVICE);

export const otherServiceType = (type: unknown) => (isSame(type, POSTPAID) ? PREPAID : POSTPAID);

/** A change leaves the type that it doesn't ask for, whatever a saved request says of the account. */
export const serviceTypeBefore = ({ ReasonType, requestedServiceType, currentServiceType }: Partial<Entries>) =>
  isChangeOfService(ReasonType) && requestedServiceType ? otherServiceType(requestedServiceType) : currentServiceType;

/** Then nothing but the remarks can be changed. */
export const isPaymentMode = (request: WizardRequest) => hasStatus(request, '330');
