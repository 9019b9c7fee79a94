/*
 * Displays an attachment as a web page, a PDF, a zoomable picture or, failing these, just its
 * name. On mounting, the screen decides the kind of view: from the file's type for one just
 * picked, or by asking about the server's address for one kept there. renderFile then draws that
 * view, whose load and error callbacks end the waiting or fall back to the name.
 */
import { ActivityIndicator, View } from 'react-native';

import type { ParamsOf } from '@/app/navigation/MyNavigation';
import { isTrustedAddress, kindOfServerFile } from '@/app/server/serverFile';
import { Strings } from '@/app/texts/Strings';
import type { PdfFailure } from '@/platform/countPages';
import { Picture } from '@/ui/art/Picture';
import { PdfView } from '@/ui/components/documents/PdfView';
import { WebPage } from '@/ui/components/documents/WebPage';
import { Text } from '@/ui/components/Text';
import { isPdf } from '@/ui/forms/slots';
import { lazyPart } from '@/ui/screen/lazyScreen';
import { dialogState, Screen, type DialogState } from '@/ui/screen/Screen';
import { ScreenFrame } from '@/ui/screen/ScreenFrame';
import { colorMainApp } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

/**
 * The zooming component is imported separately from this screen, through lazyPart.
 */
const ZoomableImage = lazyPart(() => import('@/ui/components/documents/ZoomableImage'), 'ZoomableImage');

// What no view can draw shows its name.
type State = { view?: 'web' | 'picture' | 'pdf' | 'name'; isBusy: boolean };

/** Shows one file of a request: one that the server keeps, or one that was just picked. */
export class ImageAndPdfViewerScreen extends Screen<ParamsOf<'ImageAndPdfViewerScreen'>, State> {
  /**
   * No view is set at first, so renderFile draws nothing until componentDidMount has decided.
   */
  state: DialogState & State = { ...dialogState, isBusy: false };

  async componentDidMount() {
    // The screen cannot work without an item in its parameters; the assertion here and in
    // renderFile takes it for granted.
    const { attachmentFile: file, attachmentTitle } = this.params.item!;
    if (file.serverUrl === undefined) {
      // A file without a type is tried as a picture, and if it fails to load, _showName takes
      // over. A picked file of type "text/plain" goes straight to its name.
      const isPicture = !file.fileType || file.fileType.startsWith('image/');
      this.setState({ view: isPdf(file) ? 'pdf' : isPicture ? 'picture' : 'name' });
    } else if (isTrustedAddress(file.serverUrl)) {
      // Set before the wait, so the spinner covers both the question to the server and the loading
      // of the view that follows.
      this.setState({ isBusy: true });
      this.setState({ view: await kindOfServerFile(file.serverUrl, attachmentTitle) });
    } else {
      // An address that isTrustedAddress refuses is not asked about; only the name appears.
      this.setState({ view: 'name' });
    }
  }

  _stopWaiting = () => this.setState({ isBusy: false });
  _showName = () => this.setState({ view: 'name', isBusy: false });

  /**
   * The name replaces the PDF after any failure, but only a lost connection also brings up a
   * dialog.
   */
  _onPdfFailed = (failure: PdfFailure) => {
    this._showName();
    if (failure === 'no connection') this._showErrorDialog(true);
  };

  renderFile() {
    const { attachmentFile: file, attachmentTitle } = this.params.item!;
    switch (this.state.view) {
      case 'web':
        return <WebPage address={file.uri} onLoadEnd={this._stopWaiting} />;
      case 'pdf':
        return <PdfView uri={file.uri} onLoad={this._stopWaiting} onError={this._onPdfFailed} />;
      case 'picture':
        return <ZoomableImage uri={file.uri} onLoad={this._stopWaiting} onError={this._showName} />;
      case 'name':
        // A picked file shows its own file name, or the title if that is empty. A file from the
        // server shows the title.
        return (
          <View style={CommonStyles.containerCenterContents}>
            <Picture name="ic_dash_option_pay_plan_request" width={rem(64)} height={rem(64)} />
            <Text style={[CommonStyles.semiBoldText, styles.name]}>
              {(file.serverUrl === undefined && file.fileName) || attachmentTitle}
            </Text>
          </View>
        );
    }
  }

  /**
   * The spinner lies over the file instead of replacing it, because the view must be mounted to
   * load and report that it is done.
   */
  render() {
    return (
      <ScreenFrame screen={this} state={this.state} isWide title={Strings.attachment} scrolls={false}>
        <View style={CommonStyles.container}>
          {this.renderFile()}
          {this.state.isBusy && (
            <View style={[CommonStyles.containerCenterContents, styles.busy]}>
              <ActivityIndicator size="large" color={colorMainApp} />
            </View>
          )}
        </View>
      </ScreenFrame>
    );
  }
}

/**
 * The spinner's layer takes no touches, so the file beneath can already be used.
 */
const styles = createStyles(() => ({
  name: { margin: rem(16), textAlign: 'center' },
  busy: { pointerEvents: 'none' },
}));
