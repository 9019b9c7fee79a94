import type { ReactNode } from 'react';

import { Details, type Detail } from './Details';
import { Section } from './Section';
import { WizardStep } from './WizardStep';

/** A middle step: shows the premise or the meter, and may ask for something of its own. */
export abstract class DetailsStep extends WizardStep {
  abstract readonly details: Detail[];

  renderInputs(): ReactNode {
    return null;
  }

  render() {
    return this.renderStep(
      <Section>
        <Details request={this.request} details={this.details} />
        {this.renderInputs()}
      </Section>,
    );
  }
}
