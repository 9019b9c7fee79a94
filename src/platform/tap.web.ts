/** A button that is let go outside the window tells nobody. */
const LONGEST_TAP = 1000;

let tap: Promise<void> | undefined;

const watchTap = () => {
  const watched = new Promise<void>((end) => {
    // The click follows the release at once.
    addEventListener('mouseup', () => setTimeout(end), { capture: true, once: true });
    setTimeout(end, LONGEST_TAP);
  }).then(() => {
    if (tap === watched) tap = undefined;
  });
  tap = watched;
};
addEventListener('mousedown', watchTap, { capture: true });

/**
 * A field loses its focus as a tap elsewhere begins, and what covers the page before the tap ends swallows it.
 * Calls back once no tap is under way; the result takes that back.
 */
export function afterTap(then: () => void): () => void {
  let isWanted = true;
  if (tap) tap.then(() => isWanted && then());
  else then();
  return () => (isWanted = false);
}
