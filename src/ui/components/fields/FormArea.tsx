import { createContext, useCallback, useEffect, useMemo, useState, type ReactNode } from 'react';

import { Strings } from '@/app/texts/Strings';
import { DropDownAlertBar, type DropDownAlertHandle } from '@/ui/components/frame/DropDownAlertBar';
import { firstFault, type Check, type Fault } from '@/ui/forms/checks';

type Faults = {
  fault?: Fault;
  /** Its field was edited or has gone. A newer fault may have taken its place by then. */
  onFaultGone: (fault: Fault) => void;
};

export const FaultContext = createContext<Faults>({ onFaultGone: () => {} });

type Props = Faults & { onAlertBar?: (bar: DropDownAlertHandle) => void; children: ReactNode };

/** Tells a form's fault in the alert bar and to the fields inside. `ScreenFrame` holds one; a dialog needs its own. */
export function FormArea({ fault, onFaultGone, onAlertBar, children }: Props) {
  const [bar, setBar] = useState<DropDownAlertHandle>();
  const faults = useMemo(() => ({ fault, onFaultGone }), [fault, onFaultGone]);

  const keepBar = useCallback(
    (handle: DropDownAlertHandle) => {
      setBar(handle);
      onAlertBar?.(handle);
    },
    [onAlertBar],
  );

  useEffect(() => {
    if (!fault || !bar) return;
    const closeAlert = bar.alertWithType('error', Strings.error, fault.message);
    return () => {
      closeAlert();
      onFaultGone(fault);
    };
  }, [fault, bar, onFaultGone]);

  return (
    <FaultContext value={faults}>
      {children}
      <DropDownAlertBar onRefReceived={keepBar} />
    </FaultContext>
  );
}

/** For a form in a dialog, what a `Screen` has by itself: `passes(checks)`, and `<FormArea {...faults}>` around it. */
export function useChecks() {
  const [fault, setFault] = useState<Fault>();
  const onFaultGone = useCallback((gone: Fault) => setFault((shown) => (shown === gone ? undefined : shown)), []);

  const passes = (checks: Check[]) => {
    const found = firstFault(checks);
    setFault(found);
    return !found;
  };
  return { passes, showFault: setFault, faults: { fault, onFaultGone } };
}
