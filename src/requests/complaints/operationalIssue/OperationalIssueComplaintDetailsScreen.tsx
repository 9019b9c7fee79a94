import { Strings } from '../../../app/Strings';
import { DocumentsStep, documentsStepState } from '../../common/DocumentsStep';
import { keepIn, unset } from '../../common/keepIn';
import { Section } from '../../common/Section';
import type { Row } from '../../common/wizard';
import { complaintTypeCheck, ComplaintTypeField } from '../ComplaintTypeField';
import { OnlyOnward } from '../OnlyOnward';
import { operationalComplaintDetails, operationalIssue, type Entries } from './wizard';

const start = { ...documentsStepState, complaintType: unset<Row>() };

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
