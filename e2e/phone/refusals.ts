// What a phone refuses, crashes on or shows wrong, and a browser lets pass. Every view that is drawn is held to it.
import { Platform, processColor } from 'react-native';

import { complain } from './complaints';
import { lineOf, styleOf, viewsIn, whereIs, type Props, type View } from './views';

/**
 * React Native's own table of style names. A name that is missing from it counts as unknown to
 * phones.
 */
const knownStyles = jest.requireActual('react-native/Libraries/Components/View/ReactNativeStyleAttributes').default;

const ROLES = `alert alertdialog application article banner button cell checkbox columnheader combobox complementary
  contentinfo definition dialog directory document feed figure form grid group heading img link list listitem log main
  marquee math menu menubar menuitem meter navigation none note option presentation progressbar radio radiogroup region
  row rowgroup rowheader scrollbar searchbox separator slider spinbutton status summary switch tab table tablist
  tabpanel term timer toolbar tooltip tree treegrid treeitem`.split(/\s+/);

/**
 * Names in `NUMBER` take no string at all. Those in `LENGTH` may also be `auto` or a percentage.
 */
const NUMBER = /^(fontSize|lineHeight|letterSpacing|opacity|elevation|zIndex|flex(Grow|Shrink)?|border\w*Width)$/;
const LENGTH = /^(width|height|m(in|ax)\w+|margin\w*|padding\w*|top|left|right|bottom|start|end|\w*[gG]ap|flexBasis)$/;

/**
 * Judges one entry of a flattened style. Empty values and objects, such as arrays of transforms,
 * pass unread.
 */
function isRefusedStyle([name, value]: [string, unknown]) {
  if (value == null || typeof value === 'object') return false;
  // The stack sets this one for browsers.
  if (!(name in knownStyles)) return name !== 'visibility';
  // Of the values that are no strings, NaN is refused for each name, and 0 for `fontSize` alone.
  if (typeof value !== 'string') return Number.isNaN(value) || (name === 'fontSize' && !value);
  // `processColor` gives nothing for a colour that it can't read. Colours must be settled here,
  // before the patterns for numbers and lengths.
  if (/color$/i.test(name)) return processColor(value) == null;
  // `width: '50%'` passes and `width: '12px'` is refused, as is `fontSize: '16'`, since a number
  // has to be a number.
  return NUMBER.test(name) || (LENGTH.test(name) && !/^(auto|-?[\d.]+%)$/.test(value));
}

const FLAGS = 'aria-selected aria-disabled aria-expanded aria-hidden aria-busy accessible editable multiline'.split(
  ' ',
);
const TEXTS = ['aria-label', 'accessibilityLabel', 'aria-valuetext', 'placeholder'];
/**
 * Makes a test for `find`, which then gives the name of the first prop of the wrong type. A prop
 * that is not set passes, but `aria-hidden="true"` is found, being a string where a boolean is
 * due.
 */
const isOtherThan = (type: string, props: Props) => (name: string) =>
  props[name] != null && typeof props[name] !== type;

const isSvg = (view: View) => view.type.startsWith('RNSVG');
/**
 * A Text inside another Text is a part of its paragraph and is not judged for itself.
 */
const isParagraph = (view: View) => view.type === 'Text' && view.parent?.type !== 'Text';

/** Each finds nothing, or what is wrong. */
const rules: Record<string, (view: View) => unknown> = {
  'Text outside of a Text': ({ text, parent }) => text !== undefined && parent?.type !== 'Text' && `"${text}"`,
  "A browser's element": ({ type }) => /^[a-z]/.test(type) && type,
  'An unknown role': ({ props: { role } }) => role && !ROLES.includes(role) && role,
  'A style that phones do not take': (view) => !isSvg(view) && Object.entries(styleOf(view)).find(isRefusedStyle),
  'A flag that is no boolean': ({ props }) => FLAGS.find(isOtherThan('boolean', props)),
  'A name that is no text': ({ props }) => TEXTS.find(isOtherThan('string', props)),
  'A value that is no text': ({ type, props }) => type === 'TextInput' && ['value'].find(isOtherThan('string', props)),
  'A drawing with a broken number': (view) =>
    isSvg(view) &&
    Object.entries(view.props).find(
      ([, value]) => typeof value !== 'object' && /^(?!function|\().*(NaN|Infinity)/.test(String(value)),
    ),
  'A scroll view that aligns its children by its own style': (view) =>
    view.type === 'RCTScrollView' && (styleOf(view).alignItems ?? styleOf(view).justifyContent),
  'A screen over which iOS writes the time in black': ({ type, props }) =>
    type === 'RNSScreen' && Platform.OS === 'ios' && props.statusBarStyle !== 'light',
  'A text without textAlign, which iOS leaves at the left in Arabic': (view) =>
    isParagraph(view) && !styleOf(view).textAlign && lineOf(view).some((one) => styleOf(one).direction === 'rtl'),
};

/**
 * Holds what has been judged, so that a view which stays the same is not complained of at each
 * call. A redrawn view has a new props object and is judged again.
 */
const checked = new WeakSet<object>();

export function checkViews() {
  for (const view of viewsIn()) {
    // A piece of text is given a new empty props object whenever the tree is built, so its lasting
    // identity is remembered instead.
    const drawn = view.text === undefined ? view.props : view.identity;
    if (checked.has(drawn)) continue;
    checked.add(drawn);
    for (const rule in rules) {
      const found = rules[rule](view);
      // A rule that finds `true` has no more to say. Anything else is put in brackets: the style
      // entry `['width', '12px']` reads as "(width,12px)".
      if (found) complain(`${rule}${found === true ? '' : ` (${found})`}, in ${whereIs(view)}`);
    }
  }
}
