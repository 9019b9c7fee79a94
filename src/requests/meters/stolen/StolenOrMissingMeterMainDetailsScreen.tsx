import type { Lists } from '@/app/replies/lists';
import type { Numeric } from '@/app/replies/Replies';
import { Strings } from '@/app/texts/Strings';
import { findRow, rowName } from '@/requests/common/listRows';
import { AccountStep, accountStepState } from '@/requests/common/steps/AccountStep';
import { RadioQuestion } from '@/ui/components/fields/RadioQuestion';
import type { Check } from '@/ui/forms/checks';

import { stolenMeter, type Entries } from './wizard';

const REASONS = 'Reason type';

const start = { ...accountStepState, ReasonType: undefined as Numeric | undefined };

export class StolenOrMissingMeterMainDetailsScreen extends AccountStep<Entries, typeof start> {
  state = start;

  readonly wizard = stolenMeter;

  get reasons() {
    return this.request.lists[REASONS] ?? [];
  }

  /** A new report begins with the first one, an edit with the saved one as long as that is listed. */
  get reason() {
    const { task, saved } = this.request;
    return findRow(this.reasons, this.state.ReasonType ?? (task ? saved.ReasonType : this.reasons[0]?.Code));
  }

  areListsWhole(lists: Lists) {
    return Array.isArray(lists[REASONS]);
  }

  private reasonCheck(isFault = !this.reason): Check {
    return [isFault, Strings.err_msg_select_reason_type, this.fields.ReasonType];
  }

  /** A preset reason that comes only with the tap has not been seen. */
  async ensureNeeds() {
    const isUnseen = !this.task && !this.lists.hasCome;
    return (await super.ensureNeeds()) && this.passes([this.reasonCheck(isUnseen)]);
  }

  checks(): Check[] {
    return [...this.numberChecks(), this.reasonCheck(), ...this.accountChecks()];
  }

  entries() {
    return this.enter({ ReasonType: this.reason?.Code });
  }

  renderAccount() {
    return (
      <>
        <RadioQuestion
          field={this.fields.ReasonType}
          label={Strings.reason_type}
          isMandatory
          answers={this.reasons.map((row) => [row.Code, rowName(row) ?? ''])}
          value={this.reason?.Code}
          onChange={(ReasonType) => this.setState({ ReasonType })}
        />
        {super.renderAccount()}
      </>
    );
  }
}
