const underWay = new Map<string, Promise<unknown>>();

/**
 * Equal questions asked at the same moment share one request. Any answer ends that moment: what
 * is asked after it may have changed.
 */
export function together<Answer>(question: string | false, send: () => Promise<Answer>) {
  const asked = question && underWay.get(question);
  if (asked) return asked as Promise<Answer>;
  const answer = send().finally(() => underWay.clear());
  if (question) underWay.set(question, answer);
  return answer;
}
