import { View } from 'react-native';

import { textOf } from '@/app/helpers/JsonHelpers';
import { Session } from '@/app/session/Session';
import { Strings } from '@/app/texts/Strings';
import { Section } from '@/ui/components/content/Section';
import { TitleValueCard } from '@/ui/components/content/TitleValueCard';
import { rem } from '@/ui/theme/stylesheet';

import { DraftScreen, SamplePremise } from './DraftScreen';

export class ComplaintMeterReconnectionScreen extends DraftScreen {
  readonly title = 'complaint_meter_reconnection';

  renderContent() {
    const { UserName, NationalID, MobileNumber, EmailID } = Session.user.userOtherData;
    const customer = [
      { title: Strings.customer_name, value: textOf(UserName) },
      { title: Strings.national_id, value: textOf(NationalID) },
      { title: Strings.gsm_number, value: textOf(MobileNumber) },
      { title: Strings.email_id, value: textOf(EmailID) },
      { title: Strings.last_meter_reading, value: '1' },
    ];
    return (
      <View style={{ gap: rem(12) }}>
        <Section>{this.renderTexts('legacy_account_number', 'meter_number')}</Section>
        <TitleValueCard title={Strings.customer_details} arrayData={customer} isCustomerDetails />
        <SamplePremise />
      </View>
    );
  }
}
