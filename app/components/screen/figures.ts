/** Back ends also send numbers as texts, and omit zeros. */
export const toNumber = (value: unknown) => Number(value) || 0;

/** The total over all rows: `sum(lines, ({ qty }) => qty)` */
export const sum = <Row>(rows: readonly Row[], getValue: (row: Row) => unknown) =>
  rows.reduce((total, row) => total + toNumber(getValue(row)), 0);

/** An amount with two decimals. A rounding error below 0 doesn't become "-0.00". */
export const money = (value: unknown) =>
  toNumber(value)
    .toFixed(2)
    .replace(/^-(0\.00)$/, '$1');
/** Removes rounding errors, so that money that just covers an amount is enough. */
export const roundToCents = (amount: number) => Number(amount.toFixed(2));
export const volume = (value: unknown) => `${toNumber(value).toFixed(3)}m³`;

/** Digits of equal width, so that amounts below each other are aligned. */
export const tabularDigits = { fontVariant: ['tabular-nums' as const] };
