import type { AttachmentSlot } from '@/app/device/attachments';
import formatDate, { SERVER_DATE_FORMAT } from '@/app/helpers/DateFormatter';
import type { PaymentDetails } from '@/app/replies/payments';
import type { Numeric } from '@/app/replies/Replies';
import type { TaskItem } from '@/app/replies/tracking';
import { Form } from '@/app/server/Form';
import { settings } from '@/app/settings';

// How a request learns that its fee is paid.

const PAYMENT_METHOD_TYPE = { online: 316, bank_transfer: 320, mof: 321 } as const;
export type Channel = keyof typeof PAYMENT_METHOD_TYPE;

const [CREDIT_CARD, DEBIT_CARD] = ['575', '576'];

type Fee = { task: Partial<TaskItem>; userId: number; accountId?: string };

const taskParts = ({ task, userId }: Fee) =>
  new Form()
    .text('ServiceType', task.ServiceCode)
    .text('SourceType', 'Mobile')
    .text('RequestedBy', userId)
    .text('SecurityToken', settings.securityToken)
    .text('DidevID', 'DidevID')
    .text('ProcessID', task.ProcessId)
    .text('TaskID', task.TaskID);

export const cardReportForm = (fee: Fee, trackingId: string, details: PaymentDetails) =>
  taskParts(fee)
    .text('ServiceRequestNo', fee.task.ServiceReferenceNumber)
    .text(
      'ProcessData',
      JSON.stringify({
        PaymentAmount: String(details.TotalAmount),
        PaymentMethod: String(PAYMENT_METHOD_TYPE.online),
        PaymentMode: details.PaymentTypeCode === 'CC' ? CREDIT_CARD : DEBIT_CARD,
        PaymentID: details.TransactionID,
        PaymentDatetime: details.PaymentDate,
        TrackingID: trackingId,
        NewAccountNumber: fee.accountId || undefined,
      }),
    );

export type Transfer = {
  channel: Channel;
  accountHolder: string;
  bankName: string;
  receiptNumber: string;
  transferedDate?: Date;
  receipt: AttachmentSlot;
};

export const transferProofForm = (fee: Fee, amount: Numeric, transfer: Transfer) =>
  taskParts(fee)
    .text('InternalStatusID', fee.task.InternalStatusID)
    .text('ServiceRequestNo', fee.task.ServiceReferenceNumber)
    .and(receiptParts(transfer.receipt))
    .text(
      'ProcessData',
      JSON.stringify({
        PaymentMethod: PAYMENT_METHOD_TYPE[transfer.channel],
        PaymentAccountNumber: fee.accountId,
        AccountHolder: transfer.accountHolder,
        BankName: transfer.bankName,
        TransferAmount: amount,
        TransferredDate: formatDate(transfer.transferedDate, SERVER_DATE_FORMAT),
        ReceiptNo: transfer.receiptNumber,
      }),
    );

const receiptParts = ({ arrayChildAttachments: files = [] }: AttachmentSlot) =>
  files.reduce(
    (form, { attachmentFile: { uri, fileType = '' } }, i) =>
      form.file(`PreviousBill${files.length > 1 ? i + 1 : ''}`, { uri, type: fileType, name: 'Image_1' }),
    new Form(),
  );
