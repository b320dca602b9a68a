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

function alterPart(part: unknown, alterations: Alteration[], path: string): unknown {
  if (Array.isArray(part))
    return part.map((row, index) => alterPart(row, alterations, `${path} ${index}`));
  if (typeof part !== 'object' || part === null) {
    if (alterations.includes('texts') && typeof part === 'number') return `${part}`;
    return alterations.includes('numbers') && isNumeral(part) ? Number(part) : part;
  }
  const losses = alterations.filter(
    alteration => alteration === 'missing' || alteration === 'null',
  );
  const fields: Fields = {};
  for (const [name, value] of Object.entries(part)) {
    const fieldPath = `${path} ${name}`;
    const number = hashOf(fieldPath);
    const isLost = losses.length && number % 3 === 0 && !envelope.has(name);
    if (!isLost) fields[name] = alterPart(value, alterations, fieldPath);
    else if (losses[number % losses.length] === 'null') fields[name] = null;
  }
  return fields;
}

/** Changes answers in JSON. The gateway sends its JSON inside a text. */
export async function alterAnswer(
  answer: Response,
  alterations: Alteration[],
  call: string,
): Promise<Response> {
  const { status, headers } = answer;
  if (!headers.get('content-type')?.includes('json')) return answer;
  const content = await answer.json();
  const body = typeof content === 'string' ? JSON.parse(content) : content;
  const text = JSON.stringify(alterPart(body, alterations, call));
  return new Response(typeof content === 'string' ? JSON.stringify(text) : text, {
    status,
    headers,
  });
}
