// What a screen reader makes of a view: its role, name, text and state.
import { AccessibilityInfo } from 'react-native';

import { lineOf, ownersOf, type View } from './views';

const rolesOfTypes: Record<string, string> = {
  TextInput: 'textbox',
  Modal: 'dialog',
  ActivityIndicator: 'progressbar',
  RCTSwitch: 'switch',
  AndroidSwitch: 'switch',
  Image: 'img',
};
const olderRoles: Record<string, string> = { header: 'heading', image: 'img' };
const NAMED_ONLY_BY_LABEL = /^(dialog|group|radiogroup|table|list|listitem|region|alert)$/;

/** On iOS the bar of tabs has buttons that say so in their names. */
const TAB_ON_IOS = /, tab, \d+ of \d+$/;

const ownLabel = ({ props }: View): string | undefined => props['aria-label'] ?? props.accessibilityLabel ?? props.alt;

export function labelOf(view: View) {
  // React Native keeps a modal's label to itself.
  if (view.type === 'Modal') return ownersOf(view).find(({ name }) => name === 'Modal')?.props['aria-label'];
  return ownLabel(view)?.replace(TAB_ON_IOS, '');
}

export function roleOf(view: View): string | undefined {
  if (TAB_ON_IOS.test(ownLabel(view) ?? '')) return 'tab';
  const { role, accessibilityRole } = view.props;
  return role ?? olderRoles[accessibilityRole] ?? accessibilityRole ?? rolesOfTypes[view.type];
}

export const stateOf = ({ props }: View, state: string) => props[`aria-${state}`] ?? props.accessibilityState?.[state];

export const isChecked = (view: View) => !!(stateOf(view, 'checked') ?? view.props.on ?? view.props.value);

export const isDisabled = (view: View) =>
  view.props.enabled === false || lineOf(view).some((one) => one.props.disabled || stateOf(one, 'disabled'));

const isSilent = ({ props }: View) =>
  props['aria-hidden'] ||
  props.accessibilityElementsHidden ||
  props.importantForAccessibility === 'no-hide-descendants';

export const isSpoken = (view: View) => !lineOf(view).some(isSilent);

/** Whether the app last led the screen reader to this view, or to one around it. */
export function isReadOut(view: View) {
  const [target] = jest.mocked(AccessibilityInfo.sendAccessibilityEvent).mock.lastCall ?? [];
  return !!target && ownersOf(view).some(({ instance }) => instance === target);
}

function joined(view: View, read: (child: View) => string, gap: string) {
  const shown = view.children.filter((child) => child.type !== 'Modal' && !child.isOutOfSight);
  return shown.map(read).join(view.type === 'Text' ? '' : gap);
}

/** All the text in a view. The gap stands between texts that are not one paragraph. */
export const textOf = (view: View, gap = ''): string =>
  view.text ?? view.props.content ?? joined(view, (child) => textOf(child, gap), gap);

const speech = (view: View): string =>
  view.text ?? (isSilent(view) ? '' : (labelOf(view) ?? joined(view, speech, ' ')));

export function nameOf(view: View): string {
  if (view.type === 'TextInput') return labelOf(view) ?? view.props.placeholder ?? '';
  return labelOf(view) ?? (NAMED_ONLY_BY_LABEL.test(roleOf(view) ?? '') ? '' : speech(view));
}
