import { settings } from '@/app/settings';
import arabic from '@/app/tables/texts.ar.json';
import english from '@/app/tables/texts.en.json';

import { fillIn, setLanguage, Strings, type TextKey } from './Strings';

const keys = Object.keys(english) as TextKey[];
const languages = ['en', 'ar'] as const;

afterEach(() => setLanguage('en'));

test('the tables hold no stray key and no empty text', () => {
  expect(Object.keys(arabic).filter((key) => !(key in english))).toEqual([]);
  expect([...Object.entries(english), ...Object.entries(arabic)].filter(([, text]) => !text.trim())).toEqual([]);
});

test('a change of language shows at the next read, both ways', async () => {
  expect(Strings.ok).toBe('OK');
  await setLanguage('ar');
  expect(Strings.ok).toBe('موافق');
  await setLanguage('en');
  expect(Strings.ok).toBe('OK');
});

test('texts without a translation stay English in Arabic', async () => {
  await setLanguage('ar');
  const untranslated = keys.filter((key) => arabic[key] === english[key] && / |\./.test(english[key]));
  expect(Object.fromEntries(untranslated.map((key) => [key, Strings[key]]))).toEqual({
    err_msg_invalid_email_address: 'Please Enter Valid Email Address',
    err_msg_invalid_mobile_number: 'Mobile Number should start with 7 or 9 followed by 7 digits',
    err_msg_reset_pass: 'Some internal error occurred, please try again',
    err_msg_select_contractor: 'Please Select Contractor',
    link: settings.portalLink,
    to_be_raised_gradually: '0.660',
    topup_loan_balance: 'Loan Balance As On',
    upload_document_right: 'Please First Update your document',
    water_consumption: 'Water Consumption Comparison',
  });
});

test('limits, dates and percentages are the same numbers in both languages', () => {
  const numbers = (text: string) => (text.match(/(?<![\dMmم])\d+(?!\d|st|nd|rd)/gu) ?? []).sort().join(' ');
  const differing = keys.filter((key) => key in arabic && numbers(arabic[key]) !== numbers(english[key]));
  // Arabic says one and two in words.
  expect(differing).toEqual([
    'SMR_message3',
    'err_msg_select_bill',
    'residential_non_citizens_tariff',
    'you_can_upload_up_to_1_attachments_only',
  ]);
});

test('values fill the gaps of a text as they are', () => {
  expect(fillIn('{input} of {count}', { input: '$& {count}', count: 0 })).toBe('$& {count} of 0');
});

test('texts that are joined with a value keep the blank between them', async () => {
  const joined: TextKey[] = [
    'please_type_verification_code',
    'minMaxLimit1',
    'minMaxLimit2',
    'confirm_selected_locaiton',
  ];
  for (const language of languages) {
    await setLanguage(language);
    expect(joined.filter((key) => !Strings[key].endsWith(' '))).toEqual([]);
  }
});

// A person tells these apart by their text alone.
const distinct: Record<string, TextKey[]> = {
  answers: ['yes', 'no'],
  'dialog buttons': ['ok', 'cancel', 'submit', 'continue', 'previous', 'confirm', 'later', 'update_now'],
  languages: ['lang_en', 'lang_ar'],
  'customer in the property': ['owner', 'tenant', 'others'],
  'registration types': ['individual', 'corporate'],
  'customer of a service': ['new_customer', 'existing_customer'],
  'landmark fields': ['LandMark', 'landmark'],
  'coordinate fields': ['x_cordinate', 'y_cordinate', 'krooky_xcordinate', 'krooky_ycordinate'],
  'names in the identity register': [
    'first_name_ar',
    'sec_name_ar',
    'th_name_ar',
    'family_name_ar',
    'first_name_en',
    'sec_name_en',
    'th_name_en',
    'family_name_en',
    'full_ar_name',
    'full_english_name',
  ],
  'bottom tabs': ['home', 'dashboard', 'my_request', 'settings'],
  'drawer rows': [
    'change_language',
    'my_accounts',
    'my_request',
    'vemo_user_profile',
    'my_task',
    'appointments',
    'prepaid_services',
    'report_a_water_leak',
    'alarm',
    'saved_Card',
    'topup_paybills',
    'self_meter_read',
    'announcements',
    'disclaimer',
    'faq',
    'transaction_history',
    'about_us',
    'privacy_policy',
    'terms_conditions',
  ],
  'home tiles': ['meter_replacement', 'instant_bill_request', 'payment_plan_request', 'change_tariff', 'more'],
  'quick actions': [
    'prepaid_services',
    'report_a_water_leak',
    'topup_paybills',
    'my_accounts',
    'self_meter_read',
    'appointment_booking',
    'al_tormel_wet_land',
  ],
  'prepaid guides': ['request_prepaid_service', 'recharge_meter', 'my_balance_running_fast'],
  'disclaimer sections': [
    'tariff',
    'payment',
    'meters',
    'before_contacting_tarv',
    'complaints',
    'govt_subsidy',
    'disclaimer',
  ],
  'payment channels': ['online', 'bank_transfer', 'mof'],
  'payment outcomes': ['payment_success_exclamation', 'payment_failed_exclamation', 'payment_cancelled_exclamation'],
  'request counts': ['completed', 'pending', 'cancelled'],
  'reading types': ['regular', 'estimate', 'selfMeterUpload'],
  'consumption levels': ['consumption_text', 'average_text', 'good_text'],
  'survey answers': ['very_good', 'good', 'average', 'satisfactory', 'unsatisfactory'],
  'ageing of a bill': [
    'zero_to_thirty_days',
    'thirty_one_to_sixty_days',
    'sixty_one_to_ninety_days',
    'over_ninety_days',
  ],
  'connection documents': [
    'resident_id',
    'mulkiya',
    'municipality_approval',
    'other_document',
    'commercial_registration_certificate',
    'chamber_certificate',
    'authorized_signatory_sheet',
    'company_letter_of_power_of_attorny',
    'letter_from_ministory_of_religion_affairs_and_endowments',
    'electricity_bill',
    'building_completion',
    'construction_permit',
    'site_plan',
    'upload_krookiDoc',
  ],
  'additional connection documents': [
    'municipality_approval',
    'koorki',
    'mulkiya',
    'cr_number_civil_id',
    'previous_bill',
  ],
  'billing complaint documents': [
    'photo_of_the_meter_with_serial_number_and_reading',
    'leakage_report_hb',
    'site_plan_krooky_hb',
    'plot_owner_id_card_hb',
    'plot_licenses_hb',
    'list_Water_Account_hb',
  ],
  'leak repair documents': ['attach_fill_bill', 'meter_reading_photo', 'attach_fix_report', 'attach_leak_report'],
  'tariff documents': [
    'photo_of_meter_with_serial_no',
    'cr_number_national_id',
    'electricity_bill_change_tariff',
    'rent_contract',
  ],
  'meter replacement documents': [
    'photo_of_the_meter_with_serial_number_and_reading',
    'cr_number_national_id',
    'latest_paid_bill',
  ],
  'disconnection documents': [
    'photo_of_meter_with_serial_no',
    'koorki',
    'mulkiya',
    'previous_water_bill',
    'cr_number_national_id',
  ],
  'stolen meter documents': ['photo_of_meter_with_serial_no', 'letter_from_rop', 'cr_number_national_id'],
  'ownership documents': [
    'photo_of_meter_with_serial_no',
    'cr_number_national_id_of_new_customer',
    'sell_contract_land_ownership',
    'muscat_municipality_building_permit',
  ],
  'sewer documents': [
    'plot_owner_id_card',
    'plot_licenses',
    'copy_of_water_bill',
    'internal_sewer_layout',
    'building_completion',
    'fill_up_engineers_report',
    'other_document',
    'site_plan_krooky',
    'site_plan',
  ],
  'asset relocation documents': ['plot_owner_id_card', 'plot_licenses', 'site_plan_krooky', 'general_documents'],
  'treated effluent documents': ['plot_owner_id_card', 'plot_licenses', 'water_bill', 'additional_document'],
  'Vemo documents': [
    'identity_card_number',
    'commercial_registration_doc',
    'municipality_permit',
    'certificate_from_chamber_of_commerce',
  ],
};

test.each(languages)('choices on one screen have different texts: %s', async (language) => {
  await setLanguage(language);
  const alike = Object.entries(distinct).filter(
    ([, group]) => new Set(group.map((key) => Strings[key].trim().toLowerCase())).size < group.length,
  );
  expect(alike).toEqual([]);
});
