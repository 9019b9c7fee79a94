/*
 * Takes a change of ownership through the browser against the sandbox: submission, a reopening
 * with edits, and payment. The legs depend on their order: the number returned by the first
 * confirmation opens the request twice more, and the last lines look for the new name on the
 * account that was paid for. The constants at the top are spread into both expected bodies, so the
 * edit must repeat both owners and the reading.
 */
import { processData, received, serviceParts, taskParts } from '../support/forms';
import { field, press, selectBox, value } from '../support/page';
import { payFee } from '../support/payment';
import { expect, inEachLanguage, nameIn, test } from '../support/test';
import { attach, chooseAccount, confirm, goOn, reopen, startService } from '../support/wizard';

const BOUGHT = 'C0610055 (1000610055)';
const userId = expect.any(Number);

/**
 * The name is the one typed in the test, not the longer one that the field offers at first. The
 * telephone number is the one used to sign in, 99778899, with 968 put in front.
 */
const ofNewOwner = {
  UserId: userId,
  Remarks: 'Bought in March',
  SourceType: '381',
  Submittedby: userId,
  ServiceCode: 'KUCHGOWN',
  NewCustomerName: 'Hamood Al Abri',
  NewCustomerNameArabic: 'حمود العبري',
  Newgsmnumber: '96899778899',
  newemailid: 'hamood@example.com',
  Newnationalid: '77889900',
  Newcrnumber: '',
};

const ofOldOwner = {
  CustomerName: 'Khalid Said Ali Al Rawahi',
  CustomerNameArabic: 'خالد سعيد علي الرواحي',
  gsmnumber: '96899770011',
  nationalid: '20406080',
  crnumber: '7654321',
  emailid: 'holder@example.com',
};

/**
 * The test picks no day: 20-03-2026 is the day of the clock it sets, written day first. The
 * reading goes out as text, the class as a number.
 */
const reading = { CurrentMeterReadingDate: '20-03-2026', CurrentMeterReading: '1520', CustomerClass: 263 };

inEachLanguage(() => {
  test('goes out, is edited without harm to the old owner, and is paid', async ({ page, texts, sandbox, signIn }) => {
    // Leaves the refused text in the field and the form on the same step, so the calls build on
    // each other: one field must be put right before the message of the next can show.
    async function isRefused(label: string, text: string, message: string) {
      await field(page, label).fill(text);
      await press(page, texts.continue);
      await expect(page.getByText(message)).toBeVisible();
    }

    await sandbox.setClock('2026-03-20T09:00:00');
    await signIn('99778899');
    await startService(page, texts, 'Change of Ownership');
    await chooseAccount(page, texts, BOUGHT);
    await goOn(page, texts, texts.new_customer_details);
    await expect(field(page, texts.customer_name)).toHaveValue('Hamood Saleh Zahir Al Abri');
    await expect(field(page, texts.customer_name_arabic)).toHaveValue(/^حمود .+ العبري$/);
    await isRefused(texts.customer_name, '   ', texts.err_msg_enter_customer_name);
    await isRefused(texts.customer_name, 'حمود', texts.err_msg_name_invalid);
    await field(page, texts.customer_name).fill('Hamood Al Abri');
    await isRefused(texts.customer_name_arabic, 'Hamood', texts.err_msg_enter_name_arabic);
    await isRefused(texts.customer_name_arabic, 'حمود العبري', texts.err_msg_select_customer_class);
    await selectBox(page, texts.customer_class).click();
    await press(page, nameIn(texts, 'Commercial', 'تجاري'));
    // Goes back and forward without filling anything again: names and class must survive, or the
    // form would be held at their step.
    await press(page, texts.previous);
    await goOn(page, texts, texts.new_customer_details);
    await goOn(page, texts, texts.premise_details);
    await expect(value(page, texts.previous_meter_reading_type)).toContainText('Regular');
    // The edge of the rule: 1519 is refused, and 1520 is let through.
    await isRefused(texts.current_meter_reading, '1519', texts.current_meter_reading_should_be_greater_than_previous);
    await field(page, texts.current_meter_reading).fill('1520');
    await goOn(page, texts, texts.attachments);
    await attach(page, texts, texts.photo_of_meter_with_serial_no, 'meter.jpg');
    await attach(page, texts, texts.cr_number_national_id_of_new_customer, 'card.jpg');
    await attach(page, texts, texts.sell_contract_land_ownership, 'contract.pdf');
    await attach(page, texts, texts.muscat_municipality_building_permit, 'permit.pdf');
    await field(page, texts.remarks).fill('Bought in March');
    await press(page, texts.submit);
    const requestNumber = await confirm(page, texts, texts.request_submitted_successfully);

    expect(await received(sandbox, 'NC_SINGLE_SUBMISSION')).toEqual([
      ['ProcessType', 'New'],
      ...serviceParts('KUCHGOWN', { by: expect.stringMatching(/^10\d\d$/) }),
      processData({
        ...ofNewOwner,
        GovernorateID: 'Muscat',
        Governorate: 'Muscat',
        VillayathID: 'Bawshar',
        Villayath: 'Bawshar',
        SubAreaID: '',
        PlotNumber: '',
        MeterNumber: 'M20715544',
        PlotArea: '',
        AccountNumber: '1000610055',
        AlternateContactNumber: '',
        Servicepoint: '930001',
        PersonId: '600001',
        AreaCode: '1104',
        LegacyID: 'C0610055',
        'CCB/Id': '',
        PlotType: '',
        PremiseType: '571',
        ...reading,
        ...ofOldOwner,
        Initiatorcomments: '',
      }),
      ['PhotoMeternumb', 'FileName_1'],
      ['NationalIDCR', 'FileName_2'],
      ['Mulkiya', 'FileName_3'],
      ['Krooky', 'FileName_4'],
    ]);

    // The step has no field in which a landline could be corrected.
    const data = { PlotNumber: '214', PlotArea: '600', SecondContact: '96824601234' };
    // The returned task supplies the parts that tie the answer to this reopening. The landline
    // comes in as SecondContact and must go out unchanged as AlternateContactNumber.
    const task = await reopen(page, texts, sandbox, { requestNumber, data });
    await expect(value(page, texts.customer_name)).toContainText(ofOldOwner.CustomerName);
    await goOn(page, texts, texts.new_customer_details);
    await goOn(page, texts, texts.premise_details);
    await goOn(page, texts, texts.attachments);
    await press(page, `${texts.delete} Mulkiya_1.pdf`);
    await attach(page, texts, texts.sell_contract_land_ownership, 'signed.pdf');
    await press(page, texts.submit);
    await confirm(page, texts, texts.request_re_submited_complete_msg);

    // The parts must come in just this order. Files that were kept go out as the text null, and
    // the replacement bears the number of its slot, FileName_3, although it is the one file sent.
    expect(await received(sandbox, 'UPDATE_PANEL_DATA')).toEqual([
      ['DeleteFiles', expect.stringMatching(/^[\da-f-]{36}$/)],
      ...taskParts(task),
      ...serviceParts('KUCHGOWN', { by: expect.stringMatching(/^10\d\d$/) }),
      processData({
        ...ofNewOwner,
        SubAreaID: '',
        PlotNumber: '214',
        PlotArea: '600',
        AlternateContactNumber: '96824601234',
        'CCB/Id': '',
        PlotType: '',
        ...reading,
        ...ofOldOwner,
        Initiatorcomments: '',
      }),
      ['PhotoMeternumb', 'null'],
      ['NationalIDCR', 'null'],
      ['Mulkiya', 'FileName_3'],
      ['Krooky', 'null'],
    ]);

    await reopen(page, texts, sandbox, { requestNumber, internalStatusId: 330 });
    await expect(value(page, texts.customer_name)).toContainText(ofOldOwner.CustomerName);
    await press(page, texts.pay_now);
    await payFee(page, texts);
    // A fresh request shows whose account it is now. The short name can't be the one first
    // offered, since "Hamood Saleh Zahir Al Abri" does not contain it.
    await startService(page, texts, 'Change of Ownership');
    await chooseAccount(page, texts, BOUGHT);
    await expect(value(page, texts.customer_name)).toContainText('Hamood Al Abri');
  });
});
