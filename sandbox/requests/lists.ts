export const row = (Code: string | number, DisplayName: string, DisplayNameAr: string) => ({
  Code,
  DisplayName,
  DisplayNameAr,
});

export const disclaimer = (DisclimerEng: string, DisclimerArb: string) => ({
  Disclimer: [{ DisclimerEng, DisclimerArb }],
});

/** Has a new request confirmed by a one-time password. */
export const asksOtp = { 'OTP Validation': [{ IsOTPEnabled: 'YES' }] };

/** The drop-down lists that every service has. */
export const sharedLists = {
  'Premise Type': [row(571, 'Villa', 'فيلا'), row(572, 'Flat', 'شقة'), row(573, 'Shop', 'محل')],
  'Customer Class': [row(283, 'Residential', 'سكني'), row(263, 'Commercial', 'تجاري')],
  ...disclaimer(
    'I confirm that the details and documents of this request are correct.',
    'أقر بأن البيانات والمستندات الواردة في هذا الطلب صحيحة.',
  ),
};

/** Spans of time, whose code is their number of months. */
export const monthRows = [3, 6, 9, 12].map((n) => row(n, `${n} Months`, `${n} ${n > 10 ? 'شهرا' : 'أشهر'}`));

/** How the codes of ticked rows are saved. */
export const tickedIds = (codes: string[]) => codes.filter(Boolean).map((code) => ({ Id: Number(code) }));
