/*
 * Makes the manuals of prepaid meters as PDFs and serves them, and lists where they can be
 * downloaded. The list and the routes build their paths with the same function, so a link in the
 * list leads to a route that exists once the manuals are registered.
 */
import type { FastifyInstance } from 'fastify';

import type { CommonElementRow, Manual } from '@/app/replies/payments';

import { simplePdf } from './pdf';

export const MANUALS_FAMILY = '12';

const titles: Record<Manual, string> = {
  SimpleStepsPrepaidActivation: 'Activating a prepaid meter',
  TopUpMobile: 'Topping up a prepaid meter',
  TopUpPayBills: 'Reading the credit of a prepaid meter',
};

/**
 * The key goes into the path and the title, the value into the list.
 */
const editions = { Arabic: 'Application Configuration AR', English: 'Application Configuration' };

const pathOf = (manual: string, language: string) => `/manuals/${language}/${manual}.pdf`;

export const manualsAt = (address: string): CommonElementRow[] =>
  Object.entries(editions).map(([language, NmShippingAddress]) => ({
    ResultData: { NmShippingAddress },
    ResultDoc: Object.fromEntries(
      Object.keys(titles).map((manual) => [
        manual,
        [{ DownloadAbsoluteURLExternal: address + pathOf(manual, language) }],
      ]),
    ),
  }));

/** The manuals of prepaid meters, in both languages. */
export async function manuals(app: FastifyInstance) {
  for (const language of Object.keys(editions)) {
    for (const [manual, title] of Object.entries(titles)) {
      // Made once at registration and sent again for each request.
      const file = simplePdf(`${title} (${language})`);
      app.get(pathOf(manual, language), (_request, reply) => reply.type('application/pdf').send(file));
    }
  }
}
