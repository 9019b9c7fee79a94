import { MyNavigation } from '@/app/navigation/MyNavigation';
import { MODES } from '@/app/tables/modes';
import { Strings } from '@/app/texts/Strings';
import { emptyRequest } from '@/requests/common/wizard';
import { Section } from '@/ui/components/content/Section';

import { DraftScreen } from './DraftScreen';

/** Among the steps of a new connection. */
const PREMISE_STEP = 3;

export class MeterReplacementScreen extends DraftScreen {
  readonly title = 'meter_replacement';
  readonly steps = 3;

  _onContinue() {
    const request = { ...emptyRequest(), step: PREMISE_STEP };
    MyNavigation.goToConnectionPremiseScreen(this.caller, MODES.MODE_METER_REPLACEMENT, undefined, undefined, request);
  }

  renderContent() {
    return (
      <>
        <Section>
          {this.renderChoice('select_customer_type')}
          {this.renderChoice('select_reason_type')}
        </Section>
        <Section title={Strings.customer_details}>
          {this.renderTexts('customer_name', 'email_id')}
          {this.renderGsmNumber()}
          {this.renderTexts('national_id', 'meter_number', 'legacy_account_number', 'remarks')}
        </Section>
      </>
    );
  }
}
