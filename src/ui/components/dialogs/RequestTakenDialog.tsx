import type { ComponentProps } from 'react';

import { Strings } from '@/app/texts/Strings';

import { SuccessDialog } from './SuccessDialog';

/** Thanks the customer, with the number under which the server took what was sent. */
export const RequestTakenDialog = (props: ComponentProps<typeof SuccessDialog>) => (
  <SuccessDialog topTitle={Strings.thank_you.toUpperCase()} showRequestNoBox {...props} />
);
