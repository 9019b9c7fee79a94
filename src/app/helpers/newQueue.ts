/** Work that is handed to one queue takes turns: each piece begins when the one before has ended, well or badly. */
export function newQueue() {
  let last: Promise<unknown> = Promise.resolve();
  return <Result>(work: () => Promise<Result>): Promise<Result> => {
    const turn = last.then(work);
    last = turn.catch(() => {});
    return turn;
  };
}
