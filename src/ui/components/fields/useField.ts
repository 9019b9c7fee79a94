import { use, useEffect, useRef } from 'react';
import type { HostInstance, ViewInstance } from 'react-native';

import { leadTo } from '@/platform/focus';
import type { Field } from '@/ui/forms/checks';

import { FaultContext } from './FormArea';
import { ScrollContext } from './FormScrollView';

export type FieldTarget = ReturnType<typeof useField<ViewInstance>>['target'];

/** The fault that is being told, while it is this field's. */
export function useFaultOf(field?: Field) {
  const { fault } = use(FaultContext);
  return field && fault?.field === field ? fault : undefined;
}

/**
 * Makes an input the place that a fault of `field` leads to. It is invalid from then until `value` changes.
 * `target` is spread into the element that gets the focus.
 */
export function useField<Element extends HostInstance = ViewInstance>(
  field: Field | undefined,
  value: string | number | boolean | undefined,
) {
  const { onFaultGone } = use(FaultContext);
  const scroll = use(ScrollContext);
  const ref = useRef<Element>(null);
  const own = useFaultOf(field);

  useEffect(() => {
    if (own && ref.current) leadTo(ref.current, scroll?.current);
  }, [own, scroll]);

  useEffect(() => own && (() => onFaultGone(own)), [own, value, onFaultGone]);

  return { isInvalid: !!own, target: { ref, 'aria-invalid': own && true } };
}
