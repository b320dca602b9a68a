import type { Params } from '../../core/NavigationService';

function decode(text: string) {
  const spaced = text.replace(/\+/g, ' ');
  try {
    return decodeURIComponent(spaced);
  } catch {
    return spaced;
  }
}

const isRecord = (value: unknown): value is Params =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Puts a value where its name says: "id", "ids[]", "status[key]". A second one makes a list. */
function put(params: Params, [name = '', ...inner]: string[], value: string) {
  const before = Object.hasOwn(params, name) ? params[name] : undefined;
  if (inner[0]) {
    const record = isRecord(before) ? before : {};
    params[name] = record;
    put(record, inner, value);
  } else if (before !== undefined || inner.length) {
    params[name] = [before ?? [], value].flat();
  } else params[name] = value;
}

/** "id=7&status[key]=A" as the params of a page. */
export function parseQuery(query: string): Params {
  const params: Params = {};
  for (const pair of query.split('&').filter(Boolean)) {
    const [, name = '', value = ''] = /^([^=]*)=?(.*)$/s.exec(pair) ?? [];
    const path = decode(name).replace(/\]$/, '').split(/\]?\[/);
    if (!path.includes('__proto__')) put(params, path, decode(value));
  }
  return params;
}
