import { hasStatus, pick, type ByRequest, type Part, type Submission } from '@/requests/common/wizard';

import { NEW_PRICE, type Entries } from './entries';

const partsBy = (requestedBy: ByRequest<Entries, string>): Part<Entries>[] => [
  'ProcessData',
  'DidevID',
  'ServiceType',
  'SourceType',
  ['RequestedBy', requestedBy],
  'SecurityToken',
  ['PreferedLanguage', 'EN'],
  'TaskID',
  'ServiceRequestNo',
  'ProcessID',
];

export const newOrder: Submission<Entries> = {
  operation: 'SUBMIT_NEW_ADDITIONAL_WATER_CONNECTION',
  parts: partsBy('1'),
  processData: ({ entries }) => ({
    QuantityofBags: entries.quantityOfBags,
    PricePerBag: entries.netprice,
    VAT: entries.customerRecord?.TaxCode,
    Location: entries.location,
    TotalWithVAT: entries.price,
    TotalAmount: entries.totalPriceOMR,
    PayMethod: entries.paymentCode,
  }),
  successMsg: 'request_complete_msg',
};

export const editedOrder: Submission<Entries> = {
  operation: 'UPDATE_PANEL_DATA',
  parts: partsBy((request) => (hasStatus(request, NEW_PRICE) ? '1' : '743')),
  processData: ({ entries, saved }) => ({
    QuantityofBags: entries.quantityOfBags,
    PricePerBag: entries.netprice,
    VAT: saved.VAT,
    CustomerApproveStatus: entries.approveStatus ?? null,
    TotalWithVAT: entries.price || saved.TotalAmount,
    TotalAmount: entries.totalPriceOMR,
    Location: entries.location,
    PayMethod: entries.paymentCode,
  }),
  successMsg: 'request_re_submited_complete_msg',
};

/** The order goes back as it was saved, with its receipts. */
export const proofOfPayment: Submission<Entries> = {
  ...editedOrder,
  parts: [...partsBy('1'), 'DeleteFiles', 'files'],
  processData: ({ saved }) =>
    pick(saved, 'QuantityofBags', 'PricePerBag', 'VAT', 'TotalWithVAT', 'TotalAmount', 'Location', 'PayMethod'),
};
