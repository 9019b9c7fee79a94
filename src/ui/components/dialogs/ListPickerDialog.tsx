/*
 * Shows a scrolling list in a modal card and hands the picked item to `onItemClick`.
 * ListPickerDialog supplies the card, PickerList turns the items into rows of text, heading flag
 * and press handler, and PickerRow draws them. The scroll to `firstRow` happens once, and has to
 * wait until the first row was laid out and its height is known.
 */
import { memo, useMemo, useRef } from 'react';
import { FlatList, Pressable, View, type LayoutChangeEvent } from 'react-native';

import { accountLabel } from '@/app/helpers/accountNumbers';
import { getMonthAndYearEnglishArabic } from '@/app/helpers/CommonUtils';
import { giveEmptyIfNullOrEmpty } from '@/app/helpers/JsonHelpers';
import { Strings } from '@/app/texts/Strings';
import { rippling } from '@/ui/components/buttons/rippling';
import { EmptyStateMessage } from '@/ui/components/content/EmptyStateMessage';
import { Note } from '@/ui/components/content/Note';
import { Text } from '@/ui/components/Text';
import {
  colorErrorRed,
  colorLightestGrey,
  colorMainApp,
  colorRippleBlueLight,
  colorTextBoxGrey,
  colorTextGreyDark,
  colorTextNormal,
} from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { ModalCard } from './ModalCard';

export type ListPickerProps<Item extends object> = {
  title?: string;
  arrayItems: Item[];
  /** The field that a row shows; "monthYear" shows its month in the language of the app. */
  keyString?: keyof Item & string;
  /** Rows are accounts, and show both of their numbers. */
  isSmrAccountsSelection?: boolean;
  /** Rows without a value in `disableValueKey` are headings of those that follow. */
  showDisabledValues?: boolean;
  disableValueKey?: keyof Item & string;
  /** The position of the row near which a long list opens. */
  firstRow?: number;
  /** Why what was picked can't be taken. */
  complaint?: string;
  /**
   * Gets the item itself, not the text of its row.
   */
  onItemClick: (item: Item) => void;
};

type Props<Item extends object> = ListPickerProps<Item> & { isVisible?: boolean; onBackdropPress: () => void };

/** The list from which one item is picked. The caller shows and hides it. */
export function ListPickerDialog<Item extends object>({ isVisible = false, onBackdropPress, ...list }: Props<Item>) {
  // The title is the key, so another title mounts a new list, which starts at the top and may move
  // to its own `firstRow`. Without a title the card is still labelled, with `Strings.select`.
  return (
    <ModalCard
      isVisible={isVisible}
      label={list.title ?? Strings.select}
      width={WIDTH}
      onBackdropPress={onBackdropPress}
    >
      <PickerList key={list.title} {...list} />
    </ModalCard>
  );
}

const WIDTH = 200;

function PickerList<Item extends object>(props: ListPickerProps<Item>) {
  const { title, arrayItems, firstRow = 0, complaint, onItemClick } = props;
  const { keyString, isSmrAccountsSelection, showDisabledValues, disableValueKey } = props;
  const list = useRef<FlatList>(null);

  // Built again when one of the listed values changes. A caller that passes a new array or handler
  // on each render gives every row a new `onPress`, and so undoes the memo of PickerRow.
  const rows = useMemo(() => {
    // The month rule comes before that for accounts. A null or undefined field gives an empty
    // text, while 0 is shown as "0".
    const labelOf = (item: Item) => {
      const text = String((keyString && item[keyString]) ?? '');
      if (keyString === 'monthYear') return getMonthAndYearEnglishArabic(text);
      return isSmrAccountsSelection ? accountLabel(item) : text;
    };
    const isHeading = (item: Item) =>
      !!showDisabledValues && giveEmptyIfNullOrEmpty(disableValueKey && item[disableValueKey]) === '';
    return arrayItems.map((item) => ({
      text: labelOf(item),
      isHeading: isHeading(item),
      onPress: () => onItemClick(item),
    }));
  }, [arrayItems, keyString, isSmrAccountsSelection, showDisabledValues, disableValueKey, onItemClick]);

  // Later layouts of the first row must not throw a reader who has scrolled back to `firstRow`.
  const hasMoved = useRef(false);
  // Takes every row to be as high as the first: with `firstRow` 10 and a height of 44 it scrolls
  // to 440. Rows of other heights make the landing approximate.
  const openAtFirstRow = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    if (!hasMoved.current) list.current?.scrollToOffset({ offset: firstRow * layout.height, animated: false });
    hasMoved.current = true;
  };

  // The first batch reaches 12 rows past `firstRow`, so the place to scroll to is already
  // rendered. Rows are keyed by position because their texts may repeat. "handled" lets a tap pick
  // a row while the keyboard is open, instead of only closing the keyboard.
  return (
    <View style={styles.column}>
      <View style={styles.strip} />
      <Text role="heading" style={[CommonStyles.semiBoldText, styles.title]}>
        {title}
      </Text>
      {!!complaint && (
        <View role="alert" style={styles.complaint}>
          <Note text={complaint} color={colorErrorRed} />
        </View>
      )}
      <FlatList
        ref={list}
        data={rows}
        keyExtractor={(_, index) => String(index)}
        renderItem={({ item: row, index }) => (
          <PickerRow {...row} onLayout={firstRow && !index ? openAtFirstRow : undefined} />
        )}
        initialNumToRender={firstRow + 12}
        windowSize={5}
        keyboardShouldPersistTaps="handled"
        ListEmptyComponent={<EmptyStateMessage msg={Strings.no_data_found} />}
        style={styles.list}
      />
    </View>
  );
}

type RowProps = {
  text: string;
  isHeading: boolean;
  onPress: () => void;
  onLayout?: (event: LayoutChangeEvent) => void;
};

/**
 * The fields of a row arrive as separate props, so a new `complaint` alone leaves them equal and
 * the row is not drawn again. A heading has no Pressable and can't be picked, though it is given
 * an `onPress`.
 */
const PickerRow = memo(function PickerRow({ text, isHeading, onPress, onLayout }: RowProps) {
  if (isHeading) return <Text style={[styles.text, styles.heading]}>{text}</Text>;
  return (
    <Pressable
      role="button"
      onPress={onPress}
      onLayout={onLayout}
      {...rippling({ color: colorRippleBlueLight }, styles.row, styles.pressed)}
    >
      <Text style={styles.text}>{text}</Text>
    </Pressable>
  );
});

/**
 * Title and complaint keep their height while the list shrinks and scrolls within rem(400);
 * `flexGrow: 0` keeps a short list from stretching.
 */
const styles = createStyles(({ fontRegular }) => ({
  column: { flexShrink: 1, maxHeight: rem(400) },
  strip: { height: rem(7), backgroundColor: colorMainApp },
  title: { paddingHorizontal: rem(10), paddingTop: rem(8), marginBottom: rem(5) },
  complaint: { paddingHorizontal: rem(10), paddingVertical: rem(5) },
  list: { flexGrow: 0, flexShrink: 1 },
  row: { minHeight: 44, justifyContent: 'center', borderBottomWidth: 1, borderBottomColor: colorTextBoxGrey },
  text: { padding: rem(10), fontSize: rem(13), fontFamily: fontRegular, color: colorTextNormal },
  heading: { paddingBottom: 0, color: colorTextGreyDark },
  pressed: { backgroundColor: colorLightestGrey },
}));
