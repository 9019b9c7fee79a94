/**
 * Gives the drop-down lists of a service by combining the shared lists with those of its own. Rows
 * carry a code and a name in two languages; disclaimers and the OTP switch travel as lists too,
 * under titles like the rest.
 */
const row = (Code: string | number, DisplayName: string, DisplayNameAr: string) => ({
  Code,
  DisplayName,
  DisplayNameAr,
});

const premiseTypes = [row(571, 'Villa', 'فيلا'), row(572, 'Flat', 'شقة'), row(573, 'Shop', 'محل')];
const customerClasses = [row(283, 'Residential', 'سكني'), row(263, 'Commercial', 'تجاري')];

const disclaimer = (DisclimerEng: string, DisclimerArb: string) => ({ Disclimer: [{ DisclimerEng, DisclimerArb }] });

/** What every service offers, and what a service has of its own. */
const shared = {
  'Premise Type': premiseTypes,
  'Customer Class': customerClasses,
  ...disclaimer(
    'I confirm that the details and documents of this request are correct.',
    'أقر بأن البيانات والمستندات الواردة في هذا الطلب صحيحة.',
  ),
};

/**
 * A code has meaning only within its list: 572 is a flat under "Premise Type" but the government
 * among the payers.
 */
const newConnection = {
  'Property Type': [row(201, 'New Connection', 'توصيلة جديدة')],
  'Connection Type': [row(204, 'Permanent', 'دائم')],
  'Service Type': [row(489, 'Prepaid', 'مسبق الدفع'), row(490, 'Postpaid', 'آجل الدفع')],
  'Premise Type': [...premiseTypes, row(574, 'Mosque', 'مسجد')],
  'Who will pay water charges': [row(572, 'Government', 'الحكومة'), row(573, 'Charity', 'جهة خيرية')],
  'OTP Validation': [{ IsOTPEnabled: 'YES' }],
};

/**
 * A list here replaces the shared one of the same title and isn't merged with it, which is why
 * `newConnection` repeats the premise types before adding the mosque. A service without an entry
 * gets just the shared lists.
 */
const own: Record<string, Record<string, unknown[]>> = {
  KUNCADD: { 'OTP Validation': [{ IsOTPEnabled: 'YES' }] },
  KUNEWCON: newConnection,
  KUMULTNC: newConnection,
  CMPERDIS: disclaimer(
    'The supply will be disconnected for good and the meter removed. All amounts due must be settled first.',
    'سيتم فصل الخدمة نهائيا وإزالة العداد. يجب سداد جميع المبالغ المستحقة أولا.',
  ),
};

/** The drop-down lists of a service, by their titles. */
export const listsOf = (serviceCode: string) => ({ ...shared, ...own[serviceCode] });
