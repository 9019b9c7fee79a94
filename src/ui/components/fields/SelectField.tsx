import { useState } from 'react';
import { Keyboard, Pressable, View } from 'react-native';

import { pressOnSpace } from '@/platform/spaceKey';
import { ListPickerDialog, type ListPickerProps } from '@/ui/components/dialogs/ListPickerDialog';
import type { Field } from '@/ui/forms/checks';
import { createStyles } from '@/ui/theme/stylesheet';

import { DropdownTextInput } from './DropdownTextInput';
import { FieldLabel } from './FieldLabel';
import { fieldStyles } from './fieldStyles';
import { openIfAllowed, type MayOpen } from './mayOpen';
import { useField } from './useField';

export type SelectFieldProps<Item extends object> = Omit<
  ListPickerProps<Item>,
  'title' | 'arrayItems' | 'onItemClick'
> & {
  field?: Field;
  label: string;
  /** The text of what was chosen. */
  value?: string;
  items: Item[];
  onSelect: (item: Item) => void;
  /** Over the list; the label when it isn't given. */
  title?: string;
  /** In the empty box; the label when it isn't given. */
  hint?: string;
  isMandatory?: boolean;
  /** Where the place says enough. A screen reader still hears the label. */
  hidesLabel?: boolean;
  disabled?: boolean;
  /** Asked before the list opens. False keeps it closed. */
  mayOpen?: MayOpen;
};

/** A select box with its list. */
export function SelectField<Item extends object>(props: SelectFieldProps<Item>) {
  const {
    field,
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
  const { isInvalid, target } = useField(field, value);

  const open = () =>
    openIfAllowed(mayOpen, () => {
      Keyboard.dismiss();
      setOpen(true);
    });

  return (
    <View>
      {!hidesLabel && <FieldLabel text={label} isMandatory={isMandatory} />}
      <Pressable
        {...target}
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
          customTextInputStyle={isInvalid && fieldStyles.invalid}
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
