/*
 * Serves the bilingual page on which a registered payment is paid, and takes the button pressed
 * there. openPaymentPage looks the transaction up by its tracking ID, marks it Pending and returns
 * the form. The form posts to the bank route, which finds the same transaction in the store, ends
 * it with the chosen ending and redirects to an address that tells the outcome. Both steps need a
 * transaction that was stored earlier.
 */
import type { FastifyInstance } from 'fastify';

import type { Call } from '../answers';
import { inRials } from '../billing/ledger';
import { timeIn, worldOf } from '../world';
import { typedCard } from './cards';
import { endTransaction, findTransaction, isOpen, type Ending, type Transaction } from './transactions';

const texts = {
  EN: {
    title: 'Secure payment',
    note: 'This is the sandbox: no money is taken.',
    number: 'Card number',
    expiry: 'Expiry',
    CC: 'Credit card',
    DC: 'Debit card',
    Success: 'Pay',
    Failure: 'Let the bank decline',
    Cancelled: 'Cancel',
  },
  AR: {
    title: 'دفع آمن',
    note: 'هذه بيئة تجريبية: لن يتم خصم أي مبلغ.',
    number: 'رقم البطاقة',
    expiry: 'تاريخ الانتهاء',
    CC: 'بطاقة ائتمان',
    DC: 'بطاقة خصم',
    Success: 'ادفع',
    Failure: 'رفض من البنك',
    Cancelled: 'إلغاء',
  },
};

const BANK = '/Payments/Bank';
const DECLINED = '/PG/transactiondeclined.htm';
const TIMED_OUT = '/Payments/session_timeout.html';
/**
 * The form draws a button for each of these, in this order, and the bank route accepts no other
 * value. A new ending also needs a label under its own name in both languages of the texts.
 */
const endings: Ending[] = ['Success', 'Failure', 'Cancelled'];

/**
 * Text fields are picked out by having no type attribute, so giving one a type would lose it its
 * box. The hidden and radio inputs have one and stay as they are.
 */
const STYLE = `body{max-width:420px;margin:auto;padding:20px;font:15px/1.5 sans-serif;color:#2a374e;background:#f2f5f8}
  h1{font-size:18px;margin:0} b{display:block;font-size:26px} label{display:block;margin-top:12px}
  input:not([type]),button{display:block;box-sizing:border-box;width:100%;padding:12px;font:inherit;border:1px solid #123756;border-radius:6px}
  button{margin-top:12px;background:#fff;color:#123756} button[value=Success]{margin-top:20px;background:#123756;color:#fff}`;

const page = (language: keyof typeof texts, content: string) =>
  `<!doctype html><html lang="${language.toLowerCase()}" dir="${language === 'AR' ? 'rtl' : 'ltr'}"><meta charset="utf-8">
   <meta name="viewport" content="width=device-width"><title>${texts[language].title}</title><style>${STYLE}</style>${content}`;

/**
 * With a saved card the form has no card fields at all, so the post then lacks number, expiry and
 * family. The bdi tags keep the amount and card number in reading order inside right-to-left text.
 */
function paymentForm({ trackingId, language, purpose, baisa, card }: Transaction) {
  const words = texts[language];
  const newCard = `<label>${words.number}<input name="number" dir="ltr" inputmode="numeric" value="4000 0566 5566 5556"></label>
    <label>${words.expiry}<input name="expiry" dir="ltr" value="12/30"></label>
    <label><input type="radio" name="family" value="CC" checked> ${words.CC}</label>
    <label><input type="radio" name="family" value="DC"> ${words.DC}</label>`;
  return page(
    language,
    `<h1>${words.title}</h1><small>${words.note}</small><p>${purpose[language]}<b><bdi>${inRials(baisa)} OMR</bdi></b>
     <form method="post" action="${BANK}"><input type="hidden" name="TrackingID" value="${trackingId}">
     ${card ? `<bdi>${card.brand} ${card.number}</bdi>` : newCard}
     ${endings.map((ending) => `<button name="ending" value="${ending}">${words[ending]}</button>`).join('')}</form>`,
  );
}

/**
 * A Pending payment may be opened again, which only renews its changedAt. An unknown or ended one
 * is left untouched, and the browser is sent on to the timeout address at once.
 */
export function openPaymentPage({ fields, store, now }: Call): string {
  const transaction = findTransaction(store, fields.TrackingID);
  if (!transaction || !isOpen(transaction))
    return page('EN', `<meta http-equiv="refresh" content="0;url=${TIMED_OUT}">`);
  Object.assign(transaction, { status: 'Pending', changedAt: now });
  return paymentForm(transaction);
}

/** Where the buttons of the payment page lead, and the addresses at which it ends. */
export async function bank(app: FastifyInstance) {
  app.post(BANK, (request, reply) => {
    const world = worldOf(request);
    const {
      TrackingID,
      number = '',
      expiry = '',
      family,
      ...sent
    } = Object.fromEntries(new URLSearchParams(String(request.body)));
    const transaction = findTransaction(world.store, TrackingID);
    // Searching the list turns free text into an Ending; a missing or unknown value becomes
    // undefined and leads to the timeout address before anything is changed.
    const ending = endings.find((one) => one === sent.ending);
    if (!transaction || !ending) return reply.redirect(TIMED_OUT, 303);
    // The typed card is handed over even when it is blank, because endTransaction prefers the card
    // that the transaction already has.
    endTransaction(world.store, transaction, ending, typedCard(number, expiry, family), timeIn(world));
    return reply.redirect(ending === 'Failure' ? DECLINED : `/Payments/PaymentMessage${TrackingID}`, 303);
  });
  // These pages are empty because the address itself carries the result. The id follows the word
  // directly, as in PaymentMessage7000001.
  for (const path of ['/Payments/PaymentMessage:id', DECLINED, TIMED_OUT]) {
    app.get(path, (_request, reply) => reply.type('text/html').send(page('EN', '')));
  }
}
