// Text fields, the one that has the focus, and the keyboard.
import { Component, createElement } from 'react';
import { DeviceEventEmitter, Platform, type TextInputProps } from 'react-native';

import { WINDOW } from '../layout';
import { bubble, eventAt, fire, viewsIn } from '../views';

const KEYBOARD = 300;

let focused: TextInput | undefined;

const viewOf = (field?: TextInput) => field && viewsIn().find(({ props }) => props.field === field);
export const focusedView = () => viewOf(focused);

function moveKeyboard(move: 'Show' | 'Hide') {
  const height = move === 'Show' ? KEYBOARD : 0;
  const endCoordinates = { screenX: 0, screenY: WINDOW.height - height, width: WINDOW.width, height };
  for (const when of Platform.OS === 'ios' ? ['Will', 'Did'] : ['Did']) {
    DeviceEventEmitter.emit(`keyboard${when}${move}`, { endCoordinates, duration: 0, easing: 'keyboard' });
  }
}

/** Gives the focus to a field, or to none. The app hears of it a moment later. */
export function focusOn(next?: TextInput) {
  const before = focused;
  if (next === before || next?.props.editable === false) return;
  focused = next;
  setTimeout(() => {
    const [left, entered] = [before, next].map(viewOf);
    if (left) bubble(left, 'onBlur', { text: left.props.value });
    if (left) fire(left, 'onEndEditing', eventAt(left.identity, { text: left.props.value }));
    if (entered) bubble(entered, 'onFocus');
    if (!before || !next) moveKeyboard(next ? 'Show' : 'Hide');
  });
}

export const dismissKeyboard = () => focusOn(undefined);

function fieldInFocus() {
  const field = focusedView();
  if (!field) throw new Error('No field has the focus, so there is no keyboard.');
  return field;
}

/** The text of the field in focus becomes this one, as far as it has room. */
export function enterText(text: string) {
  const field = fieldInFocus();
  const kept = text.slice(0, field.props.maxLength);
  focused!.isAllSelected = false;
  if (kept !== field.props.value) fire(field, 'onChangeText', kept);
}

/** A letter, `Backspace` or `Enter`. */
export function pressKey(key: string) {
  const field = fieldInFocus();
  const { value = '', multiline, submitBehavior } = field.props;
  if (key === 'Enter' && !multiline) {
    fire(field, 'onSubmitEditing', eventAt(field.identity, { text: value }));
    if (submitBehavior !== 'submit' && focused === field.props.field) dismissKeyboard();
    return;
  }
  const kept = focused!.isAllSelected ? '' : value;
  fire(field, 'onKeyPress', eventAt(field.identity, { key }));
  if (focused !== field.props.field) return;
  enterText(key === 'Backspace' ? kept.slice(0, -1) : kept + (key === 'Enter' ? '\n' : key));
}

export class TextInput extends Component<TextInputProps> {
  static State = {
    currentlyFocusedInput: () => focused ?? null,
    focusTextInput: (field?: TextInput) => field?.focus(),
    blurTextInput: (field?: TextInput) => field?.blur(),
  };

  isAllSelected = false;

  componentDidMount() {
    if (this.props.autoFocus) this.focus();
  }

  componentWillUnmount() {
    this.blur();
  }

  isFocused = () => focused === this;
  focus = () => focusOn(this);
  blur = () => void (this.isFocused() && dismissKeyboard());
  measureLayout() {}

  private onFocus: TextInputProps['onFocus'] = (event) => {
    this.isAllSelected = !!this.props.selectTextOnFocus;
    this.props.onFocus?.(event);
  };

  render() {
    return createElement('TextInput', { ...this.props, onFocus: this.onFocus, field: this });
  }
}
