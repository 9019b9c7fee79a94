import { Strings } from '@/app/texts/Strings';
import { OfficerComments } from '@/requests/common/blocks/OfficerComments';
import { SummaryBox } from '@/requests/common/blocks/SummaryBox';
import { dialogState, Screen } from '@/ui/screen/Screen';
import { ScreenFrame } from '@/ui/screen/ScreenFrame';

const [NUMBER, DATE] = ['NAC/146', '12-02-2022'];

/** A sample of what a request that was sent back says of itself. Real ones open in the wizard. */
export class SewageConnectionSendBackScreen extends Screen {
  state = dialogState;

  render() {
    return (
      <ScreenFrame screen={this} state={this.state} title={Strings.sewage_send_back}>
        <SummaryBox
          lines={[
            [
              ['sr_hash', NUMBER],
              ['created_date', DATE],
            ],
            [
              ['request_type', NUMBER],
              ['request_sub_type', DATE],
            ],
            [['statement', 'Pending with CSR Team']],
          ]}
        />
        <OfficerComments log="The officer's comment on the request stands here." startsOpen />
      </ScreenFrame>
    );
  }
}
