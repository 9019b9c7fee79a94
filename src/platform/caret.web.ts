/** Where the app writes another text than was typed, as with Arabic digits, a browser puts the caret at its end. */
export function keepCaret({ target }: { target?: unknown }) {
  const input = target as HTMLInputElement;
  const typed = input.value;
  const behind = typed.length - (input.selectionEnd ?? typed.length);
  queueMicrotask(() => {
    const place = input.value.length - behind;
    if (behind && input.value !== typed) input.setSelectionRange(place, place);
  });
}
