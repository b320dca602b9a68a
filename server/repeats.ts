import type { IncomingHttpHeaders } from 'node:http';

const remembered = 10_000;

/**
 * Has this request come before? A browser sends one again by itself, an order too, when its line
 * breaks before the answer. The app gives each a number, so that none is handed on twice.
 */
export function repeats() {
  const seen = new Set<string>();
  return ({ requestid }: IncomingHttpHeaders): boolean => {
    // The app's own are short: longer ones would fill the memory.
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
