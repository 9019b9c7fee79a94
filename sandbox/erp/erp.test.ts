/*
 * Runs the ERP operations against a listening sandbox over HTTP, with form fields enciphered as
 * the server expects them. One server is started for the whole file, and signIn keeps the token in
 * a shared variable that later calls send, so each test signs in before anything else. The tests
 * follow a customer from creation to a changed document, try forms that must be refused, and check
 * how a new default site affects the old one.
 */
import { endpoints, type Operation } from '@/app/tables/endpoints';

import { encipher } from '../cipher';
import { PASSWORD } from '../seed/users';
import { createSandbox } from '../server';

type Parts = Record<string, string | File>;

let sandbox: Awaited<ReturnType<typeof createSandbox>>;
let address: string;
let token = '';

/**
 * Without parts the request has no body at all. Parts are appended in the order of the object's
 * keys, which matters because the server compares that order.
 */
async function call(operation: Operation, parts?: Parts) {
  const body = parts && new FormData();
  Object.entries(parts ?? {}).forEach(([name, value]) => body?.append(name, value));
  const headers = { authorization: `Bearer ${token}` };
  return (await fetch(address + endpoints[operation][0], { method: 'POST', headers, body })).json();
}

async function signIn(loginName: string) {
  token = (await call('LOGIN', { loginName: encipher(loginName), password: encipher(PASSWORD) })).Data.Token;
}

/** The keys in their order, enciphered and URI-encoded; those without a value are empty. */
const uri = (keys: string, values: Record<string, string>) =>
  Object.fromEntries(keys.split(' ').map((key) => [key, encipher(values[key] ?? '')]));
/**
 * Base64 without the URI encoding, for operations that refuse a percent sign.
 */
const bare = (value: string) => decodeURIComponent(encipher(value));

/**
 * Status has to stand before ServiceCode, as in the form that the server knows.
 */
const effluentSites = { Status: bare('A'), ServiceCode: bare('BRELTTE') };
const idCard = new File(['card'], 'FileName_1', { type: 'image/png' });

beforeAll(async () => {
  sandbox = await createSandbox();
  address = await sandbox.listen();
});
afterAll(() => sandbox.close());

test('a customer is created once, found with their documents, and changes them', async () => {
  await signIn('99123456');
  expect((await call('GET_CUSTOMER')).Data).toEqual({ Status: '3', OwnFamilyData: { CustomerName: '' } });

  // These are the keys of the first CREATE_USER form, in its order. Those given no value below are
  // sent as enciphered empty texts.
  const keys =
    'PostalCode RequestingPerson AlternateEmail Country Area Address Company DeliveryContactNo Governorate ' +
    'MapLocation Latitude Longitude IDCardExpiryDate Wilayat VATRegistration';
  const form = { ...uri(keys, { PostalCode: '121', IDCardExpiryDate: '2030-10-11' }), IDCard: idCard };
  const { ACCOUNTNUMBER } = (await call('CREATE_USER', form)).Data;
  // Sending the same form again must not make a second customer: the account number comes back
  // empty.
  expect((await call('CREATE_USER', form)).Data).toMatchObject({ ACCOUNTNUMBER: '', STATUS: 0 });

  const { OwnFamilyData, ResultDoc, ElementId } = (await call('GET_CUSTOMER')).Data;
  expect(OwnFamilyData).toMatchObject({
    RegistrationId: ACCOUNTNUMBER,
    PostalCode: '121',
    IDCardExpiryDate: '2030-10-11',
  });
  expect(await (await fetch(ResultDoc.IDCard[0].Url)).text()).toBe('card');

  const date = { IDCardExpiryDate: '2031-01-02' };
  // The text 'null' stands for the document already on file, and the second part is a new one, so
  // two are expected afterwards.
  const upload = { IDCard1: 'null', IDCard2: idCard, ...uri('IDCardExpiryDate', date), ElementId, FamilyId: '76' };
  await call('UPLOAD_DOCUMENT_VEMO_PROFILE', { ...upload, DeleteFiles: '' });
  expect((await call('GET_CUSTOMER')).Data).toMatchObject({ OwnFamilyData: date, ResultDoc: { IDCard: [{}, {}] } });
});

// The cases break one rule each: the order of keys, the encoding, the enciphering, and whose sites
// are asked for.
test.each([
  ['in another order', { ServiceCode: effluentSites.ServiceCode, Status: effluentSites.Status }],
  ['URI-encoded', { ...effluentSites, Status: encipher('A') }],
  ['in the clear', { ...effluentSites, Status: 'A' }],
  ["for another's sites", { UserGuid: bare('somebody else') }],
])('a form %s is refused', async (_how, form) => {
  await signIn('company@example.com');
  // The correct form goes first, which shows that the session is good and that the refusal below
  // is due to the form. One site is expected because the other effluent site of this customer is
  // inactive.
  expect((await call('GET_SHIP_TO_SITE', effluentSites)).Data.CustomerDetails).toHaveLength(1);
  expect(await call('GET_SHIP_TO_SITE', form)).toMatchObject({ StatusCode: 606 });
});

test('a new default site takes the place of the old one, and one without a postal code is not saved', async () => {
  await signIn('nasser@example.com');
  const keys =
    'ServiceCode Area Willayat Postalcode Country Governorate MapLocation Latitude Longitude DefaultAddress ' +
    'BuildingName HouseNumber WayNumber';
  const site = { ServiceCode: 'BRELTVEMO', Country: 'OM', DefaultAddress: 'true' };
  // A refused site is reported by the text '500' within Data, a saved one by the number 1.
  expect((await call('CREATE_SHIP_TO_SITE', uri(keys, site))).Data).toEqual({ Status: '500' });
  expect((await call('CREATE_SHIP_TO_SITE', uri(keys, { ...site, Postalcode: '121' }))).Data).toEqual({ Status: 1 });
  // Overriding ServiceCode in the spread keeps its place after Status, so the form still matches.
  // The first site expected is the seeded farm, which was the default until now.
  const { Data } = await call('GET_SHIP_TO_SITE', { ...effluentSites, ServiceCode: bare('BRELTVEMO') });
  expect(Data.CustomerDetails).toMatchObject([
    { DefaultAddress: 'false' },
    { DefaultAddress: 'true', PostalCode: '121' },
  ]);
});
