import { Component, type ComponentType, type ReactNode } from 'react';
import { View } from 'react-native';

import { canGoBack, MyNavigation, type Caller } from '@/app/navigation/MyNavigation';
import { Strings } from '@/app/texts/Strings';
import { logError } from '@/platform/log';
import { ErrorDialog } from '@/ui/components/dialogs/ErrorDialog';
import { CommonStyles } from '@/ui/theme/CommonStyles';

import type { AwaitedProps } from './Awaited';

type Props = {
  name: string;
  caller: Partial<Caller>;
  /** Stands in place of a first screen, to which nothing leads back. */
  Awaited: ComponentType<AwaitedProps>;
  children: ReactNode;
};
type State = { is: 'drawn' | 'failed' | 'left' };

/** A screen that can't be drawn, whatever the server sent it, leaves the rest of the app as it is. */
export class ScreenGuard extends Component<Props, State> {
  state: State = { is: 'drawn' };

  static getDerivedStateFromError = (): State => ({ is: 'failed' });

  componentDidCatch(error: Error) {
    logError(`A screen could not be drawn: ${this.props.name}`, error);
  }

  /** Back to the screen before it. */
  _leave = () => {
    const { caller } = this.props;
    this.setState({ is: 'left' });
    if (canGoBack(caller)) MyNavigation.goBack(caller);
  };

  _tryAgain = () => this.setState({ is: 'drawn' });

  render() {
    const { is } = this.state;
    const { caller, Awaited, children } = this.props;
    if (is === 'drawn') return children;
    if (is === 'left' && !canGoBack(caller)) return <Awaited caller={caller} wait="undrawn" onRetry={this._tryAgain} />;
    return (
      <View style={CommonStyles.container}>
        <ErrorDialog isVisible={is === 'failed'} errMsg={Strings.err_msg_some_error_occurred} onOkClick={this._leave} />
      </View>
    );
  }
}
