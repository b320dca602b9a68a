const underWay = new Map<string, Promise<unknown>>();

/**
 * Equal requests at the same moment are sent only once. After any answer the next one is sent anew: the
 * data may have changed.
 */
export function together<Answer>(question: string | false, send: () => Promise<Answer>) {
  const asked = question && underWay.get(question);
  if (asked) return asked as Promise<Answer>;
  const answer = send().finally(() => underWay.clear());
  if (question) underWay.set(question, answer);
  return answer;
}
