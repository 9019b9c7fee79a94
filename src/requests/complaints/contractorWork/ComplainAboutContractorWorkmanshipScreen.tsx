import { isSame, textOf } from '@/app/helpers/JsonHelpers';
import type { SavedRequest } from '@/app/replies/savedRequest';
import { Strings } from '@/app/texts/Strings';
import { Details, type Detail } from '@/requests/common/blocks/Details';
import { ListField } from '@/requests/common/fields/ListField';
import type { Code } from '@/requests/common/listRows';
import { nameIn } from '@/requests/common/premise';
import { AccountStep, accountStepState } from '@/requests/common/steps/AccountStep';
import type { Check } from '@/ui/forms/checks';

import { contractorWork, type Entries } from './wizard';

const customerClass: Detail = [
  'customer_class',
  nameIn('Customer class', 'customerClass'),
  nameIn('Customer class', 'CustomerClass'),
];

/** The server keeps the sub-type in one of three places, and a 0 in the others. */
const savedSubType = ({ ComplaintSubType, ComplaintSubType1, ComplaintSubType2 }: SavedRequest): Code =>
  [ComplaintSubType, ComplaintSubType1, ComplaintSubType2].find((code) => !['', '0'].includes(textOf(code))) ?? '';

const start = { ...accountStepState, category: '' as Code, subType: '' as Code };

/** At which account a contractor worked, and what was wrong with it. */
export class ComplainAboutContractorWorkmanshipScreen extends AccountStep<Entries, typeof start> {
  state = start;

  readonly wizard = contractorWork;

  _setAlreadySavedValuesForEditMode(saved: SavedRequest) {
    super._setAlreadySavedValuesForEditMode(saved);
    this.setState({ category: saved.ComplaintCategory ?? '', subType: savedSubType(saved) });
  }

  _decideAndRenderSelectedComplaintType = (category: Code) => {
    if (!isSame(category, this.state.category)) this.setState({ category, subType: '' });
  };

  /** Each category has a list of its own, which goes by its code. */
  private get subTypes() {
    return this.list(this.state.category as number);
  }

  private categoryCheck(): Check {
    return [this.state.category === '', Strings.err_msg_select_complaint_category, this.fields.category];
  }

  private async _mayChooseSubType() {
    return (await this.subTypes.mayOpen()) && this.passes([this.categoryCheck()]);
  }

  checks(): Check[] {
    return [
      ...this.accountChecks(),
      ...this.numberChecks(),
      this.arabicNameCheck(),
      this.categoryCheck(),
      [this.state.subType === '', Strings.err_msg_select_complaint_sub_type, this.fields.subType],
    ];
  }

  entries() {
    const { category, subType } = this.state;
    return this.enter({ category, subType });
  }

  renderAccount() {
    const { category, subType } = this.state;
    return (
      <>
        {super.renderAccount()}
        <ListField
          field={this.fields.category}
          label={Strings.complaint_category}
          isMandatory
          {...this.list('Complaint Category')}
          code={category}
          onChange={(_, { Code }) => this._decideAndRenderSelectedComplaintType(Code)}
        />
        <ListField
          field={this.fields.subType}
          label={Strings.complaint_sub_type}
          isMandatory
          rows={this.subTypes.rows}
          code={subType}
          mayOpen={() => this._mayChooseSubType()}
          onChange={(_, { Code }) => this.setState({ subType: Code })}
        />
      </>
    );
  }

  renderAlternateNumber() {
    return (
      <>
        {super.renderAlternateNumber()}
        <Details request={this.request} details={[customerClass]} />
      </>
    );
  }
}
