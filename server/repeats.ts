import type { IncomingHttpHeaders } from 'node:http';

const remembered = 10_000;

/**
 * Tells whether a request came before. Browsers send one again by themselves, even an order, when the
 * connection breaks before the answer. The app numbers its requests, so that none is passed on twice.
 */
export function repeats() {
  const seen = new Set<string>();
  return ({ requestid }: IncomingHttpHeaders): boolean => {
    // The app's own numbers are short: longer ones would fill the memory.
    if (typeof requestid !== 'string' || requestid.length > 64) return false;
    if (seen.has(requestid)) return true;
    seen.add(requestid);
    for (const oldest of seen) {
      if (seen.size <= remembered) break;
      seen.delete(oldest);
    }
    return false;
  };
}
