import { ActivityIndicator } from 'react-native';

import { textOf } from '@/app/helpers/JsonHelpers';
import { MyNavigation, type ParamsOf } from '@/app/navigation/MyNavigation';
import { Strings } from '@/app/texts/Strings';
import { logError } from '@/platform/log';
import { dialogState, Screen } from '@/ui/screen/Screen';
import { ScreenFrame } from '@/ui/screen/ScreenFrame';
import { colorMainApp } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';

import { openDocument } from './openDocument';

/** A passage: it hands a document to the device, and its own place to the dashboard. After a failure it leads back. */
export class PdfDownloadViewScreen extends Screen<ParamsOf<'PdfDownloadViewScreen'>> {
  state = dialogState;

  componentDidMount() {
    this._downloadBase64PDF();
  }

  _downloadBase64PDF = async () => {
    const { base64String, newAccountNo, monthYear } = this.params;
    try {
      const offer = await openDocument(textOf(base64String), `${textOf(newAccountNo)}-${textOf(monthYear)}`);
      if (offer === 'no viewer') this._showErrorDialog(false, Strings.err_msg_no_viewer);
      else if (this.isOnTop) MyNavigation.replaceWithDashboard(this.caller);
    } catch (error) {
      logError('The document could not be opened', error);
      this._showErrorDialog(false);
    }
  };

  _onErrorDialogClosed() {
    MyNavigation.goBack(this.caller);
  }

  render() {
    return (
      <ScreenFrame screen={this} state={this.state} title={Strings.bill_information} scrolls={false}>
        <ActivityIndicator
          size="large"
          color={colorMainApp}
          aria-label={Strings.please_wait}
          style={CommonStyles.container}
        />
      </ScreenFrame>
    );
  }
}
