/**
 * The answers to what was asked at once. Of several failures the first in this order is told, as if
 * each question had waited for the one before it.
 */
export async function allInOrder<Asked extends unknown[]>(...asked: Asked) {
  const answers = Promise.all(asked);
  answers.catch(() => {});
  for (const one of asked) await one;
  return answers;
}
