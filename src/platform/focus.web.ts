let before: HTMLElement | null = null;

/** Called as a dialog opens. What had the focus before the first of several dialogs counts. */
export function rememberFocus() {
  const focused = document.activeElement as HTMLElement | null;
  const isInDialog = focused?.closest('[aria-modal]') || focused?.querySelector('[aria-modal]');
  if (isInDialog) return;
  // A text field with a list opens it when it gets the focus.
  before = focused?.matches('input[aria-haspopup]') ? null : focused;
  // Else the toolkit gives it back too, some time after the dialog has gone and wherever the focus is by then.
  focused?.blur();
}

/** Called as a dialog begins to go, so that a second Enter doesn't press its button again. */
export function dropFocus() {
  const focused = document.activeElement as HTMLElement | null;
  if (focused?.closest('[aria-modal]')) focused.blur();
}

/** Called once a dialog has gone. A dialog that followed another one can't know where the focus came from. */
export function returnFocus() {
  if (document.activeElement === document.body) before?.focus();
}

/** The toolkit takes the role from a dialog that another one covers, but goes on calling it modal. */
export function modalOnlyOnTop(dialog: HTMLElement | null) {
  if (!dialog) return;
  const follow = () => (dialog.ariaModal = dialog.hasAttribute('role') ? 'true' : null);
  new MutationObserver(follow).observe(dialog, { attributeFilter: ['role'] });
}

const FOCUSABLE = 'input, textarea, [tabindex="0"]';

/** Brings a field into sight and gives it the focus, or the first of its parts that takes it. */
export function leadTo(field: HTMLElement) {
  (field.matches(FOCUSABLE) ? field : field.querySelector<HTMLElement>(FOCUSABLE))?.focus({ preventScroll: true });
  field.scrollIntoView({ block: 'center', behavior: 'smooth' });
}
