import type { ComponentProps } from 'react';

import { Strings } from '@/app/texts/Strings';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';

/** A link to the documents, for those that can't be attached. */
export const AttachmentUrlField = (props: ComponentProps<typeof LabeledTextInput>) => (
  <LabeledTextInput placeholder={Strings.attachment_url} maxLength={200} keyboardType="url" {...props} />
);
