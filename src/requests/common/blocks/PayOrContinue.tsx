import { Strings } from '@/app/texts/Strings';
import { AppButton } from '@/ui/components/buttons/AppButton';

/** The buttons of a first step whose request can be paid at once, or read through first. */
export const PayOrContinue = ({ step }: { step: { _onSubmit(goOn?: () => void): void; pay(): void } }) => (
  <>
    <AppButton isOutlineButton btnText={Strings.pay_now} btnClickEvent={() => step._onSubmit(() => step.pay())} />
    <AppButton btnText={Strings.continue} btnClickEvent={() => step._onSubmit()} />
  </>
);
