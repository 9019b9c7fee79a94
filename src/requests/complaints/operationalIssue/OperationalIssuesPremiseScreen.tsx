import { DetailsStep } from '@/requests/common/steps/DetailsStep';
import { OnlyOnward } from '@/requests/complaints/OnlyOnward';
import { premiseShown } from '@/requests/complaints/supplyReport';

import { operationalIssue, type Entries } from './wizard';

export class OperationalIssuesPremiseScreen extends DetailsStep<Entries> {
  readonly wizard = operationalIssue;
  readonly details = premiseShown('villayath');

  renderButtons() {
    return <OnlyOnward step={this} />;
  }
}
