/**
 * Like `Promise.all`, but if several promises fail, it rejects with the first one in the order of the
 * arguments.
 */
export async function allInOrder<Promises extends unknown[]>(...promises: Promises) {
  const answers = Promise.all(promises);
  answers.catch(() => {});
  for (const promise of promises) await promise;
  return answers;
}
