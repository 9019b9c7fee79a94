/*
 * Tests the rules of the laboratory request without drawing a screen: applicant checks, first
 * choices, totals, sent samples, the answer to a quotation and custody records. Small builders
 * make a valid base, and each table row changes the part it is about. Most checks go through
 * firstFault, so the order of the checks is tested along with their conditions.
 */
import { placeAt } from '@/app/device/mapLocation';
import { roundTo2, roundTothirdDecimalWithoutRoundOff } from '@/app/helpers/CommonUtils';
import { Strings, type TextKey } from '@/app/texts/Strings';
import { noContact } from '@/requests/common/fields/contact';
import { noPlace } from '@/requests/common/fields/place';
import { buildSubmission } from '@/requests/common/submission';
import { emptyRequest } from '@/requests/common/wizard';
import { firstFault } from '@/ui/forms/checks';

import { applicantChecks, noApplicant } from './applicant';
import { firstChoices } from './choices';
import { chainOfCustodyEntry, custodyRecord, recordChecks } from './custody';
import type { Answer, Entries, LabRequestData } from './entries';
import { newSample, sentSamples, totalsOf, type LabSample } from './samples';
import { laboratory } from './wizard';

const task = { InternalStatusID: '1066' } as LabRequestData['task'];
const person = { PersonType: 'IND' };
/**
 * The overrides are spread last and replace whole members: passing a profile drops the company
 * profile set here.
 */
const requestWith = (more: Partial<LabRequestData>): LabRequestData => ({
  ...emptyRequest<Entries>(),
  profile: { PersonType: 'COR' },
  ...more,
});

const point = { latitude: 23.5, longitude: 58.4 };
const contact = (more: object) => ({ contact: { ...noContact, ...more } });

// The last column is the key of the message expected from the first failing check; undefined means
// that no check may fail.
test.each<[string, Partial<LabRequestData>, Partial<typeof noApplicant>, TextKey | undefined]>([
  ['no contact', {}, {}, undefined],
  ['an Arabic name', {}, contact({ contactName: 'علي' }), 'err_msg_valid_contact_name'],
  ['a number that begins with 8', { task }, contact({ contactNumber: '81234567' }), 'err_msg_invalid_mobile_number'],
  ['half an e-mail address', {}, contact({ contactEmail: 'ali@' }), 'err_msg_invalid_email_address'],
  ['no postal code', {}, { postalCode: '' }, 'err_Postal_Code'],
  ['a short postal code', {}, { postalCode: '12' }, 'err_Correct_Postal_Code'],
  ['a postal code with letters', {}, { postalCode: '132 Muscat' }, undefined],
  ['a hyphen in the VAT number', {}, { customerVatNumber: 'OM-1' }, 'err_Correct_Customer_VAT_Number'],
  ['the same while it is locked', {}, { customerVatNumber: 'OM-1', registeredUserID: '7' }, undefined],
  ['the same while it is hidden', { profile: person }, { customerVatNumber: 'OM-1' }, undefined],
  ['no place', {}, { place: noPlace }, 'err_msg_enter_mandatory'],
  [
    'a place abroad',
    {},
    { place: placeAt(point, 'Dubai', 'AE') },
    'err_msg_please_select_a_region_inside_oman_vehichle',
  ],
  ['a task whose address was not found', { task }, { place: noPlace, postalCode: '' }, undefined],
])('the applicant with %s', (_, request, typed, message) => {
  // The base is complete, with '121' and a place in Oman, and the row's values are spread over it,
  // so a fault comes from the row. The VAT number stays empty in the base, which therefore has to
  // count as valid for a company.
  const applicant = { ...noApplicant, postalCode: '121', place: placeAt(point, 'Muscat', 'OM'), ...typed };
  expect(firstFault(applicantChecks(requestWith(request), applicant))?.message).toBe(message && Strings[message]);
});

const codes = (...all: number[]) => all.map((Code) => ({ Code, DisplayNameEN: '', DisplayNameAR: '' }));
/**
 * The usual codes 1046 and 1032 stand second on purpose of the test: code that just took the first
 * row would fail.
 */
const lists = { SampleCollectedBy: codes(1045, 1046), PaymentMethod: codes(1033, 1032) };

test.each<[string, Partial<LabRequestData>, unknown[]]>([
  ['a company', {}, [1046, undefined]],
  ['a person', { profile: person }, [1046, 1032]],
  ['a person without the lists', { profile: person, lists: {} }, [undefined, undefined]],
  ['a task', { task, saved: { SampleCollectedBy: '1045', PayMethod: '1033' } }, [1045, 1033]],
  ['a task with codes of old', { task, saved: { SampleCollectedBy: 7, PayMethod: 8 } }, [7, 8]],
])('the collector and the payment method of %s', (_, request, chosen) => {
  // Object.values follows the order in which firstChoices writes its keys, so the collector must
  // stay before the payment method. The saved '1045' is text but 1045 is expected, since the code
  // is taken from the row found. 7 and 8 are in no list and stay as saved.
  expect(Object.values(firstChoices(requestWith({ lists, ...request })))).toEqual(chosen);
});

const names = { CentralLabTestEN: 'pH', CentralLabTestAR: 'pH', TestType: 'PH' };
/**
 * Each pair is a price and a discounted price. The index serves as ID, so the first test of a
 * sample has ID 0, a value that a truthiness check would miss.
 */
const sample = (NoOfSamples: string, ...prices: [number, (number | null)?][]): LabSample => ({
  ...newSample([]),
  NoOfSamples,
  LabtestDatas: prices.map(([Price, DiscountedPrice], ID) => ({ ID, ...names, Price, DiscountedPrice })),
});

// Total, discounted, VAT, with VAT, discount, percentage.
test.each<[string, boolean, LabSample[], string]>([
  ['a new request', false, [sample('2', [12.5], [7.25]), sample('1', [30])], '69.500 69.500 3.475 72.975 0.000 0'],
  ['no number yet', false, [sample('', [12.5])], '0.000 0.000 0.000 0.000 0.000 0'],
  [
    'a quotation',
    true,
    [sample('2', [20, 15], [10, 10]), sample('1', [8.4, 7.9])],
    '68.400 57.900 2.895 60.795 10.500 15.35',
  ],
  ['one test became dearer', true, [sample('1', [10, 5], [10, 15])], '20.000 20.000 1.000 21.000 5.000 50'],
  ['all became dearer', true, [sample('1', [10, 20])], '10.000 20.000 1.000 21.000 0.000 0'],
  ['no discounted price', true, [sample('1', [10, null])], '10.000 0.000 0.000 0.000 10.000 100'],
])('the totals of %s', (_, isQuoted, samples, shown) => {
  // In the quotation, 2 × (20 + 10) + 8.4 = 68.4 and 2 × (15 + 10) + 7.9 = 57.9; 5 percent VAT
  // adds 2.895, and 10.5 of 68.4 is 15.35 percent. A test that became dearer does not offset a
  // discount: with 10 to 5 and 10 to 15, the expected discount is 5, or 50 percent of the cheaper
  // test's 10.
  const { totalDiscountedPer, ...amounts } = totalsOf(samples, 5, isQuoted);
  // The percentage is taken out because it has two decimals instead of three. The amounts are
  // joined in the key order of totalsOf, so reordering its result breaks these rows.
  const texts = [...Object.values(amounts).map(roundTothirdDecimalWithoutRoundOff), roundTo2(totalDiscountedPer)];
  expect(texts.join(' ')).toBe(shown);
});

test('the samples go out without what only the screen needs, which the screen keeps', () => {
  const samples = [sample('0', [4])];
  // Comparing the JSON text also fixes the order of the keys. The undefined DiscountedPrice
  // vanishes in stringify, while ID, ordinal and isOpen have to be left out by sentSamples.
  expect(JSON.stringify(sentSamples(samples))).toBe(
    JSON.stringify([{ SampleType: '', SampleTypeDesc: '', LabtestDatas: [{ ...names, Price: 4 }], NoOfSamples: '0' }]),
  );
  // Shows that sentSamples works on copies: the screen still needs the ID as a row key.
  expect(samples[0].LabtestDatas[0].ID).toBe(0);
});

test('no two samples have one number after a removal', () => {
  // Two samples exist and 3 is taken, so counting them and adding one would repeat a number. The
  // highest ordinal plus one gives 4.
  expect(newSample([sample(''), { ...sample(''), ordinal: 3 }]).ordinal).toBe(4);
});

const picked = { imageUri: 'file:///a.jpg', type: 'image/jpeg', fileName: 'a.jpg' };
/**
 * The Token makes this file a stored one. In the approval it yields no upload, and the two picked
 * files are numbered 1 and 2 although it comes before them.
 */
const stored = { ...picked, Token: 'C' };

test.each<[string, Answer, string[], object]>([
  [
    'an approval',
    { isApproval: true, files: [stored, picked, picked], deletedTokens: ['A', 'B'] },
    ['POOrder1 FileName_1', 'POOrder2 FileName_1', 'DeleteFiles A, B'],
    { CSRReviewStatus: 1239 },
  ],
  ['a rejection', { isApproval: false, comment: 'No' }, [], { Comments3: 'No', CSRReviewStatus: 1306 }],
  ['a rejection of one letter', { isApproval: false, comment: 'N' }, [], { CSRReviewStatus: 1306 }],
])('%s', (_, answer, first, body) => {
  const { parts } = buildSubmission(laboratory, requestWith({ task, entries: { answer } }), []);
  const lines = parts.map((part) => `${part.name} ${part.as === 'file' ? part.value.name : part.value}`);
  // Compares the leading parts alone: the files and deletions of the row, then ProcessType and
  // ProcessData. What follows may change freely. A comment of one letter sets the review status
  // but yields no Comments3.
  expect(lines.slice(0, first.length + 2)).toEqual([
    ...first,
    'ProcessType Edit',
    `ProcessData ${JSON.stringify({ XCoordinate: '', YCoordinate: '', ...body })}`,
  ]);
});

const record = { SampleTypeID: 4, SampleNum: 1, SampleType: '', SampleTypeDesc: '' };
/**
 * A complete record; the rows below each spoil one field of it.
 */
const taken = { ...record, SamplingMethodEN: 'Grab', SampleTime: '2026-03-04T17:05:09', NumberOfContainer: '2 jars' };

// The text 'null' and a blank count as missing, just as null does. The record passes through
// custodyRecord first, so an unreadable time has to end up as no SampleTime.
test.each([{ SamplingMethodEN: 'null' }, { SamplingMethodEN: null }, { SampleTime: 'null' }, { SampleTime: ' ' }])(
  'a custody record with %j is incomplete',
  (gap) => expect(firstFault(recordChecks(custodyRecord({ ...taken, ...gap })))).toBeDefined(),
);

test("an untouched custody record goes back with the server's time", () => {
  expect(firstFault(recordChecks(custodyRecord(taken)))).toBeUndefined();
  // The saved text is reused instead of a formatted Date, so the result does not depend on the
  // time zone of the machine.
  expect(chainOfCustodyEntry(custodyRecord(taken)).SampleTime).toBe('2026-03-04 17:05:09');
});
