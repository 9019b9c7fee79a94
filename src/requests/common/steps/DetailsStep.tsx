import type { ReactNode } from 'react';

import { Details, type Detail } from '@/requests/common/blocks/Details';
import { Section } from '@/ui/components/content/Section';

import { WizardStep, type StepState } from './WizardStep';

/** A middle step: shows the premise or the meter, and may ask for something of its own. */
export abstract class DetailsStep<Entries, State extends StepState = StepState> extends WizardStep<Entries, State> {
  abstract readonly details: Detail[];

  renderInputs(): ReactNode {
    return null;
  }

  renderContent(): ReactNode {
    return (
      <Section>
        <Details request={this.request} details={this.details} />
        {this.renderInputs()}
      </Section>
    );
  }
}
