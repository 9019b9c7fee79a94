/*
 * Shows a web page inside the app, with a spinner over it while the page loads. The load events of
 * the page switch the spinner through the state.
 */
import { ActivityIndicator, View } from 'react-native';

import type { ParamsOf } from '@/app/navigation/MyNavigation';
import { siteBase } from '@/app/server/EndPoints';
import { Strings } from '@/app/texts/Strings';
import { WebPage } from '@/ui/components/documents/WebPage';
import { dialogState, Screen } from '@/ui/screen/Screen';
import { ScreenFrame } from '@/ui/screen/ScreenFrame';
import { colorMainApp } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';

const URLS = { URL_ABOUT_US: `${siteBase}/en-us/` };

/** A page of the utility's web site. */
export class WebViewScreen extends Screen<ParamsOf<'WebViewScreen'>, { isLoadingIndicator: boolean }> {
  /**
   * Starts as true, so the spinner is there from the first render, before the page has reported a
   * start.
   */
  state = { ...dialogState, isLoadingIndicator: true };

  _showLoadingIndicator = () => this.setState({ isLoadingIndicator: true });
  _hideLoadingIndicator = () => this.setState({ isLoadingIndicator: false });

  render() {
    // The address decides the title too: a given one is headed as the privacy policy, and without
    // one the about page opens under its own title. The spinner's layer ignores touches, so the
    // page beneath can be used while it still loads.
    const { url } = this.params;
    return (
      <ScreenFrame
        screen={this}
        state={this.state}
        isWide
        title={url ? Strings.privacy_policy : Strings.about_us}
        scrolls={false}
      >
        <View style={CommonStyles.container}>
          <WebPage
            address={url || URLS.URL_ABOUT_US}
            runsScripts
            onLoadStart={this._showLoadingIndicator}
            onLoadEnd={this._hideLoadingIndicator}
          />
          {this.state.isLoadingIndicator && (
            <View style={[CommonStyles.containerCenterContents, { pointerEvents: 'none' }]}>
              <ActivityIndicator aria-label={Strings.please_wait} size="large" color={colorMainApp} />
            </View>
          )}
        </View>
      </ScreenFrame>
    );
  }
}
