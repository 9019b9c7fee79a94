/*
 * Playwright tests that spoil one operation of the sandbox server, or let it answer with nothing,
 * and check that the page reports it, asks again or goes on without it. The recurring cases are
 * rows of tables, and a loop registers a test per row while the module loads, so a row holds
 * functions that receive the page and texts later. Those loops queue their faults before opening
 * the screen, because the request made on opening has to meet them. Counts from the sandbox's
 * journal then show whether a step caused a new request or reused what was there.
 */
import type { Page } from '@playwright/test';

import type { Operation } from '@/app/tables/endpoints';
import { MODES } from '@/app/tables/modes';
import type { RouteName } from '@/app/tables/routes';

import type { Fault } from '../../sandbox/faults';
import { button, closeDialog, field, isAt, openTab, press, radio, select, selectBox, value } from '../support/page';
import { openAccount } from '../support/payment';
import { unhelpful, type Sandbox } from '../support/sandbox';
import { currentScreen, openScreen } from '../support/screens';
import { expect, test, type Texts } from '../support/test';
import { ACCOUNT, attach, chooseAccount, confirm, goOn, reopen, startService, writeRemarks } from '../support/wizard';

/**
 * The tables are filled before a test has a page or texts, so a row keeps its steps as functions
 * and the loop supplies both arguments when the test runs.
 */
type Act = (page: Page, texts: Texts) => Promise<unknown>;
type Text = keyof Texts;

/**
 * The first call fixes the name while the table is built, and the second acts inside the test. The
 * helpers below follow the same two stages.
 */
const service =
  (name: string): Act =>
  (page, texts) =>
    startService(page, texts, name);
const screen =
  (name: Parameters<typeof openScreen>[1], params = {}): Act =>
  (page) =>
    openScreen(page, name, params);
const box =
  (label: Text): Act =>
  (page, texts) =>
    selectBox(page, texts[label]).click();
const search =
  (label: Text): Act =>
  (page, texts) =>
    field(page, texts[label]).click();
const tap =
  (label: Text): Act =>
  (page, texts) =>
    press(page, texts[label]);

/**
 * Only opens the list; picking an account from it takes a further press, as in the test of the
 * failed pick.
 */
const accounts = search('select_account_number');
const LISTS = 'NC_DROPDOWN';
const ACCOUNTS = 'GET_ACCOUNTS_SMR';

/** Where something is missing, the tap that depends on it, and what that tap shows in the end. */
const places: [name: string, missing: Operation, open: Act, tap: Act, shown: string | RegExp][] = [
  ['an account step', ACCOUNTS, service('Reconnection'), accounts, ACCOUNT],
  ['Continue of a first step', LISTS, service('Change of Ownership'), tap('continue'), /Please .*account/i],
  [
    'a reading',
    ACCOUNTS,
    screen('EnterAccountNoScreen', { mode: MODES.MODE_SELECT_ACCOUNT_NO }),
    (page) => page.getByRole('textbox').last().click(),
    ACCOUNT,
  ],
  [
    'an instant bill',
    ACCOUNTS,
    screen('RequestForInstantBillsScreen'),
    (page) => page.getByRole('combobox').last().click(),
    ACCOUNT,
  ],
  ['an asset relocation', ACCOUNTS, service('Asset Relocation'), search('account_number'), ACCOUNT],
  [
    'treated effluent',
    ACCOUNTS,
    service('Treated Effluent'),
    search('select_account_number_water_or_wasteWater'),
    ACCOUNT,
  ],
  ['treated effluent', LISTS, service('Treated Effluent'), box('request_type'), /Reactivation/],
  ['a NOC', LISTS, service('NOC Request'), box('request_type'), /^Others?$/],
  ['a sewage connection', LISTS, service('Sewage Connection'), box('service_type'), /Disconnection/],
  [
    'an online request',
    'GET_GOVERNORATE_REGION_LOGGED_IN_USER',
    screen('OnlineRequestScreen'),
    (page) => page.getByRole('combobox').nth(-2).click(),
    'Muscat',
  ],
  ['feedback', 'GET_FEEDBACK_COMPLAINT_TYPES', screen('FeedbackScreen'), box('feedback_type'), 'Suggestion'],
  ['an appointment', 'GET_MASTER_DATA_APPOINTMENT', screen('NewAppointmentBooking'), box('governorate'), 'Muscat'],
  [
    'the payments',
    'GET_ACCOUNTS_BY_GROUP',
    screen('PaymentStatementScreen', { selectedAccounts: '' }),
    accounts,
    /1000451399/,
  ],
  ['the consumption', 'GET_ACCOUNTS_BY_GROUP', screen('WaterCunsumtion'), accounts, /1000451207/],
  ['the alarms', 'GET_ALARM_ACCOUNTS', screen('WaterLeakAlarmDetailsSreen'), accounts, 'H0451207'],
];

/**
 * Rows take these in turn by their index: row 0 loses its connection, row 1 gets status 605, row 2
 * gets 606, and row 3 starts again with a drop. Inserting a row therefore shifts the faults of the
 * rows after it.
 */
const spoiled: Omit<Fault, 'operation'>[] = [{ drop: true }, { statusCode: 605, data: 'Done' }, { statusCode: 606 }];

/**
 * Returns a function rather than a number, so that expect.poll can call it again and again. For a
 * single reading the result is called at once, hence the double parentheses elsewhere.
 */
const asked = (sandbox: Sandbox, operation: Operation) => async () => (await sandbox.journal(operation)).length;

/** The first attempt may keep quiet. */
async function closeAnyError(page: Page, texts: Texts) {
  // An error that may never come can't be awaited, so it gets a second to appear.
  await page.waitForTimeout(1000);
  await expect(page.getByText(texts.please_wait)).toBeHidden();
  // count() doesn't wait, so it has to come after the pause and after the loading text is gone;
  // earlier it could find no dialog although one was about to open.
  if (await button(page, texts.ok).count()) await closeDialog(page, texts);
}

test.beforeEach(async ({ page, sandbox, signIn }) => {
  await sandbox.setClock('2026-03-12T10:00');
  await signIn();
  await isAt(page, 'DashboardDrawerScreen');
  // The dashboard asks for both account lists by itself. Unless these requests are over, one of
  // them could use up a fault meant for the screen under test, or raise a count after it was read
  // as the starting value.
  for (const operation of [ACCOUNTS, 'GET_ACCOUNTS_BY_GROUP'] as const)
    await expect.poll(asked(sandbox, operation)).toBe(1);
});

// For GET_ACCOUNTS_SMR the count is 1 after the dashboard, 2 once the screen is open, 3 after the
// first tap and 4 after the second.
places.forEach(([name, operation, open, tap, shown], i) =>
  test(`${name} without ${operation}: a tap asks again and tells, the next does its work`, async ({
    page,
    texts,
    sandbox,
  }) => {
    // Two faults cover the opening and the first tap. The third request gets the sandbox's regular
    // answer, which is why the second tap can do its work.
    await sandbox.fault({ operation, ...spoiled[i % spoiled.length], times: 2 });
    const before = await asked(sandbox, operation)();
    await open(page, texts);
    await expect.poll(asked(sandbox, operation)).toBe(before + 1);
    await closeAnyError(page, texts);

    await tap(page, texts);
    await closeDialog(page, texts);
    // Read once, without polling: the dialog just closed reported the failure of this very
    // request, so it is already in the journal.
    expect(await asked(sandbox, operation)()).toBe(before + 2);

    await tap(page, texts);
    await expect(page.getByText(shown).last()).toBeVisible();
    // A field whose focus was taken away would close its list by now.
    await page.waitForTimeout(500);
    await expect(page.getByText(shown).last()).toBeVisible();
    // Still one request more than after the first tap: showing the list and keeping it open must
    // not ask again.
    expect(await asked(sandbox, operation)()).toBe(before + 3);
  }),
);

/** What opens a form, or the task that it corrects or pays, and the way to its step when that isn't the first. */
type Place = Act | [serviceCode: string, saved: object, InternalStatusID?: number, toStep?: Act];

/**
 * Opens a screen directly when the place is a function. Otherwise it makes up a task with the
 * saved data, lets the sandbox return both, and opens the task from the list as a customer would.
 */
async function openPlace(place: Place, page: Page, texts: Texts, sandbox: Sandbox) {
  if (typeof place === 'function') return place(page, texts);
  // Status 879 applies when a row names none. A row that needs toStep has to write the status out,
  // because the entries go by position.
  const [ServiceCode, ResultData, InternalStatusID = 879, toStep] = place;
  const task = {
    TaskID: '7',
    ProcessId: '7',
    ServiceCode,
    ServiceReferenceNumber: 'SR-7',
    Status: 'Open',
    InternalStatusID,
  };
  // The loop over helpful opens its place several times in one test, so the wait below is for one
  // request more than before, not for a fixed total.
  const before = await asked(sandbox, 'GET_PANNEL_DATE')();
  // The dashboard may ask for the tasks too.
  await sandbox.fault({ operation: 'GET_PENDING_TASK', data: [task], times: 9 });
  // A fault with data and no status code serves as a prepared reply, not as a failure.
  await sandbox.fault({ operation: 'GET_PANNEL_DATE', data: { ResultData, ResultDoc: {} } });
  await openScreen(page, 'MyTaskScreen');
  await press(page, /SR-7/);
  // The saved data has to be asked for by this task before toStep starts to walk through the form.
  await expect.poll(asked(sandbox, 'GET_PANNEL_DATE')).toBe(before + 1);
  await toStep?.(page, texts);
}

/** What the server has none of, and how the page goes on all the same. */
const empty: [name: string, lists: Operation, open: Place, goesOn: Act][] = [
  [
    'a wastewater complaint',
    ACCOUNTS,
    ['BRELTGC', { AccountNumber: '1000451207' }],
    (page, texts) => goOn(page, texts, texts.property_details),
  ],
  [
    'an asset relocation',
    ACCOUNTS,
    [
      'WWAR',
      {
        AccountNumber: '1000451207',
        AssetRelocationReason: 1,
        Whereistheassetlocated: 1,
        EnvironmentalCondition: 'In the way',
      },
    ],
    (page, texts) => goOn(page, texts, texts.application_details),
  ],
  [
    'treated effluent',
    ACCOUNTS,
    ['WWRTE', { AccountNumber: '1000451207', TERequestType: 1049 }],
    (page, texts) => goOn(page, texts, texts.applicant_details),
  ],
  [
    'a branch',
    'GET_DATES_APPOINTMENT',
    screen('NewAppointmentBooking'),
    async (page, texts) => {
      // The dates are requested when the screen opens, which the loop waits for, but the message
      // that there are no days is expected only after a governorate is chosen.
      await select(page, texts.governorate, 'Muscat');
      await expect(page.getByText(texts.booking_no_days)).toBeVisible();
    },
  ],
  [
    'the wetland',
    'GET_WET_LAND_APPT_DATES',
    screen('WetLandAppointmentBooking'),
    (page, texts) => expect(page.getByText(texts.booking_no_days)).toBeVisible(),
  ],
];

for (const [name, operation, open, goesOn] of empty)
  test(`${name} takes an empty ${operation} for an answer`, async ({ page, texts, sandbox }) => {
    // An empty list is a successful answer. It is repeated up to nine times, so a screen that asks
    // more than once doesn't suddenly receive the regular list.
    await sandbox.fault({ operation, data: [], times: 9 });
    await openPlace(open, page, texts, sandbox);
    await expect.poll(asked(sandbox, operation)).toBeGreaterThan(0);
    await goesOn(page, texts);
  });

/** Each begins with an account, and takes from its lists only names, the disclaimer or what is preset. */
const withoutLists: RouteName[] = [
  'ComplaintAboutDisconnectionMainScreen',
  'IllegalWaterConnectionMainDetailsScreen',
  'NewAdditionalWaterConnectionScreen',
  'PermanentWaterDisconnectionMainDetailsScreen',
  'RelocationExistingMeterMainDetailsScreen',
  'ReportVacantPremiseMainDetailsScreen',
  'RequestForReconnectionScreen',
];

for (const name of withoutLists)
  test(`${name} goes on without its lists`, async ({ page, texts, sandbox }) => {
    // The faults run one after another in the same test and share one journal, so the expected
    // number of requests is a running total.
    let calls = 0;
    for (const fault of unhelpful) {
      await sandbox.fault({ operation: LISTS, ...fault });
      await openScreen(page, name);
      await closeAnyError(page, texts);
      await chooseAccount(page, texts, ACCOUNT);
      await goOn(page, texts, texts.premise_details);
      // A fault without times is met once, one with times as often as it says. After a single one,
      // a fault with times 2 would bring the total to 1 + 2 = 3. A lower count would also mean
      // that a fault was left over for the next round.
      expect(await asked(sandbox, LISTS)()).toBe((calls += fault.times ?? 1));
    }
  });

const step =
  (title: Text): Act =>
  (page, texts) =>
    goOn(page, texts, texts[title]);
const newConnection = screen('ConnectionMainDetailsScreen', { mode: MODES.MODE_SINGLE_CONNECTION });
/**
 * Keeps the replies that are given just once. The civil ID row uses these instead of the full
 * list, so no failure there is repeated on the next request.
 */
const answers = unhelpful.filter(({ times }) => !times);

/** Of an account of the customer's own, which nobody can tell without the list of them. */
const enterAndSubmit =
  (label: Text, number: string): Act =>
  async (page, texts) => {
    await field(page, texts[label]).fill(number);
    await press(page, texts.submit);
    await isAt(page, 'AccountBillInfoScreen');
    expect((await currentScreen(page)).params.isOwnAccount).toBe(false);
  };
/** The server works out what an amount buys, without which it can't be paid. */
const calculate =
  (label: Text): Act =>
  async (page, texts) => {
    await field(page, texts[label]).fill('20');
    await press(page, texts.make_payment);
    // Any digit will do: the test needs proof that an amount was worked out, not a particular
    // result.
    await expect(value(page, texts.net_topup)).toContainText(/\d/);
  };
const toPay = { mode: MODES.MODE_ENTER_ACCOUNT_NO };

/**
 * Saved data shared by two tasks: the meter row adds a ReasonType to it, and the row for the plan
 * uses it as it is.
 */
const ofAccount = { AccountNumber: '1000451207', LegacyID: 'H0451207', CustomerClass: 283, LastOutstandingBill: 15 };

/**
 * Even when a fee is due, this task opens at its first step, so the walk passes the premise and
 * the attachments before it can pay.
 */
const payMeter: Act = async (page, texts) => {
  await goOn(page, texts, texts.premise_details);
  await goOn(page, texts, texts.attachments);
  await press(page, texts.pay_now);
  await isAt(page, 'MyNewPaymentScreen');
};

/**
 * The reply succeeds and names a group, but the group's options are null instead of a list. Its
 * label must still be shown.
 */
const emptyGroup = [{ data: [{ GroupId: '1', label: 'Farm', billDate: '', options: null }] }];

/** A day that only the calendar has: a card of the same day would be tapped before the calendar is open. */
const pickDay: Act = async (page, texts) => {
  await press(page, texts.select_date);
  // The name is a three-letter weekday and then the day: with the clock at 12 March 2026, the 25th
  // begins with "Wed 25 ".
  await radio(page, /^\w{3} 25 /).click();
  await press(page, texts.continue);
  // Either outcome passes, because what matters is that the day could be chosen, not whether it
  // has free slots.
  await expect(page.getByText(texts.book_your_slot_now).or(page.getByText(texts.slots_not_available))).toBeVisible();
};

/** What else merely helps, or has answered with nothing too, and how the page goes on. */
const helpful: [name: string, operation: Operation, replies: typeof unhelpful, open: Place, goesOn: Act][] = [
  ['a connection', 'CHECK_CUSTOMER_CREDIT_SERVICE', unhelpful, newConnection, step('building_permit_details')],
  [
    'the correction of a connection',
    'CHECK_CUSTOMER_CREDIT_SERVICE',
    unhelpful,
    ['KUNEWCON', { CustomerName: 'Salim', CustomerNameArabic: 'سالم' }],
    step('building_permit_details'),
  ],
  ['a connection', 'CHECK_CIVIL_ID', answers, newConnection, step('building_permit_details')],
  [
    'a typed number',
    ACCOUNTS,
    unhelpful,
    screen('EnterAccountNoScreen', toPay),
    enterAndSubmit('account_id_account_no', 'H0451207'),
  ],
  [
    "the graph's typed number",
    ACCOUNTS,
    unhelpful,
    screen('EnterAccountNoScreenForGraph', toPay),
    enterAndSubmit('account_id_account_no', 'H0451207'),
  ],
  ['a prepaid number', ACCOUNTS, unhelpful, screen('PrepaidServices'), enterAndSubmit('consumer_number', 'H0451399')],
  [
    'a top-up',
    'GET_TOPUP',
    unhelpful,
    async (page, texts) => {
      await openAccount(page, texts, 'H0451399');
      await openTab(page, texts.top_up);
    },
    calculate('payment_amount'),
  ],
  [
    'a top-up from the list',
    'GET_TOPUP',
    unhelpful,
    screen('MyAccountsScreen'),
    async (page, texts) => {
      await press(page, texts.top_up);
      // The amount field in the list has its own label, topup_amt, so calculate is called here
      // with that instead of payment_amount.
      await calculate('topup_amt')(page, texts);
      await press(page, texts.cancel_payment);
    },
  ],
  [
    'the fee of a sewage connection',
    LISTS,
    unhelpful,
    ['BRELTNC', { NCSServiceType: 1, ServiceFees: 75 }, 330],
    async (page, texts) => {
      await press(page, texts.pay_now);
      await isAt(page, 'MyNewPaymentScreen');
    },
  ],
  [
    'the fee of a wastewater NOC',
    LISTS,
    unhelpful,
    ['BRELTNOC', { NOCRequestType: 1, NocType: 11, ServiceFees: 20 }, 330],
    step('applicant_details'),
  ],
  [
    'the correction of a sewer disconnection',
    'GET_WATER_ACCOUNT_NUMBER',
    unhelpful,
    [
      'BRELTNC',
      { NCSServiceType: 2, NCSReasonforDisconnection: 'Demolition', AccountNumber: 'H0451207' },
      879,
      step('property_details'),
    ],
    step('calculate_expected_discharge_flow'),
  ],
  ['the fee of a meter', LISTS, unhelpful, ['CMMTRREP', { ...ofAccount, ReasonType: 1238 }, 330], payMeter],
  [
    'the payments',
    'GET_ACCOUNTS_BY_GROUP',
    emptyGroup,
    screen('PaymentStatementScreen', { selectedAccounts: '' }),
    async (page, texts) => {
      await accounts(page, texts);
      await expect(page.getByText('Farm').last()).toBeVisible();
    },
  ],
  [
    'the payment of an order',
    'GET_PRICE_OF_BAG',
    [{ drop: true }, { data: {} }],
    ['WWVEMO', { QuantityofBags: '300', PayMethod: 1301 }, 880],
    step('applicant_details'),
  ],
  ['the payment of a plan', LISTS, unhelpful, ['CMPAYPLN', ofAccount, 330], step('premise_details')],
  [
    'the calendar of the wetland',
    'GET_WET_LAND_APPT_CALENDAR_DATES',
    [...unhelpful, { data: { Table: [] } }],
    screen('WetLandAppointmentBooking'),
    pickDay,
  ],
];

for (const [name, operation, replies, open, goesOn] of helpful)
  test(`${name} goes on without ${operation}`, async ({ page, texts, sandbox }) => {
    for (const reply of replies) {
      // Read anew for each reply, since earlier rounds of this test have already added to the
      // journal.
      const before = await asked(sandbox, operation)();
      await sandbox.fault({ operation, ...reply });
      await openPlace(open, page, texts, sandbox);
      await expect.poll(asked(sandbox, operation)).toBe(before + 1);
      await closeAnyError(page, texts);
      await goesOn(page, texts);
      // One request came from opening the place. With times 2, the way on must have caused exactly
      // one more, and without times it must have caused none.
      expect(await asked(sandbox, operation)()).toBe(before + (reply.times ?? 1));
      // Taken before going home, so that the wait below sees the dashboard's own request. If the
      // next round began earlier, that request could use up its fault or upset its starting count
      // in the rows about accounts.
      const visits = await asked(sandbox, ACCOUNTS)();
      await press(page, texts.home);
      // The dashboard, too, asks for them.
      await expect.poll(asked(sandbox, ACCOUNTS)).toBe(visits + 1);
    }
  });

for (const fault of [{}, { drop: true }])
  test(`two quick taps wait for slow lists and go on once, ${fault.drop ? 'without' : 'with'} them`, async ({
    page,
    texts,
    sandbox,
  }) => {
    // Faults for the same operation are used in the order they were set: the request on opening is
    // dropped, and the next one takes 1.5 seconds, long enough for both taps to fall into the
    // wait.
    await sandbox.fault({ operation: LISTS, drop: true });
    await sandbox.fault({ operation: LISTS, delayMs: 1500, ...fault });
    await openScreen(page, 'RequestForReconnectionScreen');
    await chooseAccount(page, texts, ACCOUNT);
    await button(page, texts.continue).dblclick();
    await expect(page.getByText(texts.please_wait)).toBeVisible();
    await isAt(page, 'RequestForReconnectionPremiseDetailsScreen');
    // Had both taps gone on, the premise step would have been opened twice, and going back once
    // would not reach the first screen.
    await press(page, texts.previous);
    await isAt(page, 'RequestForReconnectionScreen');
    // One request from opening and one shared by the two taps.
    expect(await asked(sandbox, LISTS)()).toBe(2);
  });

for (const fault of unhelpful)
  test(`a field whose list only helps opens after ${JSON.stringify(fault)}`, async ({ page, texts, sandbox }) => {
    const data = { ResultData: { AccountNumber: '1000451207', NewTariff: '297' }, ResultDoc: {} };
    await sandbox.fault({ operation: LISTS, ...fault });
    // Supplies the saved request that the task below refers to; it isn't part of the failure under
    // test.
    await sandbox.fault({ operation: 'GET_PANNEL_DATE', data });
    await openScreen<RouteName>(page, 'ChangeTarrifRequestMainScreen', { task: { ProcessId: '7' } });
    await closeAnyError(page, texts);
    await selectBox(page, texts.new_tarrif).click();
    // The field opens and says that there is nothing to choose, instead of staying shut or
    // reporting an error.
    await expect(page.getByRole('dialog')).toContainText(texts.no_data_found);
    expect(await asked(sandbox, LISTS)()).toBe(fault.times ?? 1);
  });

test('after a pick that failed, a tap on the field offers the accounts again', async ({ page, texts, sandbox }) => {
  await startService(page, texts, 'Reconnection');
  // Set for a single request, so the first pick fails at the status check and the same pick
  // succeeds the second time.
  await sandbox.fault({ operation: 'CHECK_SERVICE_STATUS', drop: true });
  await chooseAccount(page, texts, ACCOUNT);
  await closeDialog(page, texts);
  await accounts(page, texts);
  await press(page, ACCOUNT);
  await expect(field(page, texts.select_account_number)).toHaveValue(ACCOUNT);
});

test('a preset reason that came late is shown before it counts', async ({ page, texts, sandbox }) => {
  await sandbox.fault({ operation: LISTS, drop: true });
  await startService(page, texts, 'Stolen or Missing Meter');
  await chooseAccount(page, texts, ACCOUNT);
  // This press fetches the lists that failed on opening, and the reason is preset only now. The
  // form stops, so that nobody sends a reason they haven't seen; the next press accepts it.
  await press(page, texts.continue);
  await expect(page.getByText(texts.err_msg_select_reason_type)).toBeVisible();
  await expect(page.getByRole('radio').first()).toBeChecked();
  await goOn(page, texts, texts.premise_details);
});

test('a correction outlasts whatever comes late', async ({ page, texts, sandbox }) => {
  // A locator looks the field up whenever it is used, so this one also works after the request has
  // been reopened.
  const reading = field(page, texts.current_meter_reading);
  const send = async (message: string) => {
    await press(page, texts.submit);
    return confirm(page, texts, message);
  };
  await startService(page, texts, 'Change Tariff');
  await chooseAccount(page, texts, ACCOUNT);
  await select(page, texts.new_tarrif, 'Non-Residential');
  await reading.fill('1533');
  await goOn(page, texts, texts.premise_details);
  await goOn(page, texts, texts.attachments);
  const slots = [
    'photo_of_meter_with_serial_no',
    'cr_number_national_id',
    'electricity_bill_change_tariff',
    'rent_contract',
  ] as const;
  for (const slot of slots) await attach(page, texts, texts[slot], `${slot}.jpg`);
  await writeRemarks(page, texts, 'A shop now');
  const requestNumber = await send(texts.request_submitted_successfully);

  // The lists fail in the first round and the saved request in the second. The corrected readings
  // differ, so the second round can't pass on what the first one sent.
  for (const [operation, corrected] of [
    [LISTS, '1700'],
    ['GET_PANNEL_DATE', '1800'],
  ] as const) {
    await sandbox.fault({ operation, statusCode: 606 });
    await reopen(page, texts, sandbox, { requestNumber });
    await closeDialog(page, texts);
    // Typed while something is still missing. The answer that arrives later must not put the old
    // reading back.
    await reading.fill(corrected);
    await goOn(page, texts, texts.premise_details);
    await goOn(page, texts, texts.attachments);
    await send(texts.request_re_submited_complete_msg);
    const { ProcessData } = Object.fromEntries(await sandbox.received('UPDATE_PANEL_DATA'));
    // The remarks were typed only in the first submission. Finding them here shows that the saved
    // data did arrive, while the reading shows that it didn't replace the correction.
    expect(JSON.parse(ProcessData)).toMatchObject({ CurrentMeterReading: corrected, Remarks: 'A shop now' });
  }
});

test('a task without its process says so, and is no new request', async ({ page, texts, sandbox }) => {
  // openPlace can't be used here: it gives the task a ProcessId and waits for the request for its
  // saved data, which must not happen in this test.
  const task = {
    TaskID: '7',
    ServiceCode: 'WWRTE',
    ServiceReferenceNumber: 'SR-7',
    Service: 'Effluent',
    Status: 'Open',
  };
  await sandbox.fault({ operation: 'GET_PENDING_TASK', data: [task] });
  await openScreen(page, 'MyTaskScreen');
  await press(page, /SR-7/);
  await expect(page.getByText(texts.err_msg_some_error_occurred)).toBeVisible();
  await expect(selectBox(page, texts.request_type)).toBeDisabled();
  await press(page, texts.continue);
  // Continue reports the error again instead of starting an empty form as a new request.
  await closeDialog(page, texts);
  await isAt(page, 'TreatedRequestDetailsScreen');
  expect(await sandbox.journal('GET_PANNEL_DATE')).toEqual([]);
});
