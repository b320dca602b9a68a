/** A price as it is shown; nothing and 0 are "0". */
export function formatPrice(price?: number | string | null, decimals?: number) {
  const amount = Number(price);
  return amount ? amount.toFixed(decimals || 2) : '0';
}

/** "12px" as 12; what isn't so many points stays as it is. */
export function getIntFilterPX<Value>(text: Value): Value | number {
  if (typeof text !== 'string') return text;
  if (text === '0') return 0;
  const points = /^(.+)px$/s.exec(text)?.[1];
  return points === undefined ? text : Number.parseFloat(points);
}

/** "138****0001" of the first mobile number in a text. */
export const maskedPhone = (text?: string | number) =>
  `${text ?? ''}`.replace(/(\d{3})\d{4}(\d{4})/, '$1****$2');

/** A mobile number, as far as one can tell by its digits. */
export const isMobile = (text: string) => /^1[3-9]\d{9}$/.test(text);

/** Digits and points as Chinese keyboards write them, in the width that numbers are read in. */
export const narrowNumber = (text: string) =>
  text
    .replace(/[０-９．]/g, wide => String.fromCharCode(wide.charCodeAt(0) - 0xfee0))
    .replace(/。/g, '.');

/** Flags come as 1, "1" and true. */
export const isOne = (flag: unknown) => Number(flag) === 1;

/** The parts of a text with commas between them: codes, names, addresses. */
export const splitByComma = (text?: unknown) => `${text ?? ''}`.split(',').filter(Boolean);

/** Whether a text contains what the user typed, in capital or small letters. */
export const containsText = (text: string | undefined, sought: string) =>
  !!text?.toLowerCase().includes(sought.toLowerCase());
