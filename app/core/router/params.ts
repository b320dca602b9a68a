/** Marks values that aren't text, so that they keep their type after a reload. */
const mark = '~';

function write(value: unknown) {
  if (typeof value === 'string' && !value.startsWith(mark)) return value;
  try {
    const text = JSON.stringify(value);
    return text && mark + text;
  } catch {
    // An object that contains itself can't be written as text.
  }
}

function read(value: unknown) {
  if (typeof value !== 'string' || !value.startsWith(mark)) return value;
  try {
    return JSON.parse(value.slice(mark.length));
  } catch {
    return value;
  }
}

const mapped =
  (change: (value: unknown) => unknown) =>
  (params: object = {}) =>
    Object.fromEntries(
      Object.entries(params)
        .map(([name, value]) => [name, change(value)])
        .filter(([, value]) => value !== undefined),
    );

/** Params as text for the address, without functions. */
export const writtenParams = mapped(write);
export const readAgain = mapped(read);

/** Equal for params that open the same thing: functions among them are ignored. */
export const paramsKey = (params?: object) => JSON.stringify(writtenParams(params));
