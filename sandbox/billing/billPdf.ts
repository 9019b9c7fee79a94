import { band, pdfOf, text } from '../pdf';
import type { Bill } from './bills';

type Line = [title: string, value: string | number];

const TEAL = [1, 71, 77];
const GREY = [242, 245, 248];
const WHITE = [255, 255, 255];
const [LEFT, WIDTH, TOP, LINE] = [50, 495, 715, 19];

function sectionsOf(bill: Bill): [heading: string, lines: Line[]][] {
  const { CustomerDetails, Meters, ConsumptionCharges, Fees, statement } = bill;
  const account: Line[] = [
    ['Name', CustomerDetails.CustomerName],
    ['Address', CustomerDetails.CustomerAddress1],
    ['Account number', `${bill.LegacyAccountNumber} (${bill.ccbAccountNumber})`],
    ['Date of the bill', bill.BillDate],
  ];
  const readings = Meters.flatMap((meter): Line[] => [
    ['Meter number', meter.MeterNumber],
    [`Reading of ${meter.PR_Reading_Date}`, meter.PR_Reading],
    [`Reading of ${meter.CR_Reading_Date} (${meter.CR_Reading_Type})`, meter.CR_Reading],
  ]);
  const charges = [
    ...ConsumptionCharges.map((one): Line => [`${one.Service}: ${one.consumption} m3 at ${one.rete}`, one.amount]),
    ...Fees.map(({ Service, amount }): Line => [Service, amount]),
  ];
  const balance: Line[] = [
    ['Previous balance', statement.PreviousBalance],
    ['Payment received', statement.PaymentReceived],
    ['Current charges', statement.CurrentCharges],
  ];
  return [
    ['Account', [...account, ...readings]],
    ['Current charges (OMR)', charges],
    ['Statement (OMR)', balance],
    [`Total payable by ${bill.DueDate}: ${bill.TotalPayable} OMR`, []],
  ];
}

/** The bill on paper. */
export function billPdf(bill: Bill): Buffer {
  const marks = [
    band(0, 762, 595, 80, TEAL),
    text(LEFT, 795, `Water bill, ${bill.BillMonth}`, { size: 20, isBold: true, color: WHITE }),
  ];
  let y = TOP;
  for (const [heading, lines] of sectionsOf(bill)) {
    marks.push(band(LEFT, y - 8, WIDTH, 24, GREY), text(LEFT + 8, y, heading, { isBold: true, color: TEAL }));
    y -= LINE + 8;
    for (const [title, value] of lines) {
      marks.push(text(LEFT + 8, y, title), text(LEFT + 270, y, String(value)));
      y -= LINE;
    }
    y -= LINE;
  }
  return pdfOf(marks);
}
