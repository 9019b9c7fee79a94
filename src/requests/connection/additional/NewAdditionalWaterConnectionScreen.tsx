import { lacksNewNumber } from '@/app/helpers/accountNumbers';
import { isJsonEmpty } from '@/app/helpers/JsonHelpers';
import { isArabic } from '@/app/helpers/Validators';
import type { AccountRow } from '@/app/replies/accounts';
import { Form } from '@/app/server/Form';
import { Strings } from '@/app/texts/Strings';
import { Details, type Detail } from '@/requests/common/blocks/Details';
import { PayOrContinue } from '@/requests/common/blocks/PayOrContinue';
import { holder } from '@/requests/common/steps/AccountStep';
import { OwnAccountStep } from '@/requests/common/steps/OwnAccountStep';
import { isBlank, type Check } from '@/ui/forms/checks';

import { additionalConnection, isChildFeeDue, type Entries } from './wizard';

/** Which of the customer's accounts is to have more connections. */
export class NewAdditionalWaterConnectionScreen extends OwnAccountStep<Entries> {
  readonly wizard = additionalConnection;
  readonly offersAccountsAtOnce = true;

  /** They say whether a one-time password is due. A saved request has all that they would tell. */
  readonly needsLists = !this.task;

  loadLists(): Promise<unknown> {
    return this.needsLists ? super.loadLists() : this.accounts.load();
  }

  isLegacy(row: AccountRow) {
    return lacksNewNumber(row);
  }

  acceptAccount(row: AccountRow) {
    this.callServer({
      operation: 'GetPrepaidPostpaidOutstanding',
      form: new Form().cipher('accountNum', this.numberOf(row)?.trim()),
      latest: 'account',
      offline: 'silent',
      failures: 'plain',
      onSuccess: (amount) => {
        if (Number(amount) > 0) return this.refuseAccount(Strings.err_msg_owes_for_earlier_connection);
        if (!isJsonEmpty(this.request.customer)) this.lists.load();
        super.acceptAccount(row);
      },
    });
  }

  /** A name in other letters can be put right. */
  isArabicNameSettled(known: string) {
    return isArabic(known);
  }

  checks(): Check[] {
    return [
      [isBlank(this.state.accountId), Strings.err_enter_account_id, this.fields.accountId],
      ...this.accountChecks(),
      ...this.kitChecks(),
      ...this.numberChecks(),
    ];
  }

  holderDetails(): Detail[] {
    const details: Detail[] = [holder.name, holder.arabicName, holder.gsmNumber, holder.email];
    return this.task ? details : [...details, ['cr_number_civil_id', 'civilId', null]];
  }

  renderAccount() {
    return (
      <>
        {super.renderAccount()}
        <Details request={this.request} details={[['legacy_account_number', 'legacyId', 'LegacyID']]} />
      </>
    );
  }

  renderButtons() {
    return isChildFeeDue(this.request) ? <PayOrContinue step={this} /> : super.renderButtons();
  }
}
