import { Form } from '../../../app/Form';
import { textOf } from '../../../app/JsonHelpers';
import type { GovernorateRow, WilayatRow } from '../../../app/replies/wastewater';
import { Strings } from '../../../app/Strings';
import { UserManager } from '../../../app/UserManager';
import type { Check } from '../../../ui/checks';
import { LabeledTextInput } from '../../../ui/components/fields/LabeledTextInput';
import { SelectField } from '../../../ui/components/fields/SelectField';
import { keepIn } from '../../common/keepIn';
import { Section } from '../../common/Section';
import type { Row } from '../../common/wizard';
import { stepState, WizardStep } from '../../common/WizardStep';
import { nocLocationDetails, nocRequest, nocTitle, type Entries } from './wizard';

const start = {
  ...stepState,
  arrayGovernorate: [] as GovernorateRow[],
  arrayWilayath: [] as WilayatRow[],
  selectedGovernorateItem: undefined as GovernorateRow | undefined,
  selectedWilayathItem: undefined as WilayatRow | undefined,
  location: '',
};

const withId = <Place extends { ID: number }>(rows: Place[], id: unknown) =>
  rows.find(({ ID }) => String(ID) === String(id));

/** Where the project is. */
export class NocRequestLocationDetailsScreen extends WizardStep<Entries, typeof start> {
  state = start;

  readonly wizard = nocRequest;
  readonly kept = keepIn(nocLocationDetails, {
    values: ['selectedGovernorateItem', 'selectedWilayathItem', 'location'],
  });

  componentDidMount() {
    super.componentDidMount();
    this._apiCallGetGovernorates();
  }

  _setAlreadySavedValuesForEditMode({ Location }: Row) {
    this.setState({ location: textOf(Location) });
  }

  _apiCallGetGovernorates() {
    return this.callServer({
      operation: 'GET_GOVERNORATE_LIST_NOC',
      offline: 'silent',
      onSuccess: (rows) => {
        const chosen = this.state.selectedGovernorateItem ?? withId(rows, this.request.saved.Governorate);
        this.setState({ arrayGovernorate: rows, selectedGovernorateItem: chosen });
        if (chosen) this._apiCallGetWilayats(chosen);
      },
    });
  }

  /** The saved wilayat comes back with its list, unless the customer has chosen another. */
  _apiCallGetWilayats({ Code }: GovernorateRow) {
    return this.callServer({
      operation: 'GET_WILAYATH_LIST_NOC',
      form: new Form().text('Code', Code),
      latest: 'wilayats',
      offline: 'silent',
      onSuccess: (rows) => {
        const saved = withId(rows, this.request.saved.Wilayath);
        this.setState((state) => ({ arrayWilayath: rows, selectedWilayathItem: state.selectedWilayathItem ?? saved }));
      },
    });
  }

  _onGovernorateChosen(row: GovernorateRow) {
    if (row.ID === this.state.selectedGovernorateItem?.ID) return;
    this.setState({ selectedGovernorateItem: row, selectedWilayathItem: undefined, arrayWilayath: [] });
    this._apiCallGetWilayats(row);
  }

  private mayChooseGovernorate() {
    return this.hasRows(
      () => this.state.arrayGovernorate,
      () => this._apiCallGetGovernorates(),
    );
  }

  private mayChooseWilayat() {
    const governorate = this.state.selectedGovernorateItem;
    if (!governorate) return this.passes(this.checks());
    return this.hasRows(
      () => this.state.arrayWilayath,
      () => this._apiCallGetWilayats(governorate),
    );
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
    return nocTitle(this.params.menuItem);
  }

  renderContent() {
    const { state, fields } = this;
    const [governorateName, wilayatName] = UserManager.isLangRTL()
      ? (['ArabicName', 'VillayatAranicName'] as const)
      : (['EnglishName', 'VillayatEnglishName'] as const);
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
