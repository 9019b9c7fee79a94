/** Where the app writes another text than was typed, as with Arabic digits, a browser puts the caret at its end. */
export function keepCaret({ target }: { target?: unknown }) {
  const input = target as HTMLInputElement;
  const typed = input.value;
  const behind = typed.slice(input.selectionEnd ?? typed.length);
  queueMicrotask(() => {
    const place = input.value.length - behind.length;
    if (behind && input.value !== typed && input.value.endsWith(behind)) input.setSelectionRange(place, place);
  });
}
