import { MyNavigation } from '@/app/navigation/MyNavigation';
import { Strings } from '@/app/texts/Strings';
import { CustomerCreatedDialog } from '@/requests/common/blocks/CustomerCreatedDialog';
import { NoCustomerDialogs } from '@/requests/common/blocks/NoCustomerDialogs';
import { checkForDuplicate } from '@/requests/common/duplicates';
import { createCustomer, createdCustomerNumber, findPossibleCustomer } from '@/requests/common/erpCustomer';
import type { Place } from '@/requests/common/fields/place';
import { PlaceField } from '@/requests/common/fields/PlaceField';
import { coordinateChecks, siteChecks, withPickedPlace, type Site } from '@/requests/common/fields/site';
import { SitePlanReader } from '@/requests/common/fields/SitePlanReader';
import { keepIn } from '@/requests/common/keepIn';
import { stepState, WizardStep } from '@/requests/common/steps/WizardStep';
import { applicantLookupForm, effluentCustomerForm } from '@/shared/erp/customerForms';
import { customerOf } from '@/shared/erp/verdicts';
import { Section } from '@/ui/components/content/Section';
import type { Check } from '@/ui/forms/checks';

import { isAboutSite, isContractorSendBack, treatedAttachment, type Entries } from './entries';
import { firstProperty, type Property } from './property';
import { PlotFields, UsageFields, usageChecks } from './PropertyFields';
import { treatedEffluent } from './wizard';

const start = {
  ...stepState,
  dialog: undefined as 'no customer' | 'customer created' | undefined,
};

type State = typeof start & { property: Property };

/** Where the supply is. A reactivation or a disconnection is sent from here, and a missing customer is created. */
export class TreatedPropertyDetailsScreen extends WizardStep<Entries, State> {
  state: State = { ...start, property: firstProperty(this.request.saved, this.request.entries.site) };
  readonly wizard = treatedEffluent;
  readonly kept = keepIn(treatedAttachment, { values: ['property'], slots: 'sitePlan' });
  readonly fileRules = { isAllowFourMbDoc: true, isComingFromGC: true };

  componentDidMount() {
    // What was entered about another site has no place here.
    if (treatedAttachment.property?.siteId !== this.state.property.siteId) treatedAttachment.property = undefined;
    super.componentDidMount();
  }

  private change = (change: Partial<Property>) =>
    this.setState(({ property }) => ({ property: { ...property, ...change } }));

  private changePlot = (change: (plot: Site) => Site) =>
    this.setState(({ property }) => ({ property: { ...property, plot: change(property.plot) } }));

  private closeDialog = () => this.setState({ dialog: undefined });

  /** A second request for the same place is only remarked on. */
  _onReturnDataFromFullMap = (place: Place) => {
    const take = () => this.changePlot((plot) => withPickedPlace(plot, place));
    if (this.request.task) return take();
    const { latitude: Latitude, longitude: Longitude } = place.curLatLng;
    checkForDuplicate(this, this.wizard.serviceCode, { Latitude, Longitude }, (duplicateMsg) => {
      take();
      if (duplicateMsg) this.confirm({ text: duplicateMsg, noText: Strings.no });
    });
  };

  private get lacksCustomer() {
    return this.request.entries.registeredUserID === null;
  }

  checks(): Check[] {
    const { request, state } = this;
    const { plot } = state.property;
    if (this.lacksCustomer) return [];
    // Those of a site can be typed, whether it has a plan or none.
    if (isAboutSite(request))
      return coordinateChecks({ ...plot, krookiEditable: !isContractorSendBack(request) }, request.saved);
    return [
      ...this.documentChecks(),
      ...siteChecks(plot),
      ...coordinateChecks(plot, request.saved),
      ...usageChecks(request, state.property),
    ];
  }

  entries() {
    return this.enter({ property: this.state.property, sitePlan: this.state.arrayAttachments });
  }

  goOn() {
    if (this.lacksCustomer) this.setState({ dialog: 'no customer' });
    else super.goOn();
  }

  private welcome = () => this.setState({ dialog: 'customer created' });

  private _onNewCustomer = () =>
    findPossibleCustomer(this, {
      form: applicantLookupForm(this.request.profile),
      isNobody: (record) => !customerOf(record)?.RegistrationId,
      onFound: this.welcome,
      onNobody: this._apiCallCreateUser,
    });

  _apiCallCreateUser = () => {
    const { profile, entries } = this.request;
    const { plot, propertyType, usage, specify } = this.state.property;
    createCustomer(this, {
      form: effluentCustomerForm(profile, {
        place: plot.place,
        contactNumber: entries.contact?.contactNumber,
        postalCode: entries.postalCode,
        vatNumber: entries.customerVatNumber,
        requiredQuantity: entries.requiredQuantity,
        propertyType,
        usage,
        specify,
      }),
      onCreated: this.welcome,
    });
  };

  renderContent() {
    const { request } = this;
    const { property } = this.state;
    const { plot } = property;
    const group = { request, value: property, onChange: this.change };
    const isPlaceOpen = isAboutSite(request)
      ? !request.entries.site && !isContractorSendBack(request)
      : plot.krookiEditable;
    return (
      <Section>
        <UsageFields {...group} />
        {!isAboutSite(request) && (
          <SitePlanReader
            {...this.slots}
            value={plot}
            onChange={(read) => this.change({ plot: read })}
            isEdit={!!request.task}
            withoutToken
          />
        )}
        <PlaceField
          screen={this}
          label={Strings.google_location}
          value={plot.place}
          locked={!isPlaceOpen}
          isOptional={!plot.krookiEditable}
          onChange={(place) => this.changePlot((now) => ({ ...now, place }))}
          onPick={this._onReturnDataFromFullMap}
        />
        <PlotFields {...group} />
      </Section>
    );
  }

  renderDialogs() {
    const { dialog } = this.state;
    return (
      <>
        <NoCustomerDialogs
          isVisible={dialog === 'no customer'}
          onClose={this.closeDialog}
          onNewCustomer={this._onNewCustomer}
          onLeave={() => MyNavigation.gobacktoMaHome(this.caller, 4)}
        />
        <CustomerCreatedDialog
          isVisible={dialog === 'customer created'}
          registrationId={createdCustomerNumber(this)}
          onOkClick={() => {
            this.closeDialog();
            MyNavigation.goToTreatedRequestDetailsScreen(this.caller);
          }}
        />
      </>
    );
  }
}
