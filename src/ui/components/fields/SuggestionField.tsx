import { Fragment, useImperativeHandle, useRef, useState, type ReactNode, type Ref } from 'react';
import { Keyboard, Pressable, View, type KeyboardTypeOptions } from 'react-native';

import { pressOnSpace } from '@/platform/spaceKey';
import { GrowingList } from '@/ui/components/content/GrowingList';
import { Glyph } from '@/ui/components/icons/Glyph';
import { Text } from '@/ui/components/Text';
import type { Field } from '@/ui/forms/checks';
import { colorLightestGrey, colorMainBlue, colorMainWhite, colorTextBoxGrey } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { DashboardTextInput } from './DashboardTextInput';
import { useAsking, type AskingProps } from './useAsking';
import { useLeaving } from './useLeaving';

export type SuggestionList = { open: () => void };

export type SuggestionFieldProps<Row> = Omit<ListProps<Row>, 'onFocus' | 'onUnFocus'> &
  AskingProps & {
    field?: Field;
    /** The text of the field: what was typed, or the label of the chosen row. */
    value: string;
    onTextChange: (text: string) => void;
    /** Lets the screen open the list by itself. */
    list?: Ref<SuggestionList>;
    label: string;
    hidesLabel?: boolean;
    maxLength?: number;
    keyboardType?: KeyboardTypeOptions;
    /** What is typed takes the place of the text that stands there. */
    selectTextOnFocus?: boolean;
    isMandatory?: boolean;
    editable?: boolean;
    /** Stands at the end of the field, over the list. */
    beside?: ReactNode;
    /** A row was picked, or the focus has left. */
    onClose?: () => void;
  };

/** A field in which one of many rows is found, with the matches under it. */
export function SuggestionField<Row>(props: SuggestionFieldProps<Row>) {
  const { matches, value, onTextChange, onSelect, label, editable = true } = props;
  const [isOpen, setOpen] = useState(false);
  useImperativeHandle(props.list, () => ({ open: () => setOpen(editable) }));
  const isDone = useRef(false);
  const { ask, spinner } = useAsking(props);

  const close = () => {
    setOpen(false);
    props.onClose?.();
  };
  const { stay, leave } = useLeaving(isOpen && !!(matches.length || props.emptyMsg), close);

  const open = () => {
    stay();
    isDone.current = false;
    setOpen(editable);
  };

  const closeSoon = () => {
    // Who puts the keyboard away with "done" wants to see the list.
    if (!isDone.current || !matches.length) leave();
  };

  return (
    <View>
      <View style={styles.bar}>
        <View style={CommonStyles.container}>
          <DashboardTextInput
            field={props.field}
            placeholder={label}
            hidePlaceholder={props.hidesLabel}
            isMandatory={props.isMandatory}
            maxLength={props.maxLength ?? 50}
            keyboardType={props.keyboardType}
            editable={editable}
            selectTextOnFocus={props.selectTextOnFocus}
            value={value}
            onTextChange={(text) => {
              open();
              onTextChange(text);
            }}
            onFocus={() => {
              open();
              if (editable) ask();
            }}
            onUnFocus={closeSoon}
            onSubmit={() => (isDone.current = true)}
          />
        </View>
        {props.beside}
      </View>
      {spinner}
      {isOpen && (
        <Suggestions
          matches={matches}
          emptyMsg={props.emptyMsg}
          labelOf={props.labelOf}
          headingOf={props.headingOf}
          isChosen={props.isChosen}
          onFocus={open}
          onUnFocus={closeSoon}
          onSelect={(row) => {
            // On a phone the field would keep the focus, and the next tap on it would open no list.
            isDone.current = true;
            Keyboard.dismiss();
            stay();
            close();
            onSelect(row);
          }}
        />
      )}
    </View>
  );
}

type ListProps<Row> = {
  matches: Row[];
  /** Stands in place of the rows. Without it nothing does. */
  emptyMsg?: string;
  labelOf: (row: Row) => string;
  /** Stands over each run of rows that share it. */
  headingOf?: (row: Row) => string;
  /** Gives each row a box, which is ticked for the one in force. */
  isChosen?: (row: Row) => boolean;
  onFocus?: () => void;
  onUnFocus?: () => void;
  onSelect: (row: Row) => void;
};

/** The rows under a field, of which one can be picked. */
function Suggestions<Row>({
  matches,
  emptyMsg,
  labelOf,
  headingOf,
  isChosen,
  onFocus,
  onUnFocus,
  onSelect,
}: ListProps<Row>) {
  if (!matches.length)
    return emptyMsg && <Text style={[CommonStyles.normalText, styles.list, styles.empty]}>{emptyMsg}</Text>;
  return (
    <GrowingList
      rows={matches}
      style={styles.list}
      renderRow={(row, index) => (
        <Fragment key={index}>
          {headingOf && (!index || headingOf(row) !== headingOf(matches[index - 1])) && (
            <Text style={[CommonStyles.semiBoldText, styles.heading]}>{headingOf(row)}</Text>
          )}
          <Pressable
            role={isChosen ? 'checkbox' : 'button'}
            aria-checked={isChosen?.(row)}
            onPress={() => onSelect(row)}
            {...(isChosen && pressOnSpace(() => onSelect(row)))}
            onFocus={onFocus}
            onBlur={onUnFocus}
            style={({ pressed }) => [styles.row, index > 0 && styles.divided, pressed && styles.pressed]}
          >
            {isChosen && (
              <Glyph
                name={isChosen(row) ? 'check-box' : 'check-box-outline-blank'}
                size={rem(20)}
                color={colorMainBlue}
              />
            )}
            <Text style={[CommonStyles.normalText, styles.label]}>{labelOf(row)}</Text>
          </Pressable>
        </Fragment>
      )}
    />
  );
}

const styles = createStyles(() => ({
  bar: { flexDirection: 'row', alignItems: 'flex-end', gap: rem(8) },
  list: {
    maxHeight: 330,
    marginTop: rem(4),
    borderWidth: 1,
    borderColor: colorTextBoxGrey,
    borderRadius: rem(5),
    backgroundColor: colorMainWhite,
  },
  empty: { padding: rem(10) },
  heading: { paddingHorizontal: rem(10), paddingVertical: rem(6), backgroundColor: colorLightestGrey },
  label: { flex: 1 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rem(8),
    minHeight: 44,
    paddingHorizontal: rem(10),
    paddingVertical: rem(8),
  },
  divided: { borderTopWidth: 1, borderTopColor: colorTextBoxGrey },
  pressed: { backgroundColor: colorLightestGrey },
}));
