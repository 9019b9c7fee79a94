import { MyNavigation } from '@/app/navigation/MyNavigation';
import { Strings } from '@/app/texts/Strings';
import { FirstStep, type FirstEntries, type FirstStepState } from '@/requests/common/steps/FirstStep';
import { isGuest } from '@/requests/common/wizard';

/** The first step of a service that the home page shows to guests too, though only a customer can send it. */
export abstract class CustomersFirstStep<Entries extends FirstEntries, State extends FirstStepState> extends FirstStep<
  Entries,
  State
> {
  readonly needsLists = true;

  async loadLists() {
    if (isGuest(this.request)) this._showErrorDialog(false, Strings.err_msg_login_for_service);
    else await super.loadLists();
  }

  _onErrorDialogClosed() {
    if (isGuest(this.request)) MyNavigation.clearStackAndGoToLogin(this.caller);
  }
}
