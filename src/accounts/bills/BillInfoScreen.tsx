import { convertXmlToJson, isJsonEmpty } from '@/app/helpers/JsonHelpers';
import type { ParamsOf } from '@/app/navigation/MyNavigation';
import { Form } from '@/app/server/Form';
import { hasNoData } from '@/app/server/StatusCodes';
import { Strings } from '@/app/texts/Strings';
import { dialogState, Screen } from '@/ui/screen/Screen';
import { ScreenFrame } from '@/ui/screen/ScreenFrame';

import { BillBlocks } from './BillBlocks';
import { showJsonBill, showXmlBill, type ShownBill } from './shownBill';

type State = { bill: ShownBill };

/** One bill in full: the one that it is handed, as JSON or XML, or the one that it is told to ask for. */
export class BillInfoScreen extends Screen<ParamsOf<'BillInfoScreen'>, State> {
  state = { ...dialogState, bill: showJsonBill() };

  componentDidMount() {
    const { isNewApiCall, newBillDataJson, billInfoXml = '' } = this.params;
    if (!isNewApiCall) convertXmlToJson(billInfoXml, (tree) => this.setState({ bill: showXmlBill(tree) }));
    else if (isJsonEmpty(newBillDataJson)) this._apiCallViewFullBillInfo();
    else this.setState({ bill: showJsonBill(newBillDataJson) });
  }

  _apiCallViewFullBillInfo = () =>
    this.callServer({
      operation: 'GET_VIEW_BILL_DATA_INFO',
      // The caller has enciphered what needs it.
      form: Object.entries(this.params.apiParams ?? {}).reduce((form, part) => form.text(...part), new Form()),
      failures: 'plain',
      onSuccess: ({ IntegrationStatus, Content }) => {
        if (hasNoData(IntegrationStatus)) this._showErrorDialog(false, Strings.err_msg_no_bill_available_this_month);
        else this.setState({ bill: showJsonBill(JSON.parse(Content)) });
      },
    });

  render() {
    return (
      <ScreenFrame screen={this} state={this.state} title={Strings.bill_information}>
        <BillBlocks bill={this.state.bill} />
      </ScreenFrame>
    );
  }
}
