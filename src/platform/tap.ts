/** On a phone a field keeps its focus until the tap elsewhere has ended, so there is none to wait for. */
export function afterTap(then: () => void): () => void {
  then();
  return () => {};
}
