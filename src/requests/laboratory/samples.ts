import { removeKeysRecursively } from '@/app/helpers/CommonUtils';
import { textOf } from '@/app/helpers/JsonHelpers';
import type { CentrallabTest, Discount, QuotedSample } from '@/app/replies/laboratory';
import { Strings } from '@/app/texts/Strings';
import { fieldsOf, figureCheck, firstFault, type Check } from '@/ui/forms/checks';

export type LabTest = CentrallabTest & Discount;

/** Its fields stand in the order in which they are sent. */
export type LabSample = {
  /** In its title. It stays when an earlier sample is removed. */
  ordinal: number;
  /** The name, in the language in which it was chosen. */
  SampleType: string;
  SampleTypeDesc: string;
  LabtestDatas: LabTest[];
  isOpen: boolean;
  NoOfSamples: string;
};

export const newSample = (before: LabSample[]): LabSample => ({
  ordinal: (before.at(-1)?.ordinal ?? 0) + 1,
  SampleType: '',
  SampleTypeDesc: '',
  LabtestDatas: [],
  isOpen: true,
  NoOfSamples: '',
});

export const quotedSample = (sample: QuotedSample, position: number): LabSample => ({
  ordinal: position + 1,
  SampleType: textOf(sample.SampleType),
  SampleTypeDesc: textOf(sample.SampleTypeDesc),
  LabtestDatas: sample.LabtestDatas.map(({ TestTypeID, TestTypeEN, TestTypeAR, ...prices }) => ({
    ...prices,
    ID: TestTypeID,
    CentralLabTestEN: TestTypeEN,
    CentralLabTestAR: TestTypeAR,
  })),
  isOpen: position === 0,
  NoOfSamples: textOf(sample.NoOfSamples),
});

export const sampleFields = ({ ordinal }: LabSample) => fieldsOf<LabSample>(`sample ${ordinal}`);

export const sampleChecks = (sample: LabSample): Check[] => [
  ...(['SampleType', 'SampleTypeDesc', 'NoOfSamples', 'LabtestDatas'] as const).map((name): Check => [
    !sample[name].length,
    Strings.err_madnatory_field,
    sampleFields(sample)[name],
  ]),
  figureCheck(sample.NoOfSamples, sampleFields(sample).NoOfSamples),
];

/** An error can only lead to a field that is drawn. */
export const withIncompleteOpen = (samples: LabSample[]) =>
  samples.map((sample) => (firstFault(sampleChecks(sample)) ? { ...sample, isOpen: true } : sample));

/** A test goes out with whatever else its row of the list has. */
export function sentSamples(samples: LabSample[]): object[] {
  const copy = JSON.parse(JSON.stringify(samples));
  removeKeysRecursively(copy, ['ordinal', 'isOpen', 'ID', 'SampleTypeID', 'isSelected', 'title']);
  return copy;
}

/** Of all the tests on one sample. */
export const priceOf = (tests: LabTest[]) => tests.reduce((sum, { Price }) => sum + Number(Price), 0);

/** Unrounded. Until the laboratory has quoted, every test costs its list price. */
export function totalsOf(samples: LabSample[], vatPercentage: number, isQuoted: boolean) {
  const sum = (amountOf: (price: number, discounted: number) => number) =>
    samples
      .flatMap(({ LabtestDatas, NoOfSamples }) =>
        LabtestDatas.map(
          ({ Price, DiscountedPrice }) =>
            amountOf(Number(Price), Number(isQuoted ? (DiscountedPrice ?? 0) : Price)) * Number(NoOfSamples),
        ),
      )
      .reduce((total, amount) => total + amount, 0);

  const totalDiscountedAmt = sum((_, discounted) => discounted);
  const totalVat = (vatPercentage / 100) * totalDiscountedAmt;
  // A test that became dearer counts neither for the discount nor for its base.
  const totalDiscountAmt = sum((price, discounted) => Math.max(price - discounted, 0));
  const base = sum((price, discounted) => (discounted <= price ? price : 0));
  return {
    totalAmt: sum((price) => price),
    totalDiscountedAmt,
    totalVat,
    totalAmtWithVat: totalDiscountedAmt + totalVat,
    totalDiscountedPer: base && (totalDiscountAmt / base) * 100,
    totalDiscountAmt,
  };
}
