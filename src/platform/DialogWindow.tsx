import { Component, createContext, type ReactNode } from 'react';
import { Modal, Platform } from 'react-native';

import { modalOnlyOnTop, rememberFocus, returnFocus } from './focus';
import { afterTap } from './tap';

/**
 * iOS keeps its windows in one pile. It refuses a window beside an open one, or while one comes or goes, and closing
 * one that lies under another closes the upper one instead. So there they queue, and each opens inside the topmost.
 */
const takesTurns = () => Platform.OS === 'ios';

/** The longest that a window takes to come or go. A picker doesn't tell its end, nor does one that is unmounted. */
const UNTOLD = 500;

/** The lowest first. */
const pile: DialogWindow[] = [];
const waiting = new Set<DialogWindow>();
const followers: (() => void)[] = [];
/** Windows that aren't ours, or no longer. */
let strangers = 0;

const isAtRest = () => strangers === 0 && pile.every((window) => window.isAtRest);

function advance() {
  for (const window of takesTurns() ? pile.slice(-1) : [...pile]) window.closeIfEmpty();
  for (const window of waiting) {
    if (takesTurns() && !isAtRest()) break;
    waiting.delete(window);
    window.openIfWanted();
  }
  if (isAtRest()) followers.splice(0).forEach((follow) => follow());
}

/** Holds the queue for a window that isn't ours. What it returns is called when that one begins to go. */
function holdQueue() {
  if (!takesTurns()) return () => {};
  strangers++;
  const release = () => {
    strangers--;
    advance();
  };
  return () => void setTimeout(release, UNTOLD);
}

/** Resolves once the dialogs that were closed have gone, also one whose `setState` is still to be drawn. */
export async function dialogsGone() {
  await Promise.all(pile.map((window) => window.drawn()));
  await new Promise<void>((follow) => {
    followers.push(follow);
    advance();
  });
}

/** The windows of the system that have not told their end. */
const untold = new Set<{ openedAt: number; end: () => void }>();

/** Gives a window of the system, such as a picker, its turn among the dialogs. `onEnd` hears once that it has gone. */
export async function showAmongDialogs<Result>(show: () => Promise<Result>, onEnd?: () => void) {
  await dialogsGone();
  const release = holdQueue();
  const window = {
    openedAt: Date.now(),
    end() {
      if (!untold.delete(window)) return;
      release();
      onEnd?.();
    },
  };
  untold.add(window);
  return show().finally(window.end);
}

/** For each touch that reaches the app: it proves that no window of the system is open, also one that never answered. */
export const endUntoldWindows = () =>
  untold.forEach(({ openedAt, end }) => {
    const hasCome = Date.now() - openedAt > UNTOLD;
    if (hasCome) end();
  });

const Around = createContext<DialogWindow | undefined>(undefined);

type Props = {
  isWanted: boolean;
  label: string;
  onRequestClose?: () => void;
  /** The window stays until what it shows has left and called `onGone`. Once it goes, nothing comes back into it. */
  children: (isStaying: boolean, onGone: () => void) => ReactNode;
};

/** The see-through window of a dialog, over the whole screen. */
export class DialogWindow extends Component<Props, { guest?: ReactNode }> {
  static contextType = Around;

  state: { guest?: ReactNode } = {};

  private stage: 'closed' | 'opening' | 'open' | 'closing' = 'closed';
  private isEmpty = false;
  /** The window that draws this one, as its guest. */
  private host?: DialogWindow;
  private limit?: ReturnType<typeof setTimeout>;
  private stopWaiting?: () => void;
  private whenDrawn: (() => void)[] = [];

  componentDidMount() {
    this.queueUp();
  }

  componentDidUpdate() {
    if (this.props.isWanted) this.isEmpty = false;
    this.host?.setState({ guest: this.renderModal() });
    this.queueUp();
    advance();
  }

  componentWillUnmount() {
    this.stopWaiting?.();
    waiting.delete(this);
    this.whenDrawn.forEach((resolve) => resolve());
    if (this.stage === 'closed') return;
    holdQueue()();
    // The windows inside it go with it. A guest that is still wanted queues again.
    const gone = takesTurns() ? pile.slice(pile.indexOf(this)) : [this];
    gone.forEach((window) => window.leavePile());
    queueMicrotask(advance);
  }

  get isAtRest() {
    return this.stage === 'open' && (this.props.isWanted || this.isEmpty);
  }

  /** Resolves when the changes of state that were made so far are drawn. */
  drawn() {
    return new Promise<void>((resolve) => {
      this.whenDrawn.push(resolve);
      this.forceUpdate(() => this.whenDrawn.shift()?.());
    });
  }

  private queueUp() {
    this.stopWaiting?.();
    if (!this.props.isWanted || this.stage !== 'closed') return;
    this.stopWaiting = afterTap(() => {
      waiting.add(this);
      advance();
    });
  }

  openIfWanted() {
    if (this.stage !== 'closed' || !this.props.isWanted) return;
    const top = pile.at(-1);
    this.host = takesTurns() && top !== this.context ? top : undefined;
    pile.push(this);
    rememberFocus();
    this.stage = takesTurns() ? 'opening' : 'open';
    // Twice the time, as the first may pass while the app is too busy to hand the window over.
    this.forceUpdate(() => this.stage === 'opening' && this.expect(() => this.expect(this.onRefused)));
  }

  closeIfEmpty() {
    if (this.stage === 'open' && this.isEmpty) this.close();
  }

  private close() {
    this.stage = 'closing';
    // Android's window has gone once it isn't drawn, and doesn't say so.
    this.forceUpdate(() => (Platform.OS === 'android' ? this.onDismiss() : this.expect(this.onDismiss)));
  }

  private expect(event: () => void) {
    clearTimeout(this.limit);
    this.limit = setTimeout(event, UNTOLD);
  }

  private leavePile() {
    clearTimeout(this.limit);
    pile.splice(pile.indexOf(this), 1);
    this.host?.setState({ guest: undefined });
    this.host = undefined;
    this.stage = 'closed';
    this.forceUpdate();
  }

  private onShow = () => {
    if (this.stage !== 'opening') return;
    clearTimeout(this.limit);
    this.stage = 'open';
    advance();
  };

  /**
   * Under a window of the system that tells nobody of its end, such as the menu of apps, iOS refuses without a word.
   * Left as it is, the unseen window would take all touches. Closed, it queues again.
   */
  private onRefused = () => this.close();

  private onGone = () => {
    this.isEmpty = true;
    advance();
  };

  private onDismiss = () => {
    if (this.stage !== 'closing') return;
    this.leavePile();
    returnFocus();
  };

  private renderModal() {
    const { isWanted, label, onRequestClose, children } = this.props;
    return (
      <Modal
        ref={modalOnlyOnTop}
        transparent
        statusBarTranslucent
        navigationBarTranslucent
        visible={this.stage !== 'closing'}
        onRequestClose={onRequestClose}
        onShow={this.onShow}
        onDismiss={this.onDismiss}
        aria-label={label}
      >
        <Around value={this}>
          {children(isWanted && this.stage !== 'closing', this.onGone)}
          {this.state.guest}
        </Around>
      </Modal>
    );
  }

  render() {
    return this.stage !== 'closed' && !this.host && this.renderModal();
  }
}
