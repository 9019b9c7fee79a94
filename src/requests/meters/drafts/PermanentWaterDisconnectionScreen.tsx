import { Strings } from '@/app/texts/Strings';
import { Section } from '@/ui/components/content/Section';
import { Text } from '@/ui/components/Text';
import { CommonStyles } from '@/ui/theme/CommonStyles';

import { DraftScreen, SamplePremise } from './DraftScreen';

export class PermanentWaterDisconnectionScreen extends DraftScreen {
  readonly title = 'permanent_water_disconnection';

  renderContent() {
    return (
      <>
        <Section>
          {this.renderText('customer_name', true)}
          <Text style={CommonStyles.normalText}>{`${Strings.request_type_colon} ${Strings.permanent}`}</Text>
        </Section>
        <Section title={Strings.customer_details}>
          {this.renderTexts('legacy_account_number', 'meter_number', 'national_id')}
          {this.renderGsmNumber()}
          {this.renderText('email_id')}
          {this.renderText('last_meter_reading', true)}
          {this.renderChoice('reason_for_disconnection')}
          {this.renderText('remarks')}
        </Section>
        <SamplePremise />
      </>
    );
  }
}
