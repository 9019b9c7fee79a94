import { MyNavigation, type Caller } from '@/app/navigation/MyNavigation';
import { Strings } from '@/app/texts/Strings';
import { emptyRequest, type WizardRequest } from '@/requests/common/wizard';
import { AppButton } from '@/ui/components/buttons/AppButton';

type Step = { caller: Caller; request: WizardRequest; submitText(): string; _onSubmit(): void };

/** The buttons of every step while the utility waits for a report about a leak. */
export function FollowUpButtons({ step }: { step: Step }) {
  const { id, task, userId } = step.request;
  const openReport = () => MyNavigation.goToUpdateLeakRepport(step.caller, { ...emptyRequest(), id, task, userId });
  return (
    <>
      <AppButton btnText={Strings.update_leak_report} btnClickEvent={openReport} />
      <AppButton btnText={step.submitText()} btnClickEvent={() => step._onSubmit()} />
    </>
  );
}
