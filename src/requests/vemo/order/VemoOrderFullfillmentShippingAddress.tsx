/*
 * Lets the customer choose the delivery site and ends the order wizard. The sites load on mount
 * and again on focus, so an address added or changed in the editor appears on return. Each reply
 * passes through _onSites, which stores the list and settles the selection that entries later
 * turns into a location. The status of the task decides what the end of the step does: submit the
 * order, accept or reject a new price, or start the payment.
 */
import { View } from 'react-native';

import { MyNavigation } from '@/app/navigation/MyNavigation';
import type { ShipToSiteRecord } from '@/app/replies/erp';
import { Strings } from '@/app/texts/Strings';
import { unset } from '@/requests/common/keepIn';
import { stepState, WizardStep } from '@/requests/common/steps/WizardStep';
import { hasStatus } from '@/requests/common/wizard';
import { addressOf, isDefault, withDefault } from '@/requests/vemo/addresses/address';
import { AddressFields } from '@/requests/vemo/addresses/AddressFields';
import { makeDefault, sitesCall } from '@/requests/vemo/addresses/siteCalls';
import { fullAddress, SiteList } from '@/requests/vemo/addresses/SiteList';
import { SmallButton } from '@/requests/vemo/addresses/SmallButton';
import { AppButton } from '@/ui/components/buttons/AppButton';
import { NotLoaded } from '@/ui/components/content/NotLoaded';
import { Section } from '@/ui/components/content/Section';
import { ensureSeen, Needed } from '@/ui/screen/Needed';
import { createStyles } from '@/ui/theme/stylesheet';

import { ACCEPT, isSettled, NEW_PRICE, orderedSite, PAYMENT_DUE, REJECT, type Entries } from './entries';
import { order } from './wizard';

/**
 * An unset addressList means that no reply has come yet, while an empty array means that the
 * customer has no sites. renderContent depends on the difference.
 */
const start = {
  ...stepState,
  addressList: unset<ShipToSiteRecord[]>(),
  selecetdAddress: unset<ShipToSiteRecord>(),
  approveStatus: unset<number>(),
};

/** Where the bags go. From here the order is sent, its new price answered, or its payment begun. */
export class VemoOrderFullfillmentShippingAddress extends WizardStep<Entries, typeof start> {
  state = start;
  readonly wizard = order;

  private readonly sites = new Needed(this, () => sitesCall(this.request.profile, (sites) => this._onSites(sites)));

  componentDidMount() {
    super.componentDidMount();
    this.sites.load();
    this._onFocus(() => this.sites.load());
  }

  /** A site may have been moved since it was chosen. An edit that has chosen none keeps its saved address. */
  async ensureNeeds() {
    const { request, state } = this;
    // A payment needs no site, and an edit without a selection falls back on the saved location in
    // entries, so neither has to wait for the list.
    if (hasStatus(request, PAYMENT_DUE) || (request.task && !state.selecetdAddress)) return true;
    return ensureSeen([this.sites]);
  }

  private _onSites(addressList: ShipToSiteRecord[]) {
    const { task, saved } = this.request;
    const { selecetdAddress: before } = this.state;
    // The earlier choice is looked up again by Location, because a reload brings new records and
    // the old one may hold an outdated address. If the site is gone, this is undefined.
    const chosen = before && addressList.find(({ Location }) => Location === before.Location);
    // A task looks for the site it was saved with. A new order takes the default site, or the sole
    // one if there is just one. With two sites and no default nothing is found, and the earlier
    // choice stands.
    const first = task
      ? orderedSite(addressList, saved)
      : addressList.find((site) => isDefault(site) || addressList.length === 1);
    this.setState({ addressList, selecetdAddress: first ?? chosen });
  }

  /** Makes a site the default, which leaves the order's own site as it is. */
  _EditAddressApi(site: ShipToSiteRecord) {
    // Updates the flag in the local list once the server has agreed. Loading the list again would
    // run _onSites, which also sets the selected site.
    makeDefault(this, site, () =>
      this.setState(({ addressList }) => ({ addressList: withDefault(addressList, site) })),
    );
  }

  entries() {
    const { saved } = this.request;
    const { addressList = [], selecetdAddress: site, approveStatus } = this.state;
    // A site without a MapLocation can still be the ordered one through its WayNumber. If the
    // order was saved with location X and way 12, a chosen site with way 12 and no MapLocation
    // sends X again, while one with MapLocation Y sends Y.
    const isAsSaved = !site || (!site.MapLocation && site === orderedSite(addressList, saved));
    return this.enter({ location: isAsSaved ? saved.Location : site.MapLocation, approveStatus });
  }

  goOn() {
    // Payment replaces the usual way on, so nothing is submitted from here when the order is only
    // waiting to be paid.
    if (hasStatus(this.request, PAYMENT_DUE)) this.pay();
    else super.goOn();
  }

  private answerPrice(approveStatus: number) {
    // Submitting waits for the setState callback, because entries reads approveStatus from state
    // and would otherwise miss the answer.
    this.setState({ approveStatus }, () => this._apiCallSubmitNewDetails());
  }

  _onReject = async () => {
    // Rejecting asks for confirmation first, whereas accepting goes straight to answerPrice.
    if (await this.confirm({ text: Strings.pls_note_vemo, yesText: Strings.i_understood })) this.answerPrice(REJECT);
  };

  submitText() {
    return hasStatus(this.request, PAYMENT_DUE) ? Strings.pay_now : Strings.submit;
  }

  renderContent() {
    const { addressList, selecetdAddress } = this.state;
    // Without a site the editor adds a new one; with a site it changes that one.
    const openEditor = (site?: ShipToSiteRecord) =>
      MyNavigation.goToVemoOrderFullfillmentLocationDetailsScreen(this.caller, site, !!site);
    if (!addressList) {
      // The retry is held back while a call is running, so the section stays empty until the load
      // has ended without a list.
      return <Section>{!this.state.isLoading && <NotLoaded onRetry={() => this.sites.ensure()} />}</Section>;
    }
    if (isSettled(this.request)) {
      const address = addressOf(addressList.find(isDefault));
      return (
        <Section>
          <AddressFields screen={this} rows={['house', 'way', 'building', 'poBox']} value={address} />
        </Section>
      );
    }
    return (
      <Section>
        <View style={styles.add}>
          <SmallButton isOutlined glyph="ios-add-circle-outline" text={Strings.add_new_address} onPress={openEditor} />
        </View>
        <SiteList
          screen={this}
          sites={addressList}
          selected={selecetdAddress}
          describe={fullAddress}
          defaultTexts={[Strings.setDefault, Strings.vemo_order_default_question]}
          onSelect={(site) => this.setState({ selecetdAddress: site })}
          onEdit={openEditor}
          onMakeDefault={(site) => this._EditAddressApi(site)}
        />
      </Section>
    );
  }

  renderButtons() {
    // A new price needs a yes or no, so these two buttons take the place of the usual ones.
    if (!hasStatus(this.request, NEW_PRICE)) return super.renderButtons();
    return (
      <>
        <AppButton isOutlineButton btnText={Strings.reject} btnClickEvent={this._onReject} />
        <AppButton btnText={Strings.accept} btnClickEvent={() => this.answerPrice(ACCEPT)} />
      </>
    );
  }
}

const styles = createStyles(() => ({ add: { alignItems: 'flex-end' } }));
