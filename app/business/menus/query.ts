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

/**
 * Sets the value that a name such as "id", "ids[]" or "status[key]" stands for. Repeated names make
 * a list.
 */
function setValue(params: Params, [name = '', ...innerNames]: string[], value: string) {
  const current = Object.hasOwn(params, name) ? params[name] : undefined;
  if (innerNames[0]) {
    const record = isRecord(current) ? current : {};
    params[name] = record;
    setValue(record, innerNames, value);
  } else if (current !== undefined || innerNames.length) {
    params[name] = [current ?? [], value].flat();
  } else params[name] = value;
}

/** Parses a query such as "id=7&status[key]=A" into the params of a page. */
export function parseQuery(query: string): Params {
  const params: Params = {};
  for (const pair of query.split('&').filter(Boolean)) {
    const [, name = '', value = ''] = /^([^=]*)=?(.*)$/s.exec(pair) ?? [];
    const path = decode(name).replace(/\]$/, '').split(/\]?\[/);
    if (!path.includes('__proto__')) setValue(params, path, decode(value));
  }
  return params;
}
