import type { IncomingHttpHeaders } from 'node:http';

const maxIds = 10_000;

/**
 * Returns a function that tells whether a request was already received. When a connection breaks before the
 * answer, browsers repeat requests by themselves, even orders. Each request of the app has an id, so that it
 * is only forwarded once.
 */
export function createRepeatDetector() {
  const seen = new Set<string>();
  return ({ requestid }: IncomingHttpHeaders): boolean => {
    // The app's ids are short; longer ones could fill the memory.
    if (typeof requestid !== 'string' || requestid.length > 64) return false;
    if (seen.has(requestid)) return true;
    seen.add(requestid);
    for (const oldest of seen) {
      if (seen.size <= maxIds) break;
      seen.delete(oldest);
    }
    return false;
  };
}
