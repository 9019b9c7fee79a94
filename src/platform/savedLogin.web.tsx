import { useEffect, useState, type RefObject } from 'react';

const style = document.createElement('style');
style.textContent = `
@keyframes filled-in {}
@keyframes not-filled-in {}
input:autofill { animation: filled-in 1ms }
input:not(:autofill) { animation: not-filled-in 1ms }`;
document.head.append(style);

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
