/** Asked before a field opens its list or calendar. The answer may have to wait for the server. */
export type MayOpen = () => boolean | Promise<boolean>;

/** An answer that is there at once opens within the tap. */
export function openIfAllowed(mayOpen: MayOpen | undefined, open: () => void) {
  const answer = mayOpen?.() ?? true;
  if (answer === true) open();
  else if (answer) answer.then((isAllowed) => isAllowed && open());
}
