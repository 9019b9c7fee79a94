import { isSame, textOf } from '@/app/helpers/JsonHelpers';
import type { SavedRequest } from '@/app/replies/savedRequest';
import type { GovernorateRow, WilayatRow } from '@/app/replies/wastewater';
import { Form } from '@/app/server/Form';
import { byLanguage } from '@/app/texts/byLanguage';
import { Strings } from '@/app/texts/Strings';
import { keepIn } from '@/requests/common/keepIn';
import { stepState, WizardStep } from '@/requests/common/steps/WizardStep';
import { Section } from '@/ui/components/content/Section';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';
import { SelectField } from '@/ui/components/fields/SelectField';
import { emptyListCheck, type Check } from '@/ui/forms/checks';
import { Needed } from '@/ui/screen/Needed';

import { nocLocationDetails, nocRequest, nocTitle, type Entries } from './wizard';

const start = {
  ...stepState,
  arrayGovernorate: [] as GovernorateRow[],
  arrayWilayath: [] as WilayatRow[],
  selectedGovernorateItem: undefined as GovernorateRow | undefined,
  selectedWilayathItem: undefined as WilayatRow | undefined,
  location: '',
};

const withId = <Place extends { ID: number }>(rows: Place[], id: unknown) => rows.find(({ ID }) => isSame(ID, id));

/** Where the project is. */
export class NocRequestLocationDetailsScreen extends WizardStep<Entries, typeof start> {
  state = start;

  readonly wizard = nocRequest;
  readonly kept = keepIn(nocLocationDetails, {
    values: ['selectedGovernorateItem', 'selectedWilayathItem', 'location'],
  });

  private readonly governorates = new Needed(this, () => ({
    operation: 'GET_GOVERNORATE_LIST_NOC',
    offline: 'silent',
    onSuccess: (rows) => {
      const chosen = this.state.selectedGovernorateItem ?? withId(rows, this.request.saved.Governorate);
      this.setState({ arrayGovernorate: rows, selectedGovernorateItem: chosen }, () => chosen && this.wilayats.load());
    },
  }));

  /** The saved wilayat comes back with its list, unless the customer has chosen another. */
  private readonly wilayats = new Needed(this, () => ({
    operation: 'GET_WILAYATH_LIST_NOC',
    form: new Form().text('Code', this.state.selectedGovernorateItem?.Code),
    offline: 'silent',
    onSuccess: (rows) => {
      const saved = withId(rows, this.request.saved.Wilayath);
      this.setState((state) => ({ arrayWilayath: rows, selectedWilayathItem: state.selectedWilayathItem ?? saved }));
    },
  }));

  componentDidMount() {
    super.componentDidMount();
    this.governorates.load();
  }

  _setAlreadySavedValuesForEditMode({ Location }: SavedRequest) {
    this.setState({ location: textOf(Location) });
  }

  _onGovernorateChosen(row: GovernorateRow) {
    if (row.ID === this.state.selectedGovernorateItem?.ID) return;
    const chosen = { selectedGovernorateItem: row, selectedWilayathItem: undefined, arrayWilayath: [] };
    this.setState(chosen, () => this.wilayats.load());
  }

  /** A saved place is found in the lists. One that is chosen needs them no more. */
  async ensureNeeds() {
    if (this.state.selectedWilayathItem) return true;
    return (await this.governorates.ensure()) && (!this.state.selectedGovernorateItem || this.wilayats.ensure());
  }

  private async mayChooseGovernorate() {
    return (await this.governorates.ensure()) && this.passes([emptyListCheck(this.state.arrayGovernorate)]);
  }

  private async mayChooseWilayat() {
    if (!(await this.governorates.ensure())) return false;
    if (!this.state.selectedGovernorateItem) return this.passes(this.checks());
    return (await this.wilayats.ensure()) && this.passes([emptyListCheck(this.state.arrayWilayath)]);
  }

  checks(): Check[] {
    const { state, fields } = this;
    return [
      [!state.selectedGovernorateItem, Strings.err_msg_select_governorate, fields.selectedGovernorateItem],
      [!state.selectedWilayathItem, Strings.err_msg_select_wilayath, fields.selectedWilayathItem],
    ];
  }

  entries() {
    const { selectedGovernorateItem, selectedWilayathItem, location } = this.state;
    return this.enter({
      Governorate: selectedGovernorateItem?.ID,
      Wilayath: selectedWilayathItem?.ID,
      Location: location,
    });
  }

  headerTitle() {
    return nocTitle(this.request.entries.menuItem);
  }

  renderContent() {
    const { state, fields } = this;
    const [governorateName, wilayatName] = byLanguage(
      ['EnglishName', 'VillayatEnglishName'],
      ['ArabicName', 'VillayatAranicName'],
    );
    return (
      <Section>
        <SelectField
          field={fields.selectedGovernorateItem}
          label={Strings.governorate}
          isMandatory
          items={state.arrayGovernorate}
          keyString={governorateName}
          value={state.selectedGovernorateItem?.[governorateName]}
          mayOpen={() => this.mayChooseGovernorate()}
          onSelect={(row) => this._onGovernorateChosen(row)}
        />
        <SelectField
          field={fields.selectedWilayathItem}
          label={Strings.wilayath}
          isMandatory
          items={state.arrayWilayath}
          keyString={wilayatName}
          value={state.selectedWilayathItem?.[wilayatName]}
          mayOpen={() => this.mayChooseWilayat()}
          onSelect={(selectedWilayathItem) => this.setState({ selectedWilayathItem })}
        />
        <LabeledTextInput placeholder={Strings.location} maxLength={180} {...this.input('location')} />
      </Section>
    );
  }
}
