import { Form } from '@/app/server/Form';
import { SERVICE_CODES } from '@/app/tables/serviceCodes';
import { byLanguage } from '@/app/texts/byLanguage';
import type { Part, Submission } from '@/requests/common/wizard';

import { chainOfCustodyEntry } from './custody';
import { type Entries, type LabRequestData, type PurchaseOrderFile } from './entries';
import { sentSamples } from './samples';
import { stateOf } from './states';

const APPROVED = 1239;
const REJECTED = 1306;

const TASK_PARTS: Part<Entries>[] = ['ServiceRequestNo', 'ProcessType', 'ProcessID', 'TaskID'];

const REQUEST_PARTS: Part<Entries>[] = [
  'ProcessData',
  'ServiceType',
  'SourceType',
  ['RequestedBy', '1'],
  'SecurityToken',
  'DidevID',
  ['PreferedLanguage', () => byLanguage('EN', 'Ar')],
];

/** The first step doesn't know yet where the results go. */
export const contactValues = ({ entries: { contact, resultEmail } }: LabRequestData) => ({
  ContactPersonName: contact?.contactName,
  ContactEmailAddress: contact?.contactEmail,
  SecondContact: contact?.contactNumber,
  ResultToBeReportedTo: resultEmail,
});

const requestValues = (request: LabRequestData) => ({
  ...contactValues(request),
  SampleCollectedBy: request.entries.collector,
  PaymentMethod: request.entries.paymentMethod,
  ...request.entries.point,
  XCoordinate: '',
  YCoordinate: '',
});

const newRequest: Submission<Entries> = {
  operation: 'SUBMIT_NEW_ADDITIONAL_WATER_CONNECTION',
  parts: REQUEST_PARTS,
  processData: (request) => ({
    ...requestValues(request),
    PostalCode: request.entries.postalCode,
    Samples: sentSamples(request.entries.arrayOfSamples ?? []),
  }),
  successMsg: 'request_complete_msg',
};

/** Stored ones stay without a part. The server expects one name for all the new ones. */
const purchaseOrderParts = (files: PurchaseOrderFile[]) =>
  files
    .filter(({ Token }) => Token === undefined)
    .reduce<Form>(
      (form, { imageUri, type }, i) => form.file(`POOrder${i + 1}`, { uri: imageUri, type, name: 'FileName_1' }),
      new Form(),
    );

const quotationAnswer: Submission<Entries> = {
  operation: 'UPDATE_NEW_ADDITIONAL_WATER_CONNECTION',
  parts: ['files', ...TASK_PARTS, ...REQUEST_PARTS],
  files: (_, { entries: { answer } }) =>
    answer?.isApproval
      ? purchaseOrderParts(answer.files).text('DeleteFiles', answer.deletedTokens.join(', '))
      : new Form(),
  processData: (request) => {
    const { answer, postalCode } = request.entries;
    return {
      ...requestValues(request),
      PostalCode: postalCode,
      Comments3: answer?.isApproval === false && answer.comment.length > 1 ? answer.comment : undefined,
      CSRReviewStatus: answer?.isApproval ? APPROVED : REJECTED,
    };
  },
  successMsg: 'request_re_submited_complete_msg',
};

const proofOfPayment: Submission<Entries> = {
  operation: 'UPDATE_NEW_ADDITIONAL_WATER_CONNECTION',
  parts: ['files', ...TASK_PARTS, ...REQUEST_PARTS, 'DeleteFiles'],
  processData: requestValues,
  successMsg: 'payment_attachment_sucessfully',
};

const chainOfCustody: Submission<Entries> = {
  operation: 'UPDATE_CHAIN_OF_CUSTODY',
  parts: [
    ['SRNumber', ({ task }) => task?.ServiceReferenceNumber],
    'TaskID',
    'ProcessID',
    [
      'ChainOfCustodyData',
      ({ entries }) => JSON.stringify(entries.custody?.arrayOfChainOfCustody.map(chainOfCustodyEntry)),
    ],
    ['ServiceCode', SERVICE_CODES.laboratory],
    ['Comment', ({ entries }) => entries.custody?.chainOfCustodyComment],
    ['EnvironmentalCondition', ({ entries }) => entries.custody?.enviornmentCondition],
    ['QualityControlSample', ({ entries }) => entries.custody?.qualityControlSample],
    ['FieldInstrumentUsed', ({ entries }) => entries.custody?.fieldInstrumentUsed],
  ],
  processData: () => ({}),
  successMsg: 'chain_submited',
};

const forms = { request: newRequest, answer: quotationAnswer, proof: proofOfPayment, custody: chainOfCustody };

export const submissionFor = (request: LabRequestData) => forms[stateOf(request).form];

/** The reply to a chain of custody names no request. */
export const acceptedNumber = (request: LabRequestData, reply: unknown) =>
  submissionFor(request) === chainOfCustody ? request.task?.ServiceReferenceNumber : reply;
