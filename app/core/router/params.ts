/** The prefix of values that aren't texts, so that they keep their type after a reload. */
const prefix = '~';

function write(value: unknown) {
  if (typeof value === 'string' && !value.startsWith(prefix)) return value;
  try {
    const text = JSON.stringify(value);
    return text && prefix + text;
  } catch {
    // An object that contains itself can't be written as text.
  }
}

function read(value: unknown) {
  if (typeof value !== 'string' || !value.startsWith(prefix)) return value;
  try {
    return JSON.parse(value.slice(prefix.length));
  } catch {
    return value;
  }
}

const mapParams =
  (change: (value: unknown) => unknown) =>
  (params: object = {}) =>
    Object.fromEntries(
      Object.entries(params)
        .map(([name, value]) => [name, change(value)])
        .filter(([, value]) => value !== undefined),
    );

/** Params as text for the address, without functions. */
export const paramsToText = mapParams(write);
export const paramsFromText = mapParams(read);

/** The same text for params that open the same content. Functions are ignored. */
export const paramsKey = (params?: object) => JSON.stringify(paramsToText(params));
