import { numberOfAccount } from '@/app/helpers/accountNumbers';
import { isJsonEmpty } from '@/app/helpers/JsonHelpers';
import { isArabic } from '@/app/helpers/Validators';
import type { AccountRow } from '@/app/replies/accounts';
import { Form } from '@/app/server/Form';
import { Strings } from '@/app/texts/Strings';
import { Details, type Detail } from '@/requests/common/blocks/Details';
import { PayOrContinue } from '@/requests/common/blocks/PayOrContinue';
import { AccountStep, holder } from '@/requests/common/steps/AccountStep';
import type { Check } from '@/ui/forms/checks';

import { additionalConnection, isChildFeeDue, type Entries } from './wizard';

/** Which of the customer's accounts is to have more connections. */
export class NewAdditionalWaterConnectionScreen extends AccountStep<Entries> {
  readonly wizard = additionalConnection;

  acceptAccount(row: AccountRow) {
    this.callServer({
      operation: 'GetPrepaidPostpaidOutstanding',
      form: new Form().cipher('accountNum', numberOfAccount(row)?.trim()),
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
    return [...this.accountChecks(), ...this.kitChecks(), ...this.numberChecks()];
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
