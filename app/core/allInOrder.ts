/** Like `Promise.all`, but of several failures it throws the first in the order of the arguments. */
export async function allInOrder<Asked extends unknown[]>(...asked: Asked) {
  const answers = Promise.all(asked);
  answers.catch(() => {});
  for (const one of asked) await one;
  return answers;
}
