/** The answer, or a failure when it takes longer than so many milliseconds. */
export function within<T>(time: number, answer: Promise<T>): Promise<T> {
  return new Promise((resolve, reject) => {
    const timer = setTimeout(() => reject(new Error('No answer in time')), time);
    answer.then(resolve, reject).finally(() => clearTimeout(timer));
  });
}
