/*
 * Works out the quotation, the fee and the custody records of a laboratory request from the data
 * sent with it. Nothing is stored: each call computes afresh. The fee and the custody records both
 * start from quotationOf, so they share its numbering of samples and its choice of tests.
 */
import type { ChainOfCustodyRecord, QuotedSample } from '@/app/replies/laboratory';

import { masterData, maxDiscountOf } from './lists';
import type { ServiceRequest } from '../seed/requests';
import { VAT_PERCENT } from '../vat';

/** In percent, unless the request has a `DiscountPercent`. No test gets more than its own limit. */
const USUAL_DISCOUNT = 10;

/**
 * Of the tests in a sent sample only the type is relied on here; names and prices come from the
 * master data.
 */
type SentSample = Omit<QuotedSample, 'SampleTypeID' | 'LabtestDatas'> & { LabtestDatas: { TestType: string }[] };

type SentCustody = Pick<ChainOfCustodyRecord, 'SampleTypeID' | 'NumberOfContainer' | 'ContainerTypeEN'> & {
  SampleTime: string;
  SamplingMethod: string;
};

/**
 * Three decimals, as a rial has 1000 baisa.
 */
const rounded = (rials: number) => Number(rials.toFixed(3));

/** The prices are the laboratory's own, whatever the request said. */
export const quotationOf = ({ data }: ServiceRequest): QuotedSample[] =>
  ((data.Samples ?? []) as SentSample[]).map((sample, i) => ({
    ...sample,
    SampleTypeID: i + 1,
    NoOfSamples: Number(sample.NoOfSamples),
    LabtestDatas: masterData.CentrallabTest.filter(({ TestType }) =>
      sample.LabtestDatas.some((test) => test.TestType === TestType),
    ).map(({ ID, CentralLabTestEN, CentralLabTestAR, TestType, Price }) => {
      const MaxDiscRate = maxDiscountOf(TestType);
      // The lower of the two rates counts. With the usual 10 percent, TDS goes from 7.25 to 6.525,
      // while PH has a limit of 0 and stays at 2.5. A request with 25 percent gets only 20 on TDS,
      // which makes 5.8.
      const discount = Math.min(Number(data.DiscountPercent ?? USUAL_DISCOUNT), MaxDiscRate);
      const DiscountedPrice = rounded(Price * (1 - discount / 100));
      const names = { TestTypeID: ID, TestTypeEN: CentralLabTestEN, TestTypeAR: CentralLabTestAR };
      return { ...names, TestType, Price, MaxDiscRate, DiscountedPrice };
    }),
  }));

/** In rials, with the VAT. */
export function quotedFee(request: ServiceRequest) {
  // Prices are already rounded per test before they are multiplied: two samples at 6.525 add
  // 13.05. The VAT is put on the whole sum, and the result is rounded once more. Without samples
  // the fee is 0.
  const net = quotationOf(request)
    .flatMap(({ LabtestDatas, NoOfSamples }) =>
      LabtestDatas.map((test) => Number(test.DiscountedPrice) * Number(NoOfSamples)),
    )
    .reduce((sum, amount) => sum + amount, 0);
  return rounded(net + (VAT_PERCENT / 100) * net);
}

/** A record for each sample, with what the customer last said of it. */
export const custodyOf = (request: ServiceRequest): ChainOfCustodyRecord[] =>
  quotationOf(request).map(({ SampleTypeID, SampleType, SampleTypeDesc }) => {
    // Matched by the number that quotationOf gave the sample, with strict equality, so it must
    // arrive as a number and not as text.
    const sent = ((request.data.Custody ?? []) as SentCustody[]).find((one) => one.SampleTypeID === SampleTypeID);
    // The method may be given in English or Arabic, the container size only in English. Without a
    // match the fields below are null.
    const method = masterData.SampleMethod.find((row) => Object.values(row).includes(sent?.SamplingMethod ?? ''));
    const size = masterData.SizeofContainer.find((row) => row.SizeOfContainer === sent?.ContainerTypeEN);
    return {
      SampleTypeID,
      SampleNum: SampleTypeID,
      SampleType,
      SampleTypeDesc,
      SamplingMethodEN: method?.SampleMethodEN ?? null,
      SamplingMethodAR: method?.SampleMethodAR ?? null,
      SampleTime: sent?.SampleTime.replace(' ', 'T') ?? null,
      ContainerTypeEN: size?.SizeOfContainer ?? null,
      ContainerTypeAR: size?.SizeOfContainerAR ?? null,
      SizeOfContainer: size?.SizeOfContainer ?? null,
      NumberOfContainer: sent?.NumberOfContainer ?? null,
    };
  });
