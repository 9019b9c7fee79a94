let before: HTMLElement | null = null;

/** Called as a dialog opens. What had the focus before the first of several dialogs counts. */
export function rememberFocus() {
  const focused = document.activeElement as HTMLElement | null;
  const isInDialog = focused?.closest('[aria-modal]') || focused?.querySelector('[aria-modal]');
  if (!isInDialog) before = focused;
}

/** Called once a dialog has gone. A dialog that followed another one can't know where the focus came from. */
export function returnFocus() {
  if (document.activeElement === document.body) before?.focus();
}
