type StoredFile = { Name: string; Token: string; type: string; content: Buffer };

export type ServiceRequest = {
  userId: number;
  number: string;
  processId: string;
  serviceCode: string;
  sentAt: Date;
  status: 'Pending Review by CSR Team' | 'Return to Customer' | 'Review Completed' | 'Payment Completed';
  /** The values under the names that the server saves them with. */
  data: Record<string, unknown>;
  documents: Record<string, StoredFile[]>;
  comments: string;
  /** While the customer has to do something. */
  task?: { id: string; internalStatusId: string; isHidden: boolean };
};

export const seedRequests = (): ServiceRequest[] => [];
