import type { Fields } from './kit';

/**
 * Other ways in which back ends may write the same answer: a third of its fields missing or null, numbers
 * as texts, or texts of digits as numbers.
 */
export type Way = 'missing' | 'null' | 'texts' | 'numbers';

/** These fields decide whether an answer is accepted, and where its payload is: they stay. */
const envelope = new Set(
  'code msg message success returnCode returnMsg data returnData list rows record content'.split(
    ' ',
  ),
);

/** A number for each place in an answer, the same one each time. */
function numberOf(place: string) {
  let hash = 0;
  for (const letter of place) hash = (hash * 31 + letter.charCodeAt(0)) % 65_521;
  return hash;
}

const isNumeral = (value: unknown) => typeof value === 'string' && value === `${Number(value)}`;

function alter(part: unknown, ways: Way[], place: string): unknown {
  if (Array.isArray(part)) return part.map((row, at) => alter(row, ways, `${place} ${at}`));
  if (typeof part !== 'object' || part === null) {
    if (ways.includes('texts') && typeof part === 'number') return `${part}`;
    return ways.includes('numbers') && isNumeral(part) ? Number(part) : part;
  }
  const losses = ways.filter(way => way === 'missing' || way === 'null');
  const fields: Fields = {};
  for (const [name, value] of Object.entries(part)) {
    const here = `${place} ${name}`;
    const number = numberOf(here);
    const isLost = losses.length && number % 3 === 0 && !envelope.has(name);
    if (!isLost) fields[name] = alter(value, ways, here);
    else if (losses[number % losses.length] === 'null') fields[name] = null;
  }
  return fields;
}

/** Only JSON is changed; the gateway's is inside a text. */
export async function altered(answer: Response, ways: Way[], call: string): Promise<Response> {
  const { status, headers } = answer;
  if (!headers.get('content-type')?.includes('json')) return answer;
  const told = await answer.json();
  const body = typeof told === 'string' ? JSON.parse(told) : told;
  const text = JSON.stringify(alter(body, ways, call));
  return new Response(typeof told === 'string' ? JSON.stringify(text) : text, { status, headers });
}
