/*
 * Edits one delivery site and saves it, then returns to the caller once the success dialog is
 * closed. Whether params.item is present decides everything that differs between adding and
 * changing: the starting address, the wording, the form and the call. Saving runs through
 * completing the place, the checks and a confirmation before anything is sent.
 */
import { View } from 'react-native';

import { MyNavigation, type ParamsOf } from '@/app/navigation/MyNavigation';
import { Strings, type TextKey } from '@/app/texts/Strings';
import { completePlace } from '@/requests/common/fields/placeLookUp';
import { addressOf, siteEditorChecks, type Address } from '@/requests/vemo/addresses/address';
import { AddressFields } from '@/requests/vemo/addresses/AddressFields';
import { createSite, updateSite } from '@/requests/vemo/addresses/siteCalls';
import { newOrderSiteForm, orderSiteUpdateForm } from '@/shared/erp/siteForms';
import { AppButton } from '@/ui/components/buttons/AppButton';
import { Section } from '@/ui/components/content/Section';
import { SuccessDialog } from '@/ui/components/dialogs/SuccessDialog';
import { dialogState, Screen } from '@/ui/screen/Screen';
import { ScreenFrame } from '@/ui/screen/ScreenFrame';
import { CommonStyles } from '@/ui/theme/CommonStyles';

/**
 * Keys into Strings, so both modes can share one layout and one save path.
 */
type Words = Record<'title' | 'button' | 'question' | 'success', TextKey>;

const adding: Words = {
  title: 'shipping_vemo_address',
  button: 'AddAddress',
  question: 'sure_to_add_address',
  success: 'shipping_address_added',
};

const updating: Words = {
  title: 'edit_shipping_vemo_address',
  button: 'update',
  question: 'sure_to_update_address',
  success: 'shipping_address_updated',
};

type State = { address: Address; isSaved: boolean };

/** Adds a delivery site in the middle of an order, or changes one. */
export class VemoOrderFullfillmentLocationDetailsScreen extends Screen<
  ParamsOf<'VemoOrderFullfillmentLocationDetailsScreen'>,
  State
> {
  state: State & typeof dialogState = { ...dialogState, address: addressOf(this.params.item), isSaved: false };

  /**
   * Set once, when the screen is created, so the wording stays the same for the life of the
   * screen.
   */
  private readonly words = this.params.item ? updating : adding;

  _save = async () => {
    const { item } = this.params;
    // The place is completed before the checks run, so that they and the form see the same address
    // that is sent.
    const address = { ...this.state.address, place: await completePlace(this, this.state.address.place) };
    // Puts the completed place into the fields as well. The steps below go on with the local
    // address, because setState need not have taken effect yet.
    this.setState({ address });
    if (!this.passes(siteEditorChecks(address))) return;
    // Saying no leaves the entered address in place and sends nothing.
    if (!(await this.confirm({ text: Strings[this.words.question], noText: Strings.no }))) return;
    // Runs when the verdict is no refusal. On a refusal the call shows its own message, and the
    // customer can correct the fields and try again.
    const onSaved = () => this.setState({ isSaved: true });
    // The update form is built from the existing record together with the edited address, whereas
    // a new site needs the address alone.
    if (item) updateSite(this, orderSiteUpdateForm(item, address), onSaved);
    else createSite(this, newOrderSiteForm(address), onSaved);
  };

  /**
   * Resets isSaved, which hides the success dialog, and hands over the way back to the caller as
   * what follows.
   */
  _leave = () => this.closeThen({ isSaved: false }, () => MyNavigation.goBack(this.caller));

  render() {
    const { words } = this;
    const { address, isSaved } = this.state;
    return (
      <ScreenFrame
        screen={this}
        state={this.state}
        title={Strings.vemo_order_fulfilment}
        stepTitle={Strings[words.title]}
        step={3}
        of={3}
        dialogs={
          <SuccessDialog
            isVisible={isSaved}
            topTitle={Strings.thank_you.toUpperCase()}
            successMsg={Strings[words.success]}
            onOkClick={this._leave}
          />
        }
      >
        <Section>
          <AddressFields
            screen={this}
            rows={['house', 'way', 'building', 'poBox', 'default']}
            value={address}
            onChange={(changed) => this.setState({ address: changed })}
            isPlaceOptional
            startsAtDevice
          />
        </Section>
        <View style={CommonStyles.buttonRow}>
          <AppButton
            isOutlineButton
            btnText={Strings.previous}
            btnClickEvent={() => MyNavigation.goBack(this.caller)}
          />
          <AppButton btnText={Strings[words.button]} btnClickEvent={this._save} />
        </View>
      </ScreenFrame>
    );
  }
}
