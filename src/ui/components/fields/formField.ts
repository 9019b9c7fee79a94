import type { KeyboardTypeOptions } from 'react-native';

import type { Field } from '@/ui/forms/checks';

/** What the text fields of forms are given alike. */
export type FormFieldProps = {
  /** What the checks call it. */
  field?: Field;
  value?: string;
  onTextChange?: (text: string) => void;
  /** The label, and the hint in the empty box. */
  placeholder?: string;
  differentHintPlaceholder?: string;
  isMandatory?: boolean;
  editable?: boolean;
  maxLength?: number;
  keyboardType?: KeyboardTypeOptions;
  isEmail?: boolean;
  isMultiline?: boolean;
  customPlaceholderTextColor?: string;
};

/** The same for the box in which people type. */
export const textFieldProps = (props: FormFieldProps) => ({
  field: props.field,
  isMandatory: props.isMandatory,
  value: props.value ?? '',
  onTextChange: props.onTextChange,
  placeholder: props.differentHintPlaceholder ?? props.placeholder,
  placeholderTextColor: props.customPlaceholderTextColor,
  editable: props.editable,
  maxLength: props.maxLength ?? 80,
  keyboardType: props.keyboardType ?? 'email-address',
  isEmail: props.isEmail,
  multiline: props.isMultiline,
});
