const pending = new Map<string, Promise<unknown>>();

/**
 * Sends equal requests only once while the first one is pending. Every answer ends this for all pending
 * requests, because the data may have changed.
 */
export function mergeRequests<Answer>(key: string | false, send: () => Promise<Answer>) {
  const request = key && pending.get(key);
  if (request) return request as Promise<Answer>;
  const answer = send().finally(() => pending.clear());
  if (key) pending.set(key, answer);
  return answer;
}
