import { roundToThirdDecimal } from '@/app/helpers/CommonUtils';
import { textOf } from '@/app/helpers/JsonHelpers';
import type { PaymentScreenTag } from '@/app/openers/payments';
import type { TopUpFigures } from '@/app/replies/payments';
import type { Numeric } from '@/app/replies/Replies';
import type { TaskItem } from '@/app/replies/tracking';
import { FieldCipher } from '@/app/server/FieldCipher';
import { Form } from '@/app/server/Form';
import { UserManager, type UserModel } from '@/app/session/UserManager';
import { codeByName } from '@/app/tables/customerTypes';

import type { PayerContact } from './payerContact';

/** What one account gets. A group's lines have no service type. */
export type AccountLine = {
  oldAcntNum: string;
  newAcntNum: string;
  PayAmount: string;
  serviceType?: 'PREPAID' | 'POSTPAID' | '';
  /** What it owes, as far as that is known. The server isn't sent it. */
  owed?: Numeric | null;
};

type Variants = {
  /** One account's bill, a part of it or a top-up, by a customer or a guest. */
  account: { contact: PayerContact; topUp?: TopUpFigures };
  /** A top-up from the list of accounts. */
  listTopUp: { topUp: TopUpFigures; wasteWaterCharge: Numeric; instalment: Numeric };
  /** Several accounts. The result's OK returns to their screen, whatever the outcome. */
  group: { onReturn: () => void };
  /** What a request waits for. The instalment is its down payment. */
  fee: {
    contact: PayerContact;
    task: Partial<TaskItem>;
    accountId: string;
    tag: PaymentScreenTag;
    instalment?: Numeric;
  };
};

export type Payment = {
  [Variant in keyof Variants]: {
    variant: Variant;
    total: Numeric;
    lines: AccountLine[];
    /** When the amounts that the screen offers were looked up. */
    owedAt?: number;
  } & Variants[Variant];
}[keyof Variants];

/** The token of a saved card, or whether the one that is typed on the payment page is to be saved. */
export type CardChoice = { token: string; savesCard: boolean };

export const noCard: CardChoice = { token: '', savesCard: false };

type Part = keyof ReturnType<typeof valuesOf>;
type Writing = 'text' | 'cipher' | 'cipherUri';

const PAYER: Part[] = ['payeeEmailID', 'payeePhNum', 'PaymentFor', 'PaymentMedia', 'Currency'];
const CARD: Part[] = ['UserID', 'SaveCard', 'PaymentToken'];
const USUAL: Part[] = ['totalPayAmt', 'ActData', ...PAYER, ...CARD, 'UserType', 'LanguageCode'];

const order: Record<keyof Variants, Part[]> = {
  account: [...USUAL, 'Istopup', 'TopupData'],
  listTopUp: [...USUAL, 'Istopup', 'TopupData', 'WasteWaterCharge', 'PostpaidInstallmentAmount'],
  group: ['ActData', ...PAYER, 'totalPayAmt', 'UserType', ...CARD, 'LanguageCode'],
  fee: [...USUAL, 'ServiceType', 'ServiceRequestNo', 'PostpaidInstallmentAmount', 'ProcessID'],
};

/** Every other part is enciphered and URI-encoded. */
const writings = ({ variant }: Payment, user: UserModel): Partial<Record<Part, Writing>> => ({
  ActData: 'text',
  SaveCard: 'text',
  PaymentToken: 'text',
  TopupData: 'text',
  Istopup: 'cipher',
  UserID: !user.userId ? 'text' : variant === 'group' ? 'cipherUri' : 'cipher',
});

export function payBillForm(payment: Payment, card: CardChoice, user: UserModel): Form {
  const values = valuesOf(payment, card, user);
  const writing = writings(payment, user);
  return order[payment.variant].reduce(
    (form, part) => form[writing[part] ?? 'cipherUri'](part, values[part]),
    new Form(),
  );
}

function valuesOf(payment: Payment, card: CardChoice, user: UserModel) {
  const { email, gsmNumber } = 'contact' in payment ? payment.contact : storedContact(payment, user);
  const task = 'task' in payment ? payment.task : undefined;
  const topUp = 'topUp' in payment ? payment.topUp : undefined;
  return {
    totalPayAmt: roundToThirdDecimal(payment.total),
    ActData: JSON.stringify(payment.lines, ['oldAcntNum', 'newAcntNum', 'PayAmount', 'serviceType']),
    payeeEmailID: email,
    payeePhNum: gsmNumber,
    PaymentFor: task ? textOf(task.Service) : 'Bill',
    PaymentMedia: 'Mobile',
    Currency: 'OMR',
    UserID: user.userId || '',
    SaveCard: card.savesCard,
    PaymentToken: card.token,
    UserType: codeByName(user.userOtherData),
    LanguageCode: UserManager.languageCode,
    Istopup: !!topUp,
    TopupData: topUp && topupData(topUp),
    WasteWaterCharge: 'wasteWaterCharge' in payment ? roundToThirdDecimal(payment.wasteWaterCharge) : undefined,
    PostpaidInstallmentAmount: 'instalment' in payment ? roundToThirdDecimal(payment.instalment) : undefined,
    ServiceType: textOf(task?.Service),
    ServiceRequestNo: textOf(task?.ServiceReferenceNumber),
    ProcessID: textOf(task?.ProcessId),
  };
}

function storedContact({ variant }: Payment, { userOtherData, userLoginId }: UserModel): PayerContact {
  const standIn = variant === 'group' ? userLoginId : '';
  return { email: textOf(userOtherData.EmailID) || standIn, gsmNumber: textOf(userOtherData.MobileNumber) || standIn };
}

function topupData(figures: TopUpFigures) {
  const hide = (value: Numeric) => encodeURIComponent(FieldCipher.encrypt(textOf(value)));
  return JSON.stringify({
    netTopUpCredit: hide(figures.NetTopUpCredit),
    netTopUpCurrency: hide(figures.NetTopUpCurrency),
    outSatndingAmt: hide(figures.OutSatndingAmt),
    vatAmount: hide(figures.VatAmount),
    vatPercentage: hide(figures.VatPercentage),
  });
}
