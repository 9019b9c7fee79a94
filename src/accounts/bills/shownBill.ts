import { getMonthAndYearEnglishArabic, roundToThirdDecimal } from '@/app/helpers/CommonUtils';
import { convertDateFromSpecificFormat, MONTH_YEAR_FORMAT } from '@/app/helpers/DateFormatter';
import { fetchValue, textOf, type XmlElement } from '@/app/helpers/JsonHelpers';
import type { BillDataJson } from '@/app/replies/bills';
import { Strings, type TextKey } from '@/app/texts/Strings';
import { billNumberOf, formatBillDate } from '@/shared/bills/bill';
import { getReadingTypeTitle } from '@/shared/bills/readingTypes';

type Value = string | number | undefined;

export type ChargeRow = [number: Value, description: Value, consumption: Value, rate: Value, amount: Value];

/** A bill as the customer reads it, whichever form it came in. */
export type ShownBill = {
  month: string;
  total: Value;
  account: [billNumber: Value, oldNumber: Value, newNumber: Value, name: Value, address: Value];
  meterNumber: Value;
  previousReading: [date: Value, reading: Value];
  currentReading: [date: Value, reading: Value];
  consumed: [units: Value, readingType: Value];
  charges: ChargeRow[];
  fees: ChargeRow[];
  dueDate: string;
  monthCharges: Value;
  /** The youngest debt first. */
  aging: [Value, Value, Value, Value];
  statement: [previousBalance: Value, currentCharges: Value, paymentReceived: Value, totalPayable: Value];
};

export const withUnit = (amount: Value, unit = Strings.omr) => textOf(amount) && `${amount} ${unit}`;

const trimmed = (value: Value) => textOf(value).trim();

const feeRow = (number: number, name: string, fee: string): ChargeRow => [
  number,
  name,
  '',
  withUnit(fee),
  withUnit(fee),
];

const feeNames = new Map<string, TextKey>([
  ['sewage service', 'sewage_service'],
  ['adjustments', 'adjustments'],
]);

function feeNameOf(service: string) {
  const key = feeNames.get(trimmed(service).toLowerCase());
  return key ? Strings[key] : trimmed(service);
}

/** Of nothing, every value is empty. */
export function showJsonBill(bill: Partial<BillDataJson> = {}): ShownBill {
  const { CustomerDetails: customer, aging, statement } = bill;
  const meter = bill.Meters?.[0];
  const charges = bill.ConsumptionCharges ?? [];
  return {
    month: getMonthAndYearEnglishArabic(textOf(bill.BillMonth)),
    total: roundToThirdDecimal(bill.TotalPayable),
    account: [
      billNumberOf(bill),
      bill.LegacyAccountNumber,
      bill.ccbAccountNumber,
      customer?.CustomerName,
      customer?.CustomerAddress1,
    ],
    meterNumber: meter?.MeterNumber,
    previousReading: [formatBillDate(meter?.PR_Reading_Date), meter?.PR_Reading],
    currentReading: [formatBillDate(meter?.CR_Reading_Date), meter?.CR_Reading],
    consumed: [meter?.Consumed, meter && getReadingTypeTitle(meter.CR_Reading_Type)],
    charges: charges.map(({ Service, consumption, rete, amount }, i) => [
      i + 1,
      trimmed(Service),
      trimmed(consumption),
      trimmed(rete),
      roundToThirdDecimal(amount),
    ]),
    fees: (bill.Fees ?? []).flatMap(({ Service, amount }) => {
      const fee = roundToThirdDecimal(amount);
      return Number(fee) > 0 ? [feeRow(charges.length + 1, feeNameOf(Service), fee)] : [];
    }),
    dueDate: formatBillDate(bill.DueDate),
    monthCharges: bill.MonthCharges,
    aging: [aging?.ThirtyDays, aging?.SixtyDays, aging?.NinetyDays, aging?.MoreThanNinetyDays],
    statement: [statement?.PreviousBalance, statement?.CurrentCharges, statement?.PaymentReceived, bill.TotalPayable],
  };
}

const WATER = 'P-W-RES';

/** Follows the first occurrence of each name. What is missing has no children. */
const elementAt = (start: XmlElement | string | undefined, ...path: string[]) =>
  path.reduce((element, name) => asElement(fetchValue(element, name)), asElement(start));

const asElement = (node: XmlElement | string | undefined): XmlElement => (typeof node === 'object' ? node : {});

const leavesOf = (element: XmlElement) => (name: string) => {
  const leaf = fetchValue(element, name);
  return typeof leaf === 'string' ? leaf : '';
};

const previousBalanceOf = (outstanding: string, lastPayment: string) =>
  outstanding && roundToThirdDecimal(Number(outstanding) + Math.abs(Number(lastPayment)));

/** The older form of a bill. */
export function showXmlBill(tree: Record<string, XmlElement> = {}): ShownBill {
  const print = elementAt(tree['CM-BillPrintBillRecordExtDrov'], 'billPrint');
  const [detail, column, age] = ['billDetails', 'drovColumns', 'aging'].map((name) => leavesOf(elementAt(print, name)));
  const agreements = (print.serviceAgreements ?? []).map((element) => elementAt(element, 'serviceAgreement'));
  return {
    month: getMonthAndYearEnglishArabic(
      convertDateFromSpecificFormat(detail('monthYear').replace(/^\d\d/, '$& '), 'MM YYYY', MONTH_YEAR_FORMAT),
    ),
    total: detail('totalPayable'),
    account: [detail('billNumber'), column('legacyAccountNo'), detail('accountNo'), detail('name'), detail('address1')],
    meterNumber: column('meterNo'),
    previousReading: [formatBillDate(column('previousReadingDate')), column('previousReading')],
    currentReading: [formatBillDate(column('currentReadingDate')), column('currentReading')],
    consumed: [column('unitsConsumed'), print.drovColumns && getReadingTypeTitle(column('readingType'))],
    charges: agreements.map((agreement, i) => {
      const line = leavesOf(elementAt(agreement, 'slabRate', 'calcLines'));
      return [
        i + 1,
        fetchValue(agreement, 'serviceType') === WATER ? 'Water' : 'Sewage',
        line('slabConsumed') && Math.round(Number(line('slabConsumed'))),
        line('slabRate'),
        withUnit(line('slabAmount'), 'OMR'),
      ];
    }),
    fees: agreements
      .map((agreement) => leavesOf(agreement)('wastewaterServiceFeeCharges'))
      .filter((fee) => Number(fee) > 0)
      .map((fee, i) => feeRow(agreements.length + 1 + i, Strings.sewage_service, fee)),
    dueDate: formatBillDate(detail('dueDate')),
    monthCharges: detail('totalBillAmount'),
    aging: [age('thirtyDays'), age('sixtyDays'), age('ninetyDays'), age('moreThanNinetyDays')],
    statement: [
      previousBalanceOf(detail('previousOutstanding'), detail('lastPayment')),
      detail('totalBillAmount'),
      detail('lastPayment'),
      detail('totalPayable'),
    ],
  };
}
