import { Form } from '../../app/Form';
import { convertXmlToJson, isJsonEmpty } from '../../app/JsonHelpers';
import type { ParamsOf } from '../../app/MyNavigation';
import { Strings } from '../../app/Strings';
import { hasNoData } from '../../app/StatusCodes';
import { dialogState, Screen } from '../../ui/Screen';
import { ScreenFrame } from '../../ui/ScreenFrame';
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
