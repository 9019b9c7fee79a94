/*
 * Checks what the forms do when looking up an address fails, gives no country, or has no
 * co-ordinates to work with. The browser's geocoder calls are intercepted by a route, which must
 * be in place before the screen that makes them is opened. Two kinds of failure are crossed with
 * two plan steps, and the remaining tests cover a retry, a site being saved and a leak report.
 */
import type { Page } from '@playwright/test';

import { simplePdf } from '../../sandbox/pdf';
import { checkbox, field, isAt, press, select, value } from '../support/page';
import { AL_KHUWAIR, deviceAt, placed } from '../support/places';
import { openScreen } from '../support/screens';
import { COMPANY, expect, FAILED_CALL, test, type Texts } from '../support/test';
import { attach, goOn, startService } from '../support/wizard';

const GEOCODER = '**/geocode/**';

const failures = {
  'is down': (page: Page) => page.route(GEOCODER, (route) => route.abort()),
  'knows no country': (page: Page) => {
    // The status is OK and there is an address, but without components no country can be read from
    // it.
    const results = [{ formatted_address: 'Way 1', address_components: [] }];
    return page.route(GEOCODER, (route) => route.fulfill({ json: { status: 'OK', results } }));
  },
};

/**
 * Makes a PDF on the spot, with the plot number in its text if one is given. It returns once a
 * digit shows as the plot number, so callers can press Continue straight away.
 */
async function readPlan(page: Page, texts: Texts, number = '') {
  await attach(page, texts, texts.upload_krookiDoc, 'plan.pdf', simplePdf(`Krooki ${number}`));
  await press(page, texts.read_site_plan);
  await expect(value(page, texts.plot_number)).toContainText(/\d/);
}

async function toSewagePlan(page: Page, texts: Texts) {
  await startService(page, texts, 'Sewage Connection');
  await select(page, texts.service_type, 'New Connection');
  await field(page, texts.customer_name_arabic).fill('الوادي');
  await goOn(page, texts, texts.property_details);
  await select(page, texts.property_type, 'Residential');
  await checkbox(page, texts.i_agree).click();
}

/** Each passes a step whose map is locked. */
const lockedMaps: Record<string, (page: Page, texts: Texts) => Promise<void>> = {
  'the plan of a sewage connection': async (page, texts) => {
    await toSewagePlan(page, texts);
    await readPlan(page, texts);
    await press(page, texts.continue);
    await press(page, texts.confirm);
    await isAt(page, 'NewConnectionSewageCalculateDischargeFlow');
  },
  'the plan of a new supply': async (page, texts) => {
    await startService(page, texts, 'Treated Effluent');
    await select(page, texts.request_type, /New Supply/);
    await field(page, texts.select_account_number_water_or_wasteWater).click();
    await press(page, 'C0020145 (1000820145)');
    await field(page, texts.required_quantity_m3_Day).fill('40');
    await goOn(page, texts, texts.applicant_details);
    await field(page, texts.contact_name_arabic).fill('علي');
    await goOn(page, texts, texts.property_details);
    await select(page, texts.property_type, /Farm/);
    await select(page, texts.usage, /Other/);
    await field(page, texts.specify).fill('Fodder');
    await readPlan(page, texts);
    await goOn(page, texts, texts.attachments);
  },
};

// Two failures times two steps make four tests; the keys of both objects become parts of the
// titles.
for (const [failure, spoil] of Object.entries(failures)) {
  for (const [name, pass] of Object.entries(lockedMaps)) {
    test(`${name} is taken though the geocoder ${failure}`, async ({ page, texts, signIn, provokes }) => {
      provokes(FAILED_CALL);
      await spoil(page);
      await signIn(COMPANY);
      await pass(page, texts);
    });
  }
}

test('a plan whose look-up failed is looked up at Continue, and refused abroad', async ({
  page,
  texts,
  signIn,
  provokes,
}) => {
  provokes(FAILED_CALL);
  let lookUps = 0;
  // The counter is read before it is raised: the first call sees 0 and is aborted, later ones see
  // 1 or more and go through.
  await page.route(GEOCODER, (route) => (lookUps++ ? route.continue() : route.abort()));
  await signIn(COMPANY);
  await toSewagePlan(page, texts);
  await readPlan(page, texts, '9-00-000-00-001');
  // Waits until the first look-up has been made, so that it is the one aborted and the look-up at
  // Continue gets an answer.
  await expect.poll(() => lookUps).toBe(1);
  await press(page, texts.continue);
  await expect(page.getByText(texts.err_msg_please_select_a_region_inside_oman_vehichle)).toBeVisible();
});

test('a site without co-ordinates is saved without them', async ({ page, texts, sandbox, signIn }) => {
  const site = { Location: '500203', ElementId: 900203, MapLocation: 'Old Yard', PostalCode: '111', Country: 'OM' };
  await signIn(COMPANY);
  await isAt(page, 'DashboardDrawerScreen');
  await sandbox.fault({ operation: 'GET_SHIP_TO_SITE', data: { CustomerDetails: [site] } });
  await openScreen(page, 'VemoFullfillRequest');
  await press(page, texts.shipping_Address);
  await press(page, texts.edit);
  await press(page, texts.submit);
  await expect(page.getByText(texts.shipping_address_updated)).toBeVisible();
  // The site has neither Latitude nor Longitude, and both must go out as empty text.
  const sent = Object.fromEntries(await sandbox.received('UPDATE_SHIP_TO_SITE'));
  expect(sent).toMatchObject({ MapLocation: 'Old Yard', Latitude: '', Longitude: '' });
});

test.describe('on a device that tells where it is', () => {
  test.use(deviceAt(AL_KHUWAIR));

  test('a leak is reported once the geocoder is back', async ({ page, texts, sandbox, signIn, provokes }) => {
    provokes(FAILED_CALL);
    await failures['is down'](page);
    await signIn();
    await isAt(page, 'DashboardDrawerScreen');
    await openScreen(page, 'ReportWaterLeakageScreen');
    await expect(placed(page, texts)).toHaveAccessibleName(new RegExp(texts.address_not_available));
    await press(page, texts.continue);
    await expect(page.getByText(texts.err_msg_enter_leakage_location)).toBeVisible();
    // With the route gone, the second Continue must look the address up again by itself; the place
    // is not set anew.
    await page.unroute(GEOCODER);
    await press(page, texts.continue);
    await isAt(page, 'ThankYouScreen');
    expect(await sandbox.received('REPORT_WATER_LEAKAGE')).toContainEqual(['Latitude', `${AL_KHUWAIR.latitude}`]);
  });
});
