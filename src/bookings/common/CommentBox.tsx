import type { ComponentProps } from 'react';

import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';
import { createStyles, rem } from '@/ui/theme/stylesheet';

/** A tall field for free text. */
export const CommentBox = (props: ComponentProps<typeof LabeledTextInput>) => (
  <LabeledTextInput isMultiline keyboardType="default" customTextInputStyle={styles.box} {...props} />
);

const styles = createStyles(() => ({ box: { height: rem(80), textAlignVertical: 'top' } }));
