/*
 * Asks what the property is, where it lies and which water account belongs to it. The site is one
 * object in the state that the map, the plan reader and the plot fields all change through
 * `_onSiteChange`; whether it is read from a plan or typed decides which fields appear. Water
 * accounts are loaded on mounting, and the saved one of a task is then looked up among them. Where
 * no account is required or chosen, an undertaking takes its place. A new request has its place
 * confirmed before the next step opens, while a task goes straight on.
 */
import { isSame, textOf } from '@/app/helpers/JsonHelpers';
import type { WaterAccountRow } from '@/app/replies/accounts';
import type { SavedRequest } from '@/app/replies/savedRequest';
import { Strings } from '@/app/texts/Strings';
import { ListField } from '@/requests/common/fields/ListField';
import { PlaceField } from '@/requests/common/fields/PlaceField';
import { PlotInput } from '@/requests/common/fields/PlotInput';
import { isNonDomestic, PropertyTypeField } from '@/requests/common/fields/PropertyTypeField';
import { noSite, savedSite, withPickedPlace, type Site } from '@/requests/common/fields/site';
import { SitePlanReader } from '@/requests/common/fields/SitePlanReader';
import { keepIn } from '@/requests/common/keepIn';
import { stepState, WizardStep } from '@/requests/common/steps/WizardStep';
import { confirmPlace } from '@/requests/wastewater/common/confirmPlace';
import { waterAccountsCall } from '@/shared/accounts/accountCalls';
import { Section } from '@/ui/components/content/Section';
import { DocumentSlots } from '@/ui/components/documents/DocumentSlots';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';
import { SelectField } from '@/ui/components/fields/SelectField';
import type { Check } from '@/ui/forms/checks';
import { Needed } from '@/ui/screen/Needed';

import { ADDITIONAL_CONNECTION, DISCONNECTION, newConnectionSewageCalculate, type Entries } from './entries';
import { Coordinates, isSiteOpen, sewageSiteChecks } from './SiteFields';
import { allows } from './statuses';
import { Undertaking } from './Undertaking';
import { readsSitePlan, sewageConnection } from './wizard';

const start = {
  ...stepState,
  selectedTypeOfPropertyCode: '',
  selectedSubTypeOfPropertyCode: '',
  premiseId: '',
  site: noSite,
  wayNumber: '',
  houseNumber: '',
  landmarkValue: '',
  PlotSerialNumber: '',
  arrayOfWaterAccounts: [] as WaterAccountRow[],
  waterAccount: undefined as WaterAccountRow | undefined,
  isWaterAccountNumberUndertaken: false,
};

/** What the property is, where it lies, and which water account it has. */
export class NewConnectionSewagePropertyDetails extends WizardStep<Entries, typeof start> {
  state = start;

  readonly wizard = sewageConnection;
  readonly fileRules = { isAllowFiveMbDoc: true };
  /**
   * The chosen account is kept but not the list it came from, which is loaded again. In `texts`,
   * the second name is the field of the saved request, and the first can differ from the name in
   * the state, as it does for the property type.
   */
  readonly kept = keepIn(newConnectionSewageCalculate, {
    texts: {
      selectedTypeOfPropertyCode: ['selectedPropertyTypeId', 'NCSPropertyType'],
      selectedSubTypeOfPropertyCode: ['selectedSubTypeOfPropertyCode', 'NCSPropertySubType'],
      premiseId: ['premiseId', 'PremiseId'],
      wayNumber: ['wayNumber', 'WayNumber'],
      houseNumber: ['houseNumber', 'BuildingNumber'],
      landmarkValue: ['landmarkValue', 'Landmark'],
      PlotSerialNumber: ['PlotSerialNumber', 'PlotSerialNumber'],
    },
    values: ['site', 'waterAccount', 'isWaterAccountNumberUndertaken'],
    slots: 'arrayAttachments1',
  });

  /** An edit can name its account as it was saved. */
  private readonly waterAccounts = new Needed(this, () => {
    const { userId, profile, task } = this.request;
    return {
      ...waterAccountsCall(userId, profile.UserGuid, (rows) => this._onWaterAccounts(rows)),
      isHelpful: !!task,
    };
  });

  /**
   * Loads the accounts for new requests as well, although only a task names them in `needs`. The
   * account field calls `ensure` again before it opens.
   */
  componentDidMount() {
    super.componentDidMount();
    this.waterAccounts.load();
  }

  _setAlreadySavedValuesForEditMode(saved: SavedRequest) {
    // The comparison is strict, so an account number that is absent from the saved request doesn't
    // count as an accepted undertaking.
    this.setState({ site: savedSite(saved), isWaterAccountNumberUndertaken: saved.AccountNumber === '' });
  }

  _onWaterAccounts(rows: WaterAccountRow[]) {
    const { task, saved } = this.request;
    this.setState({ arrayOfWaterAccounts: rows });
    // Only a task gets its account chosen here; a new request keeps what the user picked. If no
    // row matches, the account stays undefined and `entries` falls back on the saved number.
    if (task) this.setState({ waterAccount: rows.find(({ ID }) => isSame(ID, saved.AccountNumberSearch)) });
  }

  needs() {
    return this.request.task ? [this.waterAccounts] : [];
  }

  /**
   * A single place through which the site changes. It takes the whole site, so a caller that
   * changes one part has to copy the rest, as the map field does.
   */
  _onSiteChange = (site: Site) => this.setState({ site });

  /**
   * A disconnection needs an account whether it is new or a task, an additional connection only
   * while it is new, and other types not at all.
   */
  private needsAccount() {
    const { task, entries } = this.request;
    return entries.serviceTypeCode === DISCONNECTION || (entries.serviceTypeCode === ADDITIONAL_CONNECTION && !task);
  }

  /**
   * Offered only where no account is needed, so the user is never asked for an account and an
   * undertaking together.
   */
  private offersUndertaking() {
    return allows(this.request, 'property') && !this.needsAccount() && !this.state.waterAccount;
  }

  /**
   * Property, account and undertaking are checked only where the status opens them. A new
   * connection without an account, for example, fails on the undertaking until it is accepted,
   * while a disconnection without one fails on the account and is offered no undertaking.
   */
  checks(): Check[] {
    const { request, state, fields } = this;
    const isOpen = allows(request, 'property');
    const { selectedTypeOfPropertyCode: type, selectedSubTypeOfPropertyCode: subType } = state;
    const lacksAccount = isOpen && this.needsAccount() && !state.waterAccount;
    const lacksUndertaking = this.offersUndertaking() && !state.isWaterAccountNumberUndertaken;
    return [
      [isOpen && !type, Strings.err_msg_enter_type_of_property, fields.selectedTypeOfPropertyCode],
      [
        isOpen && isNonDomestic(type) && !subType,
        Strings.err_msg_enter_sub_type_of_property,
        fields.selectedSubTypeOfPropertyCode,
      ],
      ...(allows(request, 'sitePlan') ? this.documentChecks() : []),
      ...sewageSiteChecks(request, state.site),
      [lacksAccount, Strings.err_msg_select_account_number, fields.waterAccount],
      [lacksUndertaking, Strings.accept_undertaken_policy, fields.isWaterAccountNumberUndertaken],
    ];
  }

  async goOn() {
    // The checks run again after the confirmation, because the state can have changed during the
    // wait. If the place isn't confirmed, `&&` stops there and the step stays open.
    if (this.request.task) this.openNext();
    else if ((await confirmPlace(this, this.state.site.place)) && this.passes(this.checks())) this.openNext();
  }

  entries() {
    const { state } = this;
    const { selectedTypeOfPropertyCode, site, premiseId, wayNumber, houseNumber, landmarkValue } = state;
    // The sub type is emptied unless the property is non-domestic. The state still holds one that
    // was chosen before the type was changed, and it would otherwise be sent with a type it
    // doesn't belong to.
    return this.enter({
      selectedTypeOfPropertyCode,
      selectedSubTypeOfPropertyCode: isNonDomestic(selectedTypeOfPropertyCode)
        ? state.selectedSubTypeOfPropertyCode
        : '',
      site,
      premiseId,
      wayNumber,
      houseNumber,
      landmarkValue,
      PlotSerialNumber: state.PlotSerialNumber,
      selectedWaterAccount: state.waterAccount?.LegacyID ?? textOf(this.request.saved.AccountNumber),
      isWaterAccountNumberUndertaken: state.isWaterAccountNumberUndertaken,
      Arrayattachmentsend: state.arrayAttachments,
    });
  }

  renderContent() {
    return (
      <>
        <Section>{this.renderProperty()}</Section>
        {readsSitePlan(this.request) && <Section>{this.renderAttachmentDoc()}</Section>}
        <Section>{this.renderSite()}</Section>
        {(!this.request.task || this.state.waterAccount) && <Section>{this.renderAccount()}</Section>}
      </>
    );
  }

  /**
   * The sub type appears under the same test that `checks` and `entries` use, so those three must
   * change together. Choosing another type leaves the sub type in the state, and it shows again if
   * the user switches back.
   */
  private renderProperty() {
    const { request, state, fields } = this;
    const { lists } = request;
    const isOpen = allows(request, 'property');
    return (
      <>
        <PropertyTypeField
          field={fields.selectedTypeOfPropertyCode}
          disabled={!isOpen}
          rows={lists['New Connection Sewage Property Type']}
          activities={lists['New Connection Sewage Activities']}
          code={state.selectedTypeOfPropertyCode}
          onChange={(selectedTypeOfPropertyCode) => this.setState({ selectedTypeOfPropertyCode })}
        />
        {isNonDomestic(state.selectedTypeOfPropertyCode) && (
          <ListField
            field={fields.selectedSubTypeOfPropertyCode}
            label={Strings.property_sub_type}
            isMandatory
            disabled={!isOpen}
            rows={lists['New Connection Sewage Property SubType']}
            code={state.selectedSubTypeOfPropertyCode}
            onChange={(selectedSubTypeOfPropertyCode) => this.setState({ selectedSubTypeOfPropertyCode })}
          />
        )}
        <LabeledTextInput
          placeholder={Strings.premise_id}
          maxLength={60}
          editable={isOpen}
          {...this.input('premiseId')}
        />
      </>
    );
  }

  private renderAttachmentDoc() {
    // Where the status doesn't open the plan, its documents are shown without camera or delete
    // button and can't alter the site.
    if (!allows(this.request, 'sitePlan'))
      return <DocumentSlots {...this.slots} showCamera={false} showDeleteBtn={false} />;
    const site = { value: this.state.site, onChange: this._onSiteChange };
    // The reader gets the site along with the slots, so it can change the same object that the
    // fields below show.
    return <SitePlanReader {...this.slots} {...site} isEdit={!!this.request.task} withoutToken />;
  }

  private renderSite() {
    const { request } = this;
    const { site } = this.state;
    // With a plan, the map doesn't start at the device, the plot number isn't mandatory, and area,
    // landmark, serial number and krooki number are added. Without one, the user has to give the
    // plot number.
    const isRead = readsSitePlan(request);
    const isOpen = isSiteOpen(request, site);
    const plan = { value: site, onChange: this._onSiteChange };
    // The way and house numbers follow the status alone, while the map and the plot number also
    // depend on the site through `isSiteOpen`.
    const number = { maxLength: 60, editable: allows(request, 'property') };
    return (
      <>
        <PlaceField
          screen={this}
          label={Strings.google_map_location}
          value={site.place}
          locked={!isOpen}
          startsAtDevice={!isRead}
          onChange={(place) => this._onSiteChange({ ...site, place })}
          onPick={(place) => this._onSiteChange(withPickedPlace(site, place))}
        />
        {isRead && (
          <>
            <PlotInput name="plotArea" {...plan} />
            <LabeledTextInput placeholder={Strings.LandMark} maxLength={60} {...this.input('landmarkValue')} />
            <LabeledTextInput
              placeholder={Strings.plot_serial_number}
              maxLength={60}
              {...this.input('PlotSerialNumber')}
            />
            <PlotInput name="krookiNumber" {...plan} />
          </>
        )}
        <LabeledTextInput placeholder={Strings.way_number1} {...number} {...this.input('wayNumber')} />
        <PlotInput name="plotNumber" {...plan} editable={isOpen} isMandatory={!isRead} />
        <LabeledTextInput placeholder={Strings.house_number1} {...number} {...this.input('houseNumber')} />
        <Coordinates request={request} {...plan} />
      </>
    );
  }

  private renderAccount() {
    const { state, fields } = this;
    // A row without an ID that stands for having no account. `onSelect` tells it from real rows by
    // that and stores undefined, which brings up the undertaking if no account is needed. Each
    // choice also withdraws an undertaking given before, so it has to be accepted anew.
    const none = { AccountName: Strings.sewage_no_water_account };
    return (
      <>
        <SelectField<WaterAccountRow | typeof none>
          field={fields.waterAccount}
          label={Strings.account_number}
          isMandatory={this.needsAccount()}
          disabled={!allows(this.request, 'property')}
          items={[none, ...state.arrayOfWaterAccounts]}
          keyString="AccountName"
          value={state.waterAccount?.AccountName}
          mayOpen={() => this.waterAccounts.ensure()}
          onSelect={(row) =>
            this.setState({ waterAccount: 'ID' in row ? row : undefined, isWaterAccountNumberUndertaken: false })
          }
        />
        {this.offersUndertaking() && (
          <Undertaking
            field={fields.isWaterAccountNumberUndertaken}
            isOn={state.isWaterAccountNumberUndertaken}
            onChange={(isWaterAccountNumberUndertaken) => this.setState({ isWaterAccountNumberUndertaken })}
          />
        )}
      </>
    );
  }
}
