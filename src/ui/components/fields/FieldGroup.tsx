import { View, type ViewProps } from 'react-native';

import type { Field } from '@/ui/forms/checks';

import { fieldStyles } from './fieldStyles';
import { useField } from './useField';

type Props = ViewProps & {
  field?: Field;
  /** Changes when the group is edited. */
  value: string | number | boolean | undefined;
};

/** Makes one field of what has no box of its own, such as the answers to a question. A fault draws a line around it. */
export function FieldGroup({ field, value, style, ...view }: Props) {
  const { isInvalid, target } = useField(field, value);
  return <View collapsable={false} {...view} {...target} style={[style, isInvalid && fieldStyles.invalidGroup]} />;
}
