import { FieldCipher } from '@/app/server/FieldCipher';
import { emptyUser, type UserModel } from '@/app/session/UserManager';

import { noCard, payBillForm, type CardChoice, type Payment } from './payBillForm';

const customer: UserModel = {
  ...emptyUser,
  userId: 7,
  userLoginId: '99001122',
  userOtherData: { CustomerTypeName: ' corporate', EmailID: 'null', MobileNumber: '96899123456' },
};
const card = { token: 'card-1', savesCard: false };
const contact = { email: 'a@example.com', gsmNumber: '91234567' };
const lines = [{ PayAmount: '2.340', oldAcntNum: 'H1', newAcntNum: '101' }];
const topUp = { VatPercentage: 5, VatAmount: 0.11, OutSatndingAmt: 0, NetTopUpCurrency: 2.23, NetTopUpCredit: 3.379 };
const task = { Service: 'Fountain', ServiceReferenceNumber: 'SR-1', ProcessId: '1' };

const E = FieldCipher.encrypt;
const EU = (value: unknown) => encodeURIComponent(E(value));

const totalPayAmt = EU('2.340');
const ActData = '[{"oldAcntNum":"H1","newAcntNum":"101","PayAmount":"2.340"}]';
const payer = (email: string, phone: string, purpose = 'Bill') => ({
  payeeEmailID: EU(email),
  payeePhNum: EU(phone),
  PaymentFor: EU(purpose),
  PaymentMedia: EU('Mobile'),
  Currency: EU('OMR'),
});
const LanguageCode = EU('EN');
const ofCustomer = { UserID: E(7), SaveCard: 'false', PaymentToken: 'card-1', UserType: EU('COR'), LanguageCode };
const ofTopUp = {
  Istopup: E(true),
  TopupData: JSON.stringify({
    netTopUpCredit: EU(3.379),
    netTopUpCurrency: EU(2.23),
    outSatndingAmt: EU(0),
    vatAmount: EU(0.11),
    vatPercentage: EU(5),
  }),
};
const paid = { total: 2.345, lines };

test.each<[string, Payment, UserModel, CardChoice, Record<string, string>]>([
  [
    "a guest's bill",
    { variant: 'account', ...paid, contact },
    emptyUser,
    noCard,
    {
      totalPayAmt,
      ActData,
      ...payer('a@example.com', '91234567'),
      UserID: '',
      SaveCard: 'false',
      PaymentToken: '',
      UserType: EU('IND'),
      LanguageCode,
      Istopup: E(false),
    },
  ],
  [
    'a top-up',
    { variant: 'account', ...paid, contact, topUp },
    customer,
    card,
    { totalPayAmt, ActData, ...payer('a@example.com', '91234567'), ...ofCustomer, ...ofTopUp },
  ],
  [
    'a top-up from the list',
    { variant: 'listTopUp', ...paid, topUp, wasteWaterCharge: 1.5, instalment: 0 },
    customer,
    card,
    {
      totalPayAmt,
      ActData,
      ...payer('', '96899123456'),
      ...ofCustomer,
      ...ofTopUp,
      WasteWaterCharge: EU('1.500'),
      PostpaidInstallmentAmount: EU('0.000'),
    },
  ],
  [
    'a group',
    { variant: 'group', ...paid, onReturn() {} },
    customer,
    { token: '', savesCard: true },
    {
      ActData,
      ...payer('99001122', '96899123456'),
      totalPayAmt,
      UserType: EU('COR'),
      UserID: EU(7),
      SaveCard: 'true',
      PaymentToken: '',
      LanguageCode,
    },
  ],
  [
    'a down payment',
    { variant: 'fee', ...paid, contact, task, accountId: '', tag: '', instalment: 2.345 },
    customer,
    card,
    {
      totalPayAmt,
      ActData,
      ...payer('a@example.com', '91234567', 'Fountain'),
      ...ofCustomer,
      ServiceType: EU('Fountain'),
      ServiceRequestNo: EU('SR-1'),
      PostpaidInstallmentAmount: EU('2.340'),
      ProcessID: EU(1),
    },
  ],
])('%s goes out in its own order and encoding', async (_, payment, user, choice, parts) => {
  expect(Object.entries(await payBillForm(payment, choice, user).toRecord())).toEqual(Object.entries(parts));
});
