import { Strings } from '@/app/texts/Strings';
import { Details, detailValue, type Detail } from '@/requests/common/blocks/Details';
import { figureChecks, notBelowPreviousCheck } from '@/requests/common/fields/reading';
import { ReadingFields } from '@/requests/common/fields/ReadingFields';
import { keepIn } from '@/requests/common/keepIn';
import { previousReading, previousReadingDay, previousReadingType } from '@/requests/common/meterDetails';
import { nameIn, premise } from '@/requests/common/premise';
import { ReadingStep } from '@/requests/common/steps/ReadingStep';
import { Section } from '@/ui/components/content/Section';
import type { Check } from '@/ui/forms/checks';

import { changeOwnership, requestForChangeOwnership, type Entries } from './wizard';

const meter = [
  premise.meterNumber,
  previousReading,
  previousReadingDay('previous_meter_reading_date'),
  previousReadingType,
];

export class RequestForChangeOwnershipPremiseScreen extends ReadingStep<Entries> {
  readonly wizard = changeOwnership;
  readonly kept = keepIn(requestForChangeOwnership, {
    texts: { currentReading: ['currentMeterReading', 'CurrentReading'] },
  });

  readonly details: Detail[] = [
    premise.governorate,
    premise.wilayat,
    premise.savedPlotNumber,
    premise.savedPlotArea,
    ['premise_type', nameIn('Premise Type', 'premiseType'), null],
  ];

  checks(): Check[] {
    const { reading, request } = this;
    return [...figureChecks(reading), notBelowPreviousCheck(reading, detailValue(request, previousReading))];
  }

  renderContent() {
    return (
      <>
        <Section>
          <Details request={this.request} details={this.details} />
        </Section>
        <Section title={Strings.standard_details}>
          <Details request={this.request} details={meter} />
          <ReadingFields {...this.readingInput} maxLength={60} />
        </Section>
      </>
    );
  }
}
