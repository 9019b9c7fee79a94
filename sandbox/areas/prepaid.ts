/*
 * Answers what a prepaid account holds, what it owes and what a top-up would bring. Each account
 * handler finds the account by its number, then reads its credit or splits an amount into charges,
 * VAT and the net sum. They only calculate and answer; no top-up is made here.
 */
import { answers, forGuestsToo, ok } from '../answers';
import { inBaisa, inRials } from '../billing/ledger';
import { MANUALS_FAMILY, manualsAt } from '../manuals';
import { accountNumbered } from './bills';
import { creditOf, inCubicMetres, LARGEST_TOP_UP, SMALLEST_TOP_UP, splitTopUp } from '../payments/credit';
import { VAT_PERCENT } from '../vat';

/**
 * inRials is made for display, while these answers need plain numbers.
 */
const rials = (baisa: number) => Number(inRials(baisa));

export const prepaid = answers({
  GET_PDF_DOWNLOAD_FAQ: ({ fields, address }) => ok(fields.FamilyId === MANUALS_FAMILY ? manualsAt(address) : []),

  GET_TOPUP: forGuestsToo((call) => {
    const { baisa } = creditOf(call.store, accountNumbered(call, call.plain.AccountId));
    return ok({ ExistingCredit: inCubicMetres(baisa), ExistingCurrency: rials(baisa) });
  }),

  GET_INSTALMENT_OUTSTANDING_AMT: forGuestsToo((call) => {
    const account = accountNumbered(call, call.plain.accountNum);
    const { instalment } = creditOf(call.store, account);
    // No amount has been entered at this point, so a top-up of 0 is split and only its charges are
    // used.
    const { charges } = splitTopUp(call.store, account, 0);
    return ok({
      installmentActiveFlag: instalment > 0,
      installmentOutstanding: rials(instalment),
      wasteWaterDeductionAmount: rials(charges),
      totalOutstandingAmt: rials(charges),
      isSuccess: true,
    });
  }),

  CALCULATE_TOPUP: forGuestsToo((call) => {
    const account = accountNumbered(call, call.plain.AccountId);
    const { charges, vat, net } = splitTopUp(call.store, account, inBaisa(call.plain.payAmt));
    return ok({
      VatPercentage: VAT_PERCENT,
      VatAmount: rials(vat),
      OutSatndingAmt: rials(charges),
      NetTopUpCurrency: rials(net),
      NetTopUpCredit: inCubicMetres(net),
      MinimumToken: rials(SMALLEST_TOP_UP),
      MaximumToken: rials(LARGEST_TOP_UP),
    });
  }),
});
