import type { LabChoice } from '@/app/replies/laboratory';
import { findRow } from '@/requests/common/listRows';
import { isPerson } from '@/requests/common/wizard';

import { nameColumn, masterData, type LabRequestData } from './entries';

/** The only payment method of a person. */
const ONLINE = 1032;
const USUAL_COLLECTOR = 1046;
/** Is shown, but only the laboratory can choose it. */
export const RESERVED_COLLECTOR = 1045;

const codeIn = (rows: LabChoice[] | undefined, code: unknown): number | undefined => findRow(rows, code)?.Code;

export const choiceName = (rows: LabChoice[] | undefined, code: unknown): string | undefined =>
  findRow(rows, code)?.[nameColumn('DisplayName')];

/** What is chosen until the customer chooses. A saved code that the lists have lost stays as it is. */
export function firstChoices(request: LabRequestData) {
  const { SampleCollectedBy, PaymentMethod } = masterData(request);
  const { task, saved } = request;
  return {
    collector: codeIn(SampleCollectedBy, task ? saved.SampleCollectedBy : USUAL_COLLECTOR) ?? saved.SampleCollectedBy,
    paymentMethod: codeIn(PaymentMethod, isPerson(request) ? ONLINE : saved.PayMethod) ?? saved.PayMethod,
  };
}
