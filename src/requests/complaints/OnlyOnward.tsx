import { RippleButton } from '@/ui/components/buttons/RippleButton';

type Props = { step: { submitText(): string; _onSubmit(): void } };

/** The one wide button of a later step that has no Previous. */
export const OnlyOnward = ({ step }: Props) => (
  <RippleButton btnText={step.submitText()} btnClickEvent={() => step._onSubmit()} />
);
