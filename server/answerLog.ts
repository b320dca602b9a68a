import type { IncomingMessage } from 'node:http';
import { brotliDecompressSync, gunzipSync } from 'node:zlib';
import { isWebPage, parseJson, reasonIn, refuses } from '../app/core/request/answers';

/** The reason in the text of a refusal; undefined for all other answers. */
export function refusalIn(text: string): string | undefined {
  // The gateway's answers are JSON inside a text.
  const answer = parseJson(parseJson(text));
  return refuses(answer) ? (reasonIn(answer) ?? 'refused') : undefined;
}

/** In bytes. Longer answers are data. */
const maxLength = 10_000;

/** The beginning of the text. Throws if compressed content is suspiciously large. */
function textOf(content: Buffer, encoding?: string): string {
  const limit = { maxOutputLength: 100 * maxLength };
  const unpack = { gzip: gunzipSync, br: brotliDecompressSync }[encoding ?? ''];
  return `${(unpack?.(content, limit) ?? content).subarray(0, maxLength)}`;
}

/** Browsers accept web pages when they open one, but the app only accepts data. */
const expectsData = ({ method, headers }: IncomingMessage) =>
  method === 'POST' && !headers.accept?.includes('text/html');

/**
 * Logs answers that aren't what the user wanted. Many refusals have status 200, and so do web pages of servers
 * on the way, for instance during maintenance.
 */
export function logProblem(
  request: IncomingMessage,
  answer: IncomingMessage,
  log: (problem: string) => void,
) {
  const parts: Buffer[] = [];
  let length = 0;
  answer.on('data', (part: Buffer) => {
    length += part.length;
    if (length <= maxLength) parts.push(part);
  });
  answer.on('end', () => {
    const { statusCode = 0, headers } = answer;
    let reason: string | undefined;
    try {
      const text =
        length > maxLength ? '' : textOf(Buffer.concat(parts), headers['content-encoding']);
      reason = expectsData(request) && isWebPage(text) ? 'a web page' : refusalIn(text);
    } catch {
      // Anybody can upload a file that looks like an answer, but can't be read.
    }
    if (reason || statusCode >= 400) log([statusCode, reason].join(' ').trim());
  });
}
