import { useEffect, useState, type ReactNode, type RefObject } from 'react';

import { addStyle } from './addStyle';

addStyle(`
@keyframes filled-in {}
@keyframes not-filled-in {}
input:autofill { animation: filled-in 1ms }
input:not(:autofill) { animation: not-filled-in 1ms }`);

/** Whether the browser has filled in a field by itself. Until the first touch it keeps the text from the page. */
export function useFilledIn(field: RefObject<object | null>) {
  const [isFilledIn, setFilledIn] = useState(false);
  useEffect(() => {
    const input = field.current as HTMLElement;
    const follow = ({ animationName }: AnimationEvent) => setFilledIn(animationName === 'filled-in');
    input.addEventListener('animationstart', follow);
    return () => input.removeEventListener('animationstart', follow);
  }, [field]);
  return isFilledIn;
}

/** Tells the browser whose passwords are set here. It would take a text of a covered screen for the login id. */
export const PasswordForm = ({ loginId, children }: { loginId: string; children: ReactNode }) => (
  <form style={{ display: 'contents' }}>
    <input hidden readOnly autoComplete="username" value={loginId} />
    {children}
  </form>
);

export const CURRENT_PASSWORD = 'current-password';
