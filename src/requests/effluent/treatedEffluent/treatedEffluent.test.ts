import { Strings, type TextKey } from '@/app/texts/Strings';
import { noContact } from '@/requests/common/fields/contact';
import { buildSubmission } from '@/requests/common/submission';
import { emptyRequest } from '@/requests/common/wizard';
import { firstFault } from '@/ui/forms/checks';

import type { Entries, TreatedRequest } from './entries';
import { firstProperty } from './property';
import { editedSiteChange, newSiteChange } from './submissions';
import { TreatedApplicatDetailsScreen } from './TreatedApplicatDetailsScreen';
import { treatedEffluent } from './wizard';

const site = { Location: 'S1', ElementId: 9, Usage: '1239', Country: 'OM' };
const profile = { PersonType: 'COR', MobileNumber: '96899222333' };
const requestWith = (more: Partial<TreatedRequest>): TreatedRequest => ({
  ...emptyRequest<Entries>(),
  profile,
  entries: { requestType: '1049' },
  ...more,
});
const taskIn = (InternalStatusID: string) => ({ task: { InternalStatusID } as TreatedRequest['task'] });

type Typed = Partial<TreatedApplicatDetailsScreen['state']>;

const wrongNumber = { contact: { ...noContact, contactNumber: '12345678' } };

test.each<[string, Partial<TreatedRequest>, Typed, TextKey | undefined]>([
  ['a new supply without an Arabic name', {}, { contactNameAr: '' }, 'err_msg_contact_name_in_arabic'],
  ['a Latin name for it', {}, { contactNameAr: 'Ali' }, 'err_msg_contact_name_in_arabic'],
  ['a profile without a number', { profile: {} }, {}, 'err_msg_enter_contact_number'],
  ['no postal code', {}, { postalCode: '' }, 'err_Postal_Code'],
  ['a short one', {}, { postalCode: '12' }, 'err_Correct_Postal_Code'],
  ['one with letters', {}, { postalCode: 'PC 132' }, undefined],
  ['a hyphen in the VAT number', {}, { customerVatNumber: 'OM-1' }, 'err_Correct_Customer_VAT_Number'],
  ['Arabic letters in it', {}, { customerVatNumber: 'عم1' }, undefined],
  ["a hyphen in the ERP's own", {}, { customerVatNumber: 'OM-1', registeredUserID: '7' }, undefined],
  [
    'a reactivation with nothing',
    { entries: { requestType: '1050', site } },
    { contactNameAr: '', postalCode: '' },
    undefined,
  ],
  ['an edit with a wrong number', taskIn('100'), wrongNumber, 'err_msg_invalid_contact_number'],
  ['the same while it is locked', taskIn('937'), wrongNumber, undefined],
  ['an edit without a postal code', taskIn('100'), { postalCode: '' }, 'err_Correct_Postal_Code'],
])('the applicant: %s', (_name, more, typed, fault) => {
  const route = { key: '', name: '', params: { request: requestWith(more) } };
  const navigation = { navigate: jest.fn(), dispatch: jest.fn(), getState: jest.fn() };
  const step = new TreatedApplicatDetailsScreen({ route, navigation });
  step.state = { ...step.state, contactNameAr: 'علي', postalCode: '121', registeredUserID: null, ...typed };
  expect(firstFault(step.checks())?.message).toBe(fault && Strings[fault]);
});

test('the server is told of a removed site plan after the documents of the last step', () => {
  const storedDocuments = { SitePlan: [{ Name: 'plan', Token: 'plan', Url: '' }] };
  const removedTokens = new Set(['plan', 'card', 'bill']);
  const form = buildSubmission(treatedEffluent, requestWith({ ...taskIn('100'), storedDocuments, removedTokens }), []);
  expect(form.parts.find(({ name }) => name === 'DeleteFiles')?.value).toBe('card,bill,plan');
});

test('a site without a position is not sent as lying where maps begin', () => {
  const values = newSiteChange.processData?.(requestWith({ entries: { site, property: firstProperty({}, site) } }));
  expect(values).toMatchObject({ Latitude: undefined, Longitude: undefined, TEAccountNo: 'S1' });
});

test('an edit keeps what was saved of its site, and nothing of it goes to another', () => {
  const saved = { TEAccountNo: 'S1', ShipToLocation: 'S1', TEUsage: '1242', WayNumber: '44', Latitude: 23.5 };
  expect(firstProperty(saved, site)).toMatchObject({ usage: '1242', wayNumber: '44' });
  const other = { Location: 'S2', ElementId: 10 };
  const property = firstProperty(saved, other);
  expect(property).toMatchObject({ usage: '', wayNumber: '' });
  const toOther = requestWith({ ...taskIn('100'), saved, entries: { site: other, property } });
  expect(editedSiteChange.processData?.(toOther)).toMatchObject({ TEAccountNo: 10, TEUsage: '', Latitude: '' });
  expect(editedSiteChange.processData?.(requestWith({ saved }))).toMatchObject({
    TEAccountNo: 'S1',
    ShipToLocation: 'S1',
  });
});
