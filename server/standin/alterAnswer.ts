import type { Fields } from './kit';

/**
 * How other back ends may write the same answer: with a third of its fields missing or null, numbers as
 * texts, or numeric texts as numbers.
 */
export type Alteration = 'missing' | 'null' | 'texts' | 'numbers';

/** These fields decide whether an answer is accepted, and where its payload is, so they aren't changed. */
const envelope = new Set(
  'code msg message success returnCode returnMsg data returnData list rows record content'.split(
    ' ',
  ),
);

/** A number for the path of a field, so that the same fields are changed each time. */
function hashOf(path: string) {
  let hash = 0;
  for (const letter of path) hash = (hash * 31 + letter.charCodeAt(0)) % 65_521;
  return hash;
}

const isNumeral = (value: unknown) => typeof value === 'string' && value === `${Number(value)}`;

function alterPart(
  part: unknown,
  alterations: Alteration[],
  lostThird: number,
  path: string,
): unknown {
  const alter = (inner: unknown, name: string | number) =>
    alterPart(inner, alterations, lostThird, `${path} ${name}`);
  if (Array.isArray(part)) return part.map(alter);
  if (typeof part !== 'object' || part === null) {
    if (alterations.includes('texts') && typeof part === 'number') return `${part}`;
    return alterations.includes('numbers') && isNumeral(part) ? Number(part) : part;
  }
  const losses = alterations.filter(
    alteration => alteration === 'missing' || alteration === 'null',
  );
  const fields: Fields = {};
  for (const [name, value] of Object.entries(part)) {
    const number = hashOf(`${path} ${name}`);
    // Lists and records are lost less often, because most of a page depends on them.
    const share = typeof value === 'object' ? 15 : 3;
    const isLost = losses.length && number % share === lostThird && !envelope.has(name);
    if (!isLost) fields[name] = alter(value, name);
    else if (losses[number % losses.length] === 'null') fields[name] = null;
  }
  return fields;
}

/**
 * Changes answers in JSON. The gateway sends its JSON inside a text. `lostThird`, from 0 to 2, selects the
 * fields that are missing or null.
 */
export async function alterAnswer(
  answer: Response,
  alterations: Alteration[],
  lostThird: number,
  call: string,
): Promise<Response> {
  const { status, headers } = answer;
  if (!headers.get('content-type')?.includes('json')) return answer;
  const content = await answer.json();
  const body = typeof content === 'string' ? JSON.parse(content) : content;
  const text = JSON.stringify(alterPart(body, alterations, lostThird, call));
  return new Response(typeof content === 'string' ? JSON.stringify(text) : text, {
    status,
    headers,
  });
}
