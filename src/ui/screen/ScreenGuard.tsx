import { Component, type ReactNode } from 'react';
import { View } from 'react-native';

import { canGoBack, MyNavigation, type Caller } from '@/app/navigation/MyNavigation';
import { Strings } from '@/app/texts/Strings';
import { logError } from '@/platform/log';
import { ErrorDialog } from '@/ui/components/dialogs/ErrorDialog';
import { CommonStyles } from '@/ui/theme/CommonStyles';

type Props = { name: string; caller: Partial<Caller>; children: ReactNode };
type State = { is: 'drawn' | 'failed' | 'left' };

/** A screen that can't be drawn, whatever the server sent it, leaves the rest of the app as it is. */
export class ScreenGuard extends Component<Props, State> {
  state: State = { is: 'drawn' };

  static getDerivedStateFromError = (): State => ({ is: 'failed' });

  componentDidCatch(error: Error) {
    logError(`A screen could not be drawn: ${this.props.name}`, error);
  }

  /** Back to the screen before it. The first one begins again. */
  _leave = () => {
    const { caller } = this.props;
    if (!canGoBack(caller)) return this.setState({ is: 'drawn' });
    this.setState({ is: 'left' });
    MyNavigation.goBack(caller);
  };

  render() {
    const { is } = this.state;
    if (is === 'drawn') return this.props.children;
    return (
      <View style={CommonStyles.container}>
        <ErrorDialog isVisible={is === 'failed'} errMsg={Strings.err_msg_some_error_occurred} onOkClick={this._leave} />
      </View>
    );
  }
}
