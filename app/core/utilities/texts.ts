/** A price as text. Missing prices and 0 are "0". */
export function formatPrice(price?: number | string | null, decimals?: number) {
  const amount = Number(price);
  return amount ? amount.toFixed(decimals || 2) : '0';
}

/** Converts "12px" to 12. Returns other values unchanged. */
export function getIntFilterPX<Value>(text: Value): Value | number {
  if (typeof text !== 'string') return text;
  if (text === '0') return 0;
  const points = /^(.+)px$/s.exec(text)?.[1];
  return points === undefined ? text : Number.parseFloat(points);
}

/** "138****0001" of the first mobile number in a text. */
export const maskedPhone = (text?: string | number) =>
  `${text ?? ''}`.replace(/(\d{3})\d{4}(\d{4})/, '$1****$2');

export const isMobile = (text: string) => /^1[3-9]\d{9}$/.test(text);

/** Converts full-width digits and points from Chinese keyboards, so that the text can be read as a number. */
export const narrowNumber = (text: string) =>
  text
    .replace(/[０-９．]/g, wide => String.fromCharCode(wide.charCodeAt(0) - 0xfee0))
    .replace(/。/g, '.');

/** Whether a flag is set. Back ends send 1, "1" or true. */
export const isOne = (flag: unknown) => Number(flag) === 1;

export const splitByComma = (text?: unknown) => `${text ?? ''}`.split(',').filter(Boolean);

/** Whether a text contains the search text, ignoring upper and lower case. */
export const containsText = (text: string | number | null | undefined, searchText: string) =>
  text != null && `${text}`.toLowerCase().includes(searchText.toLowerCase());
