import { useState } from 'react';
import { Keyboard, Pressable, View } from 'react-native';

import { pressOnSpace } from '../../../platform/spaceKey';
import { createStyles } from '../../theme/stylesheet';
import { DropdownTextInput } from './DropdownTextInput';
import { FieldLabel } from './FieldLabel';
import { ListPickerDialog, type ListPickerProps, type PickerItem } from '../dialogs/ListPickerDialog';

type Props = Omit<ListPickerProps, 'title' | 'arrayItems' | 'onItemClick'> & {
  label: string;
  /** The text of what was chosen. */
  value?: string;
  items: PickerItem[];
  onSelect: (item: PickerItem) => void;
  /** Over the list; the label when it isn't given. */
  title?: string;
  /** In the empty box; the label when it isn't given. */
  hint?: string;
  isMandatory?: boolean;
  /** Where the place says enough. A screen reader still hears the label. */
  hidesLabel?: boolean;
  disabled?: boolean;
  /** Asked before the list opens. False keeps it closed. */
  mayOpen?: () => boolean;
};

/** A select box with its list. */
export function SelectField(props: Props) {
  const {
    label,
    value,
    items,
    onSelect,
    title = label,
    hint,
    isMandatory,
    hidesLabel,
    disabled = false,
    mayOpen,
    ...list
  } = props;
  const [isOpen, setOpen] = useState<boolean>();

  const open = () => {
    if (mayOpen?.() === false) return;
    Keyboard.dismiss();
    setOpen(true);
  };

  return (
    <View>
      {!hidesLabel && <FieldLabel text={label} isMandatory={isMandatory} />}
      <Pressable
        role="combobox"
        aria-label={label}
        // Nobody can reach the box while its list is open.
        aria-expanded={false}
        {...{ 'aria-haspopup': 'dialog', 'aria-required': isMandatory }}
        accessibilityValue={{ text: value }}
        disabled={disabled}
        onPress={open}
        {...(!disabled && pressOnSpace(open))}
        style={({ pressed }) => pressed && styles.pressed}
      >
        <DropdownTextInput
          hidePlaceholder
          editable={false}
          placeholder={label}
          differentHintPlaceholder={hint}
          value={value}
          isDisabled={disabled}
        />
      </Pressable>
      {isOpen !== undefined && (
        <ListPickerDialog
          {...list}
          isVisible={isOpen}
          title={title}
          arrayItems={items}
          onItemClick={(item) => {
            setOpen(false);
            onSelect(item);
          }}
          onBackdropPress={() => setOpen(false)}
        />
      )}
    </View>
  );
}

const styles = createStyles(() => ({ pressed: { opacity: 0.6 } }));
