import { AttachmentsTemps } from './AttachmentsTemps';

test('a new run begins with empty sections, which stay the same objects', () => {
  const { nocWasteWater, wetlandBooking, highBillAttachmentsScreen, ServiceRequestArray, vacantPremiseDetails } =
    AttachmentsTemps;
  const menu = [{ ServiceCode: 'X' }];
  ServiceRequestArray.arrayAttachments = menu;
  highBillAttachmentsScreen.arrayAttachments.push({ attachmentTitle: 'Photo', attachmentFile: {} });
  highBillAttachmentsScreen.deletedToken = 't1,t2';
  nocWasteWater.region.latitude = 23.6;
  nocWasteWater.isRequestForMosq = 1;
  wetlandBooking.isResidentOfOman = false;
  Object.assign(vacantPremiseDetails, { deletedToken: 'of another request' });
  AttachmentsTemps.isLoggedInUser = true;
  expect(AttachmentsTemps.newConnectionSewageCalculate.showRadioView).toBe(false);

  AttachmentsTemps.resetAllData();

  expect(AttachmentsTemps.nocWasteWater).toBe(nocWasteWater);
  expect(nocWasteWater).toMatchObject({ region: {}, isRequestForMosq: 3 });
  expect(highBillAttachmentsScreen).toEqual({ remarks: '', deletedToken: '', arrayAttachments: [] });
  expect(wetlandBooking.isResidentOfOman).toBeUndefined();
  expect(vacantPremiseDetails).toEqual({ currentMeterReading: '' });
  expect(AttachmentsTemps.newConnectionSewageCalculate.showRadioView).toBe(true);
  expect(AttachmentsTemps.isLoggedInUser).toBe(true);
  expect([ServiceRequestArray.arrayAttachments, menu]).toEqual([[], [{ ServiceCode: 'X' }]]);

  nocWasteWater.region.latitude = 23.6;
  AttachmentsTemps.resetAllData();
  expect(nocWasteWater.region).toEqual({});
});
