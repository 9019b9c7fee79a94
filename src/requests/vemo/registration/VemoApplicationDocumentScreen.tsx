import { keepIn } from '@/requests/common/keepIn';
import { stepState, WizardStep, type StepState } from '@/requests/common/steps/WizardStep';
import { ExpiryDateAttachmentList } from '@/requests/vemo/documents/ExpiryDateAttachmentList';
import { paperChecks, papersOf, type Papers } from '@/requests/vemo/documents/papers';
import { Section } from '@/ui/components/content/Section';

import { registration, VemoOrderAttachment, type Entries } from './wizard';

export class VemoApplicationDocumentScreen extends WizardStep<Entries, StepState & { papers: Papers }> {
  state = { ...stepState, papers: papersOf(this.request.profile) };
  readonly wizard = registration;
  readonly kept = keepIn(VemoOrderAttachment, { values: ['papers'] });

  checks() {
    return paperChecks(this.state.papers);
  }

  entries() {
    return this.enter({ papers: this.state.papers });
  }

  renderContent() {
    return (
      <Section>
        <ExpiryDateAttachmentList
          screen={this}
          variant="registration"
          value={this.state.papers}
          onChange={(papers) => this.setState({ papers })}
        />
      </Section>
    );
  }
}
