/** The answer, or a failure when it takes longer than so many milliseconds. */
export function within<T>(time: number, answer: Promise<T>): Promise<T> {
  return new Promise((resolve, reject) => {
    const timer = setTimeout(() => reject(new Error('No answer in time')), time);
    answer.then(resolve, reject).finally(() => clearTimeout(timer));
  });
}

const LONGEST_WAIT = 5000;

/** For the answers of a store. While it owes one that took too long, nobody waits for the next. */
export function newPatience() {
  let patience = LONGEST_WAIT;
  return async <T>(answer: Promise<T>): Promise<T> => {
    let isOwed = true;
    const end = () => {
      isOwed = false;
      patience = LONGEST_WAIT;
    };
    answer.then(end, end);
    try {
      return await within(patience, answer);
    } finally {
      if (isOwed) patience = 0;
    }
  };
}
