import { roundTo2, roundTothirdDecimalWithoutRoundOff } from '@/app/helpers/CommonUtils';
import { isJsonEmpty } from '@/app/helpers/JsonHelpers';
import { Strings } from '@/app/texts/Strings';
import { AmountRow } from '@/shared/paying/AmountRow';
import { Note } from '@/ui/components/content/Note';
import { Section } from '@/ui/components/content/Section';

import { masterData, type LabRequestData } from './entries';
import { totalsOf, type LabSample } from './samples';

/** Two blanks stand before the unit. */
const rials = (label: string, amount: number) => (
  <AmountRow label={label} value={`${roundTothirdDecimalWithoutRoundOff(amount)} `} />
);

/** What the samples cost, and what a quotation takes off. */
export function Amounts({ request, samples }: { request: LabRequestData; samples: LabSample[] }) {
  const isQuoted = !!request.task;
  // A correction can do without the lists, one of which has it.
  const isVatKnown = !isJsonEmpty(request.lists);
  const vat = masterData(request).VatPercentage?.[0]?.Vat ?? 0;
  const totals = totalsOf(samples, Number(vat), isQuoted);
  if (!(totals.totalAmt > 0)) return null;
  return (
    <Section>
      {rials(Strings.total_Amount, totals.totalAmt)}
      {isQuoted && rials(Strings.total_disc_amt, totals.totalDiscountedAmt)}
      {isVatKnown && rials(`${Strings.vat} ${vat}%`, totals.totalVat)}
      {isVatKnown && rials(Strings.total_disc_amt_with_vat, totals.totalAmtWithVat)}
      {isQuoted ? (
        <>
          <AmountRow label={Strings.disc_percent} value={String(roundTo2(totals.totalDiscountedPer))} unit="%" />
          {rials(Strings.total_disc, totals.totalDiscountAmt)}
        </>
      ) : (
        <>
          <Note text={Strings.lab_prices_may_change} />
          <Note text={Strings.lab_vat_may_change} />
        </>
      )}
    </Section>
  );
}
