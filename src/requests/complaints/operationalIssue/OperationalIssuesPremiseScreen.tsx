import { DetailsStep } from '../../common/DetailsStep';
import { OnlyOnward } from '../OnlyOnward';
import { premiseShown } from '../supplyReport';
import { operationalIssue, type Entries } from './wizard';

export class OperationalIssuesPremiseScreen extends DetailsStep<Entries> {
  readonly wizard = operationalIssue;
  readonly details = premiseShown('villayath');

  renderButtons() {
    return <OnlyOnward step={this} />;
  }
}
