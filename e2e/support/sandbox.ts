import { expect, type APIRequestContext, type Page, type Route } from '@playwright/test';

import type { TaskItem } from '@/app/replies/tracking';
import { endpoints, type Operation } from '@/app/tables/endpoints';

import type { Fault } from '../../sandbox/faults';
import type { Entry } from '../../sandbox/journal';
import type { Ending } from '../../sandbox/payments/transactions';
import type { SendBack } from '../../sandbox/requests/officer';
import type { Message } from '../../sandbox/world';

/** What may come in place of a reply that only helps. A failure is asked after once more, an answer is not. */
export const unhelpful: Omit<Fault, 'operation'>[] = [
  { drop: true, times: 2 },
  { statusCode: 606, times: 2 },
  { data: null },
  { data: {} },
  { data: [] },
];

/** The controls of this test's own sandbox. */
export class Sandbox {
  /** Whether it was given a fault, so that calls may fail. */
  isSpoiled = false;

  constructor(
    private request: APIRequestContext,
    private page: Page,
  ) {}

  private async post(control: string, data: object = {}) {
    const reply = await this.request.post(`/sandbox/${control}`, { data });
    await expect(reply).toBeOK();
    return reply.json();
  }

  reset = () => this.post('reset');

  /** What the server received, in order; of one operation when it is named. */
  async journal(operation?: Operation): Promise<Entry[]> {
    const entries: Entry[] = await (await this.request.get('/sandbox/journal')).json();
    return operation ? entries.filter((entry) => entry.operation.includes(operation)) : entries;
  }

  /** The parts of the latest request of an operation: name and plain value, or a file's name. */
  async received(operation: Operation): Promise<[string, string][]> {
    const entry = (await this.journal(operation)).at(-1);
    return (entry?.parts ?? []).map((part) => [
      part.name,
      'value' in part ? (part.plain ?? part.value) : part.fileName,
    ]);
  }

  /** The SMS and e-mails that it "sent". */
  messages = async (): Promise<Message[]> => (await this.request.get('/sandbox/messages')).json();

  /** What the next replies of an operation meet. */
  fault(fault: Fault) {
    this.isSpoiled = true;
    return this.post('faults', fault);
  }

  /** Keeps the next reply of an operation on its way until the function that this hands back is called. */
  async holdReply(operation: Operation) {
    let keep!: (reply: () => Promise<void>) => void;
    const held = new Promise<() => Promise<void>>((resolve) => (keep = resolve));
    const hold = async (route: Route) => {
      const response = await route.fetch();
      keep(() => route.fulfill({ response }));
    };
    await this.page.route(`**${endpoints[operation][0]}`, hold, { times: 1 });
    return async () => (await held)();
  }

  /** Makes a task of a request that was sent. */
  sendBack = (what: SendBack): Promise<TaskItem> => this.post('send-back', what);

  /** Pays the fee that a request waits for, as at the counter. */
  payFee = (requestNumber: string) => this.post('pay-fee', { requestNumber });

  /** The bank ends a payment whose page the app no longer shows. */
  endAtBank = (TrackingID: string, ending: Ending) =>
    this.request.post('/Payments/Bank', { form: { TrackingID, ending } });

  /** Sets the server's clock alone, by so many seconds from now. */
  shiftClock = (seconds: number) => this.post('clock', { now: Date.now() + seconds * 1000 });

  /** The time on the server and in the app. The app's clock goes on from there. */
  async setClock(now: string) {
    await this.post('clock', { now });
    await this.page.clock.install({ time: new Date(now) });
  }
}
