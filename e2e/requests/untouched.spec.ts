/*
 * Replays saved requests that a customer has been asked to correct, taps through the forms without
 * editing a field, and checks that what goes out still agrees with what was saved. Rows of saved
 * values feed sendAgain, which sets up the sandbox's answers, opens the screen in edit mode and
 * returns the ProcessData that was sent. One group of tests compares that with the row itself,
 * while the others repeat the trip with accounts, lists or lookups failing. Answers have to be
 * registered before the screen opens, and the sandbox's journal of calls keeps growing within a
 * test.
 */
import type { Page } from '@playwright/test';

import type { Operation } from '@/app/tables/endpoints';
import { MODES } from '@/app/tables/modes';
import type { RouteName } from '@/app/tables/routes';

import { names } from '../support/forms';
import { isAt } from '../support/page';
import { unhelpful, type Sandbox } from '../support/sandbox';
import { openScreen } from '../support/screens';
import { expect, test, type Texts } from '../support/test';

type Values = Record<string, unknown>;

/** What most services save, as a server may have it: some of it is a number, some empty, and some missing. */
const common: Values = {
  AccountNumber: '1000451207',
  LegacyID: 'H0451207',
  PersonId: 700100,
  ...names,
  NationalID: '12345678',
  GSMNumber: '96899123456',
  EmailID: 'individual@example.com',
  ContactPersonName: 'Ali',
  ContactEmailAddress: 'ali@example.com',
  CustomerClass: 283,
  PremiseType: 571,
  PlotNumber: '214',
  PlotArea: '',
  BuildingNumber: '12',
  Location: 'Ruwi',
  Latitude: null,
  Longitude: null,
  CurrentReading: '1,530',
  CurrentReadingDate: '01-12-2026',
  ProjectName: 'Al Noor',
  Remarks: 'As before',
};

/**
 * Fragments like this one hold fields shared by a kind of form. They are spread into a row's own
 * values, which in turn override common.
 */
const asset = { AssetRelocationReason: 861, Whereistheassetlocated: 871, PropertyTypeAR: 1, BuildingType: 11 };
const building = { BuildingArea: '400', BuildingPermitNumber: '55', PropertyType: '201' };
const counts = { TotalNumberofBuildings: '1,002', TotalNumberofFlats: '3', TotalNumberofResidents: '4' };
const discharge = { ...counts, NCSServiceType: 1, NCSPropertyType: 1 };
const meter = { CurrentMeterReading: '1,530', CurrentMeterReadingDate: '01-12-2026' };
const order = { QuantityofBags: '300', PricePerBag: 1.2, VAT: 5, PayMethod: 1301 };
const place = { Governorate: 1, Wilayath: 101 };
/**
 * The eight-digit GSMNumber replaces the eleven-digit one from common, both in the saved data and
 * in the expected result.
 */
const project = { ...place, RequestType: 481, NocType: 491, ReferenceLetter: 'L', GSMNumber: '99123456' };
const supply = {
  TERequestType: 1049,
  TEPropertyType: 1231,
  TEUsage: 1242,
  TEQuantity: '1,540',
  Specify: 'Fodder',
  PostalCode: 'PC 112',
};

/**
 * Thirteen names become pairs, so 'SitePlan' leads to a list with one file called 'SitePlan.pdf',
 * and sendAgain turns the pairs into an object. The same set accompanies each request, whatever
 * its form asks for.
 */
const documents = [
  ...['BankGuarantee', 'Electricitybill', 'Koorky', 'LetterROP', 'Mulkiya', 'MuncipalityApproval', 'NationalIDCR'],
  ...['PhotoMeternumb', 'PlotLicense', 'PlotOwnerIDCard', 'PreviousBill', 'ResidentIdDoc', 'SitePlan'],
].map((name) => [name, [{ Name: `${name}.pdf`, Token: null, Url: '' }]]);

/** It goes by its first step, with what it alone saves, the status of its task, and what goes out in another form. */
type SavedRequest = [screen: RouteName, own?: Values, status?: number, otherwise?: Values];

/**
 * The third element is 100 when left out. The fourth never reaches the saved data and counts only
 * in the comparison: a complaint saved with IssueType 'Odour' is expected out as '2###Odour', and
 * a WaterSource list holding Id 803 as '803###Well;;;'. Screen and status make up the test title,
 * so a second row for a screen needs a different status, because Playwright rejects duplicate
 * titles in a file.
 */
const requests: SavedRequest[] = [
  ['AssetRelocationReqDetails', { ...asset, EnvironmentalCondition: 'Old' }, 879],
  ['ChangeTarrifRequestMainScreen', { ...meter, CustomerType: '307', TariffType: '301' }],
  ['ComplainAboutContractorWorkmanshipScreen', { ComplaintCategory: 1102, ComplaintSubType: 1121 }],
  ['ComplaintAboutDisconnectionMainScreen', { CaseId: '77.000' }],
  [
    'ConnectionMainDetailsScreen',
    { ...building, ServiceType: 490, NearestWaterConnection: '66' },
    100,
    { ConnectionType: '204' },
  ],
  ['GenericComplaintsMainScreen', { IssueType: 'Odour', IssueSubType: '13' }, 100, { IssueType: '2###Odour' }],
  ['HighBillComplaintScreen', { Highbillservicetype: 1357, HighbillcomplianttypeforWater: 1363, BillId: '1' }],
  ['IllegalWaterConnectionMainDetailsScreen', { BuildingNumber: '' }],
  ['NewAdditionalWaterConnectionScreen', { NoOfConnection: '3', CaseId: '9' }, 100, { CaseID: '9' }],
  [
    'NewConnectionSewageMainScreen',
    { ...discharge, AccountNumber: null, WaterSource: [{ Id: 803 }] },
    100,
    { WaterSource: '803###Well;;;', WaterAccountNumberUndertaken: 'null' },
  ],
  ['NocRequestMainDetailsScreen', { ...project, Enclosures: [{ Id: 426 }] }, 100, { Enclosures: '426' }],
  ['NocWasteWaterMainScreen', { NOCRequestType: 1, NocType: 11 }, 247],
  ['NocWasteWaterMainScreen', { NOCRequestType: 1, NocType: 99, ComplaintDescription: 'For a year' }, 1159],
  ['PermanentWaterDisconnectionMainDetailsScreen'],
  ['RelocationExistingMeterMainDetailsScreen'],
  ['ReportVacantPremiseMainDetailsScreen', { TypeOfService: '309', MoveOutDate: '01-12-2026' }],
  ['RequestForChangeOwnershipMainScreen', { NewCustomerName: 'Ahmed', NewCustomerNameArabic: 'أحمد' }],
  ['RequestForMeterReplacementStoppedMeterScreen', { ReasonType: 1238, CustomerType: 307, GSMNumber: '99123456' }],
  ['RequestForReconnectionScreen'],
  ['StolenOrMissingMeterMainDetailsScreen', { ReasonType: '1301' }],
  ['TreatedRequestDetailsScreen', { ...supply, AccountNumberSearch: 80001 }],
  ['TreatedRequestDetailsScreen', { ...supply, AccountNumber: '6066', AccountNumberSearch: 80001 }, 101],
  [
    'TreatedRequestDetailsScreen',
    { ...supply, AccountNumber: '', AccountNumberSearch: 'H0099120' },
    102,
    { AccountNumberSearch: 80005 },
  ],
  ['VemoOrderFullfillmentRequestDetailsScreen', { ...order, TotalAmount: 360 }, 100, { TotalWithVAT: 360 }],
];

/** Sends a saved request back to its customer, who taps through to its end. */
async function sendAgain(page: Page, texts: Texts, sandbox: Sandbox, [screen, own, status = 100]: SavedRequest) {
  // Own values are spread last so that a row can blank a common one, as when BuildingNumber goes
  // from '12' to an empty string.
  const data = { ResultData: { ...common, ...own }, ResultDoc: Object.fromEntries(documents) };
  await sandbox.fault({ operation: 'GET_PANNEL_DATE', data });
  await sandbox.fault({ operation: 'UPDATE_PANEL_DATA', data: 'SR-1' });
  // Counted before the screen opens, because a test may call this function repeatedly and earlier
  // updates stay in the journal. With two already recorded, the poll below waits for a third.
  const { length } = await sandbox.journal('UPDATE_PANEL_DATA');
  const task = { ProcessId: 'P1', TaskID: 'T1', ServiceReferenceNumber: 'SR-1', InternalStatusID: status };
  await openScreen<RouteName>(page, screen, { task, mode: MODES.MODE_EDIT_TASK_SINGLE_CONNECTION });

  const onward = [texts.ok, texts.continue, texts.submit, texts.update, texts.confirm, texts.yes];
  // The pattern is anchored at both ends, so a longer label that merely contains one of these
  // words is not pressed. Several matches may be present at once, and a click on more than one
  // element would throw, hence the last.
  const button = page.getByRole('button', { name: new RegExp(`^(${onward.join('|')})$`) }).last();
  // Each poll presses at most one button and then reads the journal. Since isVisible answers at
  // once instead of waiting, a moment without a button simply leads to the next poll, and forms of
  // any number of steps can be walked through.
  const received = async () => {
    if (await button.isVisible()) await button.click();
    return sandbox.journal('UPDATE_PANEL_DATA');
  };
  await expect.poll(received, { timeout: 30_000 }).toHaveLength(length + 1);
  // The update is recorded as pairs of name and value, and ProcessData is the one whose value is
  // JSON text with the form's fields.
  const { ProcessData } = Object.fromEntries(await sandbox.received('UPDATE_PANEL_DATA'));
  return JSON.parse(ProcessData) as Values;
}

/** They take only names and the disclaimer from their lists. */
const withoutLists: RouteName[] = [
  'AssetRelocationReqDetails',
  'ChangeTarrifRequestMainScreen',
  'ComplaintAboutDisconnectionMainScreen',
  'HighBillComplaintScreen',
  'IllegalWaterConnectionMainDetailsScreen',
  'PermanentWaterDisconnectionMainDetailsScreen',
  'RelocationExistingMeterMainDetailsScreen',
  'RequestForChangeOwnershipMainScreen',
  'RequestForReconnectionScreen',
];

const titles = ['Building Type', 'Customer Class', 'Customer class', 'Customer Type', 'Premise Type', 'Property Type'];
/**
 * One answer covers three kinds of emptiness: an empty array, an empty object, and null under six
 * titles. 'Customer Class' and 'Customer class' are separate keys.
 */
const emptyLists: (typeof unhelpful)[number] = {
  data: { 'Tariff Type': [], Disclimer: {}, ...Object.fromEntries(titles.map((title) => [title, null])) },
};

const site = { TEAccountNo: '500205', ShipToLocation: '500205' };
/**
 * The spread order matters: 1050 and the empty PostalCode must come after supply, which brings
 * 1049 and 'PC 112'.
 */
const reactivation = { ...supply, ...site, TERequestType: 1050, PostalCode: '' };

/** They reopen whether or not the account is still the customer's. */
const ownAccountUnasked: RouteName[] = [
  'PermanentWaterDisconnectionMainDetailsScreen',
  'RelocationExistingMeterMainDetailsScreen',
];

/** What only helps in a correction. */
const helpful: [SavedRequest, Operation][] = [
  ...requests
    .filter(([screen]) => withoutLists.includes(screen))
    .map((request): [SavedRequest, Operation] => [request, 'NC_DROPDOWN']),
  [['TreatedRequestDetailsScreen', { ...supply, AccountNumberSearch: 80001 }], 'GET_WATER_ACCOUNT_NUMBER'],
  [['TreatedRequestDetailsScreen', reactivation], 'GET_SHIP_TO_SITE'],
];

// What a form holds is the same everywhere.
test.describe('sent back and not touched', { tag: '@android' }, () => {
  test.beforeEach(async ({ page, signIn }) => {
    await signIn();
    await isAt(page, 'DashboardDrawerScreen');
  });

  for (const request of requests) {
    // The default repeats the one in sendAgain because the title needs the status too. If they
    // differed, the title would name a status that was not used.
    const [screen, own, status = 100, otherwise] = request;
    test(`${screen} at ${status}`, async ({ page, texts, sandbox }) => {
      const sent = await sendAgain(page, texts, sandbox, request);
      const expected: Values = { ...common, ...own, ...otherwise };
      // Only names present on both sides are compared, so fields the form adds and saved fields it
      // does not send are left out. A PlotArea saved as an empty string must still be one if it is
      // sent, not null.
      const known = Object.keys(sent).filter((name) => name in expected);
      const ofKnown = (values: Values) => Object.fromEntries(known.map((name) => [name, values[name]]));
      expect(ofKnown(sent)).toEqual(ofKnown(expected));
    });
  }

  for (const screen of ownAccountUnasked)
    test(`${screen} without the accounts, and read late`, async ({ page, texts, sandbox }) => {
      await sandbox.fault({ operation: 'GET_ACCOUNTS_SMR', drop: true, times: 9 });
      // Registered ahead of the saved data, which sendAgain adds for the same operation.
      await sandbox.fault({ operation: 'GET_PANNEL_DATE', statusCode: 606 });
      const { AccountNumber } = common;
      expect(await sendAgain(page, texts, sandbox, [screen])).toMatchObject({ AccountNumber });
    });

  for (const [request, operation] of helpful)
    test(`${request[0]} without ${operation}`, async ({ page, texts, sandbox }) => {
      // The undisturbed run supplies the result that the later ones must equal, and accounts for
      // the single call with which the count begins.
      const sent = await sendAgain(page, texts, sandbox, request);
      let calls = 1;
      for (const fault of [...unhelpful, ...(operation === 'NC_DROPDOWN' ? [emptyLists] : [])]) {
        await sandbox.fault({ operation, ...fault });
        expect(await sendAgain(page, texts, sandbox, request)).toEqual(sent);
        // The journal is not emptied between rounds, so the expected count rises by the fault's
        // times, or by one if it has none: a first fault with times 3 would take it from 1 to 4. A
        // screen that skipped the operation or asked too often would fail here.
        expect(await sandbox.journal(operation)).toHaveLength((calls += fault.times ?? 1));
      }
    });
});
