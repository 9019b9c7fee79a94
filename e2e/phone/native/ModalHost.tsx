import { Component, createContext, createElement, type ReactNode } from 'react';

import { FRAME } from '../clock';
import { ownersOf, viewsIn } from '../views';
import { present, remove, type Window } from './windows';

type Props = { visible: boolean; onShow?: () => void; onDismiss?: () => void; children: ReactNode };

const Around = createContext<Window | undefined>(undefined);

let presentations = 0;

/**
 * The native half of React Native's own `Modal`. On iOS that keeps it mounted until it has told of its dismissal;
 * on Android it unmounts it at once, and nobody is told.
 */
export class ModalHost extends Component<Props, { isPresented: boolean; order: number }> {
  static contextType = Around;
  state = { isPresented: false, order: 0 };
  private window: Window = { name: 'a modal', over: this.context as Window | undefined };
  private isMounted = true;

  componentDidMount() {
    if (this.props.visible) this.show();
  }

  componentDidUpdate({ visible }: Props) {
    if (visible === this.props.visible) return;
    if (this.props.visible) this.show();
    else this.dismiss();
  }

  componentWillUnmount() {
    this.isMounted = false;
    if (this.props.visible) this.dismiss();
  }

  private async show() {
    // Until the whole tree is in place.
    await null;
    const owners = viewsIn()
      .filter(({ type }) => type === 'Modal')
      .map(ownersOf);
    const own = owners.find(([{ instance }]) => instance === this);
    if (!own) return;
    this.window.name = `the modal "${own.find(({ name }) => name === 'Modal')?.props['aria-label']}"`;
    if (!present(this.window)) return;
    this.window.isLeaving = false;
    this.setState({ isPresented: true, order: presentations++ });
    setTimeout(() => this.isMounted && this.props.onShow?.(), FRAME);
  }

  private dismiss() {
    this.window.isLeaving = true;
    setTimeout(() => {
      remove(this.window);
      if (!this.isMounted || !this.state.isPresented) return;
      this.setState({ isPresented: false });
      this.props.onDismiss?.();
    }, FRAME);
  }

  render() {
    const { children, ...props } = this.props;
    return createElement('Modal', { ...props, ...this.state }, <Around value={this.window}>{children}</Around>);
  }
}
