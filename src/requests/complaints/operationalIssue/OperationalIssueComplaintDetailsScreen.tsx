import type { ListRow } from '@/app/replies/lists';
import { Strings } from '@/app/texts/Strings';
import { keepIn, unset } from '@/requests/common/keepIn';
import { DocumentsStep, documentsStepState } from '@/requests/common/steps/DocumentsStep';
import { complaintTypeCheck, ComplaintTypeField } from '@/requests/complaints/ComplaintTypeField';
import { OnlyOnward } from '@/requests/complaints/OnlyOnward';
import { Section } from '@/ui/components/content/Section';

import { operationalComplaintDetails, operationalIssue, type Entries } from './wizard';

const start = { ...documentsStepState, complaintType: unset<ListRow>() };

export class OperationalIssueComplaintDetailsScreen extends DocumentsStep<Entries, typeof start> {
  state = start;

  readonly wizard = operationalIssue;
  readonly remarks = 'optional';
  readonly kept = keepIn(operationalComplaintDetails, {
    texts: { remarks: ['remarks'] },
    values: ['complaintType'],
    slots: 'arrayOfAttachments',
  });

  checks() {
    return [complaintTypeCheck(this.state.complaintType)];
  }

  entries() {
    return this.enter({ complaintType: this.state.complaintType });
  }

  renderContent() {
    return (
      <>
        <Section>{this.renderDocuments()}</Section>
        <Section title={Strings.complaint_details}>
          <ComplaintTypeField
            request={this.request}
            value={this.state.complaintType}
            onChange={(complaintType) => this.setState({ complaintType })}
          />
          {this.renderRemarks()}
        </Section>
      </>
    );
  }

  renderButtons() {
    return <OnlyOnward step={this} />;
  }
}
