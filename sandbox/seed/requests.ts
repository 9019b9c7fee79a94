import dayjs from 'dayjs';

import { simplePdf } from '../pdf';

type StoredFile = { Name: string; Token: string; type: string; content: Buffer };

export type ServiceRequest = {
  /** A guest has none. */
  userId?: number;
  number: string;
  processId: string;
  serviceCode: string;
  sentAt: Date;
  status: 'Pending Review by CSR Team' | 'Return to Customer' | 'Review Completed' | 'Payment Completed';
  /** The values under the names that the server saves them with. `TakesTransfers` lets its fee be paid at a bank. */
  data: Record<string, unknown>;
  documents: Record<string, StoredFile[]>;
  comments: string;
  /** While the customer has to do something. */
  task?: { id: string; internalStatusId: string; isHidden: boolean; opensAt?: Date };
};

/** The library of what the utility answers in writing. */
export const REPLY_LETTERS = 'ReplyLetters';

function documentsOf(serviceCode: string, number: string): ServiceRequest['documents'] {
  if (serviceCode !== 'CMBILLDC') return {};
  const content = simplePdf(`Reply to your complaint ${number}`);
  return { [REPLY_LETTERS]: [{ Name: `${number}.pdf`, Token: `reply-${number}`, type: 'application/pdf', content }] };
}

type Seed = [
  serviceCode: string,
  daysAgo: number,
  status: ServiceRequest['status'],
  internalStatusId?: string,
  accountNumber?: string,
  more?: ServiceRequest['data'],
];

const busyCustomer = 1009;

// The oldest first.
const seeds: Seed[] = [
  ['CMMTRREP', 390, 'Review Completed'],
  ['KUTRFCHG', 362, 'Review Completed'],
  ['CMBILLDC', 331, 'Review Completed'],
  ['CMILLCON', 287, 'Review Completed'],
  ['KUNCADD', 240, 'Payment Completed'],
  ['IBillRequest', 201, 'Review Completed'],
  ['CMCOMRC', 168, 'Payment Completed'],
  ['CMBILLDC', 120, 'Review Completed'],
  ['IBillRequest', 95, 'Review Completed'],
  ['CMMTRREP', 61, 'Pending Review by CSR Team'],
  ['CMPERDIS', 30, 'Return to Customer', '100'],
  ['KUNEWCON', 12, 'Return to Customer', '330', '1000530044'],
  ['KUTRFCHG', 3, 'Pending Review by CSR Team'],
  ['CMPERDIS', 2, 'Return to Customer', '330', '1000530044', { TakesTransfers: true }],
];

/** What the app's lists show to a customer who has asked for much. */
export const seedRequests = (): ServiceRequest[] =>
  seeds.map(([serviceCode, daysAgo, status, internalStatusId, AccountNumber = '', more], i) => ({
    userId: busyCustomer,
    number: `SR-${100101 + i}`,
    processId: String(100101 + i),
    serviceCode,
    sentAt: dayjs().subtract(daysAgo, 'day').toDate(),
    status,
    data: {
      CustomerName: 'Fatma Saud Hilal Al Hinai',
      GSMNumber: '96899445566',
      Governorate: 'Muscat',
      Villayath: 'Bawshar',
      AccountNumber,
      ...more,
    },
    documents: documentsOf(serviceCode, `SR-${100101 + i}`),
    comments: internalStatusId ? '<p><b>Officer</b><br>Please see to this request.</p>' : '',
    task: internalStatusId ? { id: String(500101 + i), internalStatusId, isHidden: false } : undefined,
  }));
